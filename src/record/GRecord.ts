// The player's record: everything a player has earned. Other layers call `GRecord.grant(...)`; inside this folder,
// modules import each other's functions directly.
//
// - A field is one line of the schema in GameRecord.ts: its default, type, resets and guard.
// - Each concern is a module of functions over `gameRecord` (live.ts). operations.ts lists what `GRecord` offers.
// - Lists by id may end early and hold null: read `gameRecord.resItem[id] ?? 0`, write with `_setArray`. Flags and small
//   counts by id are packed into a string: `getPacked`, `setPacked`. A field without rules is a `getter` and a `setter`.
// - Saving: an operation that changes what the player owns takes `save = true` and ends in `_saveGameRecord(save)`.
//   Several changes that belong together are wrapped in `savingOnce`, so that half of them is never stored.
// - Guard: a field that is `guarded` in the schema is written only through `changeGuarded` or `_setImportantKeyArray`.
//   Any other write to it stops all saving; the test kit detects it.
// - Events are emitted after the change is written. A subscriber may call the record again.
// - Time comes from `ServerTool.timestamp`. Days are steps in the calendar (`JSTools.getTomorrowDate`).
// - Later layers are called through ports.ts. `isAvailable` says whether this build offers a design row.
// - A cache computed from the record belongs to its module and is cleared by `clearDerivedState` (saving/load.ts).
// - Tests begin with `startRecord` (testKit.ts): a fresh record, small design tables, the emitted events and the calls
//   to other services. It can restart the game from storage and let days pass.

import { defaultGameRecord } from './defaultGameRecord.ts';
import { run } from './live.ts';
import * as operations from './operations.ts';

export const GRecord = {
  ...operations,

  // Each read returns a new object.
  get defaultGameRecord() {
    return defaultGameRecord();
  },
  get defaultSettingRecord() {
    return operations.defaultSettingRecord();
  },
  get defaultLocalRecord() {
    return operations.defaultLocalRecord();
  },

  /** Whether the record was migrated during this start. */
  get verIsUpdate() {
    return run.s_bVersionUpdate;
  },

  // The state of saving; see live.ts.
  get cheatFlag() {
    return run.cheatFlag;
  },
  get s_bNeedUploadData() {
    return run.s_bNeedUploadData;
  },
  get saveTs() {
    return run.saveTs;
  },
};
