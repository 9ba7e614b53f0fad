import { CCTools } from '../../base/utils/CCTools.ts';
import { Component, stopTweens } from '../../engine/index.ts';

/** Lets its node jump out of a point each time it appears. */
export class CptPopUp extends Component {
  protected override onEnable(): void {
    stopTweens(this.node);
    CCTools.addActionPopUp(this.node);
  }
}
