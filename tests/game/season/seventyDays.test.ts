import { expect, it, vi } from 'vitest';
import { startTestServer } from '../../../server/testServer.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { engine } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { VeskScript } from '../../../src/scripts/VeskScript.ts';
import { TASK_IN_TOWN } from '../modes/testKit.ts';
import { Customer } from './seventyDays/Customer.ts';
import { DAYS, type Day, PURCHASES, RECRUITS_A_DAY, STARS_A_DAY, teamLevelOn } from './seventyDays/diary.ts';
import { STOPS } from './seventyDays/stops.ts';

const { FuncId, ItemId } = GD;

const LAST_LESSON_TAG = 60;

/** The game is closed in the nights before these days: the player's absence, and around both ends of the festival. */
const CLOSED_BEFORE = [609, 614, 615, 628, 629];
/** After the round of these days the player reloads and makes it again, which must pay nothing. */
const REPEATED = [603, 615, 801];

/** What stays open in the night before a day on which it changes. In the other nights the stops take turns. */
const OPEN_BEFORE: Readonly<Record<number, string>> = {
  601: 'sign-in',
  602: 'welcome presents',
  604: 'welcome gifts',
  605: 'welcome bounties',
  622: 'gifts',
  623: 'battle pass',
  626: 'festival',
  627: 'cards',
  630: 'welcome gifts',
  701: 'gift pass',
  704: 'recruit fund',
  801: 'gifts',
  804: 'battle pass',
};

function skipTheBeginning(): void {
  for (let tag = 0; tag <= LAST_LESSON_TAG; tag++) VeskScript.setEventTag(tag, 1);
  const functions = [FuncId.Shop, FuncId.ChargeShop, FuncId.Benifit, FuncId.Gift, FuncId.NewServer, FuncId.Activity];
  for (const func of functions) GRecord.unlockFunc(func, false, false);
  // The pantry has to hold the berries of a whole visit.
  GRecord.gameRecord.wareHouseLv = 10;
  GRecord.setUserLv(teamLevelOn(DAYS[0]), false);
  GRecord.setMainTask(TASK_IN_TOWN, 0);
  GRecord.setFpayAutoOpen(false);
  GRecord.saveEvent();
}

/** Stands for the fights, recruits and tasks of the evening before a day. */
function playInTheWorld(day: Day): void {
  GRecord.setUserLv(teamLevelOn(day), false);
  for (let recruit = 0; recruit < RECRUITS_A_DAY; recruit++) GRecord.addFundRecruitCount();
  GRecord.addResItem(ItemId.PassPoint, STARS_A_DAY, { toast: false });
}

it('in seventy days all that goes by the calendar opens, pays once, resets and ends on its day', async () => {
  for (const level of ['log', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  const player = new Customer(await startTestServer({ now: () => engine.platform.now() }));
  await player.start(DAYS[0]);
  skipTheBeginning();
  await player.start(DAYS[0]);

  const names = Object.keys(STOPS);
  for (const day of DAYS) {
    if (day.index > 0) playInTheWorld(day);
    const isClosed = CLOSED_BEFORE.includes(day.date);
    const leftOpen = OPEN_BEFORE[day.date] ?? names[day.index % names.length];
    const staysOpen = day.index > 0 && !isClosed && player.goesTo(leftOpen);
    if (staysOpen) await STOPS[leftOpen].open(player.bot);
    await (isClosed ? player.start(day) : player.sleepUntil(day));
    if (staysOpen && player.goesTo(leftOpen)) await player.shopAt(leftOpen);
    else expect(player.bot.screens, `what has ended closes on ${day.date}`).toEqual([]);
    await player.makeRound();
    if (!REPEATED.includes(day.date)) continue;
    await player.start(day);
    await player.makeRound();
  }
  const paidOut = ['sign-in', 'cards', 'welcome presents', 'welcome gifts', 'payback'];
  // The cards have paid on 30 days and on 65.
  expect(paidOut.map((name) => player.received[name].size)).toEqual([68, 95, 8, 30, 15]);
  expect(GRecord.getTotalCharge()).toBeCloseTo(PURCHASES.reduce((sum, { dollars }) => sum + dollars, 0));
}, 600_000);
