import { DictManager } from '../../base/data/DictManager.ts';
import type { Tables } from '../../base/tables/index.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';

/** A row of a daily pack, from which the player picks one thing. */
export class CptOptionalField extends Component {
  title!: Label;
  goods!: Node;

  private boxes: readonly CptResBox[] = [];
  private picked: CptResBox | null = null;

  initCpt(field: Tables['DailyFieldData'], canSelect: boolean): void {
    this.title.text = DictManager.getString(field.name);
    this.boxes = showGoods(this.goods, field.rewardArray);
    if (!canSelect) return;
    for (const [index, box] of this.boxes.entries()) {
      box.node.name = `choice${index}`;
      box.onClickFunc = () => {
        this.pick(index);
        box.showInfo();
      };
    }
    this.pick(0);
  }

  private pick(picked: number): void {
    this.picked = this.boxes[picked] ?? null;
    for (const box of this.boxes) box.selected = box === this.picked;
  }

  getSelectRes(): ResInfo | null {
    return this.picked?.getRes() ?? null;
  }
}
