import { DictManager } from '../../base/data/DictManager.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { Component, type Label } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { JellyButton } from '../../screens/kit/index.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import type { CptGrowth } from './CptGrowth.ts';

/** A level of the forge or the magic workshop. */
interface HouseLevel {
  readonly id: number;
  /** The price of the level after it. */
  readonly res: readonly ResInfo[];
  readonly advLv: number;
}

/** The box in which the forge and the magic workshop offer their next level. */
export class CptLevelUp extends Component {
  houseLevel!: CptGrowth;
  goodsLevel!: CptGrowth;
  requirement!: Label;
  price!: CptCost;
  button!: JellyButton;
  /** The key of what the house's goods are called. */
  goodsKey = '';

  /** `next` is null at the highest level. */
  show<Row extends HouseLevel>(present: Row, next: Row | null, goodsLevelOf: (row: Row) => number): void {
    this.houseLevel.show('lb_house_level', present.id, next?.id ?? '-');
    this.goodsLevel.show(this.goodsKey, goodsLevelOf(present), next ? goodsLevelOf(next) : '-');
    const isOffered = next !== null && GRecord.getUserLv() >= next.advLv;
    this.button.disabled = !isOffered;
    this.price.node.active = isOffered;
    this.price.cost = present.res;
    this.requirement.node.active = !isOffered;
    this.requirement.text = next
      ? DictManager.getFormatString('lb_require_lv', next.advLv)
      : DictManager.getString('lb_lv_max');
  }
}
