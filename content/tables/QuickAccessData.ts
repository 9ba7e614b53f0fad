import { GD } from '../../src/base/define/GD.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

const { View } = GD;

/** The buildings of the town: what they open, their icon and the number of their name. */
const BUILDINGS: readonly (readonly [view: GD.View, icon: string, object: number])[] = [
  [View.ViewPub, 'cheers', 2402],
  [View.ViewTalent, 'talents', 2401],
  [View.ViewTask, 'tasks', 2403],
  [View.ViewBountyTask, 'bounty', 2410],
  [View.ViewMaze, 'burrow', 2404],
  [View.ViewForge, 'forge', 2406],
  [View.ViewTree, 'any_leaf', 2408],
  [View.ViewMagic, 'magic', 2409],
  [View.ViewChallenge, 'ranking', 2407],
  [View.ViewAshram, 'piece', 2415],
  [View.ViewOfflineAfk, 'dispatch', 2416],
  [View.Warehouse, 'berry_basket', 2405],
  [View.Afk0, 'wood', 2411],
  [View.Afk1, 'crystal', 2412],
  [View.Afk2, 'coins', 2413],
];

export default table('QuickAccessData', (row) => {
  for (const [id, [viewId, icon, object]] of BUILDINGS.entries()) {
    row({ id, viewId, icon, nameKey: `ia_name_${object}` });
  }
  // Row 15 is world 0.
  for (const world of range(0, 10)) {
    row({ id: 15 + world, viewId: View.ViewWorldLevel, icon: 'gate', nameKey: `ia_name_${990 + world}` });
  }
});
