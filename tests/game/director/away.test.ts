import { expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { heroMgr } from '../../../src/battle/running.ts';
import { Channel } from '../../../src/online/channel/Channel.ts';
import type { Payment } from '../../../src/online/channel/Payment.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { ShopPage } from '../../../src/shop/main/ViewShop.ts';
import { startFight } from '../../../tools/fight.ts';
import { Bot } from '../bot/Bot.ts';
import { AdResult, holdAds } from '../modes/testKit.ts';

const STUMPJAW = 21;
const { Coin } = GD.ItemId;

/** A weak team before a foe who never stops hitting it. */
async function startBrawl() {
  const fight = await startFight({ heroes: [10], prepare: () => GRecord.unlockFunc(GD.FuncId.Shop, false, false) });
  await fight.addFoe(STUMPJAW, { hp: 1e9, level: 1 });
  const [hero] = heroMgr.heros;
  Object.assign(hero, { _hpMax: 1e6, hp: 1e6 });
  const bot = new Bot(fight.run);
  /** Whether the fight goes on during the next seconds. */
  const isFighting = async () => {
    const { hp } = hero;
    await bot.wait(4);
    return hero.hp < hp;
  };
  expect(await isFighting()).toBe(true);
  return { bot, isFighting };
}

const openShop = (page: number) => GViewTop.loadView('ViewShop', null, (view) => view.setInitPage(page));

it('the team waits behind an ad, which may never answer', async () => {
  const { bot, isFighting } = await startBrawl();
  const ads = holdAds();
  const { id } = rowsOf('ShopResData').find(({ res, cost }) => cost > 0 && res.id === Coin)!;
  const fights: boolean[] = [];
  openShop(ShopPage.Supply);
  await bot.tap(`supply${id}`);
  fights.push(await isFighting());
  ads[0](AdResult.Closed);
  fights.push(await isFighting());
  await bot.tap(`supply${id}`);
  fights.push(await isFighting());
  await bot.close();
  fights.push(await isFighting());
  expect([ads.length, fights]).toEqual([2, [false, true, false, true]]);
});

it('the team waits behind a payment, and behind what opens by itself: an offer and late goods', async () => {
  const { bot, isFighting } = await startBrawl();
  const payments: Payment[] = [];
  stub(Channel.instance, { canSell: true });
  Reflect.set(Channel.instance, 'startPayment', (payment: Payment) => payments.push(payment));
  const fights: boolean[] = [];
  openShop(ShopPage.Diamond);
  await bot.tap('pack0');
  fights.push(await isFighting());
  await bot.close();
  await bot.waitFor('ViewFirstPayGift');
  fights.push(await isFighting());
  await bot.close();
  fights.push(await isFighting());
  payments[0].paid();
  await bot.waitFor('ViewGetRes');
  fights.push(await isFighting());
  await bot.close();
  fights.push(await isFighting());
  expect(fights).toEqual([false, false, true, false, true]);
});

it.each(['ViewBenifit', 'ViewNewServerBounty'] as const)(
  'the team waits behind %s, as behind the other lists of tasks',
  async (name) => {
    const { bot, isFighting } = await startBrawl();
    GViewTop.loadView(name);
    await bot.waitFor(name);
    expect(await isFighting()).toBe(false);
    await bot.close();
    expect(await isFighting()).toBe(true);
  },
);
