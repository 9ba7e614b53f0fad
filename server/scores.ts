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

const STANDINGS = `
  SELECT uid, nickname, avatar, score, score2, info, (SELECT count(*) FROM likes WHERE likes.uid = scores.uid) AS likes
  FROM scores JOIN players USING (uid) WHERE board = :board AND period = :period`;

/** The listed places of an area. Of two equal results the earlier one leads. */
export async function leaders(db: Database, board: Board, area: number): Promise<Standing[]> {
  const rows = await db.all<Omit<Standing, 'place'>>(
    `${STANDINGS} AND area = :area AND NOT banned ORDER BY score DESC, score2 DESC, time, uid LIMIT ${PLACES}`,
    { ...board, area },
  );
  return rows.map((row, index) => ({ ...row, place: index + 1 }));
}

/** The player's own row, given the board's leaders. A player without a result has none. */
export async function standingOf(
  db: Database,
  board: Board,
  { uid }: Player,
  listed: readonly Standing[],
): Promise<Standing | undefined> {
  const row = await db.first<Omit<Standing, 'place'>>(`${STANDINGS} AND uid = :uid`, { ...board, uid });
  return row && { ...row, place: listed.find((leader) => leader.uid === uid)?.place ?? -1 };
}
