import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Label, Node, Sprite } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { EXPEDITE_NUM_MAX } from '../../record/world/expeditions.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptHeroBox } from '../../screens/heroes/CptHeroBox.ts';
import { type JellyButton, JellyColour } from '../../screens/kit/JellyButton.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import type { List } from '../../screens/lists/List.tsx';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { buy, checkPrice } from '../../screens/resources/prices.ts';
import { ask, LONGEST_QUESTION, waitForServer } from '../../screens/top/systemDialogs.ts';
import { tell } from '../../screens/top/tell.ts';
import { worldName, worldPicture } from '../common/worldNames.ts';
import type { CptExpedite } from './CptExpedite.ts';
import { calculateRewardNum, isRunning, leftToday, materialOf, secondsAway, shareDone } from './expeditionYield.ts';

const { ItemId, OnMessage, ResType } = GD;

const WORLDS = JSTools.generateArray(1, 10);
const PROVISIONS = [ItemId.Meat, ItemId.Wood, ItemId.Crystal];
/** The length of the trail on the map. */
const TRAIL = 400;

/** The heroes that may go and are not placed in any world, the best first. */
function freeHeroes(): HeroData[] {
  const placed = GRecord.getAllExpediteHeroId();
  return GRecord.getAllOwnHero()
    .filter(({ id, rare }) => rare !== GD.Rare.Rainbow && !placed.includes(id))
    .sort((a, b) => b.rare - a.rare || GRecord.getHeroLv(b.id) - GRecord.getHeroLv(a.id) || b.id - a.id);
}

/** Sends up to three heroes to gather a world's relic material, and collects what they have found. */
export class ViewExpedite extends GameScreen {
  protected override readonly view = GD.View.ViewExpedite;

  title!: Label;
  picture!: Sprite;
  slot!: Part<CptExpedite>;
  party!: Node;
  heroes!: List<CptHeroBox>;
  nobody!: Node;
  materialIcon!: Sprite;
  yieldCaption!: Label;
  amount!: Label;
  limit!: Label;
  cost!: CptCost;
  timer!: Label;
  marker!: Node;
  collectButton!: JellyButton;
  collectDot!: Node;
  leftArrow!: Node;
  rightArrow!: Node;
  /** What shows before the expedition has left, and after. */
  idleParts!: Node[];
  runningParts!: Node[];

  private world = 1;

  protected override get resBar(): readonly number[] {
    return [materialOf(this.world)];
  }

  private get price(): ResInfo[] {
    const heroes = GRecord.getExpediteHeroIdArray(this.world).length;
    const costs = DbHelper.getConstArray('EXPEDITE_COST');
    return PROVISIONS.map((id, index) => ({ type: ResType.Item, id, count: costs[index] * heroes }));
  }

  private get previousWorld(): number | undefined {
    return WORLDS.findLast((world) => world < this.world && GRecord.isExpediteUnlocked(world));
  }

  private get nextWorld(): number | undefined {
    return WORLDS.find((world) => world > this.world && GRecord.isExpediteUnlocked(world));
  }

  initView(world: number): void {
    this.world = world;
    this.title.text = DictManager.getFormatString('title_expedite', worldName(world));
    VeskAssetManager.setSpriteFrame(this.picture, worldPicture(world));
    const material = DBManager.getCurrencyData(materialOf(world));
    if (material) VeskAssetManager.setIcon(this.materialIcon, material.icon);
    this.leftArrow.active = this.previousWorld !== undefined;
    this.rightArrow.active = this.nextWorld !== undefined;
    this.refresh();
    this.subscribe(OnMessage.RefreshExpedite, this.refresh);
    this.schedule(this.showProgress, 1);
  }

  protected override onDestroy(): void {
    this.dropUnsentParty();
  }

  private refresh(): void {
    const { world } = this;
    const canEdit = !isRunning(world);
    for (const node of this.idleParts) node.active = canEdit;
    for (const node of this.runningParts) node.active = !canEdit;
    const heroes = Array.from({ length: EXPEDITE_NUM_MAX }, (_, index) => GRecord.getExpediteHeroId(world, index));
    showParts(this.slot, this.party, heroes, (slot, hero, index) =>
      slot.setCpt({ world, index, hero, canEdit, isLocked: index >= GRecord.getExpediteNum(world) }),
    );
    const free = freeHeroes();
    this.nobody.active = free.length === 0;
    this.heroes.show(free, (box, hero) => {
      box.initCptHeroBox(hero, GD.HeroBoxType.Power);
      box.onClickCb = () => this.onClickHero(hero);
    });
    this.cost.cost = this.price;
    this.showProgress();
  }

  private showProgress(): void {
    const { world } = this;
    const material = materialOf(world);
    const [found, isAway, isOver] = [calculateRewardNum(world), isRunning(world), GRecord.isExpediteTimeUp(world)];
    const total = found >= leftToday(world) ? DictManager.getFormatString('lb_get_num_max', found) : `x${found}`;
    this.amount.text = isAway ? total : String(found);
    this.yieldCaption.text = DictManager.getString(isAway ? 'lb_total_get' : 'lb_expedite_get');
    this.limit.text = DictManager.getFormatString(
      'remains_count_limit',
      GRecord.getLimNum(material),
      GRecord.getRelicUpMax(material),
    );
    const timeLeft = JSTools.secondToHMC(DbHelper.getConstNumber('EXPEDITE_TIME') - secondsAway(world));
    this.timer.text = isOver
      ? DictManager.getString('lb_expedite_over')
      : DictManager.getFormatString('lb_expedite_time', timeLeft);
    this.marker.x = TRAIL * ((isAway ? shareDone(world) : 0) - 0.5);
    this.collectButton.colour = found > 0 ? JellyColour.Honey : JellyColour.Disabled;
    this.collectDot.active = isOver;
  }

  private onClickHero({ id }: HeroData): void {
    if (isRunning(this.world)) {
      GViewTop.showDictToast('lb_expedite_fail');
      return;
    }
    GRecord.tryExpediteHeroId(this.world, id);
    this.refresh();
  }

  onAutoBtnClicked(): void {
    for (const { id } of freeHeroes().slice(0, EXPEDITE_NUM_MAX)) GRecord.tryExpediteHeroId(this.world, id);
    this.refresh();
  }

  onExpediteBtnClicked(): void {
    if (!this.checkParty()) return;
    ask((view) => {
      view.title = DictManager.getString('title_expedite_confirm');
      view.tips = DictManager.getString('lb_expedite_confirm');
      view.confirmFunc = () => this.send();
    });
  }

  /** Whether there are heroes and provisions for them; if not, tells the player what is missing. */
  private checkParty(): boolean {
    if (GRecord.getExpediteHeroIdArray(this.world).length === 0) {
      GViewTop.showDictToast('toast_no_hero_exped');
      return false;
    }
    return checkPrice(this.price);
  }

  private send(): void {
    if (isRunning(this.world) || !this.checkParty()) return;
    buy(this.price, () => GRecord.setExpediteSec(this.world, ServerTool.secTimeStamp));
    GConfig.emitEvent(OnMessage.RefreshExpedite);
  }

  onGetRewardBtnClicked(): void {
    if (calculateRewardNum(this.world) <= 0) GViewTop.showDictToast('toast_no_relic');
    else if (GRecord.isExpediteTimeUp(this.world)) this.checkLimit();
    else this.confirm(DictManager.getString('lb_no_expedite_confirm'), false, () => this.returnEarly());
  }

  /** A hidden page's clock stands still. Until the server has set it, they may have found more than the game knows. */
  private returnEarly(): void {
    waitForServer(
      (answered) => ServerTool.syncTime((time) => answered(time > 0)),
      (isSet) => (isSet ? this.checkLimit() : GViewTop.showDictToast('toast_request_fail')),
      LONGEST_QUESTION,
    );
  }

  private checkLimit(): void {
    const left = leftToday(this.world);
    if (calculateRewardNum(this.world) <= left) this.collect();
    else this.confirm(DictManager.getFormatString('lb_expedite_max', left), true, () => this.collect());
  }

  private confirm(question: string, isLoss: boolean, action: () => void): void {
    ask((view) => {
      view.tips = question;
      view.isLoss = isLoss;
      view.confirmFunc = action;
    });
  }

  /** Pays what they have found by now, and by today's limit: a question may have stayed open overnight. */
  private collect(): void {
    const { world } = this;
    GRecord.changeDay();
    const found = calculateRewardNum(world);
    if (!isRunning(world) || found <= 0) return;
    const paid = Math.min(found, leftToday(world));
    GRecord.savingOnce(() => {
      if (paid > 0) {
        showGains(GRecord.addResItem(materialOf(world), paid, { save: false, toast: false }));
        GRecord.addLimNum(materialOf(world), paid);
      }
      GRecord.finishExpedite(world);
      GRecord.saveGameRecord();
    });
    GConfig.emitEvent(OnMessage.RefreshExpedite);
  }

  onLeftBtnClicked(): void {
    this.switchTo(this.previousWorld);
  }

  onRightBtnClicked(): void {
    this.switchTo(this.nextWorld);
  }

  private switchTo(world: number | undefined): void {
    if (world === undefined) return;
    // Now and not on closing, so that the next world's list has the unsent heroes.
    this.dropUnsentParty();
    GViewTop.loadView(AD.CptName.ViewExpedite, null, (view) => {
      this.node.destroy();
      view.initView(world);
    });
  }

  private dropUnsentParty(): void {
    if (!isRunning(this.world)) GRecord.finishExpedite(this.world);
  }

  onTipBtnClicked(): void {
    tell('title_expedite_tip', DictManager.getString('lb_expedite_tip'));
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewExpedite: ViewExpedite;
  }
}
