import { fruitId, leafId } from '../../../content/tables/kit/gearIds.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { opening, type Samples } from '../../screens/samples.ts';
import { givePiece } from '../gear/sampleGear.ts';

const wearing = (slots: readonly number[]) =>
  opening(AD.CptName.ViewTree, () => {
    for (let slot = 0; slot < 8; slot++) {
      const id = slot === 7 ? fruitId(80) : leafId(30, slot, slot % 4);
      GRecord.setTreeEquip(slot, slots.includes(slot) ? givePiece(GD.ResType.TreeEquip, id)[0] : -1);
    }
    MainHeroManager.calcAllProp();
  });

export default {
  ViewTree: wearing([0, 2, 3, 5]),
  'ViewTree-empty': wearing([]),
  'ViewTree-full': wearing([0, 1, 2, 3, 4, 5, 6, 7]),
} satisfies Samples;
