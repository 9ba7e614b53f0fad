import { pushElement } from '../../base/utils/tools/lists.ts';
import type { Point } from '../../engine/index.ts';
import { gameRecord } from '../live.ts';
import { getPacked, setPacked } from '../saving/packed.ts';

// Interactive map objects, which the player builds or opens by paying bit by bit. The caller saves.

/** 1 when the object of a map is built or open, otherwise 0. */
export const isIaOpen = (id: number): number => getPacked('iaOpen', id);

export const setIaOpen = (id: number, open: number): void => setPacked('iaOpen', id, open);

/** What was paid into an object so far: its id, then an amount for each requirement. Null if nothing was. */
export const getIaPut = (id: number): number[] | null => gameRecord.iaPut.find(([object]) => object === id) ?? null;

/** Pays into an object. `need` is the index of the requirement. */
export function addIaPut(id: number, need: number, count: number): void {
  let put = getIaPut(id);
  if (!put) {
    put = [id];
    gameRecord.iaPut.push(put);
  }
  pushElement(put, need + 2, 0);
  put[need + 1] += count;
}

/** Removes an object's payments. Returns false if there were none. */
export function removeIaPut(id: number): boolean {
  const index = gameRecord.iaPut.findIndex(([object]) => object === id);
  if (index >= 0) gameRecord.iaPut.splice(index, 1);
  return index >= 0;
}

// --- the gate that a player can place

/** Places the gate; a negative map id removes it. */
export function setIaGate(map: number, { x, y }: Readonly<Point> = { x: 0, y: 0 }): void {
  // Adding 0 turns -0 into 0.
  gameRecord.iaGate = map >= 0 ? [map, Math.round(x) + 0, Math.round(y) + 0] : [];
}

/** The map with the gate, or -1. */
export const getIaGateMap = (): number => gameRecord.iaGate[0] ?? -1;

export function getIaGatePos(): Point {
  const [, x = 0, y = 0] = gameRecord.iaGate;
  return { x, y };
}
