import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { pushElement } from '../../base/utils/tools/lists.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { getter } from '../fields.ts';
import { getAllOwnHero } from '../heroes/roster.ts';
import { gameRecord } from '../live.ts';
import { addResItem } from '../resources/addResItem.ts';
import { _setArray } from '../saving/elements.ts';
import { passTime } from '../saving/play.ts';
import { saveGameRecord, savingOnce } from '../saving/save.ts';

// Dispatched heroes come back with a chest. Except for the migration below, the caller saves.

/** The number of dispatch slots, locked ones included. */
export const OFFLINE_AFK_NUM_MAX = 10;
/** Milliseconds until a hero has found a chest. */
export const OFFLINE_TIME = 28_800_000;

const EMPTY = -1;

/** The index of the last unlocked slot. */
export const getOfflineAfkIndexMax = getter('afkIndex');

export function unlockNewOfflineAfk(): void {
  gameRecord.afkIndex++;
}

/** The hero in a slot, or -1. */
export const getOfflineAfkId = (place: number): number => gameRecord.afkIdArr[place] ?? EMPTY;

/** When a slot's dispatch started; 0 or less for an empty slot. */
export const getOfflineAfkTime = (place: number): number => gameRecord.afkTimeArr[place] ?? 0;

/** The live list of slots. */
export const getOfflineAfkIdArray = getter('afkIdArr');

/** Pads the lists to the full number of slots. */
export function checkOfflineAfk(): void {
  const { afkIdArr, afkTimeArr } = gameRecord;
  gameRecord.afkIndex = Math.max(gameRecord.afkIndex, 0);
  if (Math.min(afkIdArr.length, afkTimeArr.length) >= OFFLINE_AFK_NUM_MAX) return;
  passTime(() => {
    pushElement(afkIdArr, OFFLINE_AFK_NUM_MAX, EMPTY);
    pushElement(afkTimeArr, OFFLINE_AFK_NUM_MAX, EMPTY);
  });
}

/** The first unlocked slot without a hero, or -1. */
function freePlace(): number {
  for (let place = 0; place <= gameRecord.afkIndex; place++) if (getOfflineAfkId(place) === EMPTY) return place;
  return -1;
}

const isOut = (hero: number): boolean => gameRecord.afkIdArr.includes(hero);

/** Dispatches a hero. Returns false if no slot is free or the hero is already dispatched. */
export function tryHeroOfflineAfk(hero: number): boolean {
  const place = isOut(hero) ? -1 : freePlace();
  if (place < 0) return false;
  _setArray(gameRecord.afkIdArr, place, hero, EMPTY);
  _setArray(gameRecord.afkTimeArr, place, ServerTool.timestamp, EMPTY);
  return true;
}

/** Empties a hero's slot. Returns false if he is not out. */
export function removeHeroOfflineAfk(hero: number): boolean {
  const place = gameRecord.afkIdArr.indexOf(hero);
  if (place < 0) return false;
  gameRecord.afkIdArr[place] = EMPTY;
  _setArray(gameRecord.afkTimeArr, place, 0, EMPTY);
  return true;
}

/** Whether a hero can be dispatched or a chest is ready. */
export function offlineHasEmptyOrChest(): boolean {
  checkOfflineAfk();
  if (freePlace() >= 0 && getAllOwnHero().some(({ id }) => !isOut(id))) return true;
  const { timestamp } = ServerTool;
  return gameRecord.afkTimeArr.some((start) => start > 0 && start + OFFLINE_TIME <= timestamp);
}

// --- the one-time refund of slots that were bought at older prices

/** Whether the refund is due. If there is nothing to refund, it marks the migration as done. */
export function offlineAfkNeedReset(): boolean {
  if (gameRecord.afkV !== 0) return false;
  if (gameRecord.afkIndex > 0) return true;
  gameRecord.afkV = 1;
  saveGameRecord();
  return false;
}

/** Locks the bought slots again and refunds them, once. All heroes return without a chest. */
export function checkOfflineAfkReset(): void {
  if (gameRecord.afkV !== 0) return;
  savingOnce(() => {
    gameRecord.afkV = 1;
    gameRecord.afkIdArr.fill(EMPTY);
    gameRecord.afkTimeArr.fill(EMPTY);
    for (; gameRecord.afkIndex > 0; gameRecord.afkIndex--) {
      const refund = DBManager.getOfflineAfkData(gameRecord.afkIndex + 1)?.oldCost ?? 0;
      if (refund > 0) addResItem(GD.ItemId.Diamond, refund);
    }
    saveGameRecord();
  });
}
