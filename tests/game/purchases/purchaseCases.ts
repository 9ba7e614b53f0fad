import { describe, expect, it } from 'vitest';
import { startTestServer, type TestServer } from '../../../server/testServer.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { CCD } from '../../../src/base/define/CCD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { mergeRes, type ResInfo } from '../../../src/base/utils/rewardLists.ts';
import { closeScreens } from '../../../src/dev/closeScreens.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { CptResBox } from '../../../src/screens/resources/CptResBox.ts';
import { stopPretending } from '../../../src/screens/samples.ts';
import type { Bot } from '../bot/Bot.ts';
import { signIn } from '../modes/testKit.ts';

const { ResType } = GD;
const DAY = 86_400_000;

/** The buttons of the stand-in pay sheet. */
export const Sheet = { Pay: 0, Refuse: 1, Fail: 2 } as const;

/** One product, as a player buys it. Each case starts from the same record: level 60, on the shipped channel. */
export interface PurchaseCase {
  prodId: string;
  /** Prepares the record and opens the screen. `pretend(ChannelConfig, { channel })` gives another channel's offers. */
  open(bot: Bot): unknown;
  /** What the bot taps to buy. It must show the price. */
  button: string;
  /** The node whose resource boxes show the goods, or the goods where the screen has no boxes for them. */
  goods: string | readonly ResInfo[];
  /** For the offers that count towards no charge total. */
  isUnbooked?: boolean;
}

/** Presses a button of every pay sheet from now on. The list that it returns collects their texts. */
export function answerSheet(bot: Bot, button: number): string[] {
  const texts: string[] = [];
  bot.run.platform.page = {
    ...bot.run.platform.page,
    ask: async ({ text }) => {
      texts.push(text);
      return button;
    },
  };
  return texts;
}

export const ordersOf = (server: TestServer) =>
  server.db.all<{ product: string; status: CCD.OrderStatus }>('SELECT product, status FROM orders ORDER BY rowid', {});

/** How much the player has of a resource; days for time and cards. */
function owned({ type, id }: ResInfo): number {
  if (type === ResType.Hero) return GRecord.getHeroExp(id);
  if (type === ResType.Map) return GRecord.getResMapCount(id);
  if (type === ResType.Card) return GRecord.getCardDay(id);
  if (type === ResType.TimeItem) return Math.max(0, Math.round((GRecord.getResTime(id) - ServerTool.timestamp) / DAY));
  return GRecord.getResItemCount(id);
}

/** Some boxes open at once into something random. */
const isKept = ({ type, id }: ResInfo) => type !== ResType.Item || (DBManager.getCurrencyData(id)?.dropId ?? -1) < 0;

async function goodsShown(bot: Bot, { goods }: PurchaseCase): Promise<readonly ResInfo[]> {
  if (typeof goods !== 'string') return goods;
  const boxes = (await bot.waitFor(goods)).getComponentsInChildren(CptResBox);
  return boxes.flatMap((box) => (box.node.activeInHierarchy && box.getRes()) || []);
}

async function checkPurchase(bot: Bot, server: TestServer, purchase: PurchaseCase): Promise<void> {
  await purchase.open(bot);
  await bot.waitFor(purchase.button);
  const shown = await goodsShown(bot, purchase);
  const goods = mergeRes(shown.map((entry) => ({ ...entry }))).filter(isKept);
  const symbol = ChannelConfig.getPriceSymbol();
  // A price that is struck through is the higher one.
  const prices = bot.read(purchase.button).flatMap((text) => text.split(symbol).slice(1).map(Number.parseFloat));
  expect([shown.length > 0, prices.length > 0], 'shows goods and a price').toEqual([true, true]);

  const holdings = () => [GRecord.getTotalCharge(), ...goods.map(owned)];
  const before = holdings();
  for (const refusal of [Sheet.Refuse, Sheet.Fail]) {
    answerSheet(bot, refusal);
    await bot.tap(purchase.button);
    expect(holdings(), 'grants nothing unpaid').toEqual(before);
  }

  const sheets = answerSheet(bot, Sheet.Pay);
  await bot.tap(purchase.button);
  expect(sheets).toEqual([expect.stringContaining('No money is taken')]);
  const [booked, ...gained] = holdings().map((amount, index) => amount - before[index]);
  expect(booked, 'books the price shown').toBeCloseTo(purchase.isUnbooked ? 0 : Math.min(...prices), 3);
  expect(gained, 'grants the goods shown').toEqual(goods.map(({ count }) => count));
  const { UNPAY, FINISHED } = CCD.OrderStatus;
  expect((await ordersOf(server)).slice(-3)).toEqual(
    [UNPAY, UNPAY, FINISHED].map((status) => ({ product: purchase.prodId, status })),
  );
}

/**
 * Buys each product through its screen, with the stand-in host and the local server: refused, failed, then paid.
 * `cases` runs when the design tables have loaded.
 */
export function describePurchases(title: string, cases: () => readonly PurchaseCase[]): void {
  describe(title, () => {
    it('grants what each offer shows and books its price, and nothing if the payment is refused or fails', async () => {
      const server = await startTestServer();
      const bot = await signIn(server, 1);
      GRecord.setUserLv(60, false);
      const record = GRecord.getRecordString();
      for (const purchase of cases()) {
        try {
          await checkPurchase(bot, server, purchase);
        } catch (failure) {
          throw new Error(`Buying ${purchase.prodId}: ${failure}`, { cause: failure });
        } finally {
          stopPretending();
        }
        await closeScreens(bot.run);
        GRecord.loadRecordData(JSON.parse(record));
      }
    });
  });
}
