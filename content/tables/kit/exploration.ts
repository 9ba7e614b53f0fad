import { burrowDoor, mapsOf, portalsOf, SKY_GATE } from './fieldMaps.ts';
import { GLOOMCAP, STUMPJAW } from './foes.ts';
import { bossOf } from './mainTasks.ts';
import { range } from './range.ts';

interface Region {
  id: number;
  world: number;
  name: string;
  unlock: number;
  maps: readonly number[];
  portals: readonly number[];
  boss: number;
  /** What else can be opened there. */
  secret: number;
}

const [front, back] = [mapsOf(0).slice(0, 5), mapsOf(0).slice(5)];
const ids = (maps: readonly { id: number }[]) => maps.map(({ id }) => id);
const frontPortals = portalsOf(0).filter((portal) => front.some(({ portals }) => portals.includes(portal)));

/** Ten maps to a page in world 0, then one page for each world. */
export const REGIONS: readonly Region[] = [
  {
    id: 0,
    world: 0,
    name: 'region_lampfoot',
    unlock: -1,
    maps: ids(front),
    portals: frontPortals,
    boss: STUMPJAW,
    secret: burrowDoor(0),
  },
  {
    id: 1,
    world: 0,
    name: 'region_mosswood',
    unlock: 12,
    maps: ids(back),
    portals: portalsOf(0).filter((portal) => !frontPortals.includes(portal)),
    boss: GLOOMCAP,
    secret: SKY_GATE,
  },
  ...range(1, 10).map((world) => ({
    id: 1 + world,
    world,
    name: `ia_name_${990 + world}`,
    unlock: -(world + 1),
    maps: ids(mapsOf(world)),
    portals: portalsOf(world),
    boss: bossOf(world),
    secret: burrowDoor(world),
  })),
];

export const entryIds = (region: number) => range(4 * region, 4 * region + 3);
