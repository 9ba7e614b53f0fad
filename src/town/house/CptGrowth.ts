import { DictManager } from '../../base/data/DictManager.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';

/** A named value, with an arrow to what the next level makes of it. */
export class CptGrowth extends Component {
  caption!: Label;
  present!: Label;
  arrow!: Node;
  next!: Label;

  /** The arrow and the next value show only if that differs. */
  show(key: string, present: string | number, next: string | number): void {
    this.caption.text = DictManager.getString(key);
    this.present.text = String(present);
    this.next.text = String(next);
    this.arrow.active = next !== present;
    this.next.node.active = next !== present;
  }
}
