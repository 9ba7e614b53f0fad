import { Component, ScrollView } from '../../engine/index.ts';

/** Gives access to the scroll view on its node. */
export class VeskScrollView extends Component {
  get scrollView(): ScrollView | null {
    return this.getComponent(ScrollView);
  }
}
