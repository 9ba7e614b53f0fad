import { Component, type Label, type Sprite } from '../../engine/index.ts';

const PADDING = { x: 40, y: 24 };

/** A speech frame that fits itself around its text. */
export class Balloon extends Component {
  bg!: Sprite;
  label!: Label;

  say(text: string): void {
    const { bg, label } = this;
    label.text = text;
    bg.node.setSize(label.node.width + PADDING.x, label.node.height + PADDING.y);
    label.node.y = bg.node.y + bg.node.height / 2;
  }
}
