import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';

/** A row that offers to make something: its picture, name, price and button. */
export class CptRecipe extends Component {
  /** Holds the picture. */
  icon!: Node;
  caption!: Label;
  price!: CptCost;

  /** For rows of a list, whose buttons cannot name their screen. */
  onTap: () => void = () => {};

  show(name: string, price: readonly ResInfo[]): void {
    this.caption.text = name;
    this.price.cost = price;
  }

  onClick(): void {
    this.onTap();
  }
}
