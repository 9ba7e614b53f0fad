import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { ChAbyssData } from '../../base/tables/challenges.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { DropManager } from '../../battle/drops/DropManager.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import { game } from '../../battle/running.ts';
import { type Label, type Node, type Sprite, stopTweens, type Toggle, tween } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { timeToMonday } from '../../screens/exchange/exchangeShops.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { abyssScreen } from '../common/abyssScreen.ts';
import { pickTeam } from '../common/modeRoad.ts';
import { showRewardBoxes } from '../common/rewardBoxes.ts';
import type { AbilityTotals } from './AbilityTotals.ts';
import { deepestOpenFloor, floorName, isCleared, rateWithoutTicket, rollSweepCoins } from './floors.ts';
import { abilityOf, calcProp, heldBonuses, showAbilityBadge } from './heldAbilities.ts';

const { ItemId, OnMessage } = GD;

const TICKETS_A_DAY = 2;
/** The weekly award of a record that has never opened this screen. */
const NEVER_SETTLED = -2;
/** How far the walls slide from one floor to the next. */
const FLOOR_HEIGHT = 480;

const hasTicket = (): boolean => GRecord.checkResItem(ItemId.AbExTicket, 1);

/** The Deep: the player picks a floor, and enters or sweeps it. */
export class ViewChAbyss extends GameScreen {
  protected override readonly view = GD.View.ViewChAbyss;

  lbDayHour!: Label;
  lbLevel!: Label;
  spBox!: Sprite;
  spIcon!: Sprite;
  tgExtra!: Toggle;
  lbExAward!: Label;
  ndAward!: Node;
  ndExLabel!: Node;
  ndSweepBtn!: Node;
  leftArrow!: Node;
  rightArrow!: Node;
  totals!: AbilityTotals;
  walls!: Node;
  diver!: Node;

  private get floorRow(): ChAbyssData | null {
    return DBManager.getChAbyssData(abyssScreen.curLv);
  }

  private get canSweep(): boolean {
    return this.tgExtra.isChecked && isCleared(abyssScreen.curLv) && hasTicket();
  }

  protected override start(): void {
    this.subscribe(OnMessage.AbyssAbilityChange, this.showAbilities);
    this.subscribe(OnMessage.DayChange, this.showWeek);
    const leader = DBManager.getHeroData(MainHeroManager.getSelectedHero()[0]);
    if (leader) showHero(this.diver, leader);
    this.resumeFreeDraw();
    this.showWeek();
  }

  protected override onDestroy(): void {
    MainHeroManager.resetTempAllProp();
  }

  /** The game may have been closed between a first clear and its draw. */
  private resumeFreeDraw(): void {
    const floor = GRecord.getChAbyssLv() - 1;
    if (GRecord.getChAbilityMax() !== floor) return;
    GViewTop.loadView(AD.CptName.ViewChAbyssGacha, null, (view) => view.init(floor));
  }

  private showWeek(): void {
    this.lbDayHour.text = DictManager.getFormatString('lb_day_hour', ...timeToMonday());
    abyssScreen.curLv = Math.min(abyssScreen.curLv, deepestOpenFloor());
    this.showFloor();
    this.offerWeeklyAward();
  }

  private offerWeeklyAward(): void {
    const isFirstVisit = GRecord.getChAbyssAward() === NEVER_SETTLED;
    if (isFirstVisit) {
      GRecord.setChAbyssAward(GRecord.getChAbyssLv() - 1);
      GRecord.saveGameRecord();
    }
    if (GRecord.getChAbyssAward() < 0) return;
    // It may have waited there since yesterday.
    GViewTop.removeGameUI(AD.CptName.ViewChAbyssAward);
    GViewTop.loadView(AD.CptName.ViewChAbyssAward, null, (view) => view.initChAward(isFirstVisit));
  }

  private showFloor(): void {
    const floor = abyssScreen.curLv;
    this.lbLevel.text = floorName(floor);
    this.leftArrow.active = floor > 0;
    this.rightArrow.active = floor < deepestOpenFloor();
    this.showAbilities();
    this.showAwards();
  }

  private showAbilities(): void {
    calcProp();
    showAbilityBadge(this.spBox, this.spIcon, abilityOf(abyssScreen.curLv));
    this.totals.refresh();
  }

  private showAwards(): void {
    const tickets = GRecord.getResItemCount(ItemId.AbExTicket);
    this.lbExAward.text = DictManager.getFormatString('lb_extra_award', tickets, TICKETS_A_DAY);
    if (!hasTicket()) this.tgExtra.isChecked = false;
    const isExtra = this.tgExtra.isChecked;
    this.ndExLabel.active = isExtra;
    showRewardBoxes(this.ndAward, (isExtra ? this.floorRow?.awards : this.floorRow?.awards2) ?? []);
    this.ndSweepBtn.active = this.canSweep;
  }

  onClickLeft(): void {
    this.browse(-1);
  }

  onClickRight(): void {
    this.browse(1);
  }

  private browse(step: number): void {
    abyssScreen.curLv = Math.max(0, Math.min(abyssScreen.curLv + step, deepestOpenFloor()));
    this.showFloor();
    stopTweens(this.walls);
    this.walls.y = -step * FLOOR_HEIGHT;
    tween(this.walls).to(0.5, { y: 0 }, 'quadOut').start();
  }

  onClickExtra(): void {
    if (!hasTicket()) GViewTop.itemNotEnough(ItemId.AbExTicket);
    this.showAwards();
  }

  onClickEnter(): void {
    const { floorRow } = this;
    if (!floorRow) return;
    const wantsExtra = this.tgExtra.isChecked;
    // The team selection shows the team without its abilities.
    MainHeroManager.resetTempAllProp();
    pickTeam(this, GD.TeamId.All, () => enterFloor(floorRow, wantsExtra));
  }

  onClickSweep(): void {
    const { floorRow } = this;
    if (!floorRow || !this.canSweep) return;
    const gains = GRecord.savingOnce(() => {
      const rewards = [...rollSweepCoins(floorRow), ...DropManager.genDrop(floorRow.bsDrop)];
      GRecord.reduceResItem(ItemId.AbExTicket, 1);
      return GRecord.grant(rewards, { toast: false });
    });
    this.showAwards();
    const reveal = () => showGains(gains);
    GViewTop.loadView(
      AD.CptName.ViewChAbyssGacha,
      null,
      (view) => {
        view.init(floorRow.id);
        reveal();
      },
      reveal,
    );
  }

  onClickDetail(): void {
    GViewTop.loadView(AD.CptName.ViewChAbyssAbility);
  }

  onClickRank(): void {
    GViewTop.loadView(AD.CptName.ViewRank, null, (view) => view.init(GD.RankType.Abyss));
  }

  onClickExchange(): void {
    GViewTop.loadView(AD.CptName.ViewChAbyssShop);
  }

  protected override onBack(): void {
    GViewTop.loadView(AD.CptName.ViewChallenge);
  }
}

function enterFloor({ id, mazeId, boss1, boss2 }: ChAbyssData, wantsExtra: boolean): void {
  // The player may have chosen his team until after the new week had taken the floor.
  GRecord.changeDay();
  if (id > deepestOpenFloor()) {
    GViewTop.showDictToast('toast_abyss_new_week');
    return;
  }
  const isExtra = wantsExtra && hasTicket();
  game.enterMazeMap(JSTools.getRandomSingle(mazeId) ?? -1, {
    curChallenge: GD.ChallengeType.Abyss,
    curChId: id,
    curChRate: isExtra ? 1 : rateWithoutTicket(),
    boss1: JSTools.getRandomSingle(boss1) ?? -1,
    boss2: JSTools.getRandomSingle(boss2) ?? -1,
    bonuses: heldBonuses(),
    ticket: isExtra ? { type: GD.ResType.Item, id: ItemId.AbExTicket } : null,
    waitsForServer: true,
  });
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChAbyss: ViewChAbyss;
  }
}
