import { expect, it } from 'vitest';
import { startTestServer, type TestServer } from '../../../server/testServer.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { EngineEvent, engine } from '../../../src/engine/index.ts';
import { Channel } from '../../../src/online/channel/Channel.ts';
import type { Payment } from '../../../src/online/channel/Payment.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { findProduct } from '../../../src/record/shop/products.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { buyProduct } from '../../../src/screens/offers/buyProduct.ts';
import type { Bot } from '../bot/Bot.ts';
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

async function buy(prodId: string): Promise<void> {
  buyProduct(GViewTop.instance!, prodId, { asToasts: true });
  await bot.wait(1);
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

it('sells what lasts for good only once while the first order is unanswered', async () => {
  const payments = await startWithHeldPayments();
  const buyLater = async (prodId: string) => {
    bot.run.platform.time += 121_000;
    await buy(prodId);
  };
  // The gift pass: its advanced track, both tracks and the luxury track. Then ad-free time for life, and with cards.
  for (const prodId of ['jf37', 'jf37', 'jf41', 'jf38', 'jf70', 'jf71', 'diamonds_0', 'diamonds_0']) {
    await buyLater(prodId);
  }
  const sold = () => payments.map(({ productId }) => productId);
  expect(sold()).toEqual(['jf37', 'jf38', 'jf70', 'diamonds_0', 'diamonds_0']);
  await buy('jf37');
  expect(bot.read('nd_toast').at(-1)).toContain('no answer yet');
  payments[2].failed('7');
  await buyLater('jf71');
  expect(sold().at(-1)).toBe('jf71');
});
