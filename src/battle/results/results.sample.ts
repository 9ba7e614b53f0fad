import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { DropManager } from '../drops/DropManager.ts';

const { Coin, Exp, Meat, Wood, Crystal, RedCrystal } = GD.ItemId;

const camp = (items: readonly number[]) => () => {
  pretend(DropManager, { getDrops: () => items.map((id) => ({ type: GD.ResType.Item, id, count: 340 - 21 * id })) });
  opening(AD.CptName.ViewCampWin, (view) => view.initViewCampWin())();
};

export default {
  ViewRevive: opening(AD.CptName.ViewRevive, (view) => view.initViewRevive()),
  ViewResultLose: opening(AD.CptName.ViewResultLose, (view) => view.initViewResultLose()),
  ViewCampWin: camp([Coin, Exp, Meat, Wood, Crystal, RedCrystal]),
  'ViewCampWin-empty': camp([]),
} satisfies Samples;
