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

test('whoever opens all that there is, day after day, has not played', async () => {
  const bot = await begin('rich town');
  gameRecord.lineage = [[1, 0]];
  // The Deep was never visited, and newcomers' bounties count before their day comes.
  gameRecord.chAbAward = -2;
  gameRecord.nsBountyCount = rowsOf('NewServerBountyData').map(() => 1);
  const hasPlayed = () => {
    GRecord.saveGameRecord();
    const [[, saves]] = gameRecord.lineage;
    gameRecord.lineage = [[1, 0]];
    return saves >= 1;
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
    for (const tab of buttonsNamed(/^tab\d$/)) await bot.tap(tab);
    await bot.dismissAll();
    bot.run.platform.time += DAY;
    await bot.wait(1);
    await bot.dismissAll();
    if (hasPlayed()) played.push(way.join(' > '));
  }
  expect(played).toEqual([]);
}, 120_000);
