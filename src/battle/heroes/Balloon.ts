import { Component, type Label, type Node, type Sprite, toScreen } from '../../engine/index.ts';
import { awayFromDisplay } from '../hud/awayFromDisplay.ts';
import { game } from '../running.ts';

const PADDING = { x: 40, y: 24 };
/** So far below the top of the screen end the display's upper rows of buttons. */
const UPPER_ROWS = 230;
/** The tail keeps this far from the sides of the frame, which has round corners. */
const CORNER = 30;

/** A speech frame that fits itself around its text. It stays in the picture and beside the display's buttons. */
export class Balloon extends Component {
  /** Holds all that is seen, `height` above the speaker. */
  speech!: Node;
  bg!: Sprite;
  tail!: Node;
  label!: Label;
  height = 0;

  say(text: string): void {
    const { bg, label } = this;
    label.text = text;
    bg.node.setSize(label.node.width + PADDING.x, label.node.height + PADDING.y);
    label.node.y = bg.node.height / 2;
  }

  protected override lateUpdate(): void {
    const { node, speech, bg, tail } = this;
    const { zoom } = game.camera;
    const [width, height] = [bg.node.width * zoom, bg.node.height * zoom];
    const { x, y } = toScreen(node, 0, this.height);
    const shift = awayFromDisplay({ x: x - width / 2, y, width, height }, UPPER_ROWS + height);
    speech.setPosition(shift.x / zoom, this.height + shift.y / zoom);
    const reach = bg.node.width / 2 - CORNER;
    tail.x = Math.max(-reach, Math.min(-speech.x, reach));
  }
}
