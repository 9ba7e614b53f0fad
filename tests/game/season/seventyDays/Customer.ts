import { expect } from 'vitest';
import type { TestServer } from '../../../../server/testServer.ts';
import { DBManager } from '../../../../src/base/data/DBManager.ts';
import { GD } from '../../../../src/base/define/GD.ts';
import type { ResInfo } from '../../../../src/base/utils/rewardLists.ts';
import { boot } from '../../../../src/dev/boot.ts';
import { ServerTool } from '../../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../../src/record/GRecord.ts';
import { rowsOf } from '../../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../../src/screens/GViewTop.ts';
import { startGame } from '../../../../tools/game.ts';
import { Bot } from '../../bot/Bot.ts';
import { take } from '../../bot/shop.ts';
import { DAYS, type Day, morningOf, PURCHASES, type Purchase } from './diary.ts';
import { type Claim, STOPS } from './stops.ts';

const { Hero, Item } = GD.ResType;

/** Nothing fights, so ten frames a second will do. */
const LONG_FRAME = 0.1;

const holdings = (): ResInfo[] => [
  ...rowsOf('CurrencyData').map(({ id }) => ({ type: Item, id, count: GRecord.getResItemCount(id) })),
  ...rowsOf('HeroData').map(({ id }) => ({ type: Hero, id, count: GRecord.getHeroExp(id) })),
];

/** Such a box opens at once, into something random. */
const isBox = ({ type, id }: ResInfo) => type === Item && (DBManager.getCurrencyData(id)?.dropId ?? -1) >= 0;

/** Items and hero pieces by name, without those that add up to nothing. */
function totalsOf(resources: readonly ResInfo[]): Record<string, number> {
  const totals: Record<string, number> = {};
  for (const { type, id, count } of resources.filter((res) => !isBox(res))) {
    const name = `${type === Item ? 'item' : 'hero'} ${id}`;
    if (type === Item || type === Hero) totals[name] = (totals[name] ?? 0) + count;
  }
  return Object.fromEntries(Object.entries(totals).filter(([, count]) => count !== 0));
}

/** The player of the seventy days, who pays every price, sits out every ad and counts every reward. */
export class Customer {
  bot!: Bot;
  /** The names of the claims that each stop has paid. */
  readonly received = Object.fromEntries(Object.keys(STOPS).map((name) => [name, new Set<string>()]));
  private readonly paid: Purchase[] = [];
  private day = DAYS[0];
  private startedOn = 0;

  constructor(private readonly server: TestServer) {}

  /** Starts the game on a morning, with what the last one has stored. */
  async start(day: Day): Promise<void> {
    const before = this.bot?.run.platform;
    const run = startGame();
    run.platform.time = Math.max(morningOf(day), before?.time ?? 0);
    run.platform.page = { ...run.platform.page, ask: async ({ seconds }) => (seconds ? -1 : 0) };
    await boot(run, { server: this.server, stored: before?.stored });
    this.bot = new Bot({ ...run, play: (seconds) => run.play(seconds, LONG_FRAME) });
    this.day = day;
    this.startedOn = day.date;
    await this.bot.dismissAll();
  }

  /** Leaves the game running, with whatever is open, until a morning. */
  async sleepUntil(day: Day): Promise<void> {
    this.bot.run.platform.time = morningOf(day);
    this.day = day;
    ServerTool.timestamp = morningOf(day);
    GViewTop.instance?.countTime();
    await this.bot.wait(0.5);
    // Reminders that something ends soon.
    while (this.bot.screens.at(-1) === 'ViewConfirm') await this.bot.close();
  }

  /** Whether the day's round leads to a stop. */
  goesTo(name: string): boolean {
    const { hasButton, isVisited } = STOPS[name];
    return (hasButton?.(this.day, this.startedOn) ?? true) && (isVisited?.(this.day, this.received[name].size) ?? true);
  }

  async makeRound(): Promise<void> {
    let lastButton = '';
    for (const [name, { button, hasButton, dot, open }] of Object.entries(STOPS)) {
      // The pages of a hub are visited in one go.
      if (button !== lastButton) {
        await this.bot.closeAll();
        const isDue = hasButton?.(this.day, this.startedOn) ?? true;
        expect(this.bot.sees(button), `${button} on ${this.day.date}`).toBe(isDue);
      }
      lastButton = button;
      if (!this.goesTo(name)) continue;
      if (dot && !this.bot.sees(dot) && !this.purchaseAt(name)) {
        expect(this.newClaims(name), `"${name}" has no dot on ${this.day.date}`).toEqual([]);
        continue;
      }
      await open(this.bot);
      await this.shopAt(name);
    }
    await this.bot.closeAll();
  }

  /** Makes the day's purchase at the open stop, and collects: it must pay exactly what has come due since last time. */
  async shopAt(name: string): Promise<void> {
    const { bot, day } = this;
    try {
      const purchase = this.purchaseAt(name);
      if (purchase) await this.buy(purchase);
      // A full pantry would take no berries.
      GRecord.setResItem(GD.ItemId.Meat, 0, false);
      const before = holdings().map((res) => ({ ...res, count: -res.count }));
      await STOPS[name].collect(bot, day, this.paid);
      const gains = totalsOf([...before, ...holdings()]);

      const claims = this.newClaims(name);
      for (const [claim] of claims) this.received[name].add(claim);
      const due = claims.flatMap(([, rewards]) => rewards);
      expect(gains).toEqual({ ...(due.some(isBox) && gains), ...totalsOf(due) });
    } catch (failure) {
      if (failure instanceof Error) failure.message = `At "${name}" on ${day.date}: ${failure.message}`;
      throw failure;
    }
  }

  private newClaims(name: string): Claim[] {
    return STOPS[name].claims(this.day, this.paid).filter(([claim]) => !this.received[name].has(claim));
  }

  private purchaseAt(name: string): Purchase | undefined {
    return PURCHASES.find(
      (purchase) => purchase.date === this.day.date && purchase.at === name && !this.paid.includes(purchase),
    );
  }

  private async buy(purchase: Purchase): Promise<void> {
    const { bot } = this;
    const depth = bot.screens.length;
    for (const button of purchase.buttons.slice(0, -1)) await bot.tap(button);
    await take(bot, purchase.buttons.at(-1)!);
    while (bot.screens.length > depth) await bot.close();
    this.paid.push(purchase);
  }
}
