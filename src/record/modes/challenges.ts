import { getter, setter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';
import { getPacked, setPacked } from '../saving/packed.ts';
import { passTime } from '../saving/play.ts';
import { saveGameRecord } from '../saving/save.ts';

// A challenge's level is the number of cleared levels, which is also the index of the next one. The caller saves.

const [COIN, GUARD, ABYSS] = [0, 1, 2];

function climb(levels: number[], highest: number[], index: number): void {
  const level = (levels[index] ?? 0) + 1;
  _setArray(levels, index, level);
  if (level > (highest[index] ?? 0)) _setArray(highest, index, level);
}

// --- coins, guard and towers

export const getChCoinLv = (): number => gameRecord.chLv[COIN] ?? 0;
export const getChCoinLvMax = (): number => gameRecord.chLvMax[COIN] ?? 0;
export const addChCoinLv = (): void => climb(gameRecord.chLv, gameRecord.chLvMax, COIN);

export const getChGuardLv = (): number => gameRecord.chLv[GUARD] ?? 0;
export const getChGuardLvMax = (): number => gameRecord.chLvMax[GUARD] ?? 0;
export const addChGuardLv = (): void => climb(gameRecord.chLv, gameRecord.chLvMax, GUARD);

export const getChTowerLv = (tower: number): number => gameRecord.chTowerLv[tower] ?? 0;
export const getChTowerLvMax = (tower: number): number => gameRecord.chTowerLvMax[tower] ?? 0;
export const addChTowerLv = (tower: number): void => climb(gameRecord.chTowerLv, gameRecord.chTowerLvMax, tower);

// --- abyss

const WEEKLY_FALL = 5;

export const getChAbyssLv = (): number => gameRecord.chLv[ABYSS] ?? 0;
export const getChAbyssLvMax = (): number => gameRecord.chLvMax[ABYSS] ?? 0;

export function addChAbyssLv(): void {
  climb(gameRecord.chLv, gameRecord.chLvMax, ABYSS);
  gameRecord.chAbTime = 0;
}

/** The best time in seconds for the last level that was cleared; 0 for none. */
export const getChAbyssTime = getter('chAbTime');

/** Stores the time if it is a new best, and returns whether it is. */
export function updateChAbyssTime(seconds: number): boolean {
  const { chAbTime } = gameRecord;
  if (chAbTime !== 0 && seconds >= chAbTime) return false;
  gameRecord.chAbTime = seconds;
  return true;
}

/** The highest level whose first-clear reward is due again; -1 for none, -2 if not decided yet. */
export const getChAbyssAward = getter('chAbAward');
export const setChAbyssAward = setter('chAbAward');
export const clearChAbyssAward = (): void => void setChAbyssAward(-1);

/** The ability drawn for a level; -1 before the first draw. */
export const getChAbility = (level: number): number => gameRecord.chAbility[level] ?? -1;
export const getChAbilityMax = (): number => gameRecord.chAbility.length;

export function setChAbility(level: number, ability: number): void {
  _setArray(gameRecord.chAbility, level, ability);
}

/** The weekly reset: the level drops by five, at most by half, and the rewards below it are due again. */
export function resetChAbyssLv(): void {
  const level = Math.max(getChAbyssLv() - WEEKLY_FALL, Math.round(getChAbyssLv() / 2));
  _setArray(gameRecord.chLv, ABYSS, level);
  setChAbyssAward(level - 1);
  gameRecord.chAbility.splice(level);
  gameRecord.chAbTime = 0;
}

// --- daily boss

export const getBossChDmgMax = getter('chBossDmg');

/** The server's day of the boss to which that damage was done. */
export const getBossChDay = getter('chBossDay');

export function trySetBossChDmgMax(damage: number): void {
  if (damage > gameRecord.chBossDmg) gameRecord.chBossDmg = damage;
}

export const getBossChExtraNum = getter('chBossExNum');

export function addBossChExtraNum(): void {
  gameRecord.chBossExNum++;
}

/** Resets the daily boss's damage and attempts when the server reports another day. */
export function tryRefreshBossCh(day: number): void {
  if (day === gameRecord.chBossDay) return;
  passTime(() => {
    gameRecord.chBossDmg = 0;
    gameRecord.chBossExNum = 0;
    gameRecord.chBossDay = day;
  });
  saveGameRecord();
}

// --- stories

/** 1 once a story is cleared. */
export const getChStory = (story: number): number => getPacked('chStory', story);
export const setChStory = (story: number, cleared: number): void => setPacked('chStory', story, cleared);
