import { DictManager } from '../../../base/data/DictManager.ts';
import type { AbyssRankReward } from '../../../base/tables/challenges.ts';
import { Component, type Label, type Layout } from '../../../engine/index.ts';
import { showRewardBoxes } from '../../common/rewardBoxes.ts';

type RankRewardRow = Pick<AbyssRankReward, 'min' | 'max' | 'resIResArray'>;

/** A range of places in a ranking, and what they get. */
export class CptChAbyssReward extends Component {
  places!: Label;
  boxes!: Layout;

  setCpt(row: RankRewardRow | null, boxScale = 1, spacing = 20): void {
    if (!row) return;
    const { min, max, resIResArray } = row;
    this.places.text = DictManager.getFormatString('lb_the_rank', min === max ? min : `${min}-${max}`);
    for (const box of showRewardBoxes(this.boxes.node, resIResArray)) box.scale = boxScale;
    this.boxes.spacingX = spacing;
  }
}
