/*
 * Lets a developer step through the foe models and play their clips. The start, the previous and
 * next buttons and the choice between bosses and others all end in `show`, which replaces the
 * model, the name and the clip buttons together. The zoom and the background belong to other nodes
 * than the model, so they stay when the foe changes.
 */
import { foeClips } from '../../../content/art/clips/foe.ts';
import { FOES, type FoeName } from '../../../content/art/foeRigs.ts';
import { Animation, type Label, type Node, type Shape } from '../../engine/index.ts';
import { addFoeModel } from '../../modes/common/showFoe.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { type Part, showParts } from '../../screens/kit/index.ts';
import type { CptClipButton } from './CptClipButton.ts';
import { keyColour, stepZoom, zoomText } from './viewing.ts';

/** The bosses or the other foes, in the character order of their models. */
const foesOf = (areBosses: boolean): FoeName[] =>
  (Object.keys(FOES) as FoeName[])
    .filter((name) => FOES[name].model.startsWith('boss') === areBosses)
    .sort((a, b) => (FOES[a].model < FOES[b].model ? -1 : 1));

/** The monster viewer: shows any foe's model on a plain background, and plays its clips. */
export class ViewMonstersTest extends GameScreen {
  m_ndPanel!: Node;
  m_ndMonster!: Node;
  m_ndAnimationButtons!: Node;
  m_lbPerZoom!: Label;
  background!: Shape;
  nameLabel!: Label;
  clipButton!: Part<CptClipButton>;

  private showsBosses = false;
  private index = 0;
  private colourChanges = 0;

  protected override start(): void {
    this.show(0);
    // Takes no step; it makes the label show the zoom from the start.
    this.zoomBy(0);
  }

  private show(index: number): void {
    const foes = foesOf(this.showsBosses);
    // Wraps at both ends. With 5 foes, going back from 0 gives (-1 + 5) % 5 = 4, and going on from
    // 4 gives (5 + 5) % 5 = 0. Without the added length, -1 % 5 would stay -1.
    this.index = (index + foes.length) % foes.length;
    const name = foes[this.index];
    const { model } = FOES[name];
    this.nameLabel.text = `${model} · ${name}`;
    // Without this the new model would join the previous one under the same node.
    this.m_ndMonster.destroyChildren();
    const monster = addFoeModel(this.m_ndMonster, model);
    // Each button's callback holds the monster created just above, so the buttons have to be
    // renewed with every model.
    showParts(this.clipButton, this.m_ndAnimationButtons, Object.keys(foeClips(name)), (button, clip) =>
      button.init(clip, () => monster.getComponentInChildren(Animation)?.play(clip)),
    );
  }

  private choose(showsBosses: boolean): void {
    // Pressing the present choice again keeps the foe on show instead of jumping back to the
    // first.
    if (showsBosses === this.showsBosses) return;
    this.showsBosses = showsBosses;
    this.show(0);
  }

  private zoomBy(tenths: number): void {
    const zoom = stepZoom(this.m_ndMonster.scaleX, tenths);
    this.m_ndMonster.scale = zoom;
    this.m_lbPerZoom.text = zoomText(zoom);
  }

  onClickChooseNormal(): void {
    this.choose(false);
  }

  onClickChooseBoos(): void {
    this.choose(true);
  }

  onClickPrevious(): void {
    this.show(this.index - 1);
  }

  onClickNext(): void {
    this.show(this.index + 1);
  }

  onClickChangeBackColor(): void {
    // Counts before the lookup, so the first tap gives keyColour(1); the prefab already shows
    // keyColour(0).
    this.background.color = keyColour(++this.colourChanges);
  }

  onClickZoomIn(): void {
    this.zoomBy(1);
  }

  onClickZoomOut(): void {
    this.zoomBy(-1);
  }

  /** The hidden controls still take taps. */
  onClickHide(): void {
    this.m_ndPanel.opacity = this.m_ndPanel.opacity === 0 ? 255 : 0;
  }

  onClickExit(): void {
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewMonstersTest: ViewMonstersTest;
  }
}
