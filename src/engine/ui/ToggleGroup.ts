import { Component } from '../core/Component.ts';
import { Toggle } from './Toggle.ts';

/** Keeps at most one of the toggles below its node checked; a tap cannot take the check away. */
export class ToggleGroup extends Component {
  /** Whether a tap on the checked one calls its handlers, too. */
  repeats = false;

  /** All of them, in the order of the tree. */
  get toggles(): Toggle[] {
    return this.node.getComponentsInChildren(Toggle);
  }

  /** The position of the checked one, -1 for none. */
  get checkedIndex(): number {
    return this.toggles.findIndex((toggle) => toggle.isChecked);
  }
}
