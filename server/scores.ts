import type { RankedPlayer } from '../src/online/server/protocol.ts';
import type { Database } from './Database.ts';
import type { Player } from './players.ts';

/** How many places a ranking lists. Everybody below is unranked. */
const PLACES = 100;

/** One ranking. Each area has its own. */
export interface Board {
  board: 'power' | 'level' | 'abyss' | 'boss';
  period: number;
}

/** A higher `score` is better; `score2` breaks a tie. */
interface Result {
  score: number;
  score2: number;
  info: string;
}

export interface Standing extends RankedPlayer, Result {
  /** From 1, or -1 for a player who is not listed. */
  place: number;
  likes: number;
}

/** Stores the result if it is the player's best on this board. */
export async function submit(db: Database, board: Board, uid: number, result: Result, time: number): Promise<void> {
  await db.change(
    `INSERT INTO scores VALUES (:board, :period, :uid, :score, :score2, :info, :time)
     ON CONFLICT DO UPDATE SET score = :score, score2 = :score2, info = :info, time = :time
     WHERE (:score, :score2) > (score, score2)`,
    { ...board, ...result, uid, time },
  );
}

/** Of two equal results the earlier one leads. */
const ORDER = 'score DESC, score2 DESC, time, uid';

/** The `place` of a row of `scores`, whose player is in `:area`. */
export const PLACE = `coalesce((
  SELECT place FROM (
    SELECT uid, row_number() OVER (ORDER BY ${ORDER}) AS place FROM places
    WHERE area = :area AND board = scores.board AND period = scores.period ORDER BY ${ORDER} LIMIT ${PLACES}
  ) AS listed WHERE listed.uid = scores.uid
), -1)`;

const STANDING = `
  uid, nickname, avatar, coalesce(likes, 0) AS likes, score, score2, info
  FROM scores JOIN players USING (uid) LEFT JOIN like_counts USING (uid) WHERE board = :board AND period = :period`;

/** The listed places of an area. */
export async function leaders(db: Database, board: Board, area: number): Promise<Standing[]> {
  const rows = await db.all<Omit<Standing, 'place'>>(
    `SELECT ${STANDING} AND uid IN (
       SELECT uid FROM places WHERE area = :area AND board = :board AND period = :period
       ORDER BY ${ORDER} LIMIT ${PLACES}
     ) ORDER BY ${ORDER}`,
    { ...board, area },
  );
  return rows.map((row, index) => ({ ...row, place: index + 1 }));
}

/** The player's own row. A player without a result has none. */
export function standingOf(db: Database, board: Board, { uid, area }: Player): Promise<Standing | undefined> {
  return db.first<Standing>(`SELECT ${PLACE} AS place, ${STANDING} AND uid = :uid`, { ...board, uid, area });
}
