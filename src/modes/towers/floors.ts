import type { ChTowerData, ChTowerTypeData } from '../../base/tables/challenges.ts';
import type { Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { showCamp } from '../../screens/heroes/heroIcons.ts';
import { nextTowerFloor } from '../common/towerFloors.ts';

/** Below this level there is only the first tower. */
const ALL_TOWERS_LEVEL = 30;
const SHOWN_FLOORS = 4;

export const hasAllTowers = (): boolean => GRecord.getUserLv() >= ALL_TOWERS_LEVEL;

const floorsOf = (tower: number): ChTowerData[] => rowsOf('ChTowerData').filter(({ type }) => type === tower);

/** The row id of the next floor, or of the top floor once that is cleared. */
export const entryFloor = (tower: number): number => (nextTowerFloor(tower) ?? floorsOf(tower).at(-1))?.id ?? 0;

/** Two floors above the given one and one below it, as far as the tower has them; the highest first. */
export function floorsAround({ type, floor }: ChTowerData): ChTowerData[] {
  const floors = floorsOf(type);
  const lowest = Math.max(0, Math.min(floor - 2, floors.length - SHOWN_FLOORS));
  return floors.slice(lowest, lowest + SHOWN_FLOORS).reverse();
}

/** Shows the only camp that may enter a tower; hidden if all may. */
export function showTowerCamp(icon: Sprite, { camp }: ChTowerTypeData): void {
  icon.node.active = camp >= 0;
  if (camp >= 0) showCamp(icon, camp);
}
