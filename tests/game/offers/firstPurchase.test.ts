import { describe, expect, it } from 'vitest';
import { CCD } from '../../../src/base/define/CCD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { deliverPurchases } from '../../../src/record/shop/delivery.ts';
import type { Bot } from '../bot/Bot.ts';
import { DAY, owned, shiftClock, watchSaves } from '../town/testKit.ts';
import { hasDot, startCustomer } from './testKit.ts';

const { ChannelId } = CCD;
const { RedCrystal: ROSEDROPS, WhiteGold: TOKENS } = GD.ItemId;
const [SINGLE, PAGED, FIRST_PAY] = ['BtnFirstDiscountGift', 'BtnFirstDisExtraGift', 'BtnFirstPayGift'];

async function passDays(bot: Bot, days: number): Promise<void> {
  const today = GRecord.getLoginDay();
  shiftClock(days * DAY);
  await bot.until(() => GRecord.getLoginDay() > today, 70);
  await bot.wait(0.2);
}

async function press(bot: Bot, ...targets: string[]): Promise<void> {
  for (const target of targets) await bot.tap(target);
  await bot.waitFor('ViewGetRes');
  await bot.closeAll();
}

describe('first-purchase offers', () => {
  it.each([
    ['Null', [SINGLE, FIRST_PAY]],
    ['WeChat', [PAGED]],
    ['Pelvar', [PAGED]],
    ['Bramor', [FIRST_PAY]],
    ['Google', []],
  ] as const)('have their buttons on the channel %s', async (name, buttons) => {
    const bot = await startCustomer({ channel: ChannelId[name] });
    expect([SINGLE, PAGED, FIRST_PAY].filter((button) => bot.sees(button))).toEqual(buttons);
  });

  it('give a discount gift over three logins, also with the screen open at midnight', async () => {
    const bot = await startCustomer({ channel: ChannelId.Tap });
    await press(bot, SINGLE, 'btn_buy');
    expect([hasDot(bot, SINGLE), ...owned(TOKENS, ROSEDROPS)]).toEqual([false, 1, 0]);
    await bot.tap(SINGLE);
    expect([bot.sees('btn_buy'), bot.sees('btn_get'), bot.sees('lb_hint')]).toEqual([false, false, true]);

    await passDays(bot, 5);
    expect(hasDot(bot, SINGLE)).toBe(true);
    const saves = watchSaves();
    await press(bot, 'btn_get');
    expect([saves[0].resItem[ROSEDROPS], saves[0].fdg]).toEqual([10, '22']);
    expect(hasDot(bot, SINGLE)).toBe(false);

    await passDays(bot, 1);
    await press(bot, SINGLE, 'btn_get');
    expect([bot.sees(SINGLE), ...owned(TOKENS, ROSEDROPS)]).toEqual([false, 2, 10]);
  });

  it('count the three pages apart, start on the first unfinished one, and can be told not to open', async () => {
    const prepare = () => {
      for (let day = 0; day < 3; day++) {
        GRecord.addFirstDiscountGiftMax(0);
        GRecord.addCurFirstDiscountGift(0);
      }
    };
    const bot = await startCustomer({ channel: ChannelId.Pelvar, prepare });
    GRecord.autoPopupPack();
    await bot.tap('auto_open');
    expect(bot.read('lb_hero')).toEqual(['Lullaby']);
    await press(bot, 'tab2', 'btn_buy');
    GRecord.autoPopupPack();
    await passDays(bot, 1);
    expect(bot.screens).toEqual([]);

    await bot.tap(PAGED);
    expect([0, 1, 2].map((page) => hasDot(bot, `tab${page}`))).toEqual([false, false, true]);
    await press(bot, 'tab2', 'btn_get');
    expect([...[0, 1, 2].map(GRecord.getCurFirstDiscountGift), ...owned(ROSEDROPS)]).toEqual([3, 0, 2, 30]);
  });

  it.each([
    ['Bramor', FIRST_PAY, 'diamonds_0', 'btn_get'],
    ['Tap', SINGLE, 'jf49', 'lb_hint'],
    ['Pelvar', PAGED, 'jf68', 'lb_hint'],
  ] as const)(
    'on the channel %s follow a payment that arrives while they are open',
    async (name, button, prodId, sign) => {
      const bot = await startCustomer({ channel: ChannelId[name] });
      await bot.tap(button);
      await bot.waitFor('lb_hero');
      expect(bot.sees(sign)).toBe(false);
      deliverPurchases([{ prodId, subId: 0 }]);
      expect(bot.sees(sign)).toBe(true);
    },
  );

  it('reward payments with three days and two larger gifts, each once', async () => {
    const bot = await startCustomer();
    await bot.tap(FIRST_PAY);
    await bot.tap('btn_go_charge');
    await bot.waitFor('ViewShop');
    GRecord.addTotalCharge(0.99);
    await bot.close();
    await press(bot, 'ViewFirstPayGift/btn_get');

    GRecord.addTotalCharge(4);
    expect(hasDot(bot, FIRST_PAY)).toBe(true);
    await bot.tap(FIRST_PAY);
    await bot.tap('tab2');
    expect([bot.read('ViewFirstPayGift/lb_bar'), bot.sees('btn_get')]).toEqual([['Spent: $4.99 / $9.89'], false]);
    await press(bot, 'tab1', 'btn_get');
    expect([hasDot(bot, FIRST_PAY), ...owned(TOKENS)]).toEqual([false, 2]);

    GRecord.addTotalCharge(5);
    await press(bot, FIRST_PAY, 'tab2', 'btn_get');
    for (let day = 0; day < 2; day++) {
      await passDays(bot, 1);
      await press(bot, FIRST_PAY, 'btn_get');
    }
    expect([bot.sees(FIRST_PAY), ...owned(TOKENS, ROSEDROPS)]).toEqual([false, 7, 10]);
  });
});
