import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { type Label, resetOnRestart } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { OFFERS } from '../../record/pub/pools.ts';
import type { RecruitResult } from '../../record/pub/recruiting.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { createPart, type Part } from '../../screens/kit/parts.ts';
import { tell } from '../../screens/top/tell.ts';
import { ports } from '../ports.ts';
import type { CptPubHero } from './CptPubHero.ts';
import { PubScreen } from './PubScreen.ts';
import { heroPool } from './pools.ts';

const { ItemId, OnMessage } = GD;

const SCORE_ICONS = 10;
/** How far above a stand the icons of the score start. */
const SCORE_HEIGHT = 138;

/** The hero pub, for the normal and the featured pool. */
export class ViewPub extends PubScreen<CptPubHero> {
  /** Whether this run has asked the player for reminders of new offers. */
  static isSubscribe = false;

  protected override readonly view = GD.View.ViewPub;

  slotPart!: Part<CptPubHero>;
  doubleNotice!: Label;

  protected pool = heroPool(false);
  private isUp = false;
  /** What waits until the reveal of a new hero has closed. */
  private afterReveal: (() => void) | null = null;

  protected override get resBar(): readonly number[] {
    return [this.isUp ? ItemId.WhiteGold : ItemId.Coin, ItemId.Diamond];
  }

  initView(isUp: boolean): void {
    this.isUp = isUp;
    this.pool = heroPool(isUp);
    const slots = Array.from({ length: OFFERS }, () => createPart(this.slotPart, this.stage.row));
    for (const [index, slot] of slots.entries()) slot.initCptPubHero(index, isUp);
    this.open(isUp ? 'lb_pub_up' : 'lb_pub_normal', slots);
    this.refreshDoubleTime();
    this.subscribe(OnMessage.PubToFundRecruit, this.pubToFundRecruit);
    this.subscribe(OnMessage.ChangeView, this.onViewChange);
  }

  override refreshPub(): void {
    this.refreshDoubleTime();
    super.refreshPub();
  }

  /** Announces the event during which red heroes bring twice the pieces. */
  private refreshDoubleTime(): void {
    const lastDay = String(DbHelper.getConstNumber('PUB_DOUBLE_TIME'));
    const date = `${lastDay.slice(4, 6)}-${lastDay.slice(6, 8)}`;
    const isRunning = ServerTool.checkDateTag(lastDay);
    this.doubleNotice.text = isRunning ? DictManager.getFormatString('lb_pub_double_tips', date) : '';
  }

  protected announce({ reward }: RecruitResult, drawn: CptPubHero): void {
    const name = DictManager.getString(DBManager.getHeroData(reward.id)?.name ?? '');
    this.panel.showStatus(DictManager.getFormatString('lb_get_hero_chip', name, reward.count));
    const icon = DBManager.getCurrencyData(ItemId.PubScore)?.icon ?? '';
    const [from, to] = [drawn.node.toWorld(0, SCORE_HEIGHT), this.panel.score.node.worldPosition];
    GViewTop.playDropAnimByIcon(icon, SCORE_ICONS, from, to, (share) => {
      GMusic.playSeWithProtect(GD.SoundName.PutRes);
      if (share === 1 && this.isValid) this.refreshPubScore();
    });
  }

  protected override afterRecruit(result: RecruitResult): void {
    const goOn = () => {
      super.afterRecruit(result);
      if (!result.refresh) for (const slot of this.slots) slot.refreshScore();
    };
    const hero = result.isNew && DBManager.getHeroData(result.reward.id);
    if (hero && (result.refresh || this.isHurried)) this.afterReveal = goOn;
    else goOn();
    if (!hero) return;
    // A reveal that does not load never closes either.
    const failed = () => this.onViewChange(this.view);
    GViewTop.loadView(AD.CptName.ViewGetNewHero, null, (view) => view.initViewGetNewHero(hero), failed);
  }

  private onViewChange(top: GD.View): void {
    const { afterReveal } = this;
    if (top !== this.view || !this.isValid) return;
    this.afterReveal = null;
    afterReveal?.();
  }

  onClickRefreshPub(): void {
    GViewTop.loadView(AD.CptName.ViewRefreshPub, null, (view) => view.initView(this.isUp, false));
  }

  onClickShowPbRate(): void {
    tell('title_pub_rate', DictManager.getString('pub_rate'));
  }

  private pubToFundRecruit(): void {
    GViewTop.loadView(AD.CptName.ViewBenifit, null, (view) => view.setInitPage(GD.BenefitType.FundRecruit));
    this.node.destroy();
  }

  protected override onBack(): void {
    if (ChannelConfig.platform === CD.PlatformType.Pelvar && !ViewPub.isSubscribe) {
      ViewPub.isSubscribe = true;
      Channel.instance.requestSubscribeMessage([GD.SubscribeId.Pub]);
    }
    ports.LimitPackPopup.afterPub(this.isUp);
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewPub: ViewPub;
  }
}
