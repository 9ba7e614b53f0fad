import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { HOME_GATE } from '../director/tutorialMaps.ts';
import { DropManager } from '../drops/DropManager.ts';
import { ObjectId } from '../objects/ids.ts';

const { Coin, Exp, Meat, Wood, Crystal, RedCrystal } = GD.ItemId;

const camp = (items: readonly number[]) => () => {
  pretend(DropManager, { getDrops: () => items.map((id) => ({ type: GD.ResType.Item, id, count: 340 - 21 * id })) });
  opening(AD.CptName.ViewCampWin, (view) => view.initViewCampWin())();
};

/** How a defeat looks to a player who has opened these objects. */
const defeat = (isIaOpen: (id: number) => number) => () => {
  pretend(GRecord, { isIaOpen, getMainTask: () => [0, 0] });
  opening(AD.CptName.ViewResultLose, (view) => view.initViewResultLose())();
};

export default {
  ViewRevive: opening(AD.CptName.ViewRevive, (view) => view.initViewRevive()),
  ViewResultLose: defeat(() => 1),
  'ViewResultLose-early': defeat((id) => Number(id === HOME_GATE || id === ObjectId.Pub)),
  'ViewResultLose-story': defeat(() => 0),
  ViewCampWin: camp([Coin, Exp, Meat, Wood, Crystal, RedCrystal]),
  'ViewCampWin-empty': camp([]),
} satisfies Samples;
