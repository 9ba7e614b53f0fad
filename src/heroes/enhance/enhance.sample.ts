import { leafId } from '../../../content/tables/kit/gearIds.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, type Samples } from '../../screens/samples.ts';
import { subPropertiesOf } from '../gear/pieces.ts';
import { givePiece, giveRefinable } from '../gear/sampleGear.ts';

const { Equip, TreeEquip } = GD.ResType;
const { ViewEnhance, ViewRefine, ViewRefineConfirm } = AD.CptName;

const enhancing = (tier: number, level: number) =>
  opening(ViewEnhance, (view) => {
    const piece = givePiece(TreeEquip, leafId(tier, 2, GD.Rare.Orange));
    GRecord.setEnhanceEqpLvE(TreeEquip, piece[0], level);
    view.initView(TreeEquip, piece, true, false);
  });

export default {
  ViewEnhance: enhancing(30, 12),
  'ViewEnhance-dear': enhancing(100, 95),
  'ViewEnhance-top': enhancing(100, 100),
  'ViewEnhance-refine': opening(ViewEnhance, (view) => view.initView(Equip, giveRefinable(), false, true)),
  ViewRefine: opening(ViewRefine, (view) => view.initView(Equip, giveRefinable(), [0], GD.Rare.Purple, GD.Rare.Orange)),
  ViewRefineConfirm: opening(ViewRefineConfirm, (view) =>
    view.initView(subPropertiesOf(Equip, giveRefinable()).slice(1), () => {}),
  ),
} satisfies Samples;
