import {
  burrowDoor,
  CHALK_FLOOR,
  DEWDROP_DELL,
  FIELD_MAPS,
  mapsOf,
  powerAt,
  TOWN,
  WICKET_LANE,
  WORLD_PORTAL,
} from './kit/fieldMaps.ts';
import { table } from './kit/table.ts';

const look = (id: number) => ({ id, name: `rank_name_${id}`, map: `map${id}` });
const levels = (level: number) => ({ emyLv: level, bossLv: level + 2, power: powerAt(level) });

export default table('RankData', (row) => {
  row({ ...look(TOWN), world: -1, type: 10, emyLv: 0, bossLv: 0, power: 0, iaPortal: WORLD_PORTAL });
  row({ ...look(DEWDROP_DELL), world: -1, ...levels(1), iaPortal: -1 });
  row({ ...look(WICKET_LANE), world: -1, ...levels(2), iaPortal: -1 });
  row({ ...look(CHALK_FLOOR), world: -1, ...levels(20), iaPortal: -1 });

  for (const { id, world, level, portals, isLair, hasBurrow } of FIELD_MAPS) {
    // The town's portal leads to the first map of every world, so the mini map always offers the way back there.
    const ways = id === mapsOf(world)[0].id ? [WORLD_PORTAL] : portals;
    row({
      ...look(id),
      world,
      ...levels(level),
      chest: !isLair,
      iaPortal: ways[0],
      iaMaze: hasBurrow ? burrowDoor(world) : -1,
      iaLock: ways,
    });
  }
});
