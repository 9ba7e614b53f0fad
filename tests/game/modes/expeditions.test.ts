import { expect, it } from 'vitest';
import { startTestServer } from '../../../server/testServer.ts';
import { DbHelper } from '../../../src/base/data/DbHelper.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { EngineEvent, engine } from '../../../src/engine/index.ts';
import { calculateRewardNum } from '../../../src/modes/expedition/expeditionYield.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { JellyButton, JellyColour } from '../../../src/screens/kit/JellyButton.ts';
import { bootGame } from '../../../tools/game.ts';
import type { Bot } from '../bot/Bot.ts';
import { collectExpedition, sendExpedition } from '../bot/expeditions.ts';
import { signIn, startPlayer } from './testKit.ts';

const { Crystal, Meat, RelicUpRes, Wood } = GD.ItemId;
const FULL_TIME = 8 * 3600;

const count = GRecord.getResItemCount;
const provisions = () => [Meat, Wood, Crystal].map(count);
const heroOfRarity = (rarity: number) => rowsOf('HeroData').find(({ rare }) => rare === rarity)!.id;
const leftSince = (world: number, seconds: number) => GRecord.setExpediteSec(world, ServerTool.secTimeStamp - seconds);

async function open(bot: Bot, world = 1): Promise<void> {
  GViewTop.loadView('ViewExpedite', null, (view) => view.initView(world));
  await bot.followLesson();
}

/** With the expeditions of worlds 1 and 3, a daily limit of 100, and an orange hero of level 30 as the best. */
async function startExplorer() {
  const { bot } = await startPlayer(() => {
    GRecord.setHeroLv(heroOfRarity(GD.Rare.Orange), 30);
    GRecord.setHeroLv(heroOfRarity(GD.Rare.Rainbow), 30);
    for (const item of [Meat, Wood, Crystal]) GRecord.setResItem(item, 100, false);
  });
  stub(GRecord, { isExpediteUnlocked: (world) => world === 1 || world === 3, getRelicUpMax: () => 100 });
  return { bot, best: heroOfRarity(GD.Rare.Orange) };
}

it('yields by rarity, level tier, time away and the talents of its own world', async () => {
  const { best } = await startExplorer();
  stub(DbHelper, { getConstArray: () => [1, 1.1, 1.5, 2, 3] });
  stub(GRecord, { getTalentAdvValue: (effect, base = 0) => base + (effect === 180 ? 50 : 0) });
  const cases = [
    { level: 14, found: 20 },
    { level: 15, found: 22 },
    { level: 44, found: 30 },
    { level: 45, found: 40 },
    { level: 200, found: 40 },
    { level: 30, away: FULL_TIME / 2, found: 15 },
    { level: 30, away: FULL_TIME * 3, found: 30 },
    { level: 30, away: -60, found: 0 },
    { level: 30, world: 5, found: 45 },
  ];
  for (const { level, away, world = 1, found } of cases) {
    stub(GRecord, { getHeroLv: () => level });
    GRecord.tryExpediteHeroId(world, best);
    if (away) leftSince(world, away);
    expect(calculateRewardNum(world), `level ${level}, away ${away}, world ${world}`).toBe(found);
    GRecord.finishExpedite(world);
  }
});

it('is reached from the world screen, takes its provisions once and keeps its party until it is collected', async () => {
  const { bot, best } = await startExplorer();
  stub(GRecord, { getWorld: () => 1 });
  GViewTop.loadView('ViewWorldLevel');
  await bot.followLesson();
  await bot.tap('ViewWorldLevel/btn_expedition');
  await sendExpedition(bot);
  expect([GRecord.getAllExpediteHeroId(), provisions()]).toEqual([[best], [20, 40, 70]]);
  expect(bot.read('ViewExpedite/lb_timer')[0]).toMatch(/0(7:59:5\d|8:00:00)/);

  const claimColour = async () => (await bot.waitFor('btn_collect')).getComponent(JellyButton)?.colour;
  expect(await claimColour()).toBe(JellyColour.Disabled);
  await bot.tap('ViewExpedite/slot0');
  await bot.tap('ViewExpedite/hero10');
  expect(await collectExpedition(bot)).toEqual([]);
  await bot.close();
  expect([GRecord.getAllExpediteHeroId(), bot.sees('expedition_dot')]).toEqual([[best], false]);

  leftSince(1, FULL_TIME);
  const found = calculateRewardNum(1);
  await bot.tap('ViewWorldLevel/btn_expedition');
  expect(await claimColour()).toBe(JellyColour.Honey);
  await collectExpedition(bot);
  expect([count(RelicUpRes), GRecord.getLimNum(RelicUpRes), GRecord.getAllExpediteHeroId()]).toEqual([
    found,
    found,
    [],
  ]);
  await bot.close();
  expect(bot.sees('expedition_dot')).toBe(true);
  expect(bot.read('lb_relic_limit')).toEqual([`Glow today: ${found} / 100`]);
});

it('sends nobody without a hero or without provisions', async () => {
  const { bot } = await startExplorer();
  await open(bot);
  await bot.tap('ViewExpedite/btn_send');
  GRecord.setResItem(Crystal, 29, false);
  await bot.tap('ViewExpedite/hero10');
  await bot.tap('ViewExpedite/btn_send');
  expect([bot.sees('ViewConfirm'), GRecord.getExpediteSec(1), provisions()]).toEqual([false, 0, [100, 100, 29]]);
});

it.each([
  { away: FULL_TIME / 2, today: 0, paid: 11, questions: [/on their way/] },
  { away: FULL_TIME, today: 90, paid: 10, questions: [/left today: 10\./] },
  { away: FULL_TIME / 2, today: 120, paid: 0, questions: [/on their way/, /left today: 0\./] },
])('asks, then pays $paid after $away s with $today gained today', async ({ away, today, paid, questions }) => {
  const { bot, best } = await startExplorer();
  GRecord.tryExpediteHeroId(1, best);
  GRecord.addLimNum(RelicUpRes, today);
  leftSince(1, away);
  await open(bot);
  await bot.tap('ViewExpedite/btn_collect');
  await bot.tap('ViewConfirm/btn_cancel');
  expect(await collectExpedition(bot)).toEqual(questions.map((question) => expect.stringMatching(question)));
  expect([count(RelicUpRes), GRecord.getLimNum(RelicUpRes), GRecord.getExpediteSec(1)]).toEqual([
    paid,
    today + paid,
    0,
  ]);
});

it.each([
  { meanwhile: 'they find more', away: 1, today: 0, hours: 7, paid: 23 },
  { meanwhile: 'they find more than the day allows', away: 1, today: 90, hours: 7, paid: 10 },
  { meanwhile: 'the next day begins', away: 8, today: 90, hours: 24, paid: 23 },
  { meanwhile: 'the clock is set back', away: 1, today: 0, hours: -2, paid: 0 },
])('pays what is found when the player answers, if $meanwhile', async ({ away, today, hours, paid }) => {
  const { bot, best } = await startExplorer();
  GRecord.tryExpediteHeroId(1, best);
  GRecord.addLimNum(RelicUpRes, today);
  leftSince(1, away * 3600);
  await open(bot);
  await bot.tap('ViewExpedite/btn_collect');
  await bot.wait(2);
  // The answer comes before the game has noticed a new day.
  bot.run.platform.time += hours * 3_600_000;
  while (bot.sees('ViewConfirm')) await bot.tap('ViewConfirm/btn_confirm');
  expect([count(RelicUpRes), GRecord.getAllExpediteHeroId()]).toEqual([paid, paid > 0 ? [] : [best]]);
});

it('pays what was found while the page was hidden, once the server has told the time', async () => {
  const server = await startTestServer();
  const bot = await signIn(server, 1);
  const best = heroOfRarity(GD.Rare.Orange);
  GRecord.setHeroLv(best, 30);
  stub(GRecord, { getRelicUpMax: () => 100 });
  GRecord.tryExpediteHeroId(1, best);
  leftSince(1, 3600);
  await open(bot);
  await bot.tap('ViewExpedite/btn_collect');
  await bot.waitFor('ViewConfirm');

  server.time += 7 * 3_600_000;
  server.fail('syncTime', 'down');
  engine.events.emit(EngineEvent.Shown);
  await bot.tap('ViewConfirm/btn_confirm');
  await bot.wait(4);
  expect([count(RelicUpRes), GRecord.getAllExpediteHeroId()]).toEqual([0, [best]]);

  server.recover();
  await collectExpedition(bot);
  expect([count(RelicUpRes), GRecord.getAllExpediteHeroId()]).toEqual([23, []]);
});

it('skips closed worlds with its arrows, and never keeps a party that was not sent', async () => {
  const { bot, best } = await startExplorer();
  await open(bot);
  expect(bot.sees(`ViewExpedite/hero${heroOfRarity(GD.Rare.Rainbow)}`)).toBe(false);
  await bot.tap('ViewExpedite/btn_auto');
  await bot.tap('ViewExpedite/slot0');
  expect(GRecord.getAllExpediteHeroId()).toEqual([]);

  await bot.tap('ViewExpedite/btn_auto');
  await bot.tap('ViewExpedite/btn_right');
  await bot.tap(`ViewExpedite/hero${best}`);
  expect([[1, 3].map(GRecord.getExpediteHeroIdArray), bot.screens, bot.sees('btn_right')]).toEqual([
    [[], [best]],
    ['ViewExpedite'],
    false,
  ]);
  await bot.close();
  expect(GRecord.getAllExpediteHeroId()).toEqual([]);
});

it('frees unsent heroes at the next start, and leaves sent ones away', async () => {
  const { platform } = await bootGame();
  GRecord.tryExpediteHeroId(1, 10);
  GRecord.tryExpediteHeroId(2, 20);
  leftSince(2, 60);
  GRecord.saveGameRecord();
  await bootGame({ stored: platform.stored });
  expect(GRecord.getAllExpediteHeroId()).toEqual([20]);
});
