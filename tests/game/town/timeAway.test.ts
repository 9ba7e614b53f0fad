import { describe, expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { ChestGroup } from '../../../src/battle/chests/chestRoll.ts';
import { collectProduce } from '../../../src/battle/objects/producers.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { input } from '../../../src/engine/index.ts';
import { middleOf, press } from '../../../src/engine/input/testInput.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { screenFlags } from '../../../src/screens/screenFlags.ts';
import { CptOfflineAfk } from '../../../src/town/dispatch/CptOfflineAfk.ts';
import type { Bot } from '../bot/Bot.ts';
import { collectPond, tendDispatch, trainHero } from '../bot/houses.ts';
import { DAY, enter, HOUR, MINUTE, owned, shiftClock, startPlayer, watchSaves } from './testKit.ts';

const { View } = GD;
const { Coin, Crystal, Diamond, Meat, Wood } = GD.ItemId;
/** Pip is white: a piece every 15 minutes, at most 24. */
const [PIP, BURDOCK, MOSSY] = [10, 20, 30];

const chestsIn = (record = gameRecord) => record.t_chest;

describe('time away', () => {
  // The woodcutter makes 10 wood in 25 minutes and keeps 100.
  it.each([
    { away: '1 minute', time: MINUTE, wood: 0, chests: 0, pieces: 0 },
    { away: '1 hour', time: HOUR, wood: 20, chests: 0, pieces: 4 },
    { away: '8 hours', time: 8 * HOUR, wood: 100, chests: 1, pieces: 24 },
    { away: '30 days', time: 30 * DAY, wood: 100, chests: 1, pieces: 24 },
  ])('pays what is due after $away, and not again after the clock was set back', async ({ time, away: _, ...due }) => {
    const bot = await startPlayer({});
    const paid = { wood: 0, chests: 0, pieces: 0 };
    const makeTheRound = async () => {
      const [wood] = owned(Wood);
      collectProduce(0, heroMgr.node);
      paid.wood += owned(Wood)[0] - wood;

      const pieces = GRecord.getHeroExp(PIP);
      await enter(bot, View.ViewAshram);
      if (GRecord.getAshramHero(0) < 0) await trainHero(bot, PIP);
      await collectPond(bot);
      await bot.closeAll();
      paid.pieces += GRecord.getHeroExp(PIP) - pieces;

      await enter(bot, View.ViewOfflineAfk);
      await tendDispatch(bot);
      await bot.closeAll();
      paid.chests = chestsIn();
    };
    GRecord.setAfkBuildingTime(0);
    await makeTheRound();
    for (const shift of [time, -time]) {
      shiftClock(shift);
      await makeTheRound();
      expect(paid).toEqual(due);
    }
    // Had the clock been ahead by more than a day, work has begun anew when it was set back.
    const rounds = time > DAY ? 2 : 1;
    shiftClock(time);
    await makeTheRound();
    expect(paid).toEqual({ wood: rounds * due.wood, chests: rounds * due.chests, pieces: rounds * due.pieces });
  });
});

describe('the balloon dock', () => {
  const withThreeBack = async () => {
    const prepare = () => Object.assign(gameRecord, { afkV: 1, afkIndex: 2 });
    const bot = await startPlayer({ heroes: [PIP, BURDOCK, MOSSY], prepare });
    GRecord.addResTime(0, 30);
    await enter(bot, View.ViewOfflineAfk);
    await bot.tap('ViewOfflineAfk/btn_free');
    shiftClock(1000);
    await bot.wait(1.1);
    expect(bot.read('slot0')).toEqual(['7h 59m']);
    shiftClock(8 * HOUR - 21_000);
    await bot.wait(1.1);
    expect(bot.read('slot0')).toEqual(['0h 1m']);
    shiftClock(20_000);
    await bot.waitFor('slot2/chest');
    return bot;
  };

  it('stores an emptied slot only together with its chest, and lists all rewards once', async () => {
    const bot = await withThreeBack();
    const saves = watchSaves();
    await bot.tap('ViewOfflineAfk/btn_gather');
    expect(bot.sees('ViewGetRes')).toBe(false);
    await bot.waitFor('ViewGetRes');
    const heroesOut = (record = gameRecord) => record.afkIdArr.filter((id) => id >= 0).length;
    expect(new Set(saves.map((record) => heroesOut(record) + chestsIn(record)))).toEqual(new Set([3]));
    expect([heroesOut(), screenFlags.showRes.length >= 3]).toEqual([0, true]);
    await bot.close();
    expect([bot.screens, screenFlags.isAutoGathering]).toEqual([['ViewOfflineAfk'], false]);
  });

  it('gathers the same chests as the player would find one after the other', async () => {
    const found = async (open: (bot: Bot) => Promise<void>) => {
      const bot = await withThreeBack();
      Object.assign(gameRecord, { chestSeed: [1, 1], pCounts: [] });
      await open(bot);
      const { chestSeed, chestRes, pCounts } = gameRecord;
      return structuredClone({ chestSeed, chestRes, pCounts, paid: owned(Coin, Meat, Crystal) });
    };
    const gathered = await found((bot) => bot.tap('ViewOfflineAfk/btn_gather'));
    const opened = await found(async (bot) => {
      for (const slot of ['slot0', 'slot1', 'slot2'])
        for (const button of [slot, 'ViewChest/btn_ad']) await bot.tap(button);
    });
    expect(gathered).toEqual(opened);
  });

  it.each([
    { room: 1, paid: 3 },
    { room: 0, paid: 0 },
  ])('gathers the crystals of $paid chests into a store with room for $room', async ({ room, paid }) => {
    const bot = await withThreeBack();
    GRecord.setResItem(Crystal, GRecord.getResMax(Crystal) - room);
    const [crystals] = rowsOf('ChestData').filter(({ group, limit }) => group === ChestGroup.Dispatch && limit > 0);
    stub(GRecord, { genChest: () => [crystals.id, -1] });
    await bot.tap('ViewOfflineAfk/btn_gather');
    await bot.wait(0.5);
    expect([screenFlags.showRes.map(({ id }) => id), chestsIn()]).toEqual([Array(paid).fill(Crystal), 3]);
  });

  it('stops gathering when the next chest would need an ad', async () => {
    const bot = await withThreeBack();
    GConfig.onOnceEvent(GD.OnMessage.WatchRewardAdSuccess, () => shiftClock(30 * DAY));
    await bot.tap('ViewOfflineAfk/btn_gather');
    await bot.waitFor('ViewGetRes');
    await bot.close();
    await bot.wait(1.1);
    expect([chestsIn(), bot.sees('slot1/chest'), bot.sees('btn_gather')]).toEqual([1, true, false]);
  });

  it('pays each chest once when a balloon and "gather" are pressed together', async () => {
    const bot = await withThreeBack();
    const pressed = await Promise.all(['slot0', 'btn_gather'].map((name) => bot.waitFor(name)));
    for (const [finger, node] of pressed.entries()) press(node, finger);
    for (const [finger, { x, y }] of pressed.map(middleOf).entries()) input().up(finger, x, y);
    await bot.tap('ViewChest/btn_get');
    const stillOut = gameRecord.afkIdArr.filter((id) => id >= 0).length;
    expect(chestsIn() + stillOut).toBe(3);
  });

  it('pays one chest for a balloon that was opened twice', async () => {
    const bot = await withThreeBack();
    const slot = (await bot.waitFor('slot0')).getComponent(CptOfflineAfk);
    for (let time = 0; time < 2; time++) slot?.openChest();
    await bot.until(() => bot.screens.length > 2);
    for (let time = 0; time < 2; time++) await bot.tap('ViewChest/btn_get');
    expect(chestsIn()).toBe(1);
  });

  it('leaves the world paused when a chest is taken over the mini map, or the bag is closed there', async () => {
    const bot = await withThreeBack();
    await bot.closeAll();
    await enter(bot, View.ViewMiniMap);
    await enter(bot, View.ViewOfflineAfk);
    await bot.tap('ViewOfflineAfk/btn_gather');
    await bot.waitFor('ViewGetRes');
    expect(game.isPause).toBe(true);
    GViewTop.loadView('ViewBag', null, (bag) => bag.initViewBag(GD.ResType.Item));
    await bot.tap('ViewBag/btn_close');
    expect(game.isPause).toBe(true);
    await bot.closeAll();
    expect(game.isPause).toBe(false);
  });

  it('keeps its chests when their screen fails to load', async () => {
    const bot = await withThreeBack();
    stub(GViewTop, { loadView: (_name, _parent, _done, fail) => fail?.() });
    await bot.tap('ViewOfflineAfk/slot0');
    await bot.tap('ViewOfflineAfk/btn_gather');
    await bot.wait(0.5);
    expect(gameRecord.afkIdArr.slice(0, 3)).toEqual([PIP, BURDOCK, MOSSY]);
    expect([bot.sees('slot0/chest'), screenFlags.isAutoGathering]).toEqual([true, false]);
  });

  it('takes back slots of the old prices only when the player has confirmed it', async () => {
    const bot = await startPlayer({ prepare: () => Object.assign(gameRecord, { afkV: 0, afkIndex: 2 }) });
    await enter(bot, View.ViewOfflineAfk);
    await bot.tapAt({ x: 8, y: 12 });
    expect([bot.screens, gameRecord.afkIndex]).toEqual([['ViewOfflineAfk', 'ViewConfirm'], 2]);
    await bot.tap('ViewConfirm/btn_confirm');
    expect([gameRecord.afkV, bot.sees('slot1/add')]).toEqual([1, true]);
  });

  it('sells a slot for coins at once, and one for diamonds after asking', async () => {
    const prepare = () => Object.assign(gameRecord, { afkV: 1, afkIndex: 3 });
    const bot = await startPlayer({ items: { [Coin]: 1600, [Diamond]: 600 }, prepare });
    const state = () => [gameRecord.afkIndex, ...owned(Coin, Diamond)];
    await enter(bot, View.ViewOfflineAfk);
    await bot.tap('slot4');
    await bot.tap('slot5');
    await bot.tap('ViewConfirm/btn_cancel');
    expect(state()).toEqual([4, 0, 600]);
    await bot.tap('slot5');
    await bot.tap('ViewConfirm/btn_confirm');
    // The next one needs level 40.
    await bot.tap('slot6');
    expect([state(), bot.screens]).toEqual([[5, 0, 400], ['ViewOfflineAfk']]);
  });
});

describe('the training pond', () => {
  it('carries a begun piece over a collection, forfeits it on leaving, and sells its next slot', async () => {
    const bot = await startPlayer({ heroes: [PIP, BURDOCK], items: { [Diamond]: 100 } });
    const before = GRecord.getHeroExp(PIP);
    await enter(bot, View.ViewAshram);
    await trainHero(bot, PIP);
    await trainHero(bot, BURDOCK);
    expect(GRecord.getAllAshramHero()).toEqual([PIP, -1, -1, -1]);

    shiftClock(37.5 * MINUTE);
    await bot.tap('ViewAshram/slot0');
    await bot.waitFor('ViewGetRes');
    await bot.close();
    expect(bot.read('slot0')).toEqual(['0/24', '00:07:30']);

    shiftClock(10 * MINUTE);
    await trainHero(bot, PIP);
    await bot.tap('ViewConfirm/btn_confirm');
    await bot.waitFor('ViewGetRes');
    await bot.close();
    expect([GRecord.getHeroExp(PIP) - before, GRecord.getAshramHero(0)]).toEqual([3, -1]);

    expect(bot.sees('slot2')).toBe(false);
    await bot.tap('ViewAshram/slot1');
    expect([GRecord.getAshramLv(), ...owned(Diamond), bot.sees('slot2')]).toEqual([2, 0, true]);
  });
});
