import { createHash } from 'node:crypto';
import { ReplyCode } from '../src/online/server/protocol.ts';
import type { Database } from './Database.ts';
import { Refusal } from './Refusal.ts';

/** A row of `players`. */
export interface Player {
  uid: number;
  account: number;
  area: number;
  slot: number;
  created: number;
  nickname: string;
  avatar: string | null;
  banned: 0 | 1;
}

/** What the database keeps of a token or a session id, so that its file lets nobody log in. */
export const digest = (secret: string): string => createHash('sha256').update(secret).digest('hex');

/** The player who is logged in with this session id. */
export async function findSession(db: Database, sessionId = ''): Promise<Player> {
  const player = await db.first<Player>(
    'SELECT players.* FROM accounts JOIN players ON uid = session_uid AND account = id WHERE session = :session',
    { session: digest(sessionId) },
  );
  if (!player) throw new Refusal(ReplyCode.SessionEnded);
  return player;
}

export async function findPlayer(db: Database, uid: number): Promise<Player> {
  const player = await db.first<Player>('SELECT * FROM players WHERE uid = :uid', { uid });
  if (!player) throw new Refusal(ReplyCode.UnknownPlayer);
  return player;
}

/** Refuses a player who does not exist or who belongs to the caller's own account. */
export async function requireOtherPlayer(db: Database, uid: number, caller: Player): Promise<void> {
  if ((await findPlayer(db, uid)).account === caller.account) throw new Refusal(ReplyCode.OwnAccount);
}

export async function isDeveloper(db: Database, { account }: Player, developers: readonly number[]): Promise<boolean> {
  const own = await db.all<{ uid: number }>('SELECT uid FROM players WHERE account = :account', { account });
  return own.some(({ uid }) => developers.includes(uid));
}
