import { LAST_DAY } from '../../../../content/tables/kit/days.ts';
import { GD } from '../../../../src/base/define/GD.ts';
import type { Checker } from '../Checker.ts';
import { isEverywhere, rises, sum } from './kit.ts';

const { ItemId, ResType, TaskId } = GD;
const CARDS = 25;
const MONTHS = 12;
const MARKS: readonly number[] = [ItemId.giftReward1, ItemId.giftReward2];
/** The bar of the new-server event is drawn for these. */
const EVENT_CHESTS = [100, 300, 500, 700, 740];
/** Of the goals that are read from the record, the event knows these. */
const EVENT_GOALS: readonly number[] = [TaskId.AdvLv, TaskId.DailyTaskProgress];
const FROM_RECORD: readonly number[] = [TaskId.OwnRes, TaskId.CompleteIa, TaskId.WeeklyTaskProgress, ...EVENT_GOALS];

interface Season {
  startDay: number;
  endDay: number;
}

export function checkSeason(check: Checker): void {
  const follows = ({ startDay }: Season, index: number, rows: readonly Season[]) =>
    index === 0 || startDay > rows[index - 1].endDay;
  for (const table of [
    'BattlePassData',
    'GiftDateData',
    'FundRecruitData',
    'ActivityData',
    'ForgeActivityData',
  ] as const) {
    check.each(table, 'it ends after it began', ({ startDay, endDay }) => endDay >= startDay);
    check.each(table, 'it begins before the one above it is over', follows);
  }
  // A pass that is over loses its points every day until the next one begins.
  for (const table of ['BattlePassData', 'GiftDateData'] as const) {
    check.whole(
      table,
      `the last season ends on ${LAST_DAY}, so that there always is one`,
      check.rows(table).at(-1)?.endDay === LAST_DAY,
    );
  }
  check.each(
    'BattlePassData',
    'the last reward is a hero, whose picture is shown',
    ({ reward50B }) => reward50B.type === ResType.Hero,
  );

  for (const table of ['GiftDateData', 'FundRecruitData'] as const) {
    check.whole(
      table,
      'versions begin with 1 or more and rise',
      rises([0, ...check.rows(table).map(({ version }) => version)]),
    );
  }
  for (const [table, levels] of [
    ['GiftDateData', 'GiftData'],
    ['FundGrowData', 'FundGrowRewardData'],
    ['FundRecruitData', 'FundRecruitRewardData'],
  ] as const) {
    check.each(table, 'every build needs it', isEverywhere);
    check.each(
      table,
      'three prices and products: the first track, the second, and both',
      ({ priceId, prodId, bg, title }) =>
        priceId.length === 3 && prodId.length === 3 && bg.length === 2 && title.length === 2,
    );
    check.each(table, `${levels} needs levels of its version or an earlier one`, ({ version }) =>
      check.rows(levels).some((level) => level.version <= version),
    );
  }
  for (const table of ['FundGrowRewardData', 'FundRecruitRewardData'] as const) {
    check.each(
      table,
      'the levels of a version rise',
      ({ version, level }, index, rows) =>
        index === 0 || rows[index - 1].version !== version || level > rows[index - 1].level,
    );
  }
  check.each('FundGrowRewardData', 'the growth fund gives items only', (level) =>
    [level.reward0, level.reward1, level.reward2].every(({ type }) => type === ResType.Item),
  );
  check.each('FundGrowRewardData', 'the screen has three pages, 0 to 2', ({ group }) => [0, 1, 2].includes(group));
  check.each(
    'GiftDateData',
    'ids 68 and 69 mark the tracks and cannot be given away with them',
    ({ reward1, reward2 }) => ![...reward1, ...reward2].some(({ id }) => MARKS.includes(id)),
  );

  check.each(
    'ActivityData',
    'the closing days lie within it',
    ({ startDay, lastDay, endDay }) => lastDay > startDay && lastDay <= endDay,
  );
  check.each('ActivityData', 'its drop has to bring its item', ({ dropId, itemId }) => {
    const drop = check.row('DropData', dropId);
    return !!drop && drop.resId.every((id) => check.row('DropItemData', id)?.resId === itemId);
  });
  check.each(
    'ActBingoData',
    `all ${CARDS} cards need a price in items and in diamonds`,
    ({ costItem, costDiamond }) => costItem.length === CARDS && costDiamond.length === CARDS,
  );
  check.each(
    'ActBingoData',
    'cards hide 1 to 99 diamonds, or coins',
    ({ diamondCount, coinCount }) =>
      diamondCount[0] >= 1 &&
      diamondCount[1] <= 99 &&
      diamondCount[0] <= diamondCount[1] &&
      coinCount[0] >= 0 &&
      coinCount[0] <= coinCount[1],
  );
  check.each(
    'ActBingoData',
    'ten rewards for rows and columns and two for diagonals',
    ({ reward0, reward1 }) => reward0.length >= 10 && reward0.length < 100 && reward1.length >= 2,
  );

  const months = check.rows('SignInDataMon').map(({ month }) => month);
  check.whole('SignInDataMon', 'each month once', months.length === MONTHS && rises([0, ...months, MONTHS + 1]));
  check.each(
    'SignInDataMon',
    'rewards for the days, and four for 7, 14, 21 and 28 of them',
    ({ reward, attend }) => reward.length > 0 && attend.length === 4,
  );

  const points = check.rows('NewServerBountyReward').map(({ progress }) => progress);
  check.whole(
    'NewServerBountyReward',
    `the chests open at ${EVENT_CHESTS.join(', ')}`,
    points.join() === EVENT_CHESTS.join(),
  );
  check.each('NewServerBountyData', 'every build needs it', isEverywhere);
  check.each(
    'NewServerBountyData',
    'of the goals that are read from the record the event knows only 38 and 60',
    ({ taskId }) => !FROM_RECORD.includes(taskId) || EVENT_GOALS.includes(taskId),
  );
  check.whole(
    'NewServerBountyData',
    'all bounties together must reach the last chest',
    sum(check.rows('NewServerBountyData').map(({ progress }) => progress)) >= Math.max(...points),
  );
  check.each('NewServerPaybackReward', 'an empty day can never be claimed', ({ reward }) => reward.length > 0);
  check.whole(
    'InviteRewardData',
    'more friends with each step',
    rises(check.rows('InviteRewardData').map(({ count }) => count)),
  );
}
