import { GD } from '../../src/base/define/GD.ts';
import { buildingIcon, worldIcon } from '../art/names.ts';
import { BUILDINGS } from './InteractData.ts';
import { SKY_GATE } from './kit/fieldMaps.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

/** The order in which the buildings are shown. Those that are not listed follow. */
const FIRST = [2402, 2401, 2403, 2410, 2404, 2406, 2408, 2409, 2407, 2415, 2416, 2405, 2411, 2412, 2413];
const others = Object.keys(BUILDINGS)
  .map(Number)
  .filter((object) => !FIRST.includes(object));

/** Rows 15 to 25 are always the worlds'. */
const FIRST_WORLD_ROW = 15;
const worlds = range(0, 10);

export default table('QuickAccessData', (row) => {
  for (const [index, object] of [...FIRST, ...others].entries()) {
    row({
      id: index < FIRST_WORLD_ROW ? index : index + worlds.length,
      viewId: BUILDINGS[object].view,
      icon: buildingIcon(object - SKY_GATE),
      nameKey: `ia_name_${object}`,
    });
  }
  for (const world of worlds) {
    row({
      id: FIRST_WORLD_ROW + world,
      viewId: GD.View.ViewWorldLevel,
      icon: worldIcon(world),
      nameKey: `ia_name_${990 + world}`,
    });
  }
});
