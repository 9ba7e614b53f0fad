import { GD } from '../../base/define/GD.ts';
import { opening, type Samples } from '../samples.ts';

const { ForgeRes0, ForgeRes1, ForgeRes2 } = GD.ItemId;
const resInfo = [ForgeRes0, ForgeRes1, ForgeRes2];
const cost = resInfo.map((id, index) => ({ type: GD.ResType.Item, id, count: 6 - 2 * index }));

export default {
  ViewForgeQuantity: opening('ViewForgeQuantity', (view) =>
    Object.assign(view, { maxNum: 14, curNum: 5, cost, resInfo }),
  ),
  'ViewForgeQuantity-max': opening('ViewForgeQuantity', (view) => Object.assign(view, { maxNum: 999, curNum: 999 })),
} satisfies Samples;
