import { Component, type Node, ScrollView } from '../../engine/index.ts';
import type { TabBar } from '../kit/index.ts';

/** Tabs with one page each, of which the selected one is shown. */
export class CptHub extends Component {
  tabs!: TabBar;
  /** Its children are the pages, in the order of the tabs. */
  pages!: Node;

  /** Runs whenever a page has been shown, by a tap or by `show`. */
  onShow: (page: number) => void = () => {};

  protected override onLoad(): void {
    this.tabs.onSelect = (page) => this.show(page);
  }

  /** Selects a tab and shows its page from the top. */
  show(page: number): void {
    this.tabs.selected = page;
    for (const [index, node] of this.pages.children.entries()) node.active = index === page;
    this.pages.children[page].getComponentInChildren(ScrollView)?.scrollToOffset({ x: 0, y: 0 });
    this.onShow(page);
  }
}
