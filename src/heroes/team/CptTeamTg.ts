import { Component, type Label, type Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type JellyButton, JellyColour } from '../../screens/kit/JellyButton.ts';

/** Presets that every player has; advanced talents add more. */
const freePresetNum = 3;

/** The button of one team preset. */
export class CptTeamTg extends Component {
  button!: JellyButton;
  label!: Label;
  lock!: Node;

  private onChosen: () => void = () => {};

  initCpt(index: number, current: number, onChosen: () => void): void {
    const isLocked = index >= freePresetNum + GRecord.getPresetTeamNum();
    this.onChosen = onChosen;
    this.node.name = `preset${index}`;
    this.label.text = String(index + 1);
    this.lock.active = isLocked;
    if (isLocked) this.button.colour = JellyColour.Disabled;
    else this.button.colour = index === current ? JellyColour.Honey : JellyColour.Off;
  }

  onClick(): void {
    if (this.lock.active) GViewTop.showDictToast('toast_no_unlock_exped');
    else this.onChosen();
  }
}
