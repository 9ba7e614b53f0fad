import { createHash } from 'node:crypto';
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
  // An upload that a later one of its session has overtaken is dropped: the stored record already contains it.
  const isStored = await call.db.change(
    `INSERT INTO saves SELECT :uid, :session, :sent, :ver, :tampered, :record FROM accounts WHERE session = :session
     ON CONFLICT DO UPDATE SET session = :session, sent = :sent, version = :ver, tampered = :tampered, record = :record
     WHERE session != :session OR sent <= :sent`,
    { uid, session: digest(call.sessionId ?? ''), sent: timestamp, ver, tampered, record },
  );
  // A login may have ended the session since it was checked.
  if (!isStored) await findSession(call.db, call.sessionId);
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
