import * as v from 'valibot';
import { BOSS_AWARDS } from '../../content/server.ts';
import { type BossScore, type ChallengeRankEntry, ReplyCode } from '../../src/online/server/protocol.ts';
import { bossScoreAuth } from '../../src/online/server/signing.ts';
import { days, mondayOf, weeks } from '../calendar.ts';
import { requireOtherPlayer } from '../players.ts';
import { Refusal } from '../Refusal.ts';
import { amount, natural, nothing, type PlayerCall, route, text, whole } from '../route.ts';
import { type Board, leaders, type Standing, standingOf, submit } from '../scores.ts';
import { decipher, writeRewards } from '../wire.ts';

const POWER: Board = { board: 'power', period: 0 };
const LEVEL: Board = { board: 'level', period: 0 };
const abyss = (time: number, weeksAgo = 0): Board => ({ board: 'abyss', period: weeks.at(time) - weeksAgo });
const boss = (time: number): Board => ({ board: 'boss', period: days.at(time) });

function submitOwn({ db, player, now }: PlayerCall, board: Board, score: number, score2 = 0, info = ''): Promise<void> {
  return submit(db, board, player.uid, { score, score2, info }, now());
}

/** The power or the level ranking; `named` gives the score its name in the reply. */
async function rankList<Value>({ db, player }: PlayerCall, board: Board, named: (score: number) => Value) {
  const toEntry = ({ place, uid, nickname, avatar, likes, score }: Standing) => ({
    ...{ rank: place, uid, nickname, avatar, likes },
    ...named(score),
  });
  const own = await standingOf(db, board, player);
  return { ranks: (await leaders(db, board, player.area)).map(toEntry), my: own ? toEntry(own) : null };
}

function toChallengeEntry({ place, uid, nickname, avatar, score, score2, info }: Standing): ChallengeRankEntry {
  return { rankScore: place, uid, nickname, avatar, score, score2, info };
}

async function challengeList({ db, player }: PlayerCall, board: Board): Promise<ChallengeRankEntry[]> {
  return (await leaders(db, board, player.area)).map(toChallengeEntry);
}

/** A player without a result gets an empty row, which the game needs to know that it should submit one. */
async function ownEntry({ db, player }: PlayerCall, board: Board): Promise<ChallengeRankEntry> {
  const own = await standingOf(db, board, player);
  return toChallengeEntry(own ?? { ...player, place: -1, score: 0, score2: 0, info: '', likes: 0 });
}

const bossScore = v.object({
  score: text(128),
  attack: amount,
  time: natural,
  ts: natural,
  info: text(1000),
  auth: text(32),
});

function submitBossScore(body: BossScore, call: PlayerCall): Promise<void> {
  if (body.auth !== bossScoreAuth(call.player.uid, body)) throw new Refusal(ReplyCode.BadDigest);
  const damage = Number(decipher(Buffer.from(body.score), body.ts).toString());
  if (!v.is(amount, damage)) throw new Refusal(ReplyCode.BadRequest);
  return submitOwn(call, boss(call.now()), damage, 0, body.info);
}

export const rankingRoutes = [
  route('rank/submit_power', v.object({ power: amount }), ({ power }, call) => submitOwn(call, POWER, power)),
  route('rank/rank_power', nothing, (_, call) => rankList(call, POWER, (power) => ({ power }))),
  route('rank/submit_level', v.object({ level: natural }), ({ level }, call) => submitOwn(call, LEVEL, level)),
  route('rank/rank_level', nothing, (_, call) => rankList(call, LEVEL, (level) => ({ level }))),

  // A like pays its sender, so each player can be liked once a day.
  route('rank/like', v.object({ uid: whole }), async ({ uid }, { db, player, now }) => {
    await requireOtherPlayer(db, uid, player);
    const like = { uid, sender: player.uid, day: days.at(now()) };
    if (!(await db.change('INSERT OR IGNORE INTO likes VALUES (:uid, :sender, :day)', like))) {
      throw new Refusal(ReplyCode.AlreadyLiked);
    }
  }),

  route(
    'rank/submit_score',
    v.object({ score: natural, score2: v.pipe(v.number(), v.finite(), v.maxValue(0)), info: text(1000) }),
    ({ score, score2, info }, call) => submitOwn(call, abyss(call.now()), score, score2, info),
  ),
  route('rank/user_rank', nothing, async (_, call) => {
    const board = abyss(call.now());
    return { ...(await ownEntry(call, board)), monday: mondayOf(board.period) };
  }),
  route('rank/rank_score', nothing, (_, call) => challengeList(call, abyss(call.now()))),
  route('rank/rank_last', nothing, (_, call) => challengeList(call, abyss(call.now(), 1))),

  route('challenge/submit2', bossScore, submitBossScore),
  route('challenge/user_rank', nothing, (_, call) => ownEntry(call, boss(call.now()))),
  route('challenge/rank', nothing, (_, call) => challengeList(call, boss(call.now()))),
  route('challenge/info', nothing, (_, { now }) => {
    const day = days.at(now());
    const awards = BOSS_AWARDS.map(({ min, max, rewards }, id) => ({
      id,
      rankMin: min,
      rankMax: max,
      res: writeRewards(rewards),
    }));
    return { day, startTime: days.startOf(day), endTime: days.startOf(day + 1) - 1, awards };
  }),
];
