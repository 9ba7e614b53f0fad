import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { BossChData } from '../../base/tables/challenges.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { game } from '../../battle/running.ts';
import type { Label, Node, RichText, Toggle } from '../../engine/index.ts';
import type { BossChallengeInfo } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { tell } from '../../screens/top/tell.ts';
import { ViewLayers } from '../../screens/top/ViewLayers.ts';
import { pickTeam } from '../common/modeRoad.ts';
import { showRewardBoxes } from '../common/rewardBoxes.ts';
import { addFoeModel } from '../common/showFoe.ts';

const { ChBossTicket } = GD.ItemId;
const DAYS_A_WEEK = 7;
/** Between bosses that stand side by side. */
const BOSS_SPACING = 170;

const isOn = ({ startTime, endTime }: BossChallengeInfo): boolean =>
  ServerTool.timestamp >= startTime && ServerTool.timestamp <= endTime;

/** Whether the boss is there now. Says so if not. */
function checkTime(info: BossChallengeInfo): boolean {
  const passes = isOn(info);
  if (!passes) GViewTop.showDictToast('toast_boss_ch_no_time');
  return passes;
}

function enterBossRun(info: BossChallengeInfo, { id, mazeId, chestDmgs }: BossChData, wantsExtra: boolean): void {
  // The player may have chosen his team until after the boss had left.
  if (!checkTime(info)) return;
  const curChEx = wantsExtra && GRecord.checkResItem(ChBossTicket, 1);
  game.enterMazeMap(mazeId, {
    curChallenge: GD.ChallengeType.Boss,
    curChId: id,
    curChEx,
    curChRate: 0,
    chDmgs: chestDmgs,
    endTime: info.endTime,
    ticket: curChEx ? { type: GD.ResType.Item, id: ChBossTicket } : null,
    waitsForServer: true,
  });
}

/** The boss of the day: a race for damage that the server ranks. */
export class ViewChBoss extends GameScreen {
  protected override readonly view = GD.View.ViewChBoss;

  /** Everything but the scene; it shows once the server has named the day. */
  controls!: Node;
  stand!: Node;
  bossName!: Label;
  description!: RichText;
  bestDamage!: Label;
  timeLeft!: Label;
  extraToggle!: Toggle;
  /** The rewards and the count of tickets, while a ticket is to be used. */
  extraDetails!: Node;
  extraCount!: Label;
  rewards!: Node;
  noTicketHint!: Node;

  chInfo: BossChallengeInfo | null = null;
  /** The end of the day after which the next boss was last asked for. */
  private lastEnd = 0;
  /** Whether the run will use a ticket for the extra reward. */
  isExtra = false;

  static getTodayBossChData(day: number): BossChData | null {
    return DBManager.getBossChData(day % DAYS_A_WEEK);
  }

  protected override start(): void {
    this.showToday();
    this.schedule(this.checkEnd, 1);
    this.subscribe(GD.OnMessage.DayChange, this.showToday);
  }

  private showToday(): void {
    const release = ViewLayers.holdInputAndWait();
    ServerTool.getChallengeInfo((info) => {
      release();
      if (!this.isValid) return;
      const boss = info && ViewChBoss.getTodayBossChData(info.day);
      if (info && boss) this.show(info, boss);
      // At midnight the answer may be lost. Then the last boss stays, whose time is up.
      else if (!this.chInfo) {
        this.node.destroy();
        GViewTop.showDictToast('toast_request_fail');
      }
    });
  }

  private show(info: BossChallengeInfo, boss: BossChData): void {
    this.chInfo = info;
    GRecord.tryRefreshBossCh(info.day);
    this.controls.active = true;
    this.bossName.text = DictManager.getString(boss.nameKey);
    this.description.text = DictManager.getString(boss.infoKey);
    this.bestDamage.text = DictManager.getFormatString(
      'lb_ch_dmg_max',
      JSTools.numWithComma(GRecord.getBossChDmgMax()),
    );
    this.showBosses(boss.bossIdArray);
    for (const box of showRewardBoxes(this.rewards, boss.rewardArray)) box.hideCount();

    const tickets = GRecord.getResItemCount(ChBossTicket);
    this.extraCount.text = DictManager.getFormatString('lb_extra_award', tickets, boss.rewardNum);
    this.extraToggle.node.active = tickets > 0;
    this.extraToggle.isChecked = tickets > 0;
    this.noTicketHint.active = tickets <= 0;
    this.onToggleBtnClicked();

    this.showTimeLeft();
  }

  private showBosses(ids: readonly number[]): void {
    this.stand.destroyChildren();
    for (const [index, id] of ids.entries()) {
      const figure = addFoeModel(this.stand, `boss${id}`);
      figure.x = (index - (ids.length - 1) / 2) * BOSS_SPACING;
      figure.scale = 1 / Math.sqrt(ids.length);
    }
  }

  /** Asks for the next boss once the server's day is over, which may be at any hour of the player's. */
  private checkEnd(): void {
    this.showTimeLeft();
    const { endTime = Number.POSITIVE_INFINITY } = this.chInfo ?? {};
    if (ServerTool.timestamp <= endTime || endTime === this.lastEnd) return;
    this.lastEnd = endTime;
    this.showToday();
  }

  private showTimeLeft(): void {
    const { chInfo } = this;
    const minutes = chInfo && isOn(chInfo) ? Math.floor((chInfo.endTime - ServerTool.timestamp) / 60_000) : 0;
    this.timeLeft.text = DictManager.getFormatString('lb_hour_min', Math.floor(minutes / 60), minutes % 60);
  }

  onToggleBtnClicked(): void {
    this.isExtra = this.extraToggle.isChecked;
    this.extraDetails.active = this.isExtra;
  }

  onEnterBtnClicked(): void {
    const { chInfo, isExtra } = this;
    const boss = chInfo && ViewChBoss.getTodayBossChData(chInfo.day);
    if (!chInfo || !boss || !checkTime(chInfo)) return;
    MainHeroManager.resetTempAllProp();
    pickTeam(this, GD.TeamId.All, () => enterBossRun(chInfo, boss, isExtra));
  }

  onRankBtnClicked(): void {
    GViewTop.loadView(AD.CptName.ViewRank, null, (ranks) => ranks.init(GD.RankType.Boss));
  }

  onTipBtnClicked(): void {
    tell('title_ch_boss_tip', DictManager.getString('lb_ch_boss_tip'));
  }

  onShopBtnClicked(): void {
    GViewTop.loadView(AD.CptName.ViewChBossShop);
  }

  protected override onBack(): void {
    GViewTop.loadView(AD.CptName.ViewChallenge);
    MainHeroManager.resetTempAllProp();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChBoss: ViewChBoss;
  }
}
