// What the player of the seventy days does when. Dates are month and day of 2026, such as 527.

/** One day on which the player plays. */
export interface Day {
  date: number;
  month: number;
  /** Weeks begin on Monday. */
  week: number;
  /** The days of play before it. */
  index: number;
}

const LENGTH = 70;
/** A Sunday and the Monday after it. */
const AWAY = [607, 608];

/** From Wednesday, 27 May, to 4 August. */
export const DAYS: readonly Day[] = Array.from({ length: LENGTH }, (_, passed) => {
  const time = new Date(2026, 4, 27 + passed);
  const month = time.getMonth() + 1;
  return { date: 100 * month + time.getDate(), month, week: Math.floor((passed + 2) / 7) };
})
  .filter(({ date }) => !AWAY.includes(date))
  .map((day, index) => ({ ...day, index }));

export const morningOf = ({ date, month }: Day): number => new Date(2026, month - 1, date % 100, 9).getTime();

/** The days of play from a date up to a day, with both. */
export const daysSince = (first: number, { date }: Day): Day[] =>
  DAYS.filter((day) => first <= day.date && day.date <= date);

export const monthSoFar = (day: Day): Day[] => daysSince(100 * day.month, day);

/** The evenings of play between a date and a day's round. */
export const eveningsSince = (first: number, day: Day): number => daysSince(first, day).length - 1;

// What the player earns in the world each evening, which the run writes into the record.
export const teamLevelOn = ({ index }: Day): number => 22 + Math.floor(index / 3);
export const RECRUITS_A_DAY = 2;
export const STARS_A_DAY = 35;

export interface Purchase {
  date: number;
  /** The name of the stop that sells it. */
  at: string;
  buttons: readonly string[];
  dollars: number;
}

const BOTH_TRACKS = ['btn_track1', 'ViewFundBuy/btn_buy_both'];

export const BOUGHT = { monthCard: 528, lifeCard: 530, giftPass: 603, recruitFund: 610, growthFund: 612 };

export const PURCHASES: readonly Purchase[] = [
  { date: BOUGHT.monthCard, at: 'cards', buttons: ['card0', 'ViewCardInfo/btn_buy'], dollars: 4.99 },
  // This card brings the battle pass along.
  { date: BOUGHT.lifeCard, at: 'cards', buttons: ['card1', 'ViewCardInfo/btn_buy'], dollars: 9.99 },
  { date: BOUGHT.giftPass, at: 'gift pass', buttons: BOTH_TRACKS, dollars: 12.99 },
  { date: BOUGHT.recruitFund, at: 'recruit fund', buttons: BOTH_TRACKS, dollars: 12.99 },
  { date: BOUGHT.growthFund, at: 'growth fund', buttons: BOTH_TRACKS, dollars: 12.99 },
  // A deal on most days, also on the last and the first of each month.
  ...DAYS.filter(({ date }) => date % 4 !== 0).map(({ date }) => ({
    date,
    at: 'gifts',
    buttons: ['ViewChargeShop/tab0', 'deal6/btn_buy'],
    dollars: 0.99,
  })),
];
