import type { GameRecord } from '../GameRecord.ts';
import { isIndex } from './elements.ts';

type Fields = readonly (keyof GameRecord)[];

/** Bags of gear, which are searched by uuid and must be sorted by it. */
const BAGS: Fields = ['resEqp', 'resTreeEqp', 'resRemainsEqp'];

/** Lists whose entries begin with their id. An entry without a valid id is dropped. */
const KEYED_LISTS: Fields = [...BAGS, 'exWeapon', 'exploredEntry', 'iaPut'];

/** Lists that hold flags, texts or objects. All others hold numbers. */
const OTHER_LISTS: Fields = [
  ...(['communityReward', 'exploredReward', 'fpayAdvanced', 'funds', 'fundRec', 'workPlaceDataArr'] as const),
  ...(['resDailyGift', 'chest0', 'chest1', 'deliveredOrders', 'claimedCodes'] as const),
];

/** The depth of nested lists below a field, where it is not 0. */
const NESTING: Partial<Record<keyof GameRecord, number>> = {
  ...{ resEqp: 1, resTreeEqp: 1, resRemainsEqp: 1, exWeapon: 1, remainsEqp: 1, resCard: 1, iaPut: 1 },
  ...{ pubHero: 1, pubUpHero: 1, pubWeapon: 1, bountyAward: 1, bountyAward2: 1, expedId: 1, coinPerSec: 1 },
  ...{ heroAct: 1, heroActEx: 2, mainTaskArr: 2 },
};

/** Converts a value such as "100" to a number. Returns null, a missing entry, if that is not possible. */
function toNumber(value: unknown): number | null {
  const isNumeric = typeof value === 'number' || typeof value === 'boolean' || (typeof value === 'string' && value);
  return isNumeric && Number.isFinite(Number(value)) ? Number(value) : null;
}

function toNumbers(list: unknown, nesting: number): unknown[] | null {
  if (!Array.isArray(list)) return null;
  return list.map((entry) => (nesting === 0 ? toNumber(entry) : toNumbers(entry, nesting - 1)));
}

const toExploredEntry = (entry: unknown) => Array.isArray(entry) && [toNumber(entry[0]), toNumbers(entry[1], 0) ?? []];

const hasId = (entry: unknown): entry is number[] => Array.isArray(entry) && isIndex(entry[0]);

/** Sorts a bag. Of two pieces with the same uuid the second gets a new one, so that neither is lost. */
function sortBag(pieces: number[][]): number[][] {
  const used = new Set<number>();
  let highest = Math.max(-1, ...pieces.map(([uuid]) => uuid));
  for (const piece of pieces) {
    if (used.has(piece[0])) piece[0] = ++highest;
    used.add(piece[0]);
  }
  return pieces.sort(([a], [b]) => a - b);
}

/** Repairs the entries of a stored list: their types, ids and order. */
export function repairList(field: keyof GameRecord, list: readonly unknown[]): readonly unknown[] {
  if (OTHER_LISTS.includes(field)) return list;
  const repaired = field === 'exploredEntry' ? list.map(toExploredEntry) : (toNumbers(list, NESTING[field] ?? 0) ?? []);
  if (!KEYED_LISTS.includes(field)) return repaired;
  const entries = repaired.filter(hasId);
  return BAGS.includes(field) ? sortBag(entries) : entries;
}
