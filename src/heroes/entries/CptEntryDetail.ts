import { Component, type Label } from '../../engine/index.ts';

/** A row with a name on the left and a value on the right. */
export class CptEntryDetail extends Component {
  left!: Label;
  right!: Label;

  setCpt(left: string, right: string): void {
    this.left.text = left;
    this.right.text = right;
  }
}
