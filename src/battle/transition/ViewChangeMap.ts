import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { type Label, type Node, stopTweens, tween } from '../../engine/index.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { GameScreen } from '../../screens/GameScreen.ts';

/** Scales of the iris. */
export const IRIS = { closed: 0.01, wide: 5, gone: 10 } as const;
const IRIS_SECONDS = 0.5;
const TIP_FADE_SECONDS = 0.3;
/** The world runs this long behind the cover, so that the camera and the fighters are in place when it is revealed. */
const SETTLE_SECONDS = 0.1;

/** The hero who runs on the cover. */
const MASCOT = 10;

/** The transition around every map change: an iris closes, a tip shows while the map loads, and the iris opens. */
export class ViewChangeMap extends GameScreen {
  ndMask!: Node;
  ndBlack!: Node;
  ndTip!: Node;
  ndFigure!: Node;
  lbTip!: Label;

  protected override start(): void {
    const mascot = DBManager.getHeroData(MASCOT);
    if (mascot) MainHeroManager.createHeroMod(mascot, this.ndFigure, 'ui', GD.RoleAnimName.Move);
  }

  /** Closes the iris. */
  initView(closed: () => void): void {
    this.ndBlack.active = false;
    this.showIris(IRIS.wide);
    tween(this.ndMask)
      .to(IRIS_SECONDS, { scale: IRIS.closed }, 'quadOut')
      .call(() => {
        this.showBlack();
        this.showTip();
        closed();
      })
      .start();
  }

  showBlack(): void {
    this.ndMask.active = false;
    this.ndBlack.active = true;
  }

  /** The tip fades in, so that it does not flash up when the map is ready at once. */
  showTip(): void {
    this.ndTip.opacity = 0;
    tween(this.ndTip).to(TIP_FADE_SECONDS, { opacity: 255 }, 'quadIn').start();
    this.lbTip.text = DictManager.getString(`game_tips_${JSTools.randomInt(0, DbHelper.getConstNumber('TIPS_COUNT'))}`);
  }

  /** Opens the iris, then closes this screen. `settled` is called before, when all is in its place behind the cover. */
  playOpenAnim(settled: () => void, opened: () => void): void {
    this.showIris(IRIS.closed);
    tween(this.ndMask)
      .delay(SETTLE_SECONDS)
      .call(() => {
        this.ndBlack.active = false;
        settled();
      })
      .to(IRIS_SECONDS, { scale: IRIS.gone }, 'quadIn')
      .call(() => {
        this.ndMask.active = false;
        opened();
        this.node.destroy();
      })
      .start();
    tween(this.ndMask).delay(0.4).to(0.2, { opacity: 0 }).start();
  }

  private showIris(scale: number): void {
    stopTweens(this.ndMask);
    this.ndMask.active = true;
    this.ndMask.opacity = 255;
    this.ndMask.scale = scale;
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChangeMap: ViewChangeMap;
  }
}
