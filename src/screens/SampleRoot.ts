import { Component, handler } from '../engine/index.ts';

/** The root component of a screen that exists only as a sample. */
export class SampleRoot extends Component {
  close(): void {
    this.node.destroy();
  }
}

export const closeSample = handler(SampleRoot, 'close');
