import type { Node } from '../core/Node.ts';
import { Button } from './Button.ts';
import { ToggleGroup } from './ToggleGroup.ts';

/** A button that is checked or not. A tap changes that and then calls the handlers. */
export class Toggle extends Button {
  /** Shown while it is checked. */
  mark: Node | null = null;

  /** Shown while it is not. */
  unmark: Node | null = null;

  private checked = false;

  constructor() {
    super();
    this.given.push('isChecked'); // copies look like what they are copied from
  }

  /** Writing it changes the look and the rest of the group, and calls no handler. */
  get isChecked(): boolean {
    return this.checked;
  }

  set isChecked(value: boolean) {
    this.checked = value;
    this.showState();
    if (!value || !this.node) return;
    for (const other of this.group?.toggles ?? []) if (other !== this && other.checked) other.isChecked = false;
  }

  /** Does what a tap does. On the checked one of a group that is nothing, unless the group `repeats`. */
  tap(): void {
    const { group } = this;
    if (!this.checked || !group) this.isChecked = !this.checked;
    else if (!group.repeats) return;
    super.click();
  }

  protected override onLoad(): void {
    this.showState();
  }

  protected override click(): void {
    this.tap();
  }

  private get group(): ToggleGroup | null {
    return this.node.getComponentAbove(ToggleGroup);
  }

  private showState(): void {
    if (this.mark) this.mark.active = this.checked;
    if (this.unmark) this.unmark.active = !this.checked;
  }
}
