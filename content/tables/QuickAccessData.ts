import { GD } from '../../src/base/define/GD.ts';
import type { BuildingScreen } from '../../src/battle/objects/buildingScreens.ts';
import { buildingIcon, worldIcon } from '../art/names.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

const { View } = GD;

/** The buildings of the town: what they open, and their object. */
const BUILDINGS: readonly (readonly [view: BuildingScreen, object: number])[] = [
  [View.ViewPub, 2402],
  [View.ViewTalent, 2401],
  [View.ViewTask, 2403],
  [View.ViewBountyTask, 2410],
  [View.ViewMaze, 2404],
  [View.ViewForge, 2406],
  [View.ViewTree, 2408],
  [View.ViewMagic, 2409],
  [View.ViewChallenge, 2407],
  [View.ViewAshram, 2415],
  [View.ViewOfflineAfk, 2416],
  [View.Warehouse, 2405],
  [View.Afk0, 2411],
  [View.Afk1, 2412],
  [View.Afk2, 2413],
];

export default table('QuickAccessData', (row) => {
  for (const [id, [viewId, object]] of BUILDINGS.entries()) {
    row({ id, viewId, icon: buildingIcon(object - 2400), nameKey: `ia_name_${object}` });
  }
  // Row 15 is world 0.
  for (const world of range(0, 10)) {
    row({ id: 15 + world, viewId: View.ViewWorldLevel, icon: worldIcon(world), nameKey: `ia_name_${990 + world}` });
  }
});
