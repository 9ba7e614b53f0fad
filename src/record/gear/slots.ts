import { RELICS } from '../../../content/tables/kit/relics.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { ConstNumbers } from '../../base/tables/constants.ts';
import { pushObjElement } from '../../base/utils/tools/lists.ts';
import { isNatural } from '../../base/utils/tools/numbers.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';
import type { EquipEntry } from '../shapes.ts';
import { type GearKind, isGear, slotLists } from './kinds.ts';
import { findTypeEquip } from './pieces.ts';
import { setMarked } from './uuidSets.ts';

// A slot holds the uuid of the piece that is worn in it, or -1. Nothing here saves: the screens do when they close.

const { ResType } = GD;
const EMPTY = -1;
const TREE_SLOTS = 8;
const RELIC_SLOTS = 4;

/**
 * A missing list, an index beyond its end, a stored null and the uuid of a lost piece all end in
 * null, so callers need just one fallback.
 */
const worn = (kind: GearKind, slots: readonly number[] | undefined, slot: number): EquipEntry | null =>
  findTypeEquip(kind, slots?.[slot] ?? EMPTY);

/** Puts a piece into a slot and clears its "new" mark. */
function wear(kind: GearKind, slots: number[], slot: number, uuid: number): boolean {
  // Indexes skipped on the way to a new slot are filled with EMPTY. If the slot is refused, the
  // piece keeps its mark.
  if (!_setArray(slots, slot, uuid, EMPTY)) return false;
  setMarked(kind, uuid, false);
  return true;
}

/**
 * Each kind has its own list of pieces, so the same uuid can exist in several kinds. Pass only
 * slots of the kind that the piece belongs to.
 */
export function clearUUid(slots: number[], uuid: number): void {
  slots.forEach((held, slot) => {
    if (held === uuid) slots[slot] = EMPTY;
  });
}

/** Empties every slot whose piece no longer exists, including those of heroes that this build hides. */
export function fixEqpData(): void {
  // This has to come first, because the loop below needs a real list for every relic. keys() also
  // visits holes, which forEach would skip.
  for (const relic of gameRecord.remainsEqp.keys()) gameRecord.remainsEqp[relic] ??= [];
  for (const kind of [ResType.Equip, ResType.TreeEquip, ResType.RemainsEquip] as const) {
    for (const slots of slotLists(kind)) {
      // With piece 0 alone in the bag, [7, null, 0] becomes [-1, -1, 0].
      for (const slot of slots.keys()) if (!worn(kind, slots, slot)) slots[slot] = EMPTY;
    }
  }
}

// --- heroes

const DEFAULT_WEAPONS: readonly (keyof ConstNumbers)[] = [
  'DEFAULT_MELEE_WEAPON',
  'DEFAULT_RANGE_WEAPON',
  'DEFAULT_MAGE_WEAPON',
];

/** The weapon of the hero's class, which he has while he wears no other. */
export function defaultWeapon(hero: number): number {
  // The row's type is the index into DEFAULT_WEAPONS, so type 2 reads DEFAULT_MAGE_WEAPON. A type
  // outside the list gets the first weapon, and an unknown hero gets -1.
  const row = DBManager.getHeroData(hero);
  return row ? DbHelper.getConstNumber(DEFAULT_WEAPONS[row.type] ?? DEFAULT_WEAPONS[0]) : -1;
}

export const getHeroEquip0 = (hero: number): EquipEntry =>
  worn(ResType.Equip, gameRecord.heroEqp0, hero) ?? [-1, defaultWeapon(hero)];
export const getHeroEquip1 = (hero: number): EquipEntry => worn(ResType.Equip, gameRecord.heroEqp1, hero) ?? [-1, -10];

export const setHeroEquip0 = (hero: number, uuid: number): boolean =>
  wear(ResType.Equip, gameRecord.heroEqp0, hero, uuid);
export const setHeroEquip1 = (hero: number, uuid: number): boolean =>
  wear(ResType.Equip, gameRecord.heroEqp1, hero, uuid);

export const clearHeroEquip0 = (): void => void gameRecord.heroEqp0.fill(EMPTY);
export const clearHeroEquip1 = (): void => void gameRecord.heroEqp1.fill(EMPTY);

// --- the tree

export const getTreeEquip = (slot: number): EquipEntry =>
  worn(ResType.TreeEquip, gameRecord.treeEqp, slot) ?? [-1, -(slot + 1)];
export const getAllTreeEquip = (): EquipEntry[] => Array.from({ length: TREE_SLOTS }, (_, slot) => getTreeEquip(slot));
export const setTreeEquip = (slot: number, uuid: number): boolean =>
  wear(ResType.TreeEquip, gameRecord.treeEqp, slot, uuid);

// --- relics

export const getRemainsEquipUUid = (relic: number): number[] => gameRecord.remainsEqp[relic] ?? [];
/**
 * An empty relic slot has uuid -10 here, unlike the -1 of heroes and the tree, so a comparison
 * with -1 does not recognise it.
 */
export const getRemainsEquip = (relic: number, slot: number): EquipEntry =>
  worn(ResType.RemainsEquip, gameRecord.remainsEqp[relic], slot) ?? [-10, -1];

/** The pieces in a relic's occupied slots. */
export const getRemainsAllActiveEquip = (relic: number): EquipEntry[] =>
  getRemainsEquipUUid(relic).flatMap((uuid) => {
    const piece = findTypeEquip(ResType.RemainsEquip, uuid);
    return piece ? [piece] : [];
  });

/**
 * Counts pieces that were found, so a slot with the uuid of a lost piece does not help to fill the
 * relic.
 */
export const checkRemainsEquipFull = (relic: number): boolean => getRemainsAllActiveEquip(relic).length === RELIC_SLOTS;

export function setRemainsEquip(relic: number, slot: number, uuid: number): boolean {
  // The range is tested before the list grows, since the next step creates an entry for every
  // index up to the relic.
  if (!isNatural(relic, false) || relic >= RELICS.length) return false;
  pushObjElement(gameRecord.remainsEqp, relic + 1, () => []);
  return wear(ResType.RemainsEquip, gameRecord.remainsEqp[relic], slot, uuid);
}

// --- who wears a piece

export const equipIsEquipped = (kind: GD.ResType, uuid: number): boolean =>
  isGear(kind) && slotLists(kind).some((slots) => slots.includes(uuid));
/**
 * Pass the uuid of a real piece: -1 would match any empty slot and give true. With its single
 * parameter the function can be handed directly to map or some.
 */
export const isEquipped = (uuid: number): boolean => equipIsEquipped(ResType.Equip, uuid);
export const treeIsEquipped = (uuid: number): boolean => equipIsEquipped(ResType.TreeEquip, uuid);
export const remainsIsEquipped = (uuid: number): boolean => equipIsEquipped(ResType.RemainsEquip, uuid);
