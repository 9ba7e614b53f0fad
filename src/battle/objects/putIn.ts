// The arithmetic of paying for an object bit by bit.
import type { InteractData } from '../../base/tables/world.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';

const FLIGHTS = 10;
const FLIGHT_INTERVAL = 0.1;

/** A share of one requirement on its way from the team to the object. */
export interface Flight {
  /** Its index in `resRequire`. */
  requirement: number;
  amount: number;
  delay: number;
}

/** The object's requirements with the amounts that are still owed. */
export function owedFor({ id, resRequire }: InteractData): ResInfo[] {
  const put = GRecord.getIaPut(id);
  const isOpen = GRecord.isIaOpen(id) === 1;
  return resRequire.map((need, index) => ({
    ...need,
    count: isOpen ? 0 : Math.max(need.count - (put?.[index + 1] ?? 0), 0),
  }));
}

/** Splits an amount as evenly as possible, larger shares first. */
const splitIntoFlights = (amount: number): number[] =>
  Array.from(
    { length: Math.min(FLIGHTS, amount) },
    (_, index) => Math.floor(amount / FLIGHTS) + (index < amount % FLIGHTS ? 1 : 0),
  );

/** The flights for what the player can pay now, and the first requirement that will still be owed afterwards. */
export function planPutIn(
  owed: readonly ResInfo[],
  held: (item: number) => number,
): { flights: Flight[]; lacking: ResInfo | null } {
  const flights: Flight[] = [];
  const promised = new Map<number, number>();
  let lacking: ResInfo | null = null;
  for (const [requirement, need] of owed.entries()) {
    const taken = promised.get(need.id) ?? 0;
    const paid = Math.min(need.count, held(need.id) - taken);
    promised.set(need.id, taken + paid);
    if (paid < need.count) lacking ??= need;
    for (const [index, amount] of splitIntoFlights(paid).entries()) {
      flights.push({ requirement, amount, delay: index * FLIGHT_INTERVAL });
    }
  }
  return { flights, lacking };
}
