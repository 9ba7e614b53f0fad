import { range } from '../../../../content/tables/kit/range.ts';
import { GD } from '../../../../src/base/define/GD.ts';
import type { Checker, FullRow } from '../Checker.ts';
import { isAligned, isDistinct, rises, sum } from './kit.ts';

const { ResType, View } = GD;
const [PORTAL, SCREEN, GATE] = [0, 1, 3];
const [ON_MAPS, FROM_DISPATCH] = [0, 1] as const;
const [MAIN, EXTRA] = [0, 1] as const;
const TOWN = 1000;
const CHEST = 2200;
/** Wood 2010 to 2029 and ore 2030 to 2049: talents for harvests know them by their drops. */
const FIRST_OF_ORE = 2030;
const [WOOD, ORE] = [
  [2010, 2020],
  [2030, 2040],
];
/** What each building of the town opens. */
const SCREENS: Readonly<Record<number, number>> = {
  2401: View.ViewTalent,
  2402: View.ViewPub,
  2403: View.ViewTask,
  2404: View.ViewMaze,
  2405: View.Warehouse,
  2406: View.ViewForge,
  2407: View.ViewChallenge,
  2408: View.ViewTree,
  2409: View.ViewMagic,
  2410: View.ViewBountyTask,
  2411: View.Afk0,
  2412: View.Afk1,
  2413: View.Afk2,
  2415: View.ViewAshram,
  2416: View.ViewOfflineAfk,
  [CHEST]: View.ViewChest,
};
/** They stay open whatever the difficulty: home gates, the first night, the town. */
const isLasting = (id: number) => id >= 300;

export function checkWorld(check: Checker): void {
  const maps = check.rows('RankData');
  check.whole(
    'RankData',
    'only the town has type 10',
    maps.every(({ id, type }) => (type === 10) === (id === TOWN)),
  );
  for (const world of range(0, 10)) {
    const withChest = maps.filter((map) => map.world === world && map.chest && map.iaLock.length > 0);
    check.whole(
      'RankData',
      `world ${world} needs two maps or more for its chest, which is never where the player is`,
      withChest.length >= 2,
    );
  }
  check.each(
    'MazeData',
    'no stage has the number of a map in RankData',
    ({ maps: stages }) => !stages.some((stage) => check.row('RankData', stage)),
  );
  check.each(
    'MazeData',
    'not more scripts than stages',
    ({ maps: stages, scripts }) => scripts.length <= stages.length,
  );
  check.each(
    'MazeData',
    'whoever offers help is a hero',
    ({ hero }) => hero < 0 || check.row('DropData', hero)?.resType === ResType.Hero,
  );

  check.each('WorldLevelData', 'its id is 10 x world + difficulty', ({ id, world }) => Math.floor(id / 10) === world);
  check.each(
    'WorldLevelData',
    'expeditions bring nothing without dayMax',
    ({ world, dayMax }) => world === 0 || dayMax > 0,
  );
  check.each(
    'WorldLevelData',
    'rows 0 to 9 decide for all worlds: foes grow with each, and so does experience',
    ({ id, lv, exp }, index, rows) =>
      id === 0 ? lv === 0 && exp > 0 : id > 9 || (lv > rows[index - 1].lv && exp >= rows[index - 1].exp),
  );

  const startsOf = ({ iaParams: [map, start, otherMap, otherStart] }: FullRow<'InteractData'>) => [
    `${map}/${start}`,
    `${otherMap}/${otherStart}`,
  ];
  const isPortal = ({ id, iaId }: FullRow<'InteractData'>) => iaId === PORTAL && !isLasting(id);
  const starts = check.rows('InteractData').filter(isPortal).flatMap(startsOf);
  check.each(
    'InteractData',
    'a portal joins two maps, each at a start point that no other portal has',
    (row) =>
      !isPortal(row) ||
      (row.iaParams.length === 4 && startsOf(row).every((end) => starts.indexOf(end) === starts.lastIndexOf(end))),
  );
  check.each(
    'InteractData',
    'it opens another screen',
    ({ id, iaId, iaParams }) => !(id in SCREENS) || (iaId === SCREEN && iaParams[0] === SCREENS[id]),
  );
  check.each('InteractData', 'once it is open it looks like nothing: iaPf is missing', ({ iaPf }) => iaPf !== 'null');
  check.each('InteractData', 'what is put in names each item once', ({ resRequire }) =>
    isDistinct(resRequire.map(({ id }) => id)),
  );
  check.each(
    'InteractData',
    'without anything to put in there is neither gift nor script',
    ({ resRequire, resGet, script }) => resRequire.length > 0 || (resGet.length === 0 && script === 'null'),
  );
  check.each(
    'InteractData',
    'a new difficulty would close it: world is -1',
    ({ id, world }) => !isLasting(id) || world === -1,
  );
  const chest = check.row('InteractData', CHEST);
  check.whole(
    'InteractData',
    'the chest 2200 is found again and again: it stays until its screen opens, and nothing is put in',
    !!chest && chest.iaStatus === 0 && chest.resRequire.length === 0 && chest.iaPf === chest.prefab,
  );
  check.whole(
    'InteractData',
    'the portable gate is a portal (2500), and its other end is of kind 3 (2501)',
    check.row('InteractData', 2500)?.iaId === PORTAL && check.row('InteractData', 2501)?.iaId === GATE,
  );

  check.each(
    'CollectionData',
    'trees drop from 2010 or 2020 on, ores from 2030 or 2040 on',
    ({ dropId, anim }) => (anim === 1 ? WOOD : ORE).includes(dropId) && dropId >= FIRST_OF_ORE === (anim !== 1),
  );

  check.each(
    'ChestData',
    'a drop for each level, and the levels rise',
    ({ lvs, drops }) => isAligned(lvs, drops) && rises(lvs),
  );
  for (const group of [ON_MAPS, FROM_DISPATCH]) {
    for (const type of [MAIN, EXTRA]) {
      const rows = check.rows('ChestData').filter((row) => row.group === group && row.type === type);
      const isFree = rows.some(
        ({ proId, limit, lvs, weight }) => proId < 0 && limit === 0 && lvs[0] <= 1 && weight > 0,
      );
      check.whole('ChestData', `group ${group}, type ${type} needs a row that anybody can always draw`, isFree);
      check.whole(
        'ChestData',
        `group ${group}, type ${type} has more than one row with a growing chance`,
        rows.filter(({ proId }) => proId >= 0).length <= 1,
      );
    }
  }
  check.each(
    'ChestData',
    'the main reward is an item, because ads multiply it',
    ({ type, drops }) => type !== MAIN || drops.every((id) => givesItems(check, id)),
  );

  check.each(
    'ExplorationMapData',
    'what can be found adds up to 100 percent',
    ({ entryId }) => sum(entryId.map((id) => check.row('ExplorationEntryData', id)?.progress ?? 0)) === 100,
  );
  // A positive number is an object of world 0, and the objects 2 to 11 would be taken for worlds.
  check.each(
    'ExplorationMapData',
    'the regions of world 0 come first; they do not begin with an object from 2 to 11',
    ({ iaUnlock: [first] }, index, rows) => {
      const isFirstWorld = first >= -1;
      return isFirstWorld
        ? (first < 2 || first > 11) && rows.slice(0, index).every(({ iaUnlock }) => iaUnlock[0] >= -1)
        : true;
    },
  );
}

function givesItems(check: Checker, id: number): boolean {
  const drop = check.row('DropData', id);
  if (drop?.resType === ResType.Drop) return drop.resId.every((next) => givesItems(check, next));
  return drop?.resType === ResType.Item;
}
