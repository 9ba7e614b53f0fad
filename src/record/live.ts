import { resetOnRestart } from '../engine/index.ts';
import { defaultGameRecord } from './defaultGameRecord.ts';
import type { GameRecord } from './GameRecord.ts';

/** The player's record. A load changes its contents but never replaces the object, so imports stay valid. */
export const gameRecord: GameRecord = resetOnRestart(defaultGameRecord([0, 0]));

/** A caller that waits for the result of an upload. */
interface UploadRequest {
  callback?: (accepted: boolean) => void;
  showErrors: boolean;
}

/** The state of saving and uploading during this run. It is never stored. */
export const newRun = () => ({
  /** 1 once the tamper guard has found a change. Nothing is saved after that. */
  cheatFlag: 0 as 0 | 1,
  /** The checksum of each guarded field after its last legitimate write. */
  checksums: new Map<keyof GameRecord, number>(),
  /** False until a load has succeeded, and after one that failed. Nothing is saved while it is false. */
  isLoaded: false,
  s_bVersionUpdate: false,
  /** The nesting depth of `savingOnce`, and its deferred save: null for none, true for one with upload. */
  openSteps: 0,
  waitingSave: null as boolean | null,
  /** The record as JSON when it was last saved or loaded. */
  checkpoint: '',
  /** What the player has done so far, as JSON, and whether that has changed since the last save; see `saving/play.ts`. */
  played: '',
  hasPlayed: false,
  /** The server's time when `hasPlayed` was last cleared. */
  playTs: 0,
  /** Whether a local save has not been uploaded yet. */
  s_bNeedUploadData: false,
  /** The server's time at the last save with upload; 0 before the first. */
  saveTs: 0,
  /** The server's time at the last save of any kind, or at the load before the first. */
  localSaveTs: 0,
  /** The callers that the upload on its way will answer; null if there is none. */
  sentUploads: null as UploadRequest[] | null,
  /** When the last upload was sent; or sent again, if that was answered first. */
  sentAt: 0,
  /** Milliseconds from then until it is sent again if the line is good. */
  repeatAfter: 0,
  /** Milliseconds from `sentAt` to the answer of the last accepted upload. */
  uploadTime: 0,
  /** The callers that the next upload will answer. */
  waitingUploads: [] as UploadRequest[],
});

export const run = resetOnRestart(newRun());
