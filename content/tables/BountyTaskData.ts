import { GD } from '../../src/base/define/GD.ts';
import { GLOOMCAP, STUMPJAW } from './kit/foes.ts';
import { BOSSES, BURROW, CHAIN_END, ELITES, FOES } from './kit/mainTasks.ts';
import { bountyDrop, bountyExtra } from './kit/rewardDrops.ts';
import { type RowOf, table } from './kit/table.ts';

const { TaskId } = GD;
type Bounty = Pick<RowOf<'BountyTaskData'>, 'taskId' | 'param' | 'count' | 'stage' | 'mainId'>;

const beat = (param: number, count: number): Bounty => ({ taskId: TaskId.KillMonByType, param, count });
const harvest = (count: number): Bounty => ({ taskId: TaskId.CollectRes, count });
/** Once the talent that teaches it has likely been learnt. A day has 59 whole minutes of camping. */
const camp = (count: number): Bounty => ({ taskId: TaskId.AutoTime, count, mainId: 27 });
const chests = (count: number): Bounty => ({ taskId: TaskId.OpenChest, count });
/** Once the burrow door is open. */
const burrows = (count: number): Bounty => ({ taskId: TaskId.CompleteRank, param: BURROW, count, mainId: 20 });

/** Foes with a name, and where they are. */
const find = (param: number, count: number, stage: readonly number[]): Bounty => ({
  taskId: TaskId.KillMonById,
  param,
  count,
  stage,
});
const puffcaps = (count: number) => find(1, count, [0, 1, 2]);
const spitnettles = (count: number) => find(2, count, [1, 2, 3]);
const stumplings = (count: number) => find(3, count, [2, 3, 4]);
/** For those who have seen all of Hearthwold; of the other worlds only the first is sure to be open then. */
const abroad = (bounty: Bounty): Bounty => ({ ...bounty, mainId: CHAIN_END });

/** Ten for each rarity. A bounty is done within one visit. */
const BOUNTIES: readonly (readonly Bounty[])[] = [
  [
    beat(FOES, 30),
    puffcaps(20),
    harvest(20),
    camp(20),
    spitnettles(20),
    beat(FOES, 50),
    harvest(30),
    stumplings(20),
    chests(2),
    burrows(1),
  ],
  [
    beat(FOES, 80),
    beat(ELITES, 3),
    harvest(45),
    puffcaps(40),
    camp(40),
    burrows(2),
    spitnettles(40),
    chests(4),
    beat(FOES, 100),
    abroad(find(101, 40, [210, 211])),
  ],
  [
    beat(FOES, 140),
    beat(ELITES, 6),
    harvest(60),
    burrows(3),
    find(11, 3, [1, 3, 10]),
    camp(45),
    chests(6),
    abroad(find(102, 60, [210, 211])),
    abroad(find(103, 60, [210, 211])),
    stumplings(60),
  ],
  [
    beat(FOES, 200),
    beat(ELITES, 10),
    burrows(4),
    harvest(90),
    { ...beat(BOSSES, 2), mainId: 29 },
    { ...find(STUMPJAW, 2, [4]), mainId: 29 },
    chests(8),
    abroad(find(GLOOMCAP, 1, [14])),
    beat(FOES, 180),
    camp(50),
  ],
];

export default table('BountyTaskData', (row) => {
  for (const [rare, bounties] of BOUNTIES.entries()) {
    for (const [index, bounty] of bounties.entries()) {
      const id = 10 * rare + index;
      row({
        id,
        name: `bounty_name_${id}`,
        rare: rare as 0 | 1 | 2 | 3,
        ...bounty,
        drop1: bountyDrop(rare),
        drop2: bountyExtra(rare),
      });
    }
  }
});
