import { Component, decodedPageBytes, engine, type Label, type Node } from '../../engine/index.ts';

/** Real milliseconds between two readings. */
const PERIOD = 500;

const countActive = (node: Node): number =>
  node.active ? node.children.reduce((sum, child) => sum + countActive(child), 1) : 0;

/** Shows the frame rate, the longest frame, the number of active nodes and the memory of decoded pictures. */
export class CptFrameStatistics extends Component {
  label!: Label;

  private frameTimes: number[] = [];

  protected override update(): void {
    const { frameTimes } = this;
    const now = engine.platform.now();
    frameTimes.push(now);
    const elapsed = now - frameTimes[0];
    if (elapsed < PERIOD) return;
    const lengths = frameTimes.slice(1).map((time, index) => time - frameTimes[index]);
    this.label.text = [
      `${Math.round((lengths.length * 1000) / elapsed)} fps, longest ${Math.round(Math.max(...lengths))} ms`,
      `${countActive(engine.scene)} nodes, ${Math.round(decodedPageBytes() / 2 ** 20)} MB of pictures`,
    ].join('\n');
    this.frameTimes = [now];
  }
}
