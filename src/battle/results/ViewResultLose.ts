import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { Label, Node } from '../../engine/index.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { firstMapId } from '../director/tutorialMaps.ts';
import { openNormalPub } from '../objects/buildingScreens.ts';
import { ObjectId } from '../objects/ids.ts';
import { game, heroMgr, MAIN_MAP_ID } from '../running.ts';
import { growIn } from './growIn.ts';

/** The houses in which a team gets stronger, by the buttons that lead there. */
const HOUSES: Readonly<Record<string, number | undefined>> = {
  btn_pub: ObjectId.Pub,
  btn_talents: ObjectId.TalentHall,
  btn_maze: ObjectId.MazeHouse,
  btn_challenge: ObjectId.ChallengeHall,
};

/** The team has fallen on a field map. It goes home, and from there straight to where it gets stronger if it wants. */
export class ViewResultLose extends GameScreen {
  protected override readonly view = GD.View.ViewResultLose;

  nTitle!: Node;
  nPanel!: Node;
  nContinue!: Node;
  /** The buttons that lead to where the team gets stronger. */
  ways!: Node;
  lbContinue!: Label;

  private arrived: (() => void) | undefined;

  override get isUnfinished(): boolean {
    return true;
  }

  protected override get canClose(): boolean {
    return this.nContinue.active;
  }

  initViewResultLose(): void {
    this.nContinue.active = false;
    this.showWays(firstMapId() === MAIN_MAP_ID);
    growIn(this.nTitle, this.nPanel)
      .call(() => {
        this.nContinue.active = true;
      })
      .start();
    GMusic.playSE(GD.SoundName.Lose);
  }

  /** Offers only what is built. Before the town is open, the team can but try again. */
  private showWays(hasTown: boolean): void {
    this.ways.active = hasTown;
    for (const way of this.ways.children) {
      const house = HOUSES[way.name];
      way.active = house === undefined || GRecord.isIaOpen(house) > 0;
    }
    this.lbContinue.text = DictManager.getString(hasTown ? 'btn_go_home' : 'start_retry');
  }

  protected override start(): void {
    TDUtils.rankFail(game.mapId);
  }

  onClickMove1(): void {
    this.goHome(openNormalPub);
  }

  onClickMove2(): void {
    this.goHome(() => GViewTop.loadView(AD.CptName.ViewHeroList));
  }

  onClickMove3(): void {
    this.goHome(() => GViewTop.loadView(AD.CptName.ViewTalent));
  }

  onClickMove4(): void {
    this.goHome(() => GViewTop.loadView(AD.CptName.ViewMaze));
  }

  onClickMove5(): void {
    this.goHome(() => GViewTop.loadView(AD.CptName.ViewChallenge));
  }

  private goHome(arrived: () => void): void {
    this.arrived = arrived;
    this.node.destroy();
  }

  /**
   * The team gets up first, so that it can play on if the town does not load. Before the Home Gate is open it starts
   * again on the tutorial's last map, because the first main task could not be finished in the town. The first map hides
   * the tracker of that task. A helper who has fallen, too, would lie there as well; that map brings a new one.
   */
  protected override onClosed(): void {
    heroMgr.reviveAll();
    game.curMap.isLose = false;
    const home = firstMapId();
    const startAgain = () => {
      heroMgr.destroyTempHeros();
      GConfig.emitEvent(GD.OnMessage.RefreshFunc);
    };
    game.changeMap(home, 0, home === MAIN_MAP_ID ? { arrived: this.arrived } : { leave: startAgain });
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewResultLose: ViewResultLose;
  }
}
