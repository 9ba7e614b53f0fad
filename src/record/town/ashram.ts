import { log } from '../../base/utils/log.ts';
import { getter } from '../fields.ts';
import { isOffered } from '../heroes/offered.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';
import { _saveGameRecord, savingOnce } from '../saving/save.ts';
import { gatheredSeconds, gatherFromNow, moveStart } from './gathering.ts';

// Heroes in the ashram earn pieces of themselves; `AshramManager` has the rules.

const EMPTY = -1;

/** The number of unlocked slots. */
export const getAshramLv = getter('ashramLv');

export function addAshramLv(save = true): void {
  gameRecord.ashramLv++;
  _saveGameRecord(save);
}

/** The seconds that a slot has accumulated. */
export const getAshramTime = (place: number): number => gatheredSeconds('ashramTime', place);

export const setAshramTime = (place: number, save = true): void => gatherFromNow('ashramTime', place, save);

export const addAshramTime = (place: number, milliseconds: number, save = true): void =>
  moveStart('ashramTime', place, -milliseconds, save);

/** Subtracts the time that was paid out. */
export const reduceAshramTime = (place: number, milliseconds: number, save = true): void =>
  moveStart('ashramTime', place, milliseconds, save);

/** The hero in a slot, or -1. */
export const getAshramHero = (place: number): number => gameRecord.ashramHero[place] ?? EMPTY;

/** The live list of slots. */
export const getAllAshramHero = getter('ashramHero');

/** The slot of a hero, or -1. */
export const heroIndexOfAshram = (hero: number): number => gameRecord.ashramHero.indexOf(hero);

export function setAshramHero(place: number, hero: number, save = true): void {
  _setArray(gameRecord.ashramHero, place, hero, EMPTY);
  _saveGameRecord(save);
}

/** Removes the heroes that this build does not offer. */
export function checkAllAshramHero(): void {
  log(gameRecord.ashramHero);
  savingOnce(() => {
    for (const [place, hero] of gameRecord.ashramHero.entries()) {
      if (hero < 0 || isOffered(hero)) continue;
      setAshramTime(place);
      setAshramHero(place, EMPTY);
    }
  });
}
