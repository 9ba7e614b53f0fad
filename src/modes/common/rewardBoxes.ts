import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Node } from '../../engine/index.ts';
import { addResBox } from '../../screens/resources/addResBox.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';

/** Replaces the children of `parent` by one resource box for each reward. */
export function showRewardBoxes(parent: Node, rewards: readonly ResInfo[]): CptResBox[] {
  parent.destroyChildren();
  return rewards.flatMap((reward) => addResBox(parent, reward) ?? []);
}
