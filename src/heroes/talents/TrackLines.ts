import { Component, type Node, type Sprite, tween } from '../../engine/index.ts';
import { getModFill, getTopTalHeight } from './trackLayout.ts';

const GROW_SECONDS = 1;
/** The lit path ends this far below its last row, which the row connector lights. */
const BELOW_ROW = 31;
const ABOVE_ROW = 6;

/** The lit parts of the talent page, which grow with what is learnt. */
export class TrackLines extends Component {
  background!: Node;
  path!: Node;
  connector!: Sprite;
  vine!: Node;

  private lastRow = 0;

  /** The height up to which the top track is lit. */
  get topLine(): number {
    return this.background.height - ABOVE_ROW;
  }

  set topLine(height: number) {
    this.path.height = Math.max(0, Math.min(this.lastRow - BELOW_ROW, height));
    this.connector.node.y = height;
    this.background.height = height + ABOVE_ROW;
  }

  /** Lights the top track up to a talent, -1 for none, and the vine up to a height. */
  show(lastTop: number, vineHeight: number): void {
    this.lastRow = getTopTalHeight(lastTop);
    this.topLine = this.lastRow;
    [this.connector.fillStart, this.connector.fillRange] = getModFill(lastTop);
    this.vine.height = vineHeight;
  }

  growTop(id: number, done: () => void): void {
    const { connector } = this;
    const [fillStart, fillRange] = getModFill(id);
    this.lastRow = getTopTalHeight(id);
    connector.fillStart = fillStart;
    connector.fillRange = getModFill(id - 1)[1];
    tween(connector).to(GROW_SECONDS, { fillRange }).start();
    tween<TrackLines>(this).to(GROW_SECONDS, { topLine: this.lastRow }).call(done).start();
  }

  growVine(height: number, done: () => void): void {
    tween(this.vine).to(GROW_SECONDS, { height }).call(done).start();
  }
}
