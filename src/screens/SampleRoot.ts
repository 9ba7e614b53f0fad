import { Component, handler } from '../engine/index.ts';

/** Stands on the root of a screen that is only a sample. */
export class SampleRoot extends Component {
  close(): void {
    this.node.destroy();
  }
}

export const closeSample = handler(SampleRoot, 'close');
