import { DbHelper } from '../../base/data/DbHelper.ts';
import type { EquipPropData } from '../../base/tables/gear.ts';
import { randomIndexByWeight, randomInt } from '../../base/utils/tools/random.ts';
import { rowsOf } from '../rowsOf.ts';
import type { EquipEntry } from '../shapes.ts';
import type { GearKind, GearRow } from './kinds.ts';

/** Creates a piece with random sub-properties. */
export function createEqp(uuid: number, id: number, kind: GearKind): EquipEntry {
  const piece = [uuid, id];
  const row = DbHelper.getResDb(kind, id);
  if (!row) return piece;
  if ('skiKey' in row) piece.push(randomInt(0, row.skiKey.length - 1));
  addSubProp(piece, row);
  return piece;
}

/** Draws sub-properties of different groups: one more than its rarity, or a fixed one and `propNum` others. */
export function addSubProp(piece: EquipEntry, { rare, prop, staticProp = [], propNum = 0 }: GearRow): void {
  const [fixed] = draw(propertiesOf(staticProp), 1);
  const others = propertiesOf(prop).filter(({ propId }) => propId !== fixed?.propId);
  const drawn = fixed ? [fixed, ...draw(others, propNum)] : draw(others, rare + 1);
  piece.push(...drawn.map(({ id }) => id));
}

const propertiesOf = (groups: readonly number[]): EquipPropData[] =>
  rowsOf('EquipPropData').filter(({ group }) => groups.includes(group));

function draw(properties: readonly EquipPropData[], count: number): EquipPropData[] {
  const drawn: EquipPropData[] = [];
  let left = properties;
  while (drawn.length < count) {
    const picked = left[randomIndexByWeight(left.map(({ weight }) => weight))];
    if (!picked) break;
    drawn.push(picked);
    left = left.filter(({ group }) => group !== picked.group);
  }
  return drawn;
}
