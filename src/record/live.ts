import { resetOnRestart } from '../engine/index.ts';
import { defaultGameRecord } from './defaultGameRecord.ts';
import type { GameRecord } from './GameRecord.ts';

/** The player's record. Loads change what it holds, never the object itself, so whoever imports it keeps the live one. */
export const gameRecord: GameRecord = resetOnRestart(defaultGameRecord([0, 0]));

/** Who wants to know whether an upload was accepted. */
export interface UploadWish {
  callback?: (accepted: boolean) => void;
  showErrors: boolean;
}

/** What this run of the game knows about the record and never stores. */
export const newRun = () => ({
  /** 1 once somebody changed a guarded field behind the record's back: nothing is saved any more. */
  cheatFlag: 0 as 0 | 1,
  /** What the guarded fields held when they were last written. */
  checksums: new Map<keyof GameRecord, number>(),
  /** False until a record has loaded, and after a load that failed: there is nothing whole to save. */
  isWhole: false,
  s_bVersionUpdate: false,
  /** How many steps are open that save together, and what they will save: null nothing, true with upload. */
  openSteps: 0,
  waitingSave: null as boolean | null,
  hasStepFailed: false,
  /** The record's text before the open steps, to which a failure rolls back. */
  checkpoint: '',
  /** Whether something is saved here that the server does not have. */
  s_bNeedUploadData: false,
  /** The server's time at the last save with upload; 0 before the first. */
  saveTs: 0,
  isUploading: false,
  /** What the next upload answers. */
  waitingUploads: [] as UploadWish[],
});

export const run = resetOnRestart(newRun());
