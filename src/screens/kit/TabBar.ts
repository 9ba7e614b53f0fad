import { Label, ToggleGroup } from '../../engine/index.ts';
import { GAP } from './style.ts';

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

  /** Hides the tabs whose flag is false; the others share the row. */
  showOnly(areShown: readonly boolean[]): void {
    const count = areShown.filter(Boolean).length;
    const width = (this.node.width - GAP.near * (count - 1)) / count;
    for (const [index, tab] of (this.node.child('row')?.children ?? []).entries()) {
      tab.active = areShown[index];
      const [off, on, text, dot] = tab.children;
      const label = text.getComponent(Label);
      if (label) label.maxWidth += width - tab.width;
      dot.x += (width - tab.width) / 2;
      for (const node of [tab, off, on]) node.width = width;
    }
  }

  onClickTab(): void {
    this.onSelect(this.selected);
  }
}
