import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { Node, ScrollView } from '../../engine/index.ts';
import { VirtualLayout } from '../../screens/lists/VirtualLayout.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';

/** A resource box in a node of the prefab. Its tap opens nothing unless an action is given. */
export function createBox(parent: Node, action: () => void = JSTools.nullFunction): CptResBox {
  const box = VeskAssetManager.getAndCreateCpt(AD.CptName.CptResBox, parent);
  if (!box) throw new Error('The resource box is not loaded');
  box.onClickFunc = action;
  return box;
}

export type BoxGrid<Entry> = VirtualLayout<'CptResBox', Entry>;

const CELLS = { dir: GD.Dir.Down, width: 120, height: 120, fixedRow: 5, spacingX: 10, spacingY: 10 };

/** A scrolling grid of resource boxes, five in a row. */
export const createBoxGrid = <Entry>(
  area: ScrollView,
  content: Node,
  fill: (box: CptResBox, entry: Entry) => void,
): BoxGrid<Entry> =>
  new VirtualLayout(content, area.node, AD.CptName.CptResBox, { ...CELLS, paddingTop: 20, paddingBottom: 20 }, fill);
