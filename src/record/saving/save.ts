import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { log } from '../../base/utils/log.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { saveGearMarks } from '../device/localRecord.ts';
import { gameRecord, run } from '../live.ts';
import { ports } from '../ports.ts';
import { getUserLv } from '../progress/level.ts';
import { getResItemCount } from '../resources/items.ts';
import { getMainTask } from '../tasks/mainQuest.ts';
import { rollBack } from './checkpoint.ts';
import { countSave } from './lineage.ts';
import { takeFights, takePlay } from './play.ts';
import { savePlayerRecord } from './playerRecords.ts';
import { checkCheat } from './upload.ts';

/** The record of who plays offline; see playerRecords.ts for the others. */
export const GAME_KEY = 'QV_VESK_GAME_202306';

/** The auto-save interval, in milliseconds since the last save with upload. */
const AUTO_SAVE = 600_000;
/**
 * The interval of saves on the device alone, in milliseconds since any save. Not shorter: when a page stores something
 * more than once a minute, browsers write it to the disk later and later, and a phone without power loses it.
 */
const LOCAL_SAVE = 120_000;

export const getRecordString = (): string => JSON.stringify(gameRecord);

/** False until a record has loaded, and for a record of a newer game version, which this one would damage. */
export const canSaveRecord = (): boolean => run.isLoaded && gameRecord.version <= ChannelConfig.gameVer;

/** Returns false if the storage refused the write. After tampering it stores nothing and reports success. */
export function saveLocally(): boolean {
  if (run.cheatFlag === 1) return true;
  const isSaved = ServerTool.isLogin ? savePlayerRecord() : CCTools.saveRecord(gameRecord, GAME_KEY);
  // Only after the caller has ended: it may store the device's record itself, and the marks are part of that.
  if (isSaved) queueMicrotask(saveGearMarks);
  return isSaved;
}

/** Saves the whole record on the device and, unless `upload` is false, on the server. */
export function saveGameRecord(upload = true, onlyFights = false): void {
  if (run.openSteps > 0) {
    run.waitingSave = upload || run.waitingSave === true;
    return;
  }
  if (run.cheatFlag === 1 || !canSaveRecord()) return;
  countSave(gameRecord.lineage, onlyFights ? takeFights() : Number(takePlay()));
  run.checkpoint = getRecordString();
  saveLocally();
  run.s_bNeedUploadData = true;
  run.localSaveTs = ServerTool.timestamp;
  if (!upload) return;
  checkCheat();
  run.saveTs = ServerTool.timestamp;
  reportPlayer();
}

/** Saves where only kills and harvests can be new, because all else has a save of its own. */
export const saveFights = (upload = true): void => saveGameRecord(upload, true);

/** Counts the fights until now, so that what is saved next does not make them count like other play. */
export function countFights(): void {
  if (run.openSteps === 0) countSave(gameRecord.lineage, takeFights());
}

/** Saves if `save` is true. Operations with a save flag end with it. */
export function _saveGameRecord(save = true, upload = true): void {
  if (save) saveGameRecord(upload);
}

/**
 * Runs steps that belong together, such as a claim and its reward. What they save is saved once, at their end. If they
 * throw, the record is rolled back to what it was before, so that half of them is never stored. Steps around them may
 * go on: when a subscriber of an event fails, that does not undo what the event tells of.
 */
export const savingOnce = <T>(steps: () => T): T => runSteps(steps, getRecordString());

/**
 * `savingOnce` for what happens many times a second in a fight. It does not copy the record first, so a failure rolls
 * back to the last save, or is left to the steps around it.
 */
export const deferringSaves = <T>(steps: () => T): T => runSteps(steps, run.openSteps === 0 ? run.checkpoint : null);

function runSteps<T>(steps: () => T, before: string | null): T {
  run.openSteps++;
  try {
    return steps();
  } catch (failure) {
    if (before !== null) rollBack(before);
    if (run.openSteps === 1) run.waitingSave = null;
    throw failure;
  } finally {
    if (--run.openSteps === 0) saveWaiting();
  }
}

function saveWaiting(): void {
  const { waitingSave } = run;
  run.waitingSave = null;
  if (waitingSave !== null) saveGameRecord(waitingSave);
}

/** Called every frame by the battle. Saves ten minutes after the last upload, or when the clock was set back as far. */
export function checkAutoSave(): void {
  const { timestamp } = ServerTool;
  if (run.saveTs !== 0) {
    if (Math.abs(timestamp - run.saveTs) < AUTO_SAVE) return;
    log('auto saved');
    saveFights();
  }
  run.saveTs = timestamp;
}

/** Called every frame by the battle. Saves on the device two minutes after the last save of any kind. */
export function checkLocalSave(): void {
  if (Math.abs(ServerTool.timestamp - run.localSaveTs) >= LOCAL_SAVE) saveFights(false);
}

/** Saves with the flags of the event scripts as they are now. */
export function saveEvent(): void {
  gameRecord.events = ports.VeskScript.s_arrEventsTag;
  saveGameRecord();
}

/** How much of the current level is done, for analytics. */
export function getExpPercent(): number {
  const needed = DBManager.getLevelData(getUserLv())?.exp ?? 0;
  return needed > 0 ? Math.floor((100 * getResItemCount(GD.ItemId.Exp)) / needed) : 0;
}

function reportPlayer(): void {
  TDUtils.userSet({
    level: getUserLv(),
    exp: getExpPercent(),
    power: gameRecord.powerMax,
    coin: getResItemCount(GD.ItemId.Coin),
    diamond: getResItemCount(GD.ItemId.Diamond),
    main_task: getMainTask(0, 0)[0],
  });
}
