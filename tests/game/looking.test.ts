import { expect, test } from 'vitest';
import { GD } from '../../src/base/define/GD.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { gameRecord } from '../../src/record/live.ts';
import { rowsOf } from '../../src/record/rowsOf.ts';
import { canTap, touchableNodes } from './bot/sight.ts';
import { begin } from './bot/starts.ts';

const DAY = 86_400_000;
const { Abyss, Boss, Coin, Guard, Tower } = GD.ChallengeType;

const shortcutTo = (view: GD.View): string[] => {
  const row = rowsOf('QuickAccessData').find(({ viewId }) => viewId === view);
  return ['BtnQuickAccess', `ViewQuickAccess/shortcut${row?.id}`];
};

const buttonsNamed = (pattern: RegExp): string[] =>
  touchableNodes().flatMap((node) => (pattern.test(node.name) && canTap(node) ? node.name : []));

test.each([
  { start: 'rich town', paid: 1000 },
  { start: 'poor town', paid: 0 },
])('whoever opens all that there is, day after day, has not played: $start', async ({ start, paid }) => {
  const bot = await begin(start);
  gameRecord.lineage = [[1, 0]];
  // The Deep was never visited, newcomers' bounties count before their day comes, and an offer opens for what was paid.
  gameRecord.chAbAward = -2;
  gameRecord.nsBountyCount = rowsOf('NewServerBountyData').map(() => 1);
  gameRecord.totalCharge = paid;
  for (const { id } of rowsOf('TalentAdvData')) GRecord.unlockTalAdv(id);
  const hasPlayed = () => {
    GRecord.saveGameRecord();
    const [[, saves]] = gameRecord.lineage;
    gameRecord.lineage = [[1, 0]];
    return saves > 0.001;
  };
  hasPlayed();
  const ways = [
    // Before a week ends.
    [...shortcutTo(GD.View.ViewChallenge), `ViewChallenge/challenge${Abyss}/btn_start`],
    ...['bounty', 'gift', 'sign_in', 'payback'].map((page) => [
      'BtnNewServerActivity',
      `ViewNewServerActivity/btn_${page}`,
    ]),
    ...buttonsNamed(/^Btn/).map((button) => [button]),
    ...rowsOf('QuickAccessData').map(({ id }) => ['BtnQuickAccess', `ViewQuickAccess/shortcut${id}`]),
    [...shortcutTo(GD.View.ViewWorldLevel), 'world1', 'ViewWorldLevel/btn_expedition'],
    ...['normal', 'up', 'weapon'].map((pub) => [...shortcutTo(GD.View.ViewPub), `ViewPubSelect/btn_${pub}`]),
    ...[Boss, Coin, Guard, Tower].map((mode) => [
      ...shortcutTo(GD.View.ViewChallenge),
      `ViewChallenge/challenge${mode}/btn_start`,
    ]),
  ];
  const played: string[] = [];
  for (const way of ways) {
    for (const button of way) await bot.tap(button);
    await bot.followLesson();
    const screen = bot.screens.at(-1);
    for (const tab of buttonsNamed(/^tab\d$/)) {
      await bot.tap(tab);
      while (bot.screens.at(-1) !== screen) await bot.close();
    }
    await bot.dismissAll();
    bot.run.platform.time += DAY;
    await bot.wait(1);
    await bot.dismissAll();
    if (hasPlayed()) played.push(way.join(' > '));
  }
  expect(played).toEqual([]);
  GRecord.addResItem(GD.ItemId.Coin, 1, { save: false });
  expect(hasPlayed()).toBe(true);
});
