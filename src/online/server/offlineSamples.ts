// What the rankings show in a game without a server. They don't list the player, whose results nobody has collected.

import { CD } from '../../base/define/CD.ts';
import { getTodayDate, getTomorrowDate } from '../../base/utils/tools/dates.ts';
import { ChannelConfig } from '../channel/ChannelConfig.ts';
import type { BossChallengeInfo, ChallengeRankEntry, RankList } from './protocol.ts';

const DAY = 86_400_000;

/**
 * `sampleBossRanks` takes one name for each of its ten rows, so a shorter list would leave rows
 * without a nickname.
 */
const NAMES = ['Biscuit', 'Marigold', 'Otto', 'Bramble', 'Teacup', 'Juniper', 'Nettle', 'Pepper', 'Odd Sock', 'Plum'];

const localName = (chinese: string, other: string): string =>
  ChannelConfig.language === CD.Language.ZhCn || ChannelConfig.language === CD.Language.ZhHk ? chinese : other;

/**
 * Ranks count from 1 and the names from 0, so rank 2 becomes "测试2" in Chinese and "Marigold"
 * elsewhere.
 */
const player = (rank: number, uid: number, likes: number) => ({
  rank,
  uid,
  nickname: localName(`测试${rank}`, NAMES[rank - 1]),
  avatar: null,
  likes,
});

export function samplePowerRanks(): RankList<'power'> {
  return {
    ranks: [
      { ...player(1, 100001, 10), power: 50_000 },
      { ...player(2, 100005, 6), power: 30_000 },
    ],
    my: null,
  };
}

export function sampleLevelRanks(): RankList<'level'> {
  return {
    ranks: [
      { ...player(1, 100004, 15), level: 10 },
      { ...player(2, 100008, 11), level: 8 },
      { ...player(3, 100027, 6), level: 5 },
    ],
    my: null,
  };
}

export function sampleBossRanks(): ChallengeRankEntry[] {
  // Scores fall as places rise, which keeps the rows in order: index 0 gets 10000 points and place
  // 1, index 9 gets 1000 points and place 10.
  return Array.from({ length: 10 }, (_, index) => ({
    uid: index,
    score: 1000 * (10 - index),
    rankScore: index + 1,
    info: '{"heros":[0,10,830,130,230]}',
    nickname: localName(`一二三四五六七八九十_xxxx_${10 * index}`, NAMES[index]),
    avatar: 'null',
  }));
}

/** The boss of the device's calendar day. */
export function sampleBossDay(time: number): BossChallengeInfo {
  // The local year, month and date go through `Date.UTC` so that the division gives a whole day
  // number: 2 January 1970 gives 1 in any time zone. Dividing a local midnight would leave a
  // fraction in zones away from UTC. The end lies one millisecond before tomorrow's date, so two
  // days never overlap.
  const today = getTodayDate(time);
  return {
    day: Date.UTC(today.getFullYear(), today.getMonth(), today.getDate()) / DAY,
    startTime: today.getTime(),
    endTime: getTomorrowDate(time).getTime() - 1,
    awards: [
      { id: 0, rankMin: 1, rankMax: 1, res: '[[0,95,500],[0,91,20],[0,92,10],[0,93,2]]' },
      { id: 1, rankMin: 2, rankMax: 3, res: '[[0,0,2002],[0,1,102],[1,0,2]]' },
      { id: 2, rankMin: 4, rankMax: 10, res: '[[0,0,2003],[0,1,103],[1,0,3]]' },
    ],
  };
}
