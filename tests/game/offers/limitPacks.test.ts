import { describe, expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { game } from '../../../src/battle/running.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { BtnLimitPack } from '../../../src/shop/packPopups/BtnLimitPack.ts';
import { LimitPackPopup, PopupType } from '../../../src/shop/packPopups/LimitPackPopup.ts';
import type { Bot } from '../bot/Bot.ts';
import { enter, HOUR, MINUTE, shiftClock, startPlayer } from '../town/testKit.ts';
import { hasDot, startCustomer } from './testKit.ts';

const { FuncId, ItemId, OnMessage, View } = GD;
const [BLUE_HERO, CAPTAIN_CORK] = [10, 60];
const PUB_PACK = 20;
const TALENT_PACKS = [21, 22, 23, 24, 25];

const offered = (ids: readonly number[]) => ids.filter((id) => GRecord.getLimitPackTime(5, id) !== null);
const popups = (bot: Bot) => bot.screens.filter((name) => name === 'ViewLimitPack').length;

describe('limited packs', () => {
  it('pop up with a level or a hero, leave when bought, and never return after their four hours', async () => {
    const bot = await startCustomer();
    expect(bot.sees('BtnLimitPack')).toBe(false);
    GRecord.setUserLv(10, false);
    BtnLimitPack.checkTeamLevel();
    await bot.waitFor('ViewLimitPack');
    expect(bot.read('lb_time')).toEqual(['4h 0m left']);
    await bot.close();

    shiftClock(HOUR + 15 * MINUTE);
    GRecord.addHeroExp(CAPTAIN_CORK, 100);
    await bot.waitFor('ViewGetNewHero');
    await bot.close();
    await bot.waitFor('ViewLimitPack/doorstep');
    await bot.close();
    expect(hasDot(bot, 'BtnLimitPack')).toBe(true);

    await bot.tap('BtnLimitPack');
    await bot.tap('ViewLimitPack/btn_right');
    expect([bot.read('lb_time'), bot.sees('ViewLimitPack/btn_right')]).toEqual([['2h 45m left'], false]);
    await bot.tap('ViewLimitPack/btn_left');
    await bot.tap('ViewLimitPack/btn_buy');
    expect([bot.sees('sold_out'), bot.sees('ViewLimitPack/btn_buy')]).toEqual([true, false]);
    await bot.closeAll();
    expect([BtnLimitPack.arrPackIds, hasDot(bot, 'BtnLimitPack')]).toEqual([[100], false]);

    shiftClock(3 * HOUR);
    await bot.tap('BtnLimitPack');
    expect(bot.read('lb_time')).toEqual(['0h 0m left']);
    await bot.close();
    shiftClock(-3 * HOUR);
    BtnLimitPack.refreshBtn();
    expect(bot.sees('BtnLimitPack')).toBe(false);
  });

  it('wait for their function, and show as soon as it unlocks', async () => {
    const bot = await startCustomer({ level: 5, prepare: () => (gameRecord.unlockFunc = []) });
    GRecord.setUserLv(20, false);
    BtnLimitPack.checkTeamLevel();
    await bot.wait(0.5);
    expect([bot.screens, bot.sees('BtnLimitPack'), gameRecord.lpTag1]).toEqual([[], false, []]);
    GRecord.unlockFunc(FuncId.LimitPack);
    expect([bot.sees('BtnLimitPack'), BtnLimitPack.arrPackIds]).toEqual([true, [100, 101]]);
  });

  it.each([
    [3, true],
    [4, false],
  ])('come up after a camp that ends %i hours later: %s', async (hours, comesUp) => {
    const bot = await startCustomer({ map: 0 });
    game.startCamp();
    GRecord.setUserLv(10, false);
    BtnLimitPack.checkTeamLevel();
    await bot.wait(1);
    expect([bot.screens, game.isPause]).toEqual([[], false]);
    shiftClock(hours * HOUR);
    game.endCamp();
    await bot.wait(1);
    expect(bot.sees('ViewLimitPack')).toBe(comesUp);
    await bot.closeAll();
    expect(game.isPause).toBe(false);
  });

  it('are neither shown nor used up while prices are hidden', async () => {
    const prepare = () => {
      stub(ChannelConfig, { hidePayInfo: true });
      GRecord.addTotalCharge(1000);
    };
    const bot = await startCustomer({ level: 30, prepare });
    LimitPackPopup.afterTalents();
    GConfig.emitEvent(OnMessage.GetNewHero, CAPTAIN_CORK);
    await bot.wait(0.5);
    expect([bot.screens, gameRecord.lpTag0, gameRecord.lpTag1]).toEqual([[], [], []]);
    expect(['BtnLimitPack', 'BtnVIPShop', 'BtnFirstPayGift'].filter((name) => bot.sees(name))).toEqual([]);
  });
});

it('without a server no offer opens by itself, and none is used up', async () => {
  const bot = await startPlayer({
    map: 1000,
    heroes: [CAPTAIN_CORK],
    prepare: () => GRecord.unlockFunc(FuncId.LimitPack, false, false),
  });
  GRecord.autoPopupPack();
  BtnLimitPack.checkTeamLevel();
  LimitPackPopup.afterTalents();
  await bot.wait(0.5);
  expect([bot.screens, gameRecord.lpTag0, gameRecord.lpTag1]).toEqual([[], [], []]);
});

describe('the popup rules', () => {
  it('offer a talent pack for every ten levels, one after the other and only once', async () => {
    const bot = await startCustomer({ level: 9 });
    LimitPackPopup.afterTalents();
    expect(offered(TALENT_PACKS)).toEqual([]);

    GRecord.setUserLv(25, false);
    await enter(bot, View.ViewTalent);
    for (const count of [1, 2]) {
      await bot.close();
      await bot.waitFor('ViewLimitPack');
      expect(offered(TALENT_PACKS)).toHaveLength(count);
    }
    GRecord.setUserLv(70, false);
    await bot.close();
    expect([popups(bot), offered(TALENT_PACKS)]).toEqual([0, [21, 22]]);
  });

  it('let only one rule wait for a popup to close', async () => {
    const bot = await startCustomer({ level: 70 });
    LimitPackPopup.afterTalents();
    LimitPackPopup.afterTalents();
    await bot.until(() => popups(bot) === 2);
    await bot.close();
    expect(offered(TALENT_PACKS)).toEqual([21, 22, 23]);
    await bot.closeAll();
    expect(offered(TALENT_PACKS)).toEqual(TALENT_PACKS);
  });

  it('offer the pub pack only for a strong hero that the player cannot pay', async () => {
    const bot = await startCustomer();
    const rule = LimitPackPopup.Create(PopupType.NoviceRecruitment);
    const cases = [
      { hero: CAPTAIN_CORK, pieces: 5, coins: 99, fires: true },
      { hero: CAPTAIN_CORK, pieces: 5, coins: 100, fires: false },
      { hero: BLUE_HERO, pieces: 5, coins: 0, fires: false },
      { hero: CAPTAIN_CORK, pieces: 0, coins: 0, fires: false },
      { hero: CAPTAIN_CORK, pieces: 5, coins: 0, fires: true },
    ];
    GRecord.setResItem(ItemId.Diamond, 0, false);
    for (const { hero, pieces, coins, fires } of cases) {
      GRecord.getPubHeroes(false).splice(0, 3, [BLUE_HERO, 5, 0], [BLUE_HERO, 5, 0], [hero, pieces, 0]);
      GRecord.setResItem(ItemId.Coin, coins, false);
      expect(rule.checkConditionMet(false), JSON.stringify({ hero, pieces, coins })).toBe(fires);
    }
    LimitPackPopup.afterPub(false);
    await bot.waitFor('ViewLimitPack');
    expect([BtnLimitPack.arrPackIds, rule.checkConditionMet(false)]).toEqual([[PUB_PACK], false]);
  });
});

describe('the VIP shop', () => {
  it('opens at its tier, sells the tiers reached, and drops a bought pack at the next visit', async () => {
    const bot = await startCustomer({ prepare: () => GRecord.addTotalCharge(18.49) });
    const groups = () => [0, 1, 2].filter((group) => bot.sees(`ViewVIPShop/group${group}`));
    expect(bot.sees('BtnVIPShop')).toBe(false);
    GRecord.addTotalCharge(0.5);
    await bot.tap('BtnVIPShop');
    await bot.tap('group0/btn_buy');
    expect([groups(), bot.sees('group0/sold_out')]).toEqual([[0], true]);
    await bot.closeAll();
    await bot.tap('BtnVIPShop');
    await bot.waitFor('ViewVIPShop/empty');
    await bot.close();

    GRecord.addTotalCharge(80);
    await bot.tap('BtnVIPShop');
    expect([groups(), bot.sees('ViewVIPShop/empty')]).toEqual([[1, 2], false]);
  });
});
