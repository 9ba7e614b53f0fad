// Online, the device keeps a record for each player, so that nobody who plays here in between overwrites what the
// server has not got yet.

import { CCTools } from '../../base/utils/CCTools.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { recordDigest, recordSeal, uploadKey } from '../../online/server/signing.ts';
import { gameRecord } from '../live.ts';
import { lineageOf, stampOf } from './lineage.ts';
import { currentMark, type Player, readPlayers, savePlayers } from './players.ts';
import { GAME_KEY, getRecordString } from './save.ts';
import { parseRecord, readRecord, type StoredRecord } from './storedRecord.ts';

/** Of other players all unsent records stay, and so many that the server has. The oldest of these go first. */
const MAX_SENT = 4;

interface Sealed {
  record: StoredRecord;
  /** Shows that the game wrote the record, so that one that was edited is not trusted. */
  seal: string;
}

const keyOf = (mark: string): string => `${GAME_KEY}_${mark}`;

/** The player who was loaded or saved last in this run, and whether the record was read in its older form. */
const current = resetOnRestart({ mark: '', hasOlderForm: false });

/** The device's record of the player who has logged in; null if there is none or it was edited. */
export function readPlayerRecord(): StoredRecord | null {
  const mark = currentMark();
  current.mark = mark;
  const { record, seal } = CCTools.loadRecord<Sealed>(keyOf(mark)) ?? {};
  if (!record) return readOlderForm();
  return seal === recordSeal(mark, JSON.stringify(record)) ? record : null;
}

/** Returns false if the storage refused the write. */
export function savePlayerRecord(): boolean {
  const mark = currentMark();
  const sealed: Sealed = { record: { ...gameRecord }, seal: recordSeal(mark, getRecordString()) };
  if (!CCTools.saveRecord(sealed, keyOf(mark))) return false;
  notePlayer(false);
  if (current.hasOlderForm) removeOlderForm();
  return true;
}

/** Call it when the server has got all of the record. */
export const noteSent = (): void => notePlayer(true);

function notePlayer(isSent: boolean): void {
  const player: Player = { mark: currentMark(), isSent, uid: ServerTool.uid };
  const players = readPlayers();
  const last = players.at(-1);
  if (last?.mark === player.mark && last.isSent === player.isSent && last.uid === player.uid) return;
  const others = players.filter(({ mark }) => mark !== player.mark);
  // Binding an account changes the login in the middle of a run. The record is then the new login's.
  const isReplaced = ({ mark }: Player) => mark === current.mark;
  const dropped = [...others.filter(isReplaced), ...others.filter(({ isSent }) => isSent).slice(0, -MAX_SENT)];
  current.mark = player.mark;
  for (const { mark } of dropped) CCTools.removeRecord(keyOf(mark));
  savePlayers([...others.filter((other) => !dropped.includes(other)), player]);
}

// Older versions kept one record for all players, without a lineage. Beside it stood the digests of the server's
// records that it continued, which stand for the entries of the lineage.

const OLDER_LINEAGE_KEY = 'record_lineage';

const olderDigest = (text: string): string =>
  uploadKey(ServerTool.uid, 0, `${ServerTool.areaId}/${ServerTool.saveId}/${recordDigest(text)}`);

function readOlderForm(): StoredRecord | null {
  const { ancestors, local } = CCTools.loadRecord<{ ancestors: string[]; local: string }>(OLDER_LINEAGE_KEY) ?? {};
  const record = Array.isArray(ancestors) ? readRecord(GAME_KEY) : null;
  if (!record || !Array.isArray(ancestors) || local !== olderDigest(JSON.stringify(record))) return null;
  current.hasOlderForm = true;
  return { ...record, lineage: [...ancestors, local].map((digest) => [stampOf(digest), 0]) };
}

/**
 * The game that was played here without a server. It becomes that of the first player who has no other in the first save
 * slot. It also stays where it is, in case there is no server again.
 */
export function readOfflineRecord(): StoredRecord | null {
  const ownerKey = `${GAME_KEY}_owner`;
  const mark = currentMark();
  const owner = CCTools.loadRecord<{ mark: string }>(ownerKey)?.mark ?? mark;
  const isOlderForm = CCTools.loadRecord(OLDER_LINEAGE_KEY) !== null;
  if (owner !== mark || ServerTool.saveId !== 1 || isOlderForm) return null;
  const record = readRecord(GAME_KEY);
  if (record) CCTools.saveRecord({ mark }, ownerKey);
  return record;
}

function removeOlderForm(): void {
  current.hasOlderForm = false;
  for (const key of [OLDER_LINEAGE_KEY, GAME_KEY]) CCTools.removeRecord(key);
}

/** Reads the text of a record that the server holds; null if it holds none. */
export function readServerRecord(text: string): StoredRecord | null {
  const record = text ? parseRecord(text) : {};
  if (Object.keys(record).length === 0) return null;
  return lineageOf(record).length > 0 ? record : { ...record, lineage: [[stampOf(olderDigest(text)), 0]] };
}
