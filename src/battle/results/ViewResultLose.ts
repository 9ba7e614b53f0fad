import { GMusic } from '../../base/audio/GMusic.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { firstMapId } from '../director/tutorialMaps.ts';
import { openNormalPub } from '../objects/buildingScreens.ts';
import { ObjectId } from '../objects/ids.ts';
import { game, heroMgr, MAIN_MAP_ID } from '../running.ts';
import { growIn } from './growIn.ts';

/** The team has fallen on a field map. It goes home, and from there straight to where it gets stronger if it wants. */
export class ViewResultLose extends GameScreen {
  protected override readonly view = GD.View.ViewResultLose;

  nTitle!: Node;
  nPanel!: Node;
  nContinue!: Node;

  private arrived: (() => void) | undefined;

  override get isUnfinished(): boolean {
    return true;
  }

  protected override get canClose(): boolean {
    return this.nContinue.active;
  }

  initViewResultLose(): void {
    this.nContinue.active = false;
    growIn(this.nTitle, this.nPanel)
      .call(() => {
        this.nContinue.active = true;
      })
      .start();
    GMusic.playSE(GD.SoundName.Lose);
  }

  protected override start(): void {
    TDUtils.rankFail(game.mapId);
  }

  onClickMove1(): void {
    this.visit(ObjectId.Pub, openNormalPub);
  }

  onClickMove2(): void {
    this.goHome(() => GViewTop.loadView(AD.CptName.ViewHeroList));
  }

  onClickMove3(): void {
    this.visit(ObjectId.TalentHall, () => GViewTop.loadView(AD.CptName.ViewTalent));
  }

  onClickMove4(): void {
    this.visit(ObjectId.MazeHouse, () => GViewTop.loadView(AD.CptName.ViewMaze));
  }

  onClickMove5(): void {
    this.visit(ObjectId.ChallengeHall, () => GViewTop.loadView(AD.CptName.ViewChallenge));
  }

  private visit(building: number, enter: () => void): void {
    this.goHome(GRecord.isIaOpen(building) ? enter : () => GViewTop.showDictToast('toast_not_build'));
  }

  private goHome(arrived?: () => void): void {
    this.arrived = arrived;
    this.node.destroy();
  }

  /**
   * The team gets up first, so that it can play on if the town does not load. Before the Home Gate is open it starts
   * again on the tutorial's last map, because the first main task could not be finished in the town.
   */
  protected override onClosed(): void {
    heroMgr.reviveAll();
    game.curMap.isLose = false;
    const home = firstMapId();
    game.changeMap(home, 0, home === MAIN_MAP_ID ? { arrived: this.arrived } : {});
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewResultLose: ViewResultLose;
  }
}
