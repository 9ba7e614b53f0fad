import { describe, expect, it, vi } from 'vitest';
import { GLOOBS } from '../../../content/art/rigs.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { CCD } from '../../../src/base/define/CCD.ts';
import { CD } from '../../../src/base/define/CD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { OfferRack } from '../../../src/battle/hud/OfferRack.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { FRAME } from '../../../src/dev/startGame.ts';
import { engine, Node } from '../../../src/engine/index.ts';
import { Channel } from '../../../src/online/channel/Channel.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { deliverPurchases } from '../../../src/record/shop/delivery.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { BtnEntranceGift } from '../../../src/shop/buttons/BtnEntranceGift.ts';
import { ShopPage } from '../../../src/shop/main/ViewShop.ts';
import type { Bot } from '../bot/Bot.ts';
import { collectCards } from '../bot/shop.ts';
import { holdAds, startPlayer } from '../modes/testKit.ts';

const { Coin, Diamond, ExWeaponStone0, ForgeRes0, MagicRes0, Meat, RefreshTicket2, Wood } = GD.ItemId;
const DAY = 86_400_000;

const count = (item: number) => GRecord.getResItemCount(item);
const supplyOf = (item: number) =>
  rowsOf('ShopResData').find(({ res, cost }) => cost > 0 && res.type === GD.ResType.Item && res.id === item)!;
const openShop = (page: number) => GViewTop.loadView('ViewShop', null, (view) => view.setInitPage(page));

/** A player in the town with both shops unlocked, whose payments succeed at once. */
async function startShopper(prepare?: () => void): Promise<Bot> {
  const { bot } = await startPlayer(() => {
    for (const func of [GD.FuncId.Shop, GD.FuncId.ChargeShop]) GRecord.unlockFunc(func, false, false);
    GRecord.setFpayAutoOpen(false);
    GRecord.setResItem(Diamond, 1000, false);
    prepare?.();
  });
  stub(Channel.instance, { pay: (_product, _sub, _price, _sandbox, success) => success?.() });
  return bot;
}

async function passDays(bot: Bot, days: number): Promise<void> {
  bot.run.platform.time += days * DAY;
  await bot.wait(1.5);
}

async function closeReveal(bot: Bot): Promise<void> {
  await bot.waitFor('ViewGetRes');
  await bot.close();
}

it('a diamond pack is not sold as the doubled first one after an earlier order has arrived', async () => {
  const bot = await startShopper();
  openShop(ShopPage.Diamond);
  await bot.waitFor('pack0');
  deliverPurchases([{ prodId: 'diamonds_0', subId: 0 }]);
  const paid = GRecord.getTotalCharge();
  await bot.tap('pack0');
  expect([bot.sees('pack0/first'), GRecord.getTotalCharge()]).toEqual([false, paid]);
  await bot.tap('pack0');
  expect(GRecord.getTotalCharge()).toBe(2 * paid);
});

describe('supplies', () => {
  it('go first for an ad, then for diamonds until sold out, and return at midnight', async () => {
    const bot = await startShopper();
    const ads = holdAds();
    const { id, res, cost, count: limit } = supplyOf(Coin);
    const [cell, coins] = [`supply${id}`, count(Coin)];
    await bot.tap('btn_shop/icon');
    await bot.tap('ViewShop/tab2');
    await bot.tap(cell);
    await bot.tap(cell);
    for (const watch of ads) watch();
    expect([count(Coin) - coins, count(Diamond), bot.sees(`${cell}/red`)]).toEqual([res.count, 1000, false]);

    for (let bought = 1; bought < limit; bought++) {
      await bot.tap(cell);
      await bot.tap('ViewConfirm/btn_confirm');
    }
    await bot.tap(cell);
    expect([count(Coin) - coins, 1000 - count(Diamond)]).toEqual([limit * res.count, (limit - 1) * cost]);
    expect([bot.sees(`${cell}/sold_out`), bot.screens]).toEqual([true, ['ViewShop']]);

    await passDays(bot, 1);
    expect([bot.sees(`${cell}/sold_out`), bot.sees(`${cell}/red`)]).toEqual([false, true]);
  });

  it.each([
    { question: 'a coin question', item: Coin, view: 'ViewConfirm', why: 'an ad pays again' },
    { question: 'a quantity question', item: Meat, view: 'ViewForgeQuantity', why: 'an ad pays again' },
    { question: 'a question', item: ForgeRes0, view: 'ViewConfirm', why: 'other goods have taken the cell' },
  ])('cost nothing by the answer to $question of the day before, when $why', async ({ item, view }) => {
    const bot = await startShopper(() => {
      GRecord.setResItem(Meat, 0, false);
      GRecord.setIaOpen(ObjectId.Forge, 1);
    });
    GRecord.setUserLv(7, false);
    const { id } = supplyOf(item);
    GRecord.addShopResCount(id);
    openShop(ShopPage.Supply);
    await bot.tap(`supply${id}`);
    await bot.waitFor(view);
    // From level 8 on the shop sells something else before it.
    GRecord.setUserLv(8, false);
    await passDays(bot, 1);
    await bot.tap(`${view}/btn_confirm`);
    expect([count(Diamond), GRecord.getShopResCount(id)]).toEqual([1000, 0]);
  });

  it("are sold in bulk up to the day's limit, and not at all to a full store", async () => {
    const bot = await startShopper();
    const { id, res, cost, count: limit } = supplyOf(Wood);
    const capacity = GRecord.getResMax(Wood);
    GRecord.setResItem(Wood, capacity);
    openShop(ShopPage.Supply);
    await bot.tap(`supply${id}`);
    expect(bot.screens).toEqual(['ViewShop']);

    stub(GRecord, { getResMax: () => 100 * capacity });
    GRecord.addShopResCount(id, limit - 2);
    await bot.tap(`supply${id}`);
    await bot.tap('btn_max');
    await bot.tap('ViewForgeQuantity/btn_confirm');
    expect([count(Wood) - capacity, 1000 - count(Diamond)]).toEqual([2 * res.count, 2 * cost]);
  });

  it('are sold once the player has the house or the weapon that takes them', async () => {
    const { BountyBoard, Forge, MazeHouse, Tree } = ObjectId;
    const bot = await startShopper(() => GRecord.setUserLv(30, false));
    const supplies = [rowsOf('ShopResData').find(({ res }) => res.type === GD.ResType.Map)!];
    for (const item of [ForgeRes0, MagicRes0, RefreshTicket2, ExWeaponStone0]) supplies.push(supplyOf(item));
    const onSale = async () => {
      openShop(ShopPage.Supply);
      await bot.waitFor(`supply${supplyOf(Wood).id}`);
      const areShown = supplies.map(({ id }) => bot.sees(`supply${id}`));
      await bot.close();
      return areShown;
    };
    expect(await onSale()).toEqual([false, false, false, false, false]);
    for (const house of [MazeHouse, Forge]) GRecord.setIaOpen(house, 1);
    expect(await onSale()).toEqual([true, true, false, false, false]);
    for (const house of [Tree, BountyBoard]) GRecord.setIaOpen(house, 1);
    GRecord.addResExWeapon(GLOOBS.lullaby.id);
    expect(await onSale()).toEqual([true, true, true, true, false]);
    GRecord.addResExWeapon(GLOOBS.sir_crumb.id);
    expect(await onSale()).toEqual([true, true, true, true, true]);
  });
});

describe('privilege cards', () => {
  it('pay once a day, lose no day that was missed, and show their price again after the last', async () => {
    const bot = await startShopper(() => {
      for (const card of [0, 1]) GRecord.addResCard(card, { save: false, toast: false });
      while (GRecord.getCardDay(0) > 2) {
        GRecord.getCardReward(0);
        GRecord.refreshCard();
      }
    });
    openShop(ShopPage.Card);
    await bot.waitFor('ViewConfirm');
    expect(bot.read('ViewConfirm').join()).toContain('Days left: 2');
    await bot.tap('ViewConfirm/btn_confirm');

    const earned: number[] = [];
    for (const days of [0, 0, 3, 1]) {
      await passDays(bot, days);
      const before = count(Diamond);
      await collectCards(bot);
      earned.push(count(Diamond) - before);
    }
    expect(earned).toEqual([60, 0, 60, 20]);
    expect([bot.read('card0').includes('$4.99'), bot.sees('btn_bundle'), bot.screens]).toEqual([
      true,
      false,
      ['ViewShop'],
    ]);
  });

  it('are renewed and collected in their dialog', async () => {
    const bot = await startShopper(() => GRecord.addResCard(2, { save: false, toast: false }));
    openShop(ShopPage.Card);
    await bot.tap('card2');
    for (const button of ['btn_renew', 'btn_collect']) {
      await bot.tap(`ViewCardInfo/${button}`);
      await closeReveal(bot);
    }
    await bot.close();
    expect([bot.read('card2').includes('Days left: 59'), bot.sees('ViewShop/tab0/red')]).toEqual([true, false]);
  });
});

describe('ad-free time', () => {
  it('shows its prices as soon as the shop is drawn', async () => {
    const bot = await startShopper();
    openShop(ShopPage.NoAd);
    while (!bot.sees('btn_lifelong')) await bot.wait(FRAME);
    expect(bot.read('btn_lifelong').join()).toContain('$');
  });

  it('is tried once, ends with one tip, and loses its page when it is bought for life', async () => {
    const bot = await startShopper();
    GViewTop.loadView('ViewShop');
    await bot.tap('btn_try');
    await closeReveal(bot);
    expect([GRecord.checkAdFree(), bot.sees('lb_time'), bot.sees('btn_try')]).toEqual([true, true, false]);
    await passDays(bot, 1 / 144);
    expect([bot.sees('lb_time'), bot.sees('btn_try')]).toEqual([false, false]);
    expect([GRecord.checkAdCardTips(), GRecord.checkAdCardTips()]).toEqual([true, false]);

    await bot.tap('btn_lifelong');
    await closeReveal(bot);
    expect([bot.sees('tab3'), bot.sees('card_page'), bot.sees('btn_bundle')]).toEqual([false, true, false]);
  });
});

describe('the charge shop', () => {
  it('gives the first gift for an ad without booking it, sells the second, and renews days and weeks', async () => {
    const bot = await startShopper();
    const ads = holdAds();
    await bot.tap('pack_shop/icon');
    for (const tab of ['tab1', 'tab2']) {
      await bot.tap(tab);
      const paid = GRecord.getTotalCharge();
      await bot.tap('gift0/btn_buy');
      ads.pop()?.();
      await closeReveal(bot);
      expect([GRecord.getTotalCharge(), bot.sees(`${tab}/red`)]).toEqual([paid, false]);
      await bot.tap('gift0/btn_buy');
      await closeReveal(bot);
      expect([GRecord.getTotalCharge() > paid, bot.sees('gift0/sold_out')]).toEqual([true, true]);
    }
    const dots = () => ['tab1/red', 'tab2/red'].map((dot) => bot.sees(dot));
    // The game's clock starts on a Monday.
    await passDays(bot, 6);
    expect(dots()).toEqual([true, false]);
    await passDays(bot, 1);
    expect(dots()).toEqual([true, true]);
  });

  it('stops selling all deals together once one is sold out', async () => {
    const bot = await startShopper();
    GViewTop.loadView('ViewChargeShop');
    await bot.waitFor('btn_buy_all');
    await bot.tap('deal6/btn_buy');
    await closeReveal(bot);
    expect([bot.sees('btn_buy_all'), bot.sees('deal6/btn_buy'), bot.sees('deal7/btn_buy')]).toEqual([
      false,
      false,
      true,
    ]);
  });

  it('pays all reached tiers at one press, and starts over with the next season', async () => {
    const bot = await startShopper();
    // Exactly the second tier, as purchases in yuan are.
    GRecord.addTotalCharge(9.5);
    GViewTop.loadView('ViewChargeShop', null, (view) => view.setInitPage(3));
    await bot.tap('tier2/btn_claim');
    await closeReveal(bot);
    expect([count(Diamond) - 1000, GRecord.getTotalChargeLv(), bot.sees('tab3/red')]).toEqual([100 + 200, 2, false]);
    expect(bot.read('ladder')).toEqual(expect.arrayContaining(['2', '$9.50', '95/185']));
    await passDays(bot, 31);
    expect(bot.read('ladder')).toEqual(expect.arrayContaining(['0', '$0.00', '0/45']));
    await bot.tap('tier1/btn_go');
    expect(bot.sees('deal6')).toBe(true);
  });

  it.each([
    { paid: 94.44, score: '944/945', level: 4 },
    { paid: 94.47, score: '945/1445', level: 5 },
  ])('shows $score after payments of $paid, and then pays $level tiers', async ({ paid, score, level }) => {
    const bot = await startShopper();
    GViewTop.loadView('ViewChargeShop', null, (view) => view.setInitPage(3));
    await bot.waitFor('tier1/btn_go');
    GRecord.addTotalCharge(paid);
    await bot.tap('tier1/btn_claim');
    expect([bot.read('ladder').includes(score), GRecord.getTotalChargeLv()]).toEqual([true, level]);
  });

  it('counts no further than 15 purchases', async () => {
    await startShopper();
    for (let bought = 0; bought < 17; bought++) GRecord.addDailyChargeGift(1);
    expect([0, 1, 2].map(GRecord.getDailyChargeGift)).toEqual([0, 15, 0]);
  });
});

describe('where the channel allows no prices', () => {
  /** A player who would otherwise see every offer. */
  const startWithoutPrices = () =>
    startShopper(() => {
      stub(ChannelConfig, { hidePayInfo: true });
      for (const func of Object.values(GD.FuncId)) GRecord.unlockFunc(func, false, false);
      GRecord.setUserLv(60, false);
      GRecord.setResItem(GD.ItemId.VipBattlePass, 1, false);
      GRecord.addTotalCharge(1000);
    });

  it('the shop is the only offer on the display, and sells only supplies', async () => {
    const bot = await startWithoutPrices();
    const buttons = engine.scene.getComponentInChildren(OfferRack)?.node.children.flatMap((slot) => slot.children);
    expect(buttons?.filter((button) => button.activeInHierarchy).map(({ name }) => name)).toEqual(['BtnShop']);
    openShop(ShopPage.Diamond);
    GViewTop.loadView('ViewChargeShop');
    GViewTop.loadView('ViewAdfreePop');
    await bot.wait(1);
    expect(bot.screens.toSorted()).toEqual(['ViewAdfreePop', 'ViewShop']);
    expect([bot.sees('supplies'), bot.sees('btn_super_bundle')]).toEqual([true, false]);
    expect(bot.screens.flatMap((screen) => bot.read(screen)).join()).not.toMatch(/[$¥]/);
  });

  it('no hint leads to a price', async () => {
    const bot = await startWithoutPrices();
    const { Shop0, Shop1, Benefit, ChargeShop0, ChargeShop1, ChargeShop2, Pub } = GD.ResPath;
    for (const path of [Shop0, Shop1, Benefit, ChargeShop0, ChargeShop1, ChargeShop2, Pub]) GRecord.JumpTo(path);
    await bot.wait(1);
    expect(bot.screens).toEqual(expect.arrayContaining(['ViewShop', 'ViewBenifit', 'ViewPub']));
    expect([bot.screens.includes('ViewChargeShop'), bot.sees('BtnFundRecruitPub')]).toEqual([false, false]);
    expect(bot.screens.flatMap((screen) => bot.read(screen)).join()).not.toMatch(/[$¥]/);
  });
});

it.each([
  ['Bramor', true],
  ['Null', false],
] as const)('on the channel %s, the hint on diamonds names packs: %s', async (name, namesPacks) => {
  const bot = await startShopper();
  const channel = CCD.ChannelId[name];
  stub(ChannelConfig, { channel, config: DBManager.getDbChannel(channel)! });
  GViewTop.itemNotEnough(Diamond);
  await bot.waitFor('ViewResSupply');
  expect(bot.read('ViewResSupply').includes('Diamond packs')).toBe(namesPacks);
});

it('gives the entrance gift once, however often its button was built', async () => {
  const bot = await startShopper();
  const navigateToScene = vi.fn();
  Channel.instance.initAdConfig({ ...CCD.NullConfig, channel: CD.PlatformType.Byte });
  stub(Channel.instance, { checkSideBar: (done) => done(true), navigateToScene });
  const buttons = [0, 1].map(() => engine.scene.addChild(new Node()).addComponent(BtnEntranceGift));
  await bot.wait(0.1);
  buttons[0].onClick();
  await bot.tap('btn_navigate');
  expect(navigateToScene.mock.calls).toEqual([['sidebar']]);

  const comeBack = async (scene: string) => {
    Channel.sendMessage(CD.MessageKey.OnShow, { scene });
    await bot.wait(0.5);
    return bot.screens;
  };
  expect([await comeBack('023001'), await comeBack('021036')]).toEqual([[], ['ViewEntranceGift']]);
  Channel.sendMessage(CD.MessageKey.OnShow, { scene: '021036' });
  expect(await comeBack('021036')).toEqual(['ViewEntranceGift']);
  await bot.tap('btn_get');
  expect([count(Diamond), buttons[0].node.active, await comeBack('021036')]).toEqual([1100, false, []]);
});
