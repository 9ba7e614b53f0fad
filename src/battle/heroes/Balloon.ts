import { Component, engine, type Label, type Node, type Sprite, toScreen } from '../../engine/index.ts';
import { awayFromDisplay } from '../hud/awayFromDisplay.ts';
import { BossHealth } from '../hud/BossHealth.ts';
import { boxOnScreen } from '../hud/clearView.ts';
import { game } from '../running.ts';

const PADDING = { x: 40, y: 24 };
/** So far below the top of the screen end the display's upper rows of buttons, and the bars of a run. */
const UPPER_ROWS = 265;
/** It leaves its speaker by no more than this. */
const LONGEST_SHIFT = 400;
/** The tail keeps this far from the sides of the frame, which has round corners. */
const CORNER = 30;

/** How far the display reaches down at the top. In a run the boss's plate lies beside the upper rows. */
function upperEnd(): number {
  const plate = game.ndGameUI.getComponentInChildren(BossHealth)?.plate;
  return plate?.activeInHierarchy ? Math.max(engine.visibleSize.height - boxOnScreen(plate).y, UPPER_ROWS) : UPPER_ROWS;
}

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
    const shift = awayFromDisplay({ x: x - width / 2, y, width, height }, upperEnd() + height, LONGEST_SHIFT);
    speech.setPosition(shift.x / zoom, this.height + shift.y / zoom);
    const reach = bg.node.width / 2 - CORNER;
    tail.x = Math.max(-reach, Math.min(-speech.x, reach));
  }
}
