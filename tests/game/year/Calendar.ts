import { rowsOf } from '../../../src/record/rowsOf.ts';

/** What begins anew with each day, week, month or season, or never. */
export type Period = 'day' | 'week' | 'month' | 'giftPass' | 'giftPassWeek' | 'battlePass' | 'recruitFund' | 'ever';

interface Season {
  readonly id: number;
  readonly startDay: number;
  readonly endDay: number;
}

const tagOf = (date: Date): number => 10_000 * date.getFullYear() + 100 * (date.getMonth() + 1) + date.getDate();

const seasonOf = (seasons: readonly Season[], day: number): number =>
  seasons.findLast(({ startDay, endDay }) => startDay <= day && day <= endDay)?.id ?? 0;

/** The player's own calendar: it tells which periods a day belongs to, without asking the record. */
export class Calendar {
  /** By the day with which each of them began, or by the season. */
  readonly begins: Readonly<Record<Period, number>>;
  readonly month: [year: number, month: number];
  /** Days of play without one between them. */
  readonly daysInRow: number;

  /** Seasons of the battle pass change on the day after their own first day. */
  constructor(now: number, last?: Calendar) {
    const date = new Date(now);
    const daysAgo = (days: number) => tagOf(new Date(date.getFullYear(), date.getMonth(), date.getDate() - days));
    const [day, week] = [0, (date.getDay() + 6) % 7].map(daysAgo);
    const giftPass = seasonOf(rowsOf('GiftDateData'), day);
    const isSameDay = day === last?.begins.day;
    if (isSameDay) this.daysInRow = last.daysInRow;
    else this.daysInRow = last?.begins.day === daysAgo(1) ? last.daysInRow + 1 : 1;
    this.month = [date.getFullYear(), date.getMonth() + 1];
    this.begins = {
      ...{ day, week, month: Math.floor(day / 100), ever: 0 },
      ...{ giftPass, giftPassWeek: 100 * week + giftPass },
      battlePass: seasonOf(rowsOf('BattlePassData'), daysAgo(1)),
      recruitFund: seasonOf(rowsOf('FundRecruitData'), day),
    };
  }
}
