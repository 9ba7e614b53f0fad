import { DbHelper } from '../../base/data/DbHelper.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { TalentEffect } from '../heroes/talentEffects.ts';
import { getTalentAdvValue, isTalAdvUnlocked } from '../heroes/talents.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';

// Each world from 1 on has its own expedition. The caller saves.

/** The maximum number of heroes in an expedition. */
export const EXPEDITE_NUM_MAX = 3;

const EMPTY = -1;

/** The live list of an expedition's slots. */
function placesOf(world: number): number[] {
  const { expedId } = gameRecord;
  if (!expedId[world]) _setArray(expedId, world, [], null);
  return expedId[world] ?? [];
}

const isHero = (hero: number): boolean => hero >= 0;

/** Whether a world's expedition is unlocked. */
export const isExpediteUnlocked = (world: number): boolean => isTalAdvUnlocked(world - 1);

/** The number of unlocked hero slots. */
export const getExpediteNum = (world: number): number => getTalentAdvValue(TalentEffect.expeditionPlaces(world), 1);

/** The hero in a slot, or -1. */
export const getExpediteHeroId = (world: number, place: number): number => placesOf(world)[place] ?? EMPTY;

export const getExpediteHeroIdArray = (world: number): number[] => placesOf(world).filter(isHero);

/** The heroes of all expeditions. */
export const getAllExpediteHeroId = (): number[] => gameRecord.expedId.flatMap((places) => places ?? []).filter(isHero);

/** Puts a hero into the first free slot, if there is one. */
export function tryExpediteHeroId(world: number, hero: number): void {
  const places = Math.min(getExpediteNum(world), EXPEDITE_NUM_MAX);
  for (let place = 0; place < places; place++) {
    if (isHero(getExpediteHeroId(world, place))) continue;
    _setArray(placesOf(world), place, hero, EMPTY);
    return;
  }
}

export function removeExpediteHeroId(world: number, place: number): void {
  _setArray(placesOf(world), place, EMPTY, EMPTY);
}

/** When an expedition left, in seconds of the server's clock; 0 for none. */
export const getExpediteSec = (world: number): number => gameRecord.expedSec[world] ?? 0;

export function setExpediteSec(world: number, seconds: number): void {
  if (seconds !== getExpediteSec(world)) _setArray(gameRecord.expedSec, world, seconds);
}

/** Whether an expedition has come back. */
export function isExpediteTimeUp(world: number): boolean {
  const start = getExpediteSec(world);
  return start !== 0 && ServerTool.secTimeStamp >= start + DbHelper.getConstNumber('EXPEDITE_TIME');
}

/** Frees an expedition's heroes and clears its start time. */
export function finishExpedite(world: number): void {
  placesOf(world).length = 0;
  setExpediteSec(world, 0);
}

/** Frees the heroes that were placed but never sent, as when the game was closed on the expedition's screen. */
export function freeUnsentHeroes(): void {
  for (const [world, places] of gameRecord.expedId.entries()) {
    if (places?.length && getExpediteSec(world) === 0) finishExpedite(world);
  }
}
