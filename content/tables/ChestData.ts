import { GD } from '../../src/base/define/GD.ts';
import { CHEST_LEVELS, ChestDrop, ChestPart, chestDrop } from './kit/rewardDrops.ts';
import { table } from './kit/table.ts';

const { ProbId } = GD;
const [ON_MAPS, FROM_DISPATCH] = [0, 1] as const;
const [MAIN, EXTRA] = [0, 1] as const;

/** The same at every level of the player, or one drop for each step of levels. */
const always = (drop: number) => ({ lvs: [1], drops: [drop] });
const growing = (part: (typeof ChestPart)[keyof typeof ChestPart]) => ({
  lvs: CHEST_LEVELS,
  drops: CHEST_LEVELS.map((_, step) => chestDrop(part, step)),
});

/** What is always in a chest, what is there a few times a day, and what comes at the latest with the twentieth. */
const CHESTS = [
  {
    group: ON_MAPS,
    type: MAIN,
    contents: [growing(ChestPart.CoinsOrBerries), growing(ChestPart.Crystals), growing(ChestPart.ManyCoins)],
    proId: ProbId.ChestCoin0,
  },
  {
    group: ON_MAPS,
    type: EXTRA,
    contents: [growing(ChestPart.Finds), growing(ChestPart.Treasure), always(ChestDrop.Diamonds)],
    proId: ProbId.ChestDiamond0,
  },
  {
    group: FROM_DISPATCH,
    type: MAIN,
    contents: [growing(ChestPart.CoinsOrBerries), growing(ChestPart.Crystals), growing(ChestPart.ManyCoins)],
    proId: ProbId.ChestCoin1,
  },
  {
    group: FROM_DISPATCH,
    type: EXTRA,
    contents: [always(ChestDrop.Box), always(ChestDrop.Token), always(ChestDrop.ManyDiamonds)],
    proId: ProbId.ChestDiamond1,
  },
];

export default table('ChestData', (row) => {
  for (const [index, { group, type, contents, proId }] of CHESTS.entries()) {
    const [free, limited, lucky] = contents;
    row({ id: 3 * index, group, type, ...free, weight: 75 });
    row({ id: 3 * index + 1, group, type, ...limited, limit: 4, weight: 25 });
    row({ id: 3 * index + 2, group, type, ...lucky, proId });
  }
});
