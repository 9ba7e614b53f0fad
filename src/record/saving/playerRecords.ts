// Online, the device keeps a record for each player, so that nobody who plays here in between overwrites what the
// server has not got yet. A player is a login in an area and a save slot. The id on the server does not count, because
// a server that has lost its data may give out another.

import { CCTools } from '../../base/utils/CCTools.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { playerMark, recordDigest, recordSeal, uploadKey } from '../../online/server/signing.ts';
import { gameRecord } from '../live.ts';
import { lineageOf, stampOf } from './lineage.ts';
import { GAME_KEY, getRecordString } from './save.ts';
import { parseRecord, readRecord, type StoredRecord } from './storedRecord.ts';

/** Of other players all unsent records stay, and so many that the server has. The oldest of these go first. */
const MAX_SENT = 4;

interface Player {
  mark: string;
  /** Whether the server has all of the record. */
  isSent: boolean;
  /** The player's latest id on the server. Older versions did not store it. */
  uid?: number;
}

interface Sealed {
  record: StoredRecord;
  /** Shows that the game wrote the record, so that one that was edited is not trusted. */
  seal: string;
}

const playersKey = (): string => `${GAME_KEY}_players`;
const keyOf = (mark: string): string => `${GAME_KEY}_${mark}`;

/** The player who was loaded or saved last in this run, and whether the record was read in its older form. */
const current = resetOnRestart({ mark: '', hasOlderForm: false });

function currentMark(area = ServerTool.areaId, slot = ServerTool.saveId): string {
  const { openid, uid } = ServerTool;
  return playerMark(openid ?? uid, area, slot);
}

/** The players whose records the device has, the latest last. */
function readPlayers(): Player[] {
  const stored: unknown = CCTools.loadRecord(playersKey());
  return Array.isArray(stored) ? stored : [];
}

/** The area and save slot in which the account played last on this device. */
export function lastPlaceHere<Area extends { id: number }>(areas: readonly Area[]) {
  const places = areas.flatMap((area) => [1, 2].map((slot) => ({ area, slot, mark: currentMark(area.id, slot) })));
  return readPlayers()
    .map(({ mark }) => places.find((place) => place.mark === mark))
    .findLast(Boolean);
}

/** Whether the device keeps the record of somebody else who has this id. */
export const isOtherPlayerHere = (uid: number): boolean =>
  uid !== ServerTool.uid && readPlayers().some((player) => player.uid === uid);

const switchKey = (): string => `${GAME_KEY}_switch`;

/** Remembers a switch to another save slot for the next start, because the server has not heard of it. */
export const noteSwitch = (slot: number): void => void CCTools.saveRecord({ mark: currentMark(), slot }, switchKey());

/** Forgets the switch, and returns its save slot if the player who has logged in made it. */
export function takeSwitch(): number | undefined {
  const { mark, slot } = CCTools.loadRecord<{ mark: string; slot: number }>(switchKey()) ?? {};
  CCTools.removeRecord(switchKey());
  return mark === currentMark() ? slot : undefined;
}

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
  notePlayer({ mark, isSent: false, uid: ServerTool.uid });
  if (current.hasOlderForm) removeOlderForm();
  return true;
}

/** Call it when the server has got all of the record. */
export const noteSent = (): void => notePlayer({ mark: currentMark(), isSent: true, uid: ServerTool.uid });

function notePlayer(player: Player): void {
  const players = readPlayers();
  const last = players.at(-1);
  if (last?.mark === player.mark && last.isSent === player.isSent && last.uid === player.uid) return;
  const others = players.filter(({ mark }) => mark !== player.mark);
  // Binding an account changes the login in the middle of a run. The record is then the new login's.
  const isReplaced = ({ mark }: Player) => mark === current.mark;
  const dropped = [...others.filter(isReplaced), ...others.filter(({ isSent }) => isSent).slice(0, -MAX_SENT)];
  current.mark = player.mark;
  for (const { mark } of dropped) CCTools.removeRecord(keyOf(mark));
  CCTools.saveRecord([...others.filter((other) => !dropped.includes(other)), player], playersKey());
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
