import { describe, expect, it } from 'vitest';
import { FRIEND_BOXES, PICNIC_BASKET } from '../../../content/tables/kit/itemIds.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import type { Bot } from '../bot/Bot.ts';
import { owned, watchSaves } from '../town/testKit.ts';
import { startCustomer } from './testKit.ts';

const { RedCrystal: ROSEDROPS, Wood, RefreshTicket, TransTicket } = GD.ItemId;
const BOX = FRIEND_BOXES[1];

async function openBox(bot: Bot, canUse: boolean): Promise<void> {
  GViewTop.loadView('ViewOptionalGift', null, (view) =>
    view.initViewOptionalGift(DBManager.getCurrencyData(BOX)!, canUse),
  );
  await bot.waitFor('ViewOptionalGift');
}

async function openBasket(bot: Bot, canUse: boolean): Promise<void> {
  GViewTop.loadView('ViewDailyOptional', null, (view) => view.initView(PICNIC_BASKET, [0, 1, 2], canUse));
  await bot.wait(0.5);
}

describe('a choose-one gift', () => {
  it('trades one box for the chosen entry in one save, and offers no hero that the build lacks', async () => {
    const bot = await startCustomer({ items: { [BOX]: 1 } });
    const heroes = DBManager.getCurrencyData(BOX)!.gift.map(({ id }) => id);
    const { getHeroData } = DBManager;
    stub(DBManager, {
      getHeroData: (id) => (id === heroes[0] ? { ...getHeroData(id)!, channel: [] } : getHeroData(id)),
    });
    const chosen = () => heroes.filter((id) => GRecord.getHeroExp(id) > 0);
    await openBox(bot, false);
    expect(bot.sees('btn_use')).toBe(false);
    await bot.close();

    await openBox(bot, true);
    await bot.tap('choice2');
    await bot.tap('btn_use');
    const saves = watchSaves();
    await bot.tap('ViewConfirm/btn_confirm');
    expect([chosen(), saves.map(({ resItem }) => resItem[BOX] ?? 0)]).toEqual([[heroes[3]], [0]]);
    await bot.closeAll();

    await openBox(bot, true);
    await bot.tap('btn_use');
    await bot.tap('ViewConfirm/btn_confirm');
    expect(chosen()).toEqual([heroes[3]]);
  });
});

describe('a daily pack', () => {
  it('grants one pick of each row once a day, and keeps the picks when the question is cancelled', async () => {
    const bot = await startCustomer({ items: { [PICNIC_BASKET]: 2, [RefreshTicket]: 0 } });
    await openBasket(bot, true);
    for (const target of ['field0/choice2', 'field2/choice2', 'btn_get', 'btn_cancel', 'btn_get', 'btn_confirm']) {
      await bot.tap(target);
    }
    expect(owned(PICNIC_BASKET, ROSEDROPS, RefreshTicket, TransTicket)).toEqual([1, 10, 0, 3]);
    expect(bot.screens).toEqual(['ViewGetRes']);
    await bot.closeAll();

    await openBasket(bot, true);
    expect(bot.screens).toEqual([]);
    await openBasket(bot, false);
    expect([bot.screens, bot.sees('btn_get')]).toEqual([['ViewDailyOptional'], false]);
  });

  it('grants nothing without the pack', async () => {
    const bot = await startCustomer({ items: { [Wood]: 0 } });
    await openBasket(bot, true);
    await bot.tap('btn_get');
    await bot.tap('btn_confirm');
    expect([...owned(Wood), GRecord.isDailyOptionalOpened(PICNIC_BASKET)]).toEqual([0, false]);
  });
});
