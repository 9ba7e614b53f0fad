import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Node } from '../../engine/index.ts';
import { addResBox } from '../resources/addResBox.ts';
import { CptResBox } from '../resources/CptResBox.ts';

/** Makes the children of `parent` one resource box for each entry, and returns the boxes. */
export function showGoods(parent: Node, goods: readonly ResInfo[]): CptResBox[] {
  const boxes = parent.children.flatMap((child) => (child.isValid && child.getComponent(CptResBox)) || []);
  for (const surplus of boxes.slice(goods.length)) surplus.node.destroy();
  return goods.flatMap((entry, index) => {
    boxes[index]?.initRes(entry);
    return boxes[index] ?? addResBox(parent, entry) ?? [];
  });
}
