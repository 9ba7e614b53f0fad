import { RIGS } from '../../../content/tables/kit/foeRigs.ts';
import { FIGHTERS } from '../../../content/tables/kit/foes.ts';
import { Role } from '../../../content/tables/kit/roles.ts';
import type { MapObject } from '../../../src/engine/maps/TileMap.ts';

const ORDINARY = { count: 4, radius: 84 };
const SWARM = { count: 6, radius: 100 };

/** The slots that a marker in the layer "enemy" stands for: a ring of them if its class is "group", else itself. */
export function slotsOf(marker: MapObject): MapObject[] {
  const { name, type, x, y } = marker;
  if (type !== 'group') return [marker];
  const foe = FIGHTERS.find(({ id }) => id === Number(name));
  const { count, radius } = foe && RIGS[foe.rig].role === Role.Swarm ? SWARM : ORDINARY;
  return Array.from({ length: count }, (_, index) => {
    const angle = 0.4 + (2 * Math.PI * index) / count;
    return { name, x: Math.round(x + radius * Math.cos(angle)), y: Math.round(y + radius * Math.sin(angle)) };
  });
}
