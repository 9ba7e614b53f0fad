// The screens of the daily round, each with what it owes the player. Days and seasons are written out here, and
// rewards are read from the design tables; nothing asks the rules of the game.
import { expect } from 'vitest';
import { GD } from '../../../../src/base/define/GD.ts';
import type { ResInfo } from '../../../../src/base/utils/rewardLists.ts';
import { GRecord } from '../../../../src/record/GRecord.ts';
import { rowsOf } from '../../../../src/record/rowsOf.ts';
import { cardReward, LINES, lineReward } from '../../../../src/record/season/bingo.ts';
import type { Bot } from '../../bot/Bot.ts';
import { claimWelcomeBounties, openWelcomePage, takeWelcomePresent, turnCard } from '../../bot/events.ts';
import { claimGiftTasks, claimMarked, openBenefit, returnTo } from '../../bot/passes.ts';
import { collectCards, take } from '../../bot/shop.ts';
import {
  BOUGHT,
  type Day,
  daysSince,
  eveningsSince,
  monthSoFar,
  type Purchase,
  RECRUITS_A_DAY,
  STARS_A_DAY,
  teamLevelOn,
} from './diary.ts';

const { BenefitType, ItemId, ResType } = GD;

/** A reward that is paid once for its name; one that returns has its day, week or season in the name. */
export type Claim = readonly [name: string, rewards: readonly ResInfo[]];

export interface Stop {
  /** Its button on the battle display. */
  button: string;
  /** Whether that button shows; always, unless given. */
  hasButton?(day: Day, startedOn: number): boolean;
  /** Whether the player, who has had so many of its claims, goes there while it does; always, unless given. */
  isVisited?(day: Day, claimed: number): boolean;
  /** Where given, the player goes there only while this red dot shows. */
  dot?: string;
  open(bot: Bot): Promise<unknown>;
  /** Takes all that the open screen offers, and checks what it says about the calendar. */
  collect(bot: Bot, day: Day, paid: readonly Purchase[]): Promise<unknown>;
  /** All that has come due. */
  claims(day: Day, paid: readonly Purchase[]): Claim[];
}

const items = (id: number, count: number): ResInfo => ({ type: ResType.Item, id, count });

const expectEnd = (bot: Bot, screen: string, date: number) =>
  expect(bot.read(screen)).toContain(`Until ${Math.floor(date / 100)}/${date % 100}`);

async function openScreen(bot: Bot, button: string, screen: string): Promise<void> {
  await bot.tap(button);
  await returnTo(bot, screen);
}

/** Taps a button that is only there while it has something to give. */
async function takeIfShown(bot: Bot, button: string): Promise<void> {
  if (bot.sees(button)) await take(bot, button);
}

/** The claims of the reached levels of a pass or fund, on the free track or on all. */
const trackClaims = (season: unknown, levels: readonly ResInfo[][], isBought: boolean): Claim[] =>
  levels.flatMap((rewards, level) =>
    rewards.slice(0, isBought ? undefined : 1).map((reward, track): Claim => [`${season} ${level} ${track}`, [reward]]),
  );

const tracksOf = (row: Record<'reward0' | 'reward1' | 'reward2', ResInfo>) => [row.reward0, row.reward1, row.reward2];

// --- the benefit hub

/** A page that follows the sign-in, so that the hub is open and shows its dot. */
const benefit = (page: GD.BenefitType) => ({
  button: 'BtnBenifit',
  dot: `ViewBenifit/tabs/tab${page}/red`,
  open: (bot: Bot) => openBenefit(bot, page),
});

const signIn: Stop = {
  button: 'BtnBenifit',
  open: (bot) => openBenefit(bot, BenefitType.SignInMon),
  async collect(bot, day) {
    await take(bot, 'btn_sign_in');
    const { month } = day;
    const days = `2026.${month}.1 - 2026.${month}.${month === 6 ? 30 : 31}`;
    expect(bot.read('ViewSignInMon/banner')).toEqual(
      expect.arrayContaining([days, `Days signed in: ${monthSoFar(day).length}`]),
    );
  },
  claims(day) {
    const { reward, attend } = rowsOf('SignInDataMon')[day.month - 1];
    const signed = monthSoFar(day).length;
    return [[`${day.date}`, [reward[(signed - 1) % 28], ...(signed % 7 === 0 ? [attend[signed / 7 - 1]] : [])]]];
  },
};

const giftPass: Stop = {
  ...benefit(BenefitType.FundGift),
  async collect(bot, { month }) {
    expectEnd(bot, 'ViewGift', month === 6 ? 630 : 100 * month + 31);
    await claimGiftTasks(bot);
    await claimMarked(bot);
  },
  claims(day) {
    const days = monthSoFar(day);
    const fifthOfTheirWeek = days.filter(
      ({ week }, index) => days[index - 4]?.week === week && days[index - 5]?.week !== week,
    );
    const points = 10 * days.length + 40 * fifthOfTheirWeek.length;
    const levels = rowsOf('GiftData').slice(0, 1 + Math.floor(points / 100));
    return [
      [`login ${day.date}`, [items(ItemId.PrincessGift, 10)]],
      ...fifthOfTheirWeek.map(({ date }): Claim => [`five logins ${date}`, [items(ItemId.PrincessGift, 40)]]),
      ...trackClaims(day.month, levels.map(tracksOf), day.month === 6 && day.date >= BOUGHT.giftPass),
    ];
  },
};

const growthFund: Stop = {
  ...benefit(BenefitType.FundGrow),
  collect: (bot) => claimMarked(bot),
  claims(day) {
    const levels = rowsOf('FundGrowRewardData').filter(({ level }) => level <= teamLevelOn(day));
    return trackClaims('for good', levels.map(tracksOf), day.date >= BOUGHT.growthFund);
  },
};

const recruitFund: Stop = {
  ...benefit(BenefitType.FundRecruit),
  async collect(bot, { date }) {
    expectEnd(bot, 'ViewFundRecruit', date <= 703 ? 703 : 1230);
    await claimMarked(bot);
  },
  claims(day) {
    const season = day.date <= 703 ? 0 : 704;
    const recruits = RECRUITS_A_DAY * eveningsSince(season, day);
    const levels = rowsOf('FundRecruitRewardData').filter(({ level }) => level <= recruits);
    return trackClaims(season, levels.map(tracksOf), season === 0 && day.date >= BOUGHT.recruitFund);
  },
};

// --- the battle pass

/** A finished season stays for one more day. */
const PASS_SEASONS = [
  { id: 3, shownFrom: 0, lastDay: 621 },
  { id: 4, shownFrom: 623, lastDay: 802 },
  { id: 5, shownFrom: 804, lastDay: 913 },
];

const passSeasonOf = ({ date }: Day) => PASS_SEASONS.findLast(({ shownFrom }) => shownFrom <= date)!;

const battlePass: Stop = {
  button: 'BtnBattlePass',
  hasButton: ({ date }) => date >= BOUGHT.lifeCard,
  dot: 'BtnBattlePass/red',
  open: (bot) => openScreen(bot, 'BtnBattlePass', 'ViewBattlePass'),
  async collect(bot, day) {
    const { lastDay } = passSeasonOf(day);
    if (day.date <= lastDay) expectEnd(bot, 'ViewBattlePass', lastDay);
    await claimMarked(bot, 'ViewBattlePass');
  },
  claims(day) {
    const { id, shownFrom } = passSeasonOf(day);
    const { reward0A, reward0B } = rowsOf('BattlePassData')[id];
    const climbed = Math.floor((STARS_A_DAY * eveningsSince(shownFrom, day)) / 100);
    const levels = rowsOf('BattlePassRewardData').map(({ reward0, reward1 }) => [reward0, reward1]);
    return trackClaims(id, [[reward0A, reward0B], ...levels.slice(1, climbed + 1)], true);
  },
};

// --- the shops

const cards: Stop = {
  button: 'BtnShop',
  async open(bot) {
    await openScreen(bot, 'btn_shop/icon', 'ViewShop');
    await bot.tap('ViewShop/tab0');
  },
  async collect(bot, day) {
    await collectCards(bot);
    const left = day.date < BOUGHT.monthCard ? 0 : 30 - daysSince(BOUGHT.monthCard, day).length;
    expect(bot.read('card0').join()).toContain(left > 0 ? `Days left: ${left},` : '$4.99');
  },
  claims(day) {
    const daysWith = [daysSince(BOUGHT.monthCard, day).slice(0, 30), daysSince(BOUGHT.lifeCard, day)];
    return daysWith.flatMap((days, card) =>
      days.map(({ date }): Claim => [`${card} ${date}`, rowsOf('CardRewardData')[card].reward]),
    );
  },
};

const spentIn = (month: number, paid: readonly Purchase[]) =>
  paid.reduce((sum, { date, dollars }) => sum + (date > 100 * month ? dollars : 0), 0);

const gifts: Stop = {
  button: 'BtnChargeShop',
  open: (bot) => openScreen(bot, 'pack_shop/icon', 'ViewChargeShop'),
  async collect(bot, day, paid) {
    for (const tab of ['ViewChargeShop/tab1', 'ViewChargeShop/tab2']) {
      if (!bot.sees(`${tab}/red`)) continue;
      await bot.tap(tab);
      await take(bot, 'gift0/btn_buy');
    }
    await bot.tap('ViewChargeShop/tab3');
    await returnTo(bot, 'ViewChargeShop');
    await takeIfShown(bot, 'ViewChargeShop/btn_claim');
    expect(bot.read('ladder')).toContain(`$${spentIn(day.month, paid).toFixed(2)}`);
  },
  claims({ date, week, month }, paid) {
    const tiers = rowsOf('TotalChargeAward').filter(({ price_2 }) => price_2 <= spentIn(month, paid));
    return [
      [`day ${date}`, rowsOf('DailyChargeGift')[0].res],
      [`week ${week}`, rowsOf('WeeklyChargeGift')[0].res],
      ...tiers.map(({ id, res }): Claim => [`tier ${id} of ${month}`, res]),
    ];
  },
};

// --- the new-server event

/** The player first presses its button on the third day. */
const WELCOME_BEGINS = 529;
const welcomeDays = (day: Day) => daysSince(WELCOME_BEGINS, day).length;

/** A page that the player visits until it has paid so many claims. */
const welcomePage = (page: Parameters<typeof openWelcomePage>[1], claims: number) => ({
  button: 'BtnNewServerActivity',
  hasButton: (day: Day) => welcomeDays(day) <= 30,
  isVisited: (day: Day, claimed: number) => day.date >= WELCOME_BEGINS && claimed < claims,
  open: (bot: Bot) => openWelcomePage(bot, page),
});

const welcomePresents: Stop = {
  ...welcomePage('sign_in', 8),
  collect: takeWelcomePresent,
  claims: (day) =>
    rowsOf('NewServerSignInReward')
      .slice(0, welcomeDays(day))
      .map(({ id, reward }) => [`${id}`, [reward]]),
};

/** The bounties that the player meets: the login, and the team levels of days 0, 2, 4 and 6. They open one chest. */
const MET_BOUNTIES = [0, 4, 14, 24, 34];

const welcomeBounties: Stop = {
  ...welcomePage('bounty', MET_BOUNTIES.length + 1),
  async collect(bot, day) {
    await bot.tap(`ViewNewServerBounty/day${Math.min(welcomeDays(day) - 1, 6)}`);
    await claimWelcomeBounties(bot);
  },
  claims(day) {
    const met = rowsOf('NewServerBountyData').filter(
      ({ id }) => MET_BOUNTIES.includes(id) && id < 5 * welcomeDays(day),
    );
    const points = met.reduce((sum, { progress }) => sum + progress, 0);
    const chests = rowsOf('NewServerBountyReward').filter(({ progress }) => progress <= points);
    return [
      ...met.map(({ id, reward }): Claim => [`${id}`, [reward]]),
      ...chests.map(({ id, reward }): Claim => [`chest ${id}`, reward]),
    ];
  },
};

const welcomeGifts: Stop = {
  ...welcomePage('gift', Number.POSITIVE_INFINITY),
  async collect(bot, day) {
    const days = welcomeDays(day);
    expect(bot.read('ViewNewServerGift/lb_time')[0]).toMatch(`New stock in 0${2 - ((days - 1) % 3)}d 1`);
    const button = `${days <= 3 ? 'gift0' : 'gift5'}/btn_buy`;
    for (let ad = 0; ad < 4; ad++) await takeIfShown(bot, button);
  },
  claims(day) {
    const stock = Math.ceil(welcomeDays(day) / 3);
    return [1, 2, 3].map((ad) => [`${ad} of stock ${stock}`, rowsOf('NewServerGift')[stock === 1 ? 0 : 5].reward]);
  },
};

const paybackDates = (paid: readonly Purchase[]) => [
  ...new Set(paid.map(({ date }) => date).filter((date) => date >= WELCOME_BEGINS)),
];

const payback: Stop = {
  ...welcomePage('payback', 15),
  collect: (bot) => takeIfShown(bot, 'ViewNewServerPayback/btn_claim'),
  claims: (_day, paid) =>
    rowsOf('NewServerPaybackReward')
      .slice(0, paybackDates(paid).length)
      .map(({ id, reward }) => [`${id}`, reward]),
};

// --- the festival

const FESTIVAL = { first: 615, last: 628, kind: 2, item: ItemId.ActItemZongZi };

/** The cards are dealt by chance, so their prizes are read off the board. */
function bingoClaims(festivalItems: number): Claim[] {
  const game = rowsOf('ActBingoData')[FESTIVAL.kind];
  const board = GRecord.getActBingoGrid();
  const claims: Claim[] = [];
  for (let draw = 0, left = festivalItems; left >= 5 + draw; left -= 5 + draw++) {
    claims.push([`draw ${draw}`, [items(FESTIVAL.item, -(5 + draw))]]);
  }
  expect(board.filter((card) => card < 0)).toHaveLength(claims.length);
  for (const [cell, card] of board.entries()) if (card < 0) claims.push([`card ${cell}`, [cardReward(card)]]);
  for (const [line, cells] of LINES.entries()) {
    if (cells.every((cell) => board[cell] < 0)) claims.push([`line ${line}`, [lineReward(game, line)]]);
  }
  return claims;
}

const festival: Stop = {
  button: 'BtnAct',
  // Which festival runs is decided when the game starts.
  hasButton: (_day, startedOn) => FESTIVAL.first <= startedOn && startedOn <= FESTIVAL.last,
  open: (bot) => openScreen(bot, 'BtnAct', 'ViewActivity'),
  async collect(bot) {
    await bot.tap('ViewActivity/tab1');
    for (let ad = 0; ad < 3; ad++) await take(bot, 'ViewActivity/btn_free');
    await bot.tap('ViewActivity/tab0');
    expectEnd(bot, 'ViewActivity', FESTIVAL.last);
    while (bot.sees('ViewActivity/tab0/red')) await turnCard(bot);
  },
  claims: (day) => [
    ...[1, 2].map((ad): Claim => [`gift ${ad} of ${day.date}`, rowsOf('ActGiftData')[FESTIVAL.kind].reward]),
    ...bingoClaims(20 * daysSince(FESTIVAL.first, day).length),
  ],
};

/** In the order of the round: first the stops that sell, and last those that reward payments. */
export const STOPS: Readonly<Record<string, Stop>> = {
  cards,
  'sign-in': signIn,
  'gift pass': giftPass,
  'growth fund': growthFund,
  'recruit fund': recruitFund,
  'battle pass': battlePass,
  gifts,
  'welcome presents': welcomePresents,
  'welcome bounties': welcomeBounties,
  'welcome gifts': welcomeGifts,
  payback,
  festival,
};
