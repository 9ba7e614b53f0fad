import { isAvailable } from '../../base/data/availability.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { type Node, resetOnRestart } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { hasTimeLeft, LimitPackUnlockType, updateWindows } from './packWindows.ts';

const { FuncId, OnMessage } = GD;

/** Opens the limited packs that are on sale, and shows a pack when the hero or level that it waits for arrives. */
export class BtnLimitPack extends GameComponent {
  dot!: Node;

  /** Null where the channel allows no prices. */
  static instance: BtnLimitPack | null = null;
  /** The packs that were on sale at the last refresh. */
  static arrPackIds: readonly number[] = [];

  static readonly getLimitPackList = updateWindows;

  static checkOpen(): boolean {
    return GRecord.funcIsUnlock(FuncId.LimitPack);
  }

  static refreshBtn(): void {
    // Where nobody may see or buy a pack, its time must not run out.
    const isOnSale = BtnLimitPack.checkOpen() && ChannelConfig.mayPushOffers;
    BtnLimitPack.arrPackIds = isOnSale ? BtnLimitPack.getLimitPackList() : [];
    const button = BtnLimitPack.instance;
    if (button) button.node.active = BtnLimitPack.arrPackIds.length > 0;
  }

  static showPack(ids: readonly number[]): void {
    BtnLimitPack.announce();
    if (!ChannelConfig.mayPushOffers) return;
    GViewTop.loadView(AD.CptName.ViewLimitPack, null, (view) => {
      // A pack may have waited for the team until its time was over.
      if (ids.some(hasTimeLeft)) view.initViewLimitPack(ids);
      else view.node.destroy();
    });
  }

  static readonly noCheckShow = BtnLimitPack.showPack;

  static checkHeroUnlock(heroId: number): void {
    BtnLimitPack.showPacksFor(LimitPackUnlockType.Hero, heroId);
  }

  static checkTeamLevel(): void {
    BtnLimitPack.showPacksFor(LimitPackUnlockType.Level, GRecord.getUserLv());
  }

  static checkFunc(funcId: GD.FuncId): void {
    if (funcId === FuncId.ChargeShop || funcId === FuncId.LimitPack) BtnLimitPack.announce();
  }

  private static announce(): void {
    BtnLimitPack.refreshBtn();
    BtnLimitPack.instance?.showRedTag(true);
  }

  private static showPacksFor(type: number, value: number): void {
    if (!BtnLimitPack.checkOpen()) return;
    for (const pack of rowsOf('LimitChargeGift').filter(isAvailable)) {
      if (pack.unlockType === type && pack.unlockValue === value) BtnLimitPack.showPack([pack.id]);
    }
  }

  // Not in `start`: a button without packs must not show for a frame.
  protected override onLoad(): void {
    if (ChannelConfig.hidePayInfo) return;
    this.subscribe(OnMessage.GetNewHero, BtnLimitPack.checkHeroUnlock);
    this.subscribe(OnMessage.TeamLevelUp, BtnLimitPack.checkTeamLevel);
    this.subscribe(OnMessage.UnlockFunc, BtnLimitPack.checkFunc);
    this.subscribe(OnMessage.RefreshBtnLimitPack, BtnLimitPack.refreshBtn);
    BtnLimitPack.instance = this;
    BtnLimitPack.announce();
  }

  protected override onEnable(): void {
    if (ChannelConfig.hidePayInfo) this.node.active = false;
  }

  protected override onDestroy(): void {
    if (BtnLimitPack.instance === this) BtnLimitPack.instance = null;
  }

  showRedTag(isShown: boolean): void {
    this.dot.active = isShown;
  }

  onBtnClick(): void {
    GViewTop.loadView(AD.CptName.ViewLimitPack, null, (view) => {
      BtnLimitPack.instance?.showRedTag(false);
      view.initViewLimitPack(BtnLimitPack.arrPackIds);
    });
  }

  static {
    resetOnRestart(this);
  }
}
