// The player's record: everything a player has ever earned. Other rooms write `GRecord.addResList(...)`; inside this
// room, files import each other's functions directly.
//
// - A concern is a file of functions over `gameRecord` (live.ts) in the folder of its area. List it in operations.ts;
//   what only the record itself needs stays in a file that is not listed, or the list names what is shown.
// - Lists by id may end early and hold null: read `gameRecord.resItem[id] ?? 0`, write with `_setArray`. Flags and small
//   counts by id share a text: `getPacked`, `setPacked`. What has no rule of its own is a `getter` and a `setter`.
// - Save: an operation that changes what the player owns takes `save = true` and ends in `_saveGameRecord(save)`. Who
//   changes several things passes false and saves once, last, or wraps them in `savingOnce`: never is half of a step
//   stored.
// - Guard: ten fields are written through `changeGuarded` or `_setImportantKeyArray` only. Any other write to them ends
//   all saving; the test kit finds it.
// - Events: `GConfig.emitEvent(GD.OnMessage.RefreshItem, id)`, after the change is written. Whoever hears it may call
//   the record again.
// - Time comes from `ports.ServerTool.timestamp`. Days are steps in the calendar (`JSTools.getTomorrowDate`).
// - Rooms above are asked through `ports` (ports.ts), services below are imported. Rows of the design that a build does
//   not offer are told by `isAvailable`.
// - What is kept in memory because it is costly to work out from the record belongs to its file, and is cleared by
//   `clearDerivedState` (saving/load.ts).
// - Tests begin with `startRecord` (testKit.ts): it gives a fresh record, small design tables, the events that were
//   emitted and what the ports were asked, restarts the game from what it stored, and lets days pass.

import { defaultGameRecord } from './defaultGameRecord.ts';
import { run } from './live.ts';
import * as operations from './operations.ts';

export const GRecord = {
  ...operations,

  // Each reading gives a new one.
  get defaultGameRecord() {
    return defaultGameRecord();
  },
  get defaultSettingRecord() {
    return operations.defaultSettingRecord();
  },
  get defaultLocalRecord() {
    return operations.defaultLocalRecord();
  },

  /** Whether this start has brought the record up to date. */
  get verIsUpdate() {
    return run.s_bVersionUpdate;
  },

  // How saving stands; live.ts explains each.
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
