import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { startTestServer, type TestServer } from '../../../server/testServer.ts';
import { isAvailable } from '../../../src/base/data/availability.ts';
import { CCD } from '../../../src/base/define/CCD.ts';
import { CD } from '../../../src/base/define/CD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { VeskJsb } from '../../../src/base/host/VeskJsb.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { EngineEvent, engine } from '../../../src/engine/index.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GAME_KEY } from '../../../src/record/saving/save.ts';
import { findProduct, sharesUnique } from '../../../src/record/shop/products.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { buyProduct } from '../../../src/screens/offers/buyProduct.ts';
import { RestoreManager } from '../../../src/shop/restore/RestoreManager.ts';
import { bootGame } from '../../../tools/game.ts';
import { Bot } from '../bot/Bot.ts';
import { signIn } from '../modes/testKit.ts';
import { ordersOf } from './purchaseCases.ts';

const { UNPAY, PAYED, FINISHED } = CCD.OrderStatus;
const { Coin, Diamond, Exp, VipBattlePass } = GD.ItemId;
const UPLOAD = 'savedata/check_cheat';
const FINISH = 'pay/finish_recharge';

let server: TestServer;
let bot: Bot;

async function startNewPlayer(): Promise<void> {
  server = await startTestServer();
  bot = await signIn(server, 1);
  GRecord.saveGameRecord();
  await bot.wait(0.2);
}

/** Starts the game again. A device that has lost its record plays the server's. */
async function restart({ losesRecord = false } = {}): Promise<void> {
  const { stored } = bot.run.platform;
  if (losesRecord) for (const key of [...stored.keys()]) if (key.startsWith(GAME_KEY)) stored.delete(key);
  server.recover();
  bot = new Bot(await bootGame({ server, stored }));
  await bot.wait(0.5);
}

/** Everything that stores sell, and each limited pack. What a player can buy only once is there only once. */
function allProducts(): [prodId: string, subId: number][] {
  const packs = rowsOf('LimitChargeGift').filter(isAvailable);
  const others = rowsOf('ShopGoodsList').filter(({ key }) => !packs.some(({ prodId }) => prodId === key));
  const sales = [
    ...others.map(({ key }): [string, number] => [key, 0]),
    ...packs.map(({ prodId, id }): [string, number] => [prodId, id]),
  ];
  return sales.filter((sale, index) => {
    const product = findProduct(...sale);
    return !product || !sales.slice(0, index).some((earlier) => sharesUnique(product, findProduct(...earlier)));
  });
}

async function buy(prodId: string, subId = 0): Promise<void> {
  buyProduct(GViewTop.instance!, prodId, { subId, asToasts: true });
  await server.idle();
  await bot.wait(0.05);
}

async function buyEverything(): Promise<void> {
  for (const [prodId, subId] of allProducts()) await buy(prodId, subId);
}

/** What purchases change, apart from the random contents of boxes and what the team picks up. */
function holdings() {
  const { resCard, heroExp, cgDaily, cgWeekly, cgLimit, diamondBuy, fdg, chargeCount, totalCharge } = gameRecord;
  const items = rowsOf('CurrencyData').flatMap(({ id }) =>
    id === Coin || id === Exp ? [] : GRecord.getResItemCount(id),
  );
  const adFreeDays = Math.max(0, Math.round((GRecord.getResTime(0) - ServerTool.timestamp) / 86_400_000));
  const counters = { cgDaily, cgWeekly, cgLimit, diamondBuy, fdg, chargeCount, totalCharge };
  return structuredClone({
    items,
    resCard,
    heroes: Array.from(heroExp, (count) => count ?? 0),
    adFreeDays,
    ...counters,
  });
}

const statuses = async () => new Set((await ordersOf(server)).map(({ status }) => status));

describe('every product, with the game cut off', () => {
  let untouched: ReturnType<typeof holdings>;
  let deliveredOnce: ReturnType<typeof holdings>;

  beforeAll(async () => {
    await startNewPlayer();
    untouched = holdings();
    expect(allProducts().filter((sale) => !findProduct(...sale))).toEqual([]);
    await buyEverything();
    deliveredOnce = holdings();
    const unbooked = rowsOf('FirstDiscountGift').map(({ prodId }) => prodId);
    expect(deliveredOnce.chargeCount).toBe(allProducts().filter(([prodId]) => !unbooked.includes(prodId)).length);
  });

  it.each([
    { step: 'the order', path: 'store/pay', fault: 'down', left: UNPAY, losesRecord: false },
    { step: 'the payment', path: 'store/pay', fault: 'lostReply', left: PAYED, losesRecord: false },
    { step: 'the grant, which is lost', path: UPLOAD, fault: 'down', left: PAYED, losesRecord: true },
    { step: 'the save on the device', path: UPLOAD, fault: 'down', left: PAYED, losesRecord: false },
    { step: 'the upload', path: FINISH, fault: 'down', left: PAYED, losesRecord: true },
    { step: 'the finish', path: FINISH, fault: 'lostReply', left: FINISHED, losesRecord: true },
  ] as const)(
    'after $step, is there exactly once if it was paid',
    async ({ path, fault, left, losesRecord }) => {
      await startNewPlayer();
      server.fail(path, fault);
      await buyEverything();
      expect(await statuses()).toContain(left);
      await restart({ losesRecord });
      expect(holdings()).toEqual(left === UNPAY ? untouched : deliveredOnce);
      expect(await statuses()).toEqual(new Set([left === UNPAY ? UNPAY : FINISHED]));
    },
    60_000,
  );
});

describe('what can be bought only once, and was paid without an answer', () => {
  const PASS = 'jf36';
  beforeEach(startNewPlayer);

  it('is delivered instead of sold again', async () => {
    server.fail('store/pay', 'lostReply', 1);
    for (const _attempt of ['first', 'second']) await buy(PASS);
    expect(await ordersOf(server)).toEqual([{ product: PASS, status: FINISHED }]);
  });

  it('is delivered by a tap on its price, which then disappears', async () => {
    const order = { uid: ServerTool.uid, product: PASS };
    await server.db.change(`INSERT INTO orders VALUES ('earlier', :uid, :product, '0', ${PAYED})`, order);
    GViewTop.loadView('ViewBattlePass');
    await bot.tap('ViewBattlePass/btn_buy');
    await bot.waitFor('ViewGetRes');
    await bot.close();
    expect([bot.sees('ViewBattlePass/btn_buy'), await ordersOf(server)]).toEqual([
      false,
      [{ product: PASS, status: FINISHED }],
    ]);
  });

  it('is delivered instead of sold again by a store that keeps its own list', async () => {
    stub(ChannelConfig, { platform: CD.PlatformType.Qoo });
    VeskJsb.payQoo(PASS, 'ours', 0, vi.fn(), vi.fn());
    await bot.wait(0.1);
    await buy(PASS);
    expect([GRecord.getResItemCount(VipBattlePass), await ordersOf(server)]).toEqual([1, []]);
  });

  it('is not sold while the server lists no orders, and arrives when it does', async () => {
    server.fail('store/pay', 'lostReply', 1);
    await buy(PASS);
    server.fail('pay/recharge_orders', 'down');
    bot = new Bot(await bootGame({ server, stored: bot.run.platform.stored }));
    await buy(PASS);
    await bot.wait(3);
    expect(await ordersOf(server)).toEqual([{ product: PASS, status: PAYED }]);
    server.recover();
    await bot.wait(31);
    expect(await ordersOf(server)).toEqual([{ product: PASS, status: FINISHED }]);
  });
});

it.each(['lostReply', 'down'] as const)(
  'what can be bought often is there once for each payment that the player wanted: %s',
  async (fault) => {
    await startNewPlayer();
    server.fail('store/pay', fault, 1);
    const counts: number[] = [];
    for (const _tap of ['fails', 'arrives', 'is another one']) {
      await buy('diamonds_0');
      counts.push(gameRecord.chargeCount);
    }
    const paid = (await ordersOf(server)).filter(({ status }) => status !== UNPAY);
    expect([counts, paid.length]).toEqual([[0, 1, 2], 2]);
  },
);

it('a second try to pay sells what the player has tapped, also when it delivers something else first', async () => {
  await startNewPlayer();
  for (const [product, fault] of [
    ['diamonds_0', 'lostReply'],
    ['diamonds_1', 'down'],
  ] as const) {
    server.fail('store/pay', fault, 1);
    await buy(product);
  }
  await buy('diamonds_1');
  const finished = (await ordersOf(server)).filter(({ status }) => status === FINISHED);
  expect(finished.map(({ product }) => product)).toEqual(['diamonds_0', 'diamonds_1']);
});

it.each([
  ['stays when another device was only opened', [], 5000],
  ['gives way to what another one has delivered', ['diamonds_0'], 120],
])('unsent play %s', async (_, products, gained) => {
  await startNewPlayer();
  const diamonds = GRecord.getResItemCount(Diamond);
  server.fail(UPLOAD, 'down');
  GRecord.addResItem(Diamond, 5000);
  await server.idle();
  const phone = new Map(bot.run.platform.stored);
  for (const product of products) {
    const order = { id: product, uid: ServerTool.uid, product };
    await server.db.change(`INSERT INTO orders VALUES (:id, :uid, :product, '0', ${PAYED})`, order);
  }
  await restart({ losesRecord: true });
  server.time += 86_400_000;
  await bot.wait(5);
  engine.events.emit(EngineEvent.Hidden);
  await server.idle();
  expect(GRecord.getResItemCount(Diamond)).toBe(diamonds + (products.length && gained));

  bot = new Bot(await bootGame({ server, stored: phone }));
  expect(GRecord.getResItemCount(Diamond)).toBe(diamonds + gained);
});

describe('the restore', () => {
  beforeEach(startNewPlayer);

  it('reveals the goods, corrects totals, and leaves orders of unknown products open', async () => {
    const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
    const diamonds = GRecord.getResItemCount(Diamond);
    const orders = [
      ['diamonds_0', '0'],
      ['diamonds_0', '0'],
      ['charge_fix', '30'],
      ['next_version', '0'],
      ['pack_2', '0'],
    ];
    for (const [index, [product, sub]] of orders.entries()) {
      const order = { id: `order${index}`, uid: ServerTool.uid, product, sub };
      await server.db.change(`INSERT INTO orders VALUES (:id, :uid, :product, :sub, ${PAYED})`, order);
    }
    await restart();
    await bot.waitFor('ViewGetRes');
    expect([GRecord.getResItemCount(Diamond) - diamonds, GRecord.getTotalCharge()]).toEqual([120 + 60, 31.98]);
    expect((await ordersOf(server)).map(({ status }) => status)).toEqual([FINISHED, FINISHED, FINISHED, PAYED, PAYED]);
    expect(logged).toHaveBeenCalledTimes(2);
  });

  it('delivers again what was paid after tampering, which the next start undoes', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    gameRecord.resItem[Diamond] = 9999;
    await buy('card_0');
    expect(GRecord.getCardDay(0)).toBe(30);
    await restart();
    expect([GRecord.getResItemCount(Diamond) < 9999, GRecord.getCardDay(0)]).toEqual([true, 30]);
    expect(await statuses()).toEqual(new Set([FINISHED]));
  });

  it('polls as often as it was told, and stops at a delivery', async () => {
    const polls = () => server.requests.filter(({ path }) => path === 'pay/recharge_orders').length;
    const before = polls();
    RestoreManager.startScheduler(0.2, 2);
    await bot.wait(1);
    server.fail('store/pay', 'lostReply');
    await buy('card_0');
    RestoreManager.startScheduler(0.2, 4);
    await bot.wait(1);
    expect([polls() - before, GRecord.getCardDay(0)]).toEqual([2 + 1, 30]);
  });

  it("consumes a store's purchase only after the upload, and a foreign one without delivery", async () => {
    const listed = () => new Promise<string>((resolve) => VeskJsb.restoreQoo(resolve, () => resolve('failed')));
    const openCount = async () => {
      const [text] = await Promise.all([listed(), bot.wait(0.1)]);
      return JSON.parse(text).length;
    };
    const pack = rowsOf('LimitChargeGift').at(-1)!;
    for (const [prodId, orderId, subId] of [
      ['card_0', 'ours', 0],
      ['card_0', '', 0],
      [pack.prodId, 'ours', pack.id],
    ] as const) {
      VeskJsb.payQoo(prodId, orderId, subId, vi.fn(), vi.fn());
      await bot.wait(0.1);
    }
    server.fail(UPLOAD, 'down');
    for (const stillOpen of [2, 0]) {
      RestoreManager.restoreQoo();
      await bot.wait(0.5);
      const delivered = [GRecord.getCardDay(0), GRecord.getLimitChargeGift(pack.id)];
      expect([...delivered, await openCount()]).toEqual([30, true, stillOpen]);
      server.recover();
    }
  });
});
