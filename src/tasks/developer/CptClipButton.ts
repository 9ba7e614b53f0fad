import { Component, type Label } from '../../engine/index.ts';

/** A button of the monster viewer that plays one clip. */
export class CptClipButton extends Component {
  label!: Label;

  private play = () => {};

  init(clip: string, play: () => void): void {
    this.node.name = clip;
    this.label.text = clip.replaceAll('_', ' ');
    this.play = play;
  }

  onClick(): void {
    this.play();
  }
}
