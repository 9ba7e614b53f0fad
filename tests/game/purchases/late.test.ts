import { expect, it } from 'vitest';
import { startTestServer, type TestServer } from '../../../server/testServer.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { mergeRes } from '../../../src/base/utils/rewardLists.ts';
import { closeScreens } from '../../../src/dev/closeScreens.ts';
import { EngineEvent, engine } from '../../../src/engine/index.ts';
import { Channel } from '../../../src/online/channel/Channel.ts';
import type { Payment } from '../../../src/online/channel/Payment.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { deliverPurchases } from '../../../src/record/shop/delivery.ts';
import { findProduct } from '../../../src/record/shop/products.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { buyProduct } from '../../../src/screens/offers/buyProduct.ts';
import { ShopPage } from '../../../src/shop/main/ViewShop.ts';
import { LimitPackPopup } from '../../../src/shop/packPopups/LimitPackPopup.ts';
import { bootGame } from '../../../tools/game.ts';
import { Bot } from '../bot/Bot.ts';
import { signIn } from '../modes/testKit.ts';

const { giftReward1, FundRecruitAdv } = GD.ItemId;

/** The last evening of a season of the gift pass and the recruit fund. */
const LAST_EVENING = new Date(2026, 4, 31, 23, 50).getTime();

let server: TestServer;
let bot: Bot;

/** Signs a player in whose payments wait for the test. */
async function startWithHeldPayments(): Promise<Payment[]> {
  server = await startTestServer({ now: () => engine.platform.now() });
  bot = await signIn(server, 1);
  const payments: Payment[] = [];
  Reflect.set(Channel.instance, 'startPayment', (payment: Payment) => payments.push(payment));
  return payments;
}

async function buy(prodId: string, subId = 0): Promise<void> {
  buyProduct(GViewTop.instance!, prodId, { subId, asToasts: true });
  await bot.wait(1);
}

const openShop = (page: number) => GViewTop.loadView('ViewShop', null, (view) => view.setInitPage(page));

function offerGiftTrack(): void {
  const season = GRecord.getCurGiftDate();
  if (season) GViewTop.loadView('ViewFundBuy', null, (view) => view.initViewFundBuyWithGiftData(season, 0));
}

it.each([
  ['jf37', giftReward1],
  ['jf55', FundRecruitAdv],
])('%s, paid while its season ends behind the pay sheet, counts for the new one', async (prodId, marker) => {
  const [payments, { platform }] = [await startWithHeldPayments(), bot.run];
  platform.time = LAST_EVENING;
  await bot.wait(2);
  await buy(prodId);
  engine.events.emit(EngineEvent.Hidden);
  platform.time += 20 * 60_000;
  engine.events.emit(EngineEvent.Shown);
  payments[0].paid();
  await bot.wait(3);
  expect([GRecord.getResItemCount(marker), GRecord.getDayCharge()]).toEqual([1, findProduct(prodId)?.price]);
});

it.each(['silence', { code: 2002 }] as const)('pays after midnight although the server answers %j', async (fault) => {
  const [payments, { platform }] = [await startWithHeldPayments(), bot.run];
  await buy('diamonds_0');
  platform.time += 86_400_000;
  server.fail('syncTime', fault);
  payments[0].paid();
  await bot.wait(4);
  expect(GRecord.getTotalCharge()).toBe(findProduct('diamonds_0')?.price);
});

it('sells what can be bought only once no second time while the first order is unanswered', async () => {
  const payments = await startWithHeldPayments();
  const buyLater = async (prodId: string, subId?: number) => {
    bot.run.platform.time += 121_000;
    await buy(prodId, subId);
  };
  const sold = () => payments.map(({ productId }) => productId);
  // The gift pass: its advanced track, both tracks and the luxury track. Then the lifelong card, and ad-free time for
  // life with all cards and alone.
  for (const prodId of ['jf37', 'jf37', 'jf41', 'jf38', 'card_1', 'card_1', 'jf71', 'jf70']) await buyLater(prodId);
  expect(sold()).toEqual(['jf37', 'jf38', 'card_1', 'jf70']);
  await buy('jf37');
  expect(bot.read('nd_toast').at(-1)).toContain('no answer yet');
  payments[2].failed('7');
  payments[3].failed('7');
  payments.length = 0;
  for (const prodId of ['jf71', 'card_1', 'card_0', 'card_0', 'jf49', 'jf49', 'diamonds_0', 'diamonds_0']) {
    await buyLater(prodId);
  }
  const [pack, other] = rowsOf('LimitChargeGift').filter(({ prodId }) => prodId === 'pack_0');
  for (const { prodId, id } of [pack, pack, other]) await buyLater(prodId, id);
  expect(sold()).toEqual(['jf71', 'card_0', 'card_0', 'jf49', 'diamonds_0', 'diamonds_0', 'pack_0', 'pack_0']);
});

it.each([
  ['card_0', 'ViewShop', () => openShop(ShopPage.Card)],
  ['diamonds_0', 'ViewShop', () => openShop(ShopPage.Diamond)],
  ['jf36', 'ViewBattlePass', () => GViewTop.loadView('ViewBattlePass')],
  ['jf37', 'ViewFundBuy', offerGiftTrack],
  ['pack_0', 'ViewLimitPack', () => LimitPackPopup.popOut(rowsOf('LimitChargeGift')[0])],
  ['diamonds_5', 'ViewChargeShop', () => GViewTop.loadView('ViewChargeShop', null, (view) => view.setInitPage(3))],
] as const)('%s, paid late, changes %s that was opened before it arrived', async (prodId, screen, open) => {
  const payments = await startWithHeldPayments();
  const openAndRead = async () => {
    open();
    await bot.waitFor(screen);
    await bot.wait(0.5);
    return bot.read(screen);
  };
  await buy(prodId);
  const before = await openAndRead();
  payments[0].paid();
  await bot.wait(0.1);
  const after = bot.read(screen);
  await closeScreens(bot.run);
  expect(after).not.toEqual(before);
  expect(after).toEqual(await openAndRead());
});

it('offers no ad-free time to a player whose lifelong one has arrived late', async () => {
  const payments = await startWithHeldPayments();
  await buy('jf70');
  GViewTop.loadView('ViewAdfreePop');
  await bot.waitFor('btn_month');
  payments[0].paid();
  await bot.wait(0.1);
  expect(bot.screens).toEqual([]);
});

it('delivers a first-purchase discount that was paid twice as a whole, too', async () => {
  await startWithHeldPayments();
  const { reward_1, reward_2, reward_3 } = rowsOf('FirstDiscountGift')[0];
  const deliver = () => deliverPurchases([{ prodId: 'jf49', subId: 0 }]);
  expect([deliver(), deliver()]).toEqual([
    reward_1,
    mergeRes(structuredClone([...reward_1, ...reward_2, ...reward_3])),
  ]);
  expect([GRecord.getCurFirstDiscountGift(0), GRecord.getFirstDiscountGiftMax(0)]).toEqual([1, 1]);
});

it('says why a game without a server sells nothing', async () => {
  bot = new Bot(await bootGame());
  await buy('diamonds_0');
  expect(bot.read('nd_toast').at(-1)).toContain('need a game server');
});
