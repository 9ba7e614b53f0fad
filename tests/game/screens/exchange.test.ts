import { expect, it } from 'vitest';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { AssetType, assets } from '../../../src/engine/index.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { exchangeCell } from '../../../src/screens/exchange/CptChShopRes.prefab.tsx';
import { ExchangeShopType, goodsListedIn, restockText } from '../../../src/screens/exchange/exchangeShops.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { createPart } from '../../../src/screens/kit/parts.ts';
import { startPlayer } from '../modes/testKit.ts';
import { goTo } from '../season/calendar.ts';

const { AbExchangeCoin, Wood } = GD.ItemId;

async function showCell(goods: number): Promise<void> {
  await assets.bundle('game')!.load(exchangeCell.prefab.path, AssetType.Prefab);
  const cell = createPart(exchangeCell, GViewTop.instance!.gameUI);
  cell.node.worldPosition = { x: 360, y: 640 };
  cell.initCptShopRes(ExchangeShopType.Abyss, goods);
}

it("lists the permanent goods and the server's, and none after a bad answer", async () => {
  await startPlayer();
  const ids = (answer: string | null) => goodsListedIn(ExchangeShopType.Pub, answer).map(({ id }) => id);
  const permanent = rowsOf('PubShopData').flatMap(({ id, week }) => (week < 0 ? id : []));
  expect(['', '[]', 'null', '[3,999]'].map(ids)).toEqual([permanent, permanent, permanent, [3, ...permanent]]);
  expect([null, '{', '{"a":1}'].map(ids)).toEqual([[], [], []]);

  const hero = DBManager.getHeroData(rowsOf('PubShopData')[2].res.id)!;
  stub(hero, { channel: [] });
  expect(ids('[3]')).toEqual(permanent);
});

it.each([
  [new Date(2026, 0, 5, 0, 30), '7d 0h'],
  [new Date(2026, 0, 11, 22, 30), '0d 2h'],
])('counts from %s to the next Monday', async (now, left) => {
  await startPlayer();
  stub(ServerTool, { timestamp: now.getTime() });
  expect(restockText()).toContain(left);
});

it('counts down to new stock at each midnight, not only on Monday', async () => {
  const { bot } = await startPlayer();
  await goTo(bot, 1, 13, 23);
  GViewTop.loadView('ViewPubShop');
  await bot.waitFor('ViewPubShop/lb_restock');
  expect(bot.read('lb_restock')).toEqual(['New stock in 5d 1h']);
  await goTo(bot, 1, 14, 0);
  expect(bot.read('lb_restock')).toEqual(['New stock in 5d 0h']);
});

it('refuses locked goods, and grants a single purchase in full beyond the capacity', async () => {
  const { bot } = await startPlayer(() => GRecord.setResItem(Wood, GRecord.getResMax(Wood) - 1, false));
  const [row] = rowsOf('ChAbyssShop');
  stub(row, { res: { type: GD.ResType.Item, id: Wood, count: 10 }, unlock: 5 });
  GRecord.setResItem(AbExchangeCoin, row.price, false);
  await showCell(row.id);
  await bot.tap('buy');
  expect([bot.sees('lock'), bot.sees('ViewConfirm')]).toEqual([true, false]);

  stub(GRecord, { getChAbyssLv: () => 5 });
  await bot.tap('buy');
  await bot.tap('ViewConfirm/btn_confirm');
  expect([GRecord.getResItemCount(Wood) - GRecord.getResMax(Wood), GRecord.getResItemCount(AbExchangeCoin)]).toEqual([
    9, 0,
  ]);
  expect(GRecord.getChAbyssBuy(row.id)).toBe(1);
});

it('shows what several of the same goods cost together', async () => {
  const { bot } = await startPlayer();
  const [row] = rowsOf('ChAbyssShop');
  stub(row, { price: 7, max: 3, unlock: -1 });
  GRecord.setResItem(AbExchangeCoin, 20, false);
  await showCell(row.id);
  await bot.tap('buy');
  await bot.tap('ViewForgeQuantity/btn_max');
  expect(bot.read('ViewForgeQuantity')).toContain('14');
});
