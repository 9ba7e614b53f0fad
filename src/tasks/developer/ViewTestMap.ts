import { GD } from '../../base/define/GD.ts';
import { game, heroMgr, MAIN_MAP_ID } from '../../battle/running.ts';
import type { Label } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { keyColour, stepZoom, zoomText } from './viewing.ts';

/** The controls over the test map, where the heads-up display hides itself. The team can still be steered. */
export class ViewTestMap extends GameScreen {
  m_lbPerZoom!: Label;

  protected override readonly view = GD.View.ViewTestMap;

  private colourChanges = 0;

  protected override get resBar(): readonly number[] {
    return [];
  }

  protected override start(): void {
    this.subscribe(GD.OnMessage.GMOpactiy, (opacity) => {
      this.node.opacity = opacity;
    });
  }

  private zoomBy(tenths: number): void {
    const zoom = stepZoom(game.cameraRatioTo, tenths);
    game.cameraZoom(zoom, 0);
    this.m_lbPerZoom.text = zoomText(zoom);
  }

  onZoomInClicked(): void {
    this.zoomBy(1);
  }

  onZoomOutClicked(): void {
    this.zoomBy(-1);
  }

  onColorClicked(): void {
    game.curMap.changeMapColor(keyColour(++this.colourChanges));
  }

  onSkill1Clicked(): void {
    readySkill(1);
  }

  onSkill2Clicked(): void {
    readySkill(2);
  }

  /** The hidden controls still take taps. */
  onHideClicked(): void {
    this.node.opacity = this.node.opacity === 0 ? 255 : 0;
  }

  onExitClicked(): void {
    game.changeMap(MAIN_MAP_ID);
    game.cameraZoom(1, 0);
    this.node.destroy();
  }
}

/** Ends the wait for one skill of every hero. Slot 0 is the plain attack. */
function readySkill(slot: number): void {
  for (const hero of heroMgr.allHeros) hero.buff2Skill(slot);
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewTestMap: ViewTestMap;
  }
}
