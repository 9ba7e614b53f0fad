// The developer panel's commands that change the player's record. Most leave the saving to the next save.
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { dateTag2Date, getTimeDateIntTag } from '../../base/utils/tools/dates.ts';
import { heroMgr } from '../../battle/running.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { tellNotFound, withRow } from './entries.ts';

const { OnMessage } = GD;

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const PRODUCERS = 3;
const LAST_SCRIPT_FLAG = 30;
const TOP_HERO_LEVEL = 99;
/** The time item of playing without ads. */
const AD_FREE = 0;

const toast = (text: string): void => GViewTop.showToast(text);

// --- progress

export function unlockAll(): void {
  for (const id of Object.values(GD.FuncId)) if (id >= 0) GRecord.unlockFunc(id, false, false);
  GConfig.emitEvent(OnMessage.RefreshFunc);
}

export function finishScripts(): void {
  for (let flag = 0; flag <= LAST_SCRIPT_FLAG; flag++) VeskScript.setEventTag(flag, 1);
  GRecord.saveEvent();
}

export function raiseHero(id: number): void {
  if (GRecord.getHeroLv(id) < 90) GRecord.addHeroLv(id, 10, false);
  else GRecord.setHeroLv(id, TOP_HERO_LEVEL);
  heroMgr.refreshSkill();
  toast(`add ${id} hero lv 10!!!`);
}

export function setTeamLevel(level: number): void {
  const before = GRecord.getUserLv();
  GRecord.setUserLv(level, false);
  GConfig.emitEvent(OnMessage.RefreshItem, GD.ItemId.Exp);
  if (level > before) GConfig.emitEvent(OnMessage.TeamLevelUp, level);
  toast('set user lv success!!!');
}

export function openStage(id: number): void {
  const lock = DBManager.getRankData(id)?.iaLock.at(0);
  if (lock !== undefined) GRecord.setIaOpen(lock, 1);
  toast('open rank success!!!');
}

export function setTask(id: number): void {
  GRecord.setMainTask(id, 0);
  toast('set task success!!!');
}

export function skipTask(): void {
  const [id] = GRecord.getMainTask();
  const task = DBManager.getMainTaskData(id);
  if (!task) tellNotFound(id, 'task');
  else if (task.next === -1) toast('This is last main task');
  else setTask(task.next);
}

// --- goods

function reveal(gains: readonly ResInfo[], text: string): void {
  showGains(gains);
  toast(text);
}

export const getItem = (id: number): void =>
  reveal(GRecord.addResItem(id, 10_000, { save: false, toast: false }), `get ${id} item 10000!!!`);

export const getTimeItem = (id: number): void =>
  reveal(GRecord.addResTime(id, 0.5, { save: false, toast: false }), `get ${id} time item half a day!!!`);

export const getCard = (id: number): void =>
  reveal(GRecord.addResCard(id, { save: false, toast: false }), `get ${id} card!!!`);

export const getGear = (kind: GD.ResType, noun: string) =>
  withRow(
    (id) => DbHelper.getResDb(kind, id),
    noun,
    (id) => reveal(GRecord.addResEquip(kind, id, { save: false, toast: false }), `get ${id} ${noun}!!!`),
  );

export function getMaps(id: number): void {
  GRecord.addResMap(id, 100, { save: false });
  toast(`get ${id} map 100!!!`);
}

export function getHero(id: number): void {
  GRecord.addHeroExp(id, 1000, { save: false });
  toast(`get ${id} hero exp 1000!!!`);
}

export function setItemCount(id: number, count: number): void {
  if (!(count >= 0)) return;
  const missing = count - GRecord.getResItemCount(id);
  if (missing > 0) GRecord.addResItem(id, missing);
  else GRecord.reduceResItem(id, -missing);
}

// --- time

export function idleForAnHour(): void {
  for (let producer = 0; producer < PRODUCERS; producer++) GRecord.addAfkBuildingTime(producer, HOUR, false);
  GRecord.saveGameRecord();
}

export function trainForSixHours(): void {
  for (const place of DbHelper.getConstArray('ASHRAM_UNLOCK_LV').keys()) GRecord.addAshramTime(place, 6 * HOUR, false);
}

/** Moves the record's day back, so that today begins once more. */
export function passDays(days: number): void {
  const date = dateTag2Date(GRecord.getDateTag());
  date.setDate(date.getDate() - days);
  if (Number.isNaN(date.getTime())) return;
  GRecord.setDateTag(getTimeDateIntTag(date));
  GRecord.refreshRecordDaily();
}

export function endAdFreeTime(): void {
  const daysLeft = Math.ceil((GRecord.getResTime(AD_FREE) - ServerTool.timestamp) / DAY);
  if (daysLeft > 0) GRecord.reduceResTime(AD_FREE, daysLeft);
  ChannelConfig.skipAd = GRecord.checkAdFree();
  GRecord.saveGameRecord();
}

// --- starting over

export function resetFestival(): void {
  toast('Activity data is clear');
  GRecord.resetActivity(GRecord.getActId());
}

export function resetRecord(): void {
  GRecord.removeLocalRecord();
  GRecord.loadStartRecord();
  toast('record reset success!!! please reset game');
}

export const loadRecordOf = (uid: number): void =>
  GRecord.loadOtherRecord(uid, (isLoaded) =>
    toast(isLoaded ? 'load data success!!! please reset game' : 'load data fail!!!'),
  );
