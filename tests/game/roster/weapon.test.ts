import { expect, it } from 'vitest';
import { startTestServer } from '../../../server/testServer.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { engine, input } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { JellyButton, JellyColour } from '../../../src/screens/kit/JellyButton.ts';
import { bootGame } from '../../../tools/game.ts';
import { Bot } from '../bot/Bot.ts';
import { raiseWeapon } from '../bot/heroes.ts';
import { middleOf } from '../bot/sight.ts';
import { own, startTown, WICK } from './town.ts';

const { ExWeaponStone1: STONE, ExWeaponLuck: LUCK } = GD.ItemId;
const { Chip, Lv } = GD.ExWeaponInfo;
const SCREEN = 'ViewExclusiveWeapon';

function prepareWeapon(level: number): void {
  own({ [WICK]: 20 });
  GRecord.gameRecord.exWeapon = [[WICK, 50, level, 0, 0, 0, 0, 0, 0]];
  GRecord.setHeroExp(WICK, 50);
  GRecord.addResItem(STONE, 500, { save: false, toast: false });
  GRecord.addResItem(LUCK, 12, { save: false, toast: false });
}

const holdings = () => ({
  level: GRecord.getExWeaponInfo(WICK)[Lv],
  chips: GRecord.getExWeaponInfo(WICK)[Chip],
  stones: GRecord.getResItemCount(STONE),
  shards: GRecord.getHeroExp(WICK),
  luck: GRecord.getResItemCount(LUCK),
});

const open = () => GViewTop.loadView(SCREEN, null, (view) => view.initView(WICK));

it('the tenth level unlocks a skill, and the hero has it when the screen closes', async () => {
  const bot = await startTown(() => prepareWeapon(9));
  const attack = MainHeroManager.getAtk(WICK);
  await raiseWeapon(bot, WICK);
  expect(holdings()).toEqual({ level: 10, chips: 48, stones: 468, shards: 47, luck: 12 });
  expect(MainHeroManager.getAtk(WICK)).toBeGreaterThan(attack);
});

it('its level-up is greyed out without enough chips', async () => {
  const bot = await startTown(() => prepareWeapon(5));
  const colour = async () => {
    open();
    const button = (await bot.waitFor(`${SCREEN}/btn_level_up`)).getComponent(JellyButton);
    await bot.close();
    return button?.colour;
  };
  expect(await colour()).toBe(JellyColour.Honey);
  GRecord.reduceResExWeapon(WICK, 50, false, false);
  expect(await colour()).toBe(JellyColour.Disabled);
});

it.each([
  [0.91, 31],
  [0.93, 30],
])('held luck adds to the chance, and a roll of %d costs the full price', async (roll, level) => {
  const bot = await startTown(() => prepareWeapon(30));
  const chance = () => bot.read(`${SCREEN}/lb_chance`)[0];
  open();
  await bot.wait(1);
  const { x, y } = middleOf(await bot.waitFor(`${SCREEN}/btn_more_luck`));
  input().down(1, x, y);
  await bot.wait(0.45);
  expect(chance()).toBe('81%');
  await bot.wait(1);
  input().up(1, x, y);
  expect(chance()).toBe('92%');

  stub(engine.platform, { random: () => roll });
  await bot.tap(`${SCREEN}/btn_level_up`);
  expect(holdings()).toEqual({ level, chips: 43, stones: 405, shards: 40, luck: 0 });
  expect(chance()).toBe('80%');
});

it('an attempt whose upload fails offers a retry, and is neither lost nor paid again after a reload', async () => {
  const server = await startTestServer({ now: () => engine.platform.now() });
  const bot = new Bot(await bootGame({ server }));
  await bot.wait(1);
  await bot.followLesson();
  prepareWeapon(5);
  open();
  await bot.wait(1);
  server.fail('savedata/check_cheat', 'down');
  const { x, y } = middleOf(await bot.waitFor(`${SCREEN}/btn_level_up`));
  for (const finger of [1, 2]) input().down(finger, x, y);
  for (const finger of [1, 2]) input().up(finger, x, y);
  await bot.waitFor('ViewConfirm', 60);
  expect(bot.read(`${SCREEN}/lb_level`)).toEqual(['Lv.5']);
  const rolled = GRecord.getExWeaponInfo(WICK);

  await bootGame({ server, stored: bot.run.platform.stored });
  expect(GRecord.getExWeaponInfo(WICK)).toEqual(rolled);
  expect(holdings()).toMatchObject({ level: 6, chips: 48, stones: 480 });
});
