import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { error } from '../../base/utils/log.ts';
import { isNullStr } from '../../base/utils/tools/texts.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { refreshRecordDaily } from '../calendar/daily.ts';
import { defaultGameRecord } from '../defaultGameRecord.ts';
import { loadLocalRecord, removeLocalRecord } from '../device/localRecord.ts';
import { clearEqpStaticMemory } from '../gear/freeUuids.ts';
import { fixEqpData } from '../gear/slots.ts';
import { MainHeroManager } from '../heroes/MainHeroManager.ts';
import { MainRemainsManager } from '../heroes/MainRemainsManager.ts';
import { gameRecord, run } from '../live.ts';
import { returnTicket } from '../modes/heldTicket.ts';
import { PubUPManager } from '../pub/PubUPManager.ts';
import { updateMD5 } from './guard.ts';
import { isLatest, lineageOf, playedOn } from './lineage.ts';
import { mergeRecord } from './merge.ts';
import { versionUpdate } from './migrate.ts';
import { takePlay } from './play.ts';
import { readOfflineRecord, readPlayerRecord, readServerRecord } from './playerRecords.ts';
import { GAME_KEY, getRecordString, saveGameRecord, savingOnce } from './save.ts';
import { initData, initStartData } from './start.ts';
import { parseRecord, readRecord, type StoredRecord } from './storedRecord.ts';

/** What `downloadSavedata` answers. */
export const DownloadResult = { Loaded: 0, Failed: -1, Unreadable: -2 } as const;
export type DownloadResult = (typeof DownloadResult)[keyof typeof DownloadResult];

/** Resets the caches that are computed from the record, after a load or a rollback has replaced its contents. */
export function clearDerivedState(): void {
  clearEqpStaticMemory();
  MainRemainsManager.refreshAll();
}

/** Runs the steps of a load and saves only if all pass. After a failure nothing is saved until a load succeeds. */
function loading(steps: () => void): void {
  savingOnce(() => {
    run.isLoaded = false;
    steps();
    run.isLoaded = true;
    // What a load changes is no play.
    takePlay();
    run.checkpoint = getRecordString();
    run.localSaveTs = ServerTool.timestamp;
  });
}

/** Merges a stored record, if any, into the live one, then migrates it and prepares it for play. */
export function loadRecordData(stored: StoredRecord | null): true {
  loading(() => {
    if (stored) mergeRecord(stored);
    clearDerivedState();
    MainHeroManager.reset();
    PubUPManager.reset();
    fixEqpData();
    updateMD5();
    versionUpdate();
    MainHeroManager.calcAllProp(false);
    initStartData();
    // Before a new day refills the tickets.
    returnTicket();
    refreshRecordDaily();
    loadLocalRecord();
    initData();
    VeskJsb.callFunction('getUserName');
  });
  return true;
}

/** Begins a new game. */
export function loadStartRecord(): void {
  loadRecordData({ ...defaultGameRecord() });
}

/** Runs a load and returns whether it succeeded. After a failure the stored record is never overwritten. */
function succeeds(load: () => void): boolean {
  try {
    load();
    return true;
  } catch (failure) {
    error('download save fail!!! data break', failure);
    return false;
  }
}

/** Loads the record from the device, or starts a new game. */
export const loadLocalGameRecord = (): boolean => succeeds(() => loadRecordData(readRecord(GAME_KEY)));

/**
 * Loads the server's record, or the device's if that was played on from it, or starts a new game. A server that has no
 * record gets the device's again, also one that was played without a server.
 */
export function downloadSavedata(callback: (result: DownloadResult) => void): void {
  ServerTool.downloadData((text, failed) => {
    if (failed) {
      callback(DownloadResult.Failed);
      return;
    }
    const isLoaded = succeeds(() =>
      loading(() => {
        const downloaded = readServerRecord(isNullStr(text) ? '' : text);
        const own = readPlayerRecord() ?? (downloaded ? null : readOfflineRecord());
        const isUnsent = own !== null && (!downloaded || isLatest(lineageOf(own), lineageOf(downloaded)));
        const latest = isUnsent ? own : downloaded;
        if (latest) loadRecordData(latest);
        else loadStartRecord();
        gameRecord.lineage = playedOn(lineageOf(latest), lineageOf(own));
        if (isUnsent) saveGameRecord();
      }),
    );
    callback(isLoaded ? DownloadResult.Loaded : DownloadResult.Unreadable);
  });
}

/** Replaces the player's own record by that of another player, for developers. */
export function loadOtherRecord(uid: number, callback?: (succeeded: boolean) => void): void {
  ServerTool.downloadOtherData(uid, (text, failed) => {
    if (failed) return;
    const isLoaded = succeeds(() => {
      const other = isNullStr(text) ? null : parseRecord(String(text));
      savingOnce(() => {
        loadStartRecord();
        if (other) {
          removeLocalRecord();
          loadRecordData(other);
        }
        saveGameRecord();
      });
    });
    callback?.(isLoaded);
  });
}
