import { CCD } from '../../base/define/CCD.ts';
import { error } from '../../base/utils/log.ts';
import { engine } from '../../engine/index.ts';
import { Aes } from '../Aes.ts';
import { now } from './clock.ts';
import { sampleBossDay, sampleBossRanks, sampleLevelRanks, samplePowerRanks } from './offlineSamples.ts';
import type { BossChallengeInfo, BossScore, ChallengeRankEntry, RankList } from './protocol.ts';
import { type Answer, command, query, request } from './request.ts';
import { previewRewards } from './rewards.ts';
import { session } from './session.ts';
import { bossScoreAuth, vectorNumber } from './signing.ts';

export function submitPower(power: number, done?: Answer): void {
  command('rank/submit_power', { power }, done);
}

export function getRankPower(done?: Answer<RankList<'power'> | null>): void {
  query('rank/rank_power', {}, done, { failed: null, offline: samplePowerRanks() });
}

/** `level` is the total of the difficulties cleared. */
export function submitLevel(level: number, done?: Answer): void {
  command('rank/submit_level', { level }, done);
}

export function getRankLevel(done?: Answer<RankList<'level'> | null>): void {
  query('rank/rank_level', {}, done, { failed: null, offline: sampleLevelRanks() });
}

export function addLike(uid: number, done?: Answer): void {
  command('rank/like', { uid }, done);
}

/** The answer for a ranking that did not arrive. One that lists nobody is another empty array. */
export const MISSING_RANKING: ChallengeRankEntry[] = [];

/** An empty entry would end the drawing of a list. */
const withoutGaps = (done?: Answer<ChallengeRankEntry[]>) => (entries: ChallengeRankEntry[]) =>
  done?.(entries === MISSING_RANKING ? entries : entries.filter(Boolean));

// The abyss

/** `score` is the floor, `score2` minus the seconds that it took. */
export function submitScore(score: number, score2: number, info: string, done?: Answer): void {
  command('rank/submit_score', { score, score2, info }, done);
}

export function getUserRank(done?: Answer<ChallengeRankEntry | null>): void {
  query('rank/user_rank', {}, done, { failed: null });
}

export function getRankScore(done?: Answer<ChallengeRankEntry[]>): void {
  query('rank/rank_score', {}, withoutGaps(done), { failed: MISSING_RANKING, offline: [] });
}

/** The ranking of the previous period. */
export function getRankLast(done?: Answer<ChallengeRankEntry[]>): void {
  query('rank/rank_last', {}, withoutGaps(done), { failed: MISSING_RANKING, offline: [] });
}

// The daily boss

function sealBossScore(damage: number, attack: number, seconds: number, info: string): BossScore {
  const ts = engine.platform.now();
  Aes.setIV(vectorNumber(ts));
  const fields = { score: Aes.encrypt(String(damage)), attack, time: Math.floor(seconds), ts, info };
  return { ...fields, auth: bossScoreAuth(session.uid, fields) };
}

/** `attack` is the team's power, `time` the run's seconds and `info` the JSON text of a `BossTeamInfo`. */
export function submitChallengeScore2(score: number, attack: number, time: number, info: string, done?: Answer): void {
  let body: BossScore;
  try {
    body = sealBossScore(score, attack, time, info);
  } catch (failure) {
    error('The boss score cannot be enciphered', failure);
    done?.(false);
    return;
  }
  command('challenge/submit2', body, done);
}

export function submitChallengeScore(score: number, done?: Answer): void {
  command('challenge/submit', { score }, done);
}

const unranked = (): ChallengeRankEntry => ({
  uid: session.uid,
  score: 0,
  rankScore: -1,
  nickname: 'null',
  avatar: 'null',
  info: '',
});

export function getUserChallengeRank(done?: Answer<ChallengeRankEntry | null>): void {
  request(
    'challenge/user_rank',
    {},
    {
      success: (entry) => done?.(entry),
      failure: (code) => done?.(code === CCD.ErrorCode.RequestFail ? null : unranked()),
      offline: () => done?.(null),
    },
  );
}

export function getChallengeRank(done?: Answer<ChallengeRankEntry[]>): void {
  query('challenge/rank', {}, withoutGaps(done), { failed: MISSING_RANKING, offline: sampleBossRanks() });
}

/** Awards whose rewards cannot be read are left out. */
export function getChallengeInfo(done?: Answer<BossChallengeInfo | null>): void {
  const answer = (info: BossChallengeInfo | null) =>
    done?.(info && { ...info, awards: info.awards.filter((award) => award && previewRewards(award.res).length > 0) });
  query('challenge/info', {}, answer, { failed: null, offline: sampleBossDay(now()) });
}
