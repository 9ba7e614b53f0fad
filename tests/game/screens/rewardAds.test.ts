import { expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { heroMgr } from '../../../src/battle/running.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { opening } from '../../../src/screens/samples.ts';
import type { Bot } from '../bot/Bot.ts';
import { holdAds, startPlayer } from '../modes/testKit.ts';

interface Offer {
  screen: string;
  open: (bot: Bot) => unknown;
  button: string;
  /** Grows by 1 with the reward. */
  count: () => number;
}

const OFFERS: Offer[] = [
  {
    screen: 'ViewRefreshPub',
    open(bot) {
      GViewTop.loadView('ViewPub', null, (view) => view.initView(false));
      return bot.tap('btn_refresh');
    },
    button: 'btn_ad',
    count: () => -GRecord.getPubAdCount(false),
  },
  { screen: 'ViewBountyRefresh', open: opening('ViewBountyRefresh'), button: 'btn_ad', count: GRecord.getBountyAd },
  {
    screen: 'ViewSupportHero',
    open: opening('ViewSupportHero', (view) => view.initViewSupportHero(40)),
    button: 'btn_join',
    count: () => heroMgr.allHeros.length,
  },
];

it.each(OFFERS)('$screen stays until its slow ad has been watched and paid for', async (offer) => {
  const { screen, open, button, count } = offer;
  const { bot } = await startPlayer(() => GRecord.setResItem(GD.ItemId.Diamond, 100, false));
  const ads = holdAds();
  await open(bot);
  const before = count();
  await bot.tap(`${screen}/${button}`);
  await bot.wait(2);
  for (const other of ['btn_pay', 'btn_close']) if (bot.sees(`${screen}/${other}`)) await bot.tap(`${screen}/${other}`);
  await bot.wait(0.5);
  expect([bot.sees(screen), count() - before]).toEqual([true, 0]);
  ads[0]();
  await bot.wait(0.5);
  expect([bot.sees(screen), count() - before]).toEqual([false, 1]);
});
