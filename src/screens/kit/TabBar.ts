import { ToggleGroup } from '../../engine/index.ts';

/** A row of tabs, of which one is selected. */
export class TabBar extends ToggleGroup {
  /** Gets the index of the tab that the player selects. */
  onSelect: (index: number) => void = () => {};

  /** The index of the selected tab. Writing it does not call `onSelect`. */
  get selected(): number {
    return this.checkedIndex;
  }

  set selected(index: number) {
    this.toggles[index].isChecked = true;
  }

  /** Shows or hides the red dot of a tab. */
  setDot(index: number, isShown: boolean): void {
    const dot = this.toggles[index].node.child('red');
    if (dot) dot.active = isShown;
  }

  onClickTab(): void {
    this.onSelect(this.selected);
  }
}
