import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Node } from '../../engine/index.ts';
import type { CptResBox } from './CptResBox.ts';

/** Appends a box that shows a resource. */
export function addResBox(parent: Node, resource: ResInfo): CptResBox | null {
  const box = VeskAssetManager.getAndCreateCpt(AD.CptName.CptResBox, parent);
  box?.initRes(resource);
  return box;
}
