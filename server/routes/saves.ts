import { createHash } from 'node:crypto';
import { setTimeout } from 'node:timers/promises';
import pLimit from 'p-limit';
import * as v from 'valibot';
import { ReplyCode, type UploadBody } from '../../src/online/server/protocol.ts';
import { uploadAuth, uploadKey } from '../../src/online/server/signing.ts';
import type { Database } from '../Database.ts';
import { digest, findPlayer, findSession, isDeveloper, type Player } from '../players.ts';
import { Refusal } from '../Refusal.ts';
import {
  authenticate,
  natural,
  nothing,
  type PlayerCall,
  parse,
  type Route,
  route,
  slot,
  text,
  whole,
} from '../route.ts';
import { decipher } from '../wire.ts';

const uploadBody = v.object({ savedata: v.string(), timestamp: natural, auth: text(32), key: text(32), ver: natural });

const RECORD_FIELD = '"savedata":"';

/**
 * Parses an upload and leaves its record as bytes. As a JSON string, a late-game record would take more time than all
 * the rest of the upload.
 */
function parseUpload(body: Buffer): Omit<UploadBody, 'savedata'> & { savedata: Buffer } {
  const field = body.indexOf(RECORD_FIELD);
  const start = field + RECORD_FIELD.length;
  const end = body.indexOf('"', start);
  if (field < 0 || end < 0) throw new Refusal(ReplyCode.BadRequest);
  const rest = Buffer.concat([body.subarray(0, start), body.subarray(end)]);
  return { ...parse(uploadBody, rest), savedata: body.subarray(start, end) };
}

async function upload(body: Buffer, call: PlayerCall): Promise<void> {
  const { savedata, timestamp, auth, key, ver } = parseUpload(body);
  const { uid } = call.player;
  if (auth !== uploadAuth(uid, timestamp)) throw new Refusal(ReplyCode.BadDigest);
  const record = decipher(savedata, timestamp);
  // The game's `recordDigest`, several times faster.
  const recordDigest = createHash('md5').update(record).digest('hex');
  const tampered = [0, 1].find((flag) => key === uploadKey(uid, flag, recordDigest));
  if (tampered === undefined) throw new Refusal(ReplyCode.BadDigest);
  const session = digest(call.sessionId ?? '');
  const isStored = await store(call.db, { uid, session, sent: timestamp, ver, tampered, record });
  // A login may have ended the session since it was checked.
  if (!isStored) await findSession(call.db, call.sessionId);
}

interface Save {
  uid: number;
  session: string;
  sent: number;
  ver: number;
  tampered: number;
  record: Uint8Array;
}

/** So few saves are written at once that a slow database still answers other questions. */
const takeTurn = pLimit(10);

/** Milliseconds for which a login or logout waits for the last save. The database's answer to that may be lost. */
const LONGEST_WAIT = 3000;

interface UnstoredSave {
  save: Save;
  /** Its write, once that has begun. Until then, a later save can take its place. */
  writing?: Promise<boolean>;
  /** What the game that sent it hears. */
  isStored: Promise<boolean>;
}

/** The latest save of each session, until it is written. */
const unstored = new Map<string, UnstoredSave>();

/**
 * Stores a save, or a later one of its session, which contains it. A game that waits too long sends its record again. That
 * takes the place of the last one, or a database that was slow for a moment would never catch up.
 */
function store(db: Database, save: Save): Promise<boolean> {
  const last = unstored.get(save.session);
  // One that arrives late.
  if (last && save.sent < last.save.sent) return last.isStored;
  if (last && !last.writing) {
    last.save = save;
    return last.isStored;
  }
  const next: UnstoredSave = { save, isStored: takeTurn(() => write(db, next)) };
  unstored.set(save.session, next);
  return next.isStored;
}

/** Writes a save, unless that has begun before. */
function write(db: Database, next: UnstoredSave): Promise<boolean> {
  const { save } = next;
  // One that arrives late never replaces a later one of its session.
  next.writing ??= db
    .change(
      `INSERT INTO saves SELECT :uid, :session, :sent, :ver, :tampered, :record FROM accounts WHERE session = :session
       ON CONFLICT DO UPDATE SET session = :session, sent = :sent, version = :ver, tampered = :tampered, record = :record
       WHERE session != :session OR sent <= :sent`,
      { ...save },
    )
    .finally(() => {
      if (unstored.get(save.session) === next) unstored.delete(save.session);
    });
  return next.writing;
}

/** Stores the last save of a session without waiting for its turn. After the session has ended, it would be refused. */
export async function storeLast(db: Database, session: string): Promise<void> {
  const last = unstored.get(session);
  if (last) await Promise.race([write(db, last), setTimeout(LONGEST_WAIT)]);
}

/** The record in a slot; empty when there is none. */
async function download(db: Database, { account, area, slot }: Player): Promise<{ savedata: string }> {
  const save = await db.first<{ record: string }>(
    'SELECT CAST(record AS TEXT) AS record FROM players JOIN saves USING (uid) WHERE account = :account AND area = :area AND slot = :slot',
    { account, area, slot },
  );
  return { savedata: save?.record ?? '' };
}

const uploadRoute: Route<'savedata/check_cheat'> = {
  path: 'savedata/check_cheat',
  handle: async (body, call) => upload(body, await authenticate(call)),
};

export const saveRoutes = [
  uploadRoute,

  route('savedata/download', nothing, (_, { db, player }) => download(db, player)),

  route(
    'savedata/download/saveid',
    v.object({ saveid: slot }),
    ({ saveid }, { db, player }) => download(db, { ...player, slot: saveid }),
    { whenBanned: true },
  ),

  route('savedata/download_other', v.object({ uid: whole }), async ({ uid }, { db, player, developers }) => {
    if (!(await isDeveloper(db, player, developers))) throw new Refusal(ReplyCode.Forbidden);
    return download(db, await findPlayer(db, uid));
  }),
];
