import { GD } from '../../src/base/define/GD.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;
/** Minutes of a period, by level. Even levels make it shorter, odd ones let more wait. */
const MINUTES = [25, 22.5, 22.5, 20, 20, 17.5, 17.5, 15, 15, 12.5, 12.5, 10, 10, 7.5, 7.5];

/** The woodcutter, the crystal cave and the mint: each is paid with what the one before brings. */
const PRODUCERS = [
  {
    count: 10,
    resId: ItemId.Meat,
    prices: [0, 100, 200, 300, 400, 500, 600, 700, 800, 900, 1000, 1200, 1400, 1600, 1800],
    playerLevels: [0, 0, 20, 25, 30, 35, 40, 45, 50, 55, 60, 65, 70, 70, 75],
  },
  {
    count: 5,
    resId: ItemId.Wood,
    prices: [0, 200, 300, 400, 500, 600, 700, 800, 900, 1000, 1200, 1400, 1600, 1800, 2000],
    playerLevels: [0, 0, 25, 30, 35, 40, 45, 50, 55, 60, 65, 65, 70, 70, 75],
  },
  {
    count: 20,
    resId: ItemId.Crystal,
    prices: [0, 300, 400, 500, 600, 700, 800, 900, 1000, 1100, 1200, 1400, 1600, 1800, 2000],
    playerLevels: [0, 0, 30, 35, 40, 45, 50, 55, 60, 65, 65, 70, 70, 70, 75],
  },
] as const;

export default table('BuildingAFKData', (row) => {
  for (const [bdType, { count, resId, prices, playerLevels }] of PRODUCERS.entries()) {
    for (const lv of range(1, 15)) {
      row({
        id: 100 * bdType + lv - 1,
        bdType,
        lv,
        count,
        time: 60 * MINUTES[lv - 1],
        limit: 10 * count * (1 + Math.floor((lv - 1) / 2)),
        resId: lv === 1 ? ItemId.Coin : resId,
        resCount: prices[lv - 1],
        advLv: playerLevels[lv - 1],
      });
    }
  }
});
