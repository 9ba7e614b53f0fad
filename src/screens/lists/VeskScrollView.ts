import { Component, ScrollView } from '../../engine/index.ts';

/** Stands beside a scroll view and gives it to whoever looks for a list by this name. */
export class VeskScrollView extends Component {
  get scrollView(): ScrollView | null {
    return this.getComponent(ScrollView);
  }
}
