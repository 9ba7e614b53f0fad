import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ChTowerData } from '../../base/tables/challenges.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { game } from '../../battle/running.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { JellyButton, JellyColour } from '../../screens/kit/JellyButton.ts';
import { isTowerOpenToday, nextTowerFloor } from '../common/towerFloors.ts';
import { SettlementScreen } from './SettlementScreen.ts';
import { settleVictory } from './settle.ts';

const { ChallengeType, ItemId, OnMessage } = GD;

/** The victory of a maze run or a sweep, in every mode. It pays when it opens, and then leads the player on. */
export class ViewMazeWin extends SettlementScreen {
  protected override readonly view = GD.View.ViewMazeWin;

  title!: Label;
  newRecord!: Node;
  nextButton!: Node;
  bonusButton!: Node;
  continuousPanel!: Node;
  countdown!: Label;

  /** The coins that the bonus adds; 0 without one, and once it is taken. */
  exCoin = 0;
  /** Seconds until the next continuous run. */
  continuousCD = 4;

  /** `delay` is the seconds until the panel shows; 0 for a sweep. */
  initViewMazeWin(delay = 1, run = game.run!): void {
    const release = this.enter(delay, GD.SoundName.Win, run);
    const { rewards, bonusCoins = 0, boss } = settleVictory(run);
    this.exCoin = bonusCoins;
    this.title.text = boss ? JSTools.numWithComma(boss.damage) : DictManager.getString('title_maze_win');
    this.newRecord.active = boss?.isRecord === true;
    this.reveal(rewards, delay, () => {
      this.showButtons();
      release();
    });
  }

  private showButtons(): void {
    const { curChallenge, continuousMaze } = this.run;
    const hasNext = curChallenge === ChallengeType.Tower && this.nextFloor !== null;
    const hasBonus = this.exCoin > 0;
    this.nextButton.active = hasNext;
    this.bonusButton.active = hasBonus;
    this.showContinue();
    this.subscribe(OnMessage.UpdateTagAdShow, this.showContinue);
    const button = this.nContinue.getComponent(JellyButton);
    if (button && (hasNext || hasBonus)) button.colour = JellyColour.Sky;
    this.continuousPanel.active = curChallenge === ChallengeType.Null && continuousMaze >= 0;
    this.showCountdown();
  }

  /** A bonus that costs no ad cannot be missed. The ad-free time may end meanwhile. */
  private showContinue(): void {
    this.nContinue.active = !(this.exCoin > 0 && GRecord.checkAdFree());
  }

  protected override update(seconds: number): void {
    if (!this.continuousPanel.active || !this.isOnTop) return;
    this.continuousCD = Math.max(0, this.continuousCD - seconds);
    this.showCountdown();
    if (this.continuousCD === 0) this.runAgain(this.run.continuousMaze);
  }

  private showCountdown(): void {
    this.countdown.text = DictManager.getFormatString(
      'lb_continuous_cd',
      Math.max(0, Math.ceil(this.continuousCD) - 1),
    );
  }

  private runAgain(mazeId: number): void {
    this.continuousPanel.active = false;
    if (GRecord.getResMapCount(mazeId) < 1) {
      GViewTop.showDictToast('toast_continuous_stop');
      return;
    }
    this.takeBonus();
    game.enterMazeMap(mazeId, { continuousMaze: mazeId, ticket: this.run.ticket });
  }

  onClickStopContinuous(): void {
    this.continuousPanel.active = false;
  }

  private get nextFloor(): ChTowerData | null {
    const { curChTower } = this.run;
    return isTowerOpenToday(curChTower) ? nextTowerFloor(curChTower) : null;
  }

  onClickNext(): void {
    const { curChallenge, curChTower, curTeam } = this.run;
    const floor = this.nextFloor;
    if (floor) {
      game.enterMazeMap(floor.mazeId, { curChallenge, curChTower, curTeam, curChId: floor.id });
    } else {
      // The tower has closed at midnight.
      GViewTop.showDictToast('toast_not_open_today');
      this.back();
    }
  }

  onClickExCoin(): void {
    // Taking the bonus closes the screen, which ends the chain; it must not go on behind the ad.
    this.onClickStopContinuous();
    GViewTop.showRewardAd(0, () => {
      this.takeBonus();
      this.back();
    });
  }

  private takeBonus(): void {
    const coins = this.exCoin;
    if (coins === 0) return;
    this.exCoin = 0;
    GRecord.addResItem(ItemId.Coin, coins, { toast: false });
    if (this.isValid) GConfig.emitEvent(OnMessage.AddTopItemAnim, ItemId.Coin, coins, this.bonusButton.worldPosition);
  }

  back(): void {
    this.node.destroy();
  }

  protected override leaveMaze(): void {
    const { curChallenge, curChId: floor } = this.run;
    // A new week may have set the player back during the run, and only cleared floors hold an ability.
    if (curChallenge === ChallengeType.Abyss && floor < GRecord.getChAbyssLv()) {
      GViewTop.loadView(AD.CptName.ViewChAbyssGacha, null, (view) => view.init(floor), game.exitMazeMap);
    } else {
      super.leaveMaze();
    }
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewMazeWin: ViewMazeWin;
  }
}
