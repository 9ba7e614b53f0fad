import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { ChestGroup } from './chestRoll.ts';

const chest = (group: number) => opening(AD.CptName.ViewChest, (view) => view.initViewChest(group));

const info = (x: number, y: number, items: readonly number[]) =>
  opening(AD.CptName.ViewChestInfo, (view) =>
    view.initViewChestInfo(
      { x, y: y - 44 },
      { x, y: y + 44 },
      items.map((id) => ({ type: GD.ResType.Item, id, count: 20 + id })),
    ),
  );

const { Coin, Diamond, Wood, Meat, Crystal } = GD.ItemId;

export default {
  ViewChest() {
    pretend(GRecord, { getChestToday: () => 3 });
    chest(ChestGroup.World)();
  },
  'ViewChest-full'() {
    pretend(GRecord, { getChestToday: () => 30, getResMax: () => 1, checkAdFree: () => false });
    chest(ChestGroup.World)();
  },
  'ViewChest-dispatch': chest(ChestGroup.Dispatch),
  ViewChestInfo: info(360, 600, [Coin, Diamond]),
  'ViewChestInfo-corner': info(640, 1100, [Coin, Diamond, Wood, Meat, Crystal]),
} satisfies Samples;
