import { CCTools } from '../../base/utils/CCTools.ts';
import { Component, stopTweens } from '../../engine/index.ts';

/** Pops its node up from a small scale each time it is enabled. */
export class CptPopUp extends Component {
  protected override onEnable(): void {
    stopTweens(this.node);
    CCTools.addActionPopUp(this.node);
  }
}
