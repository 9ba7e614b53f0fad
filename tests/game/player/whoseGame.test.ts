// Which game somebody finds: on this device or another, after a login, a binding or a change of the save slot.

import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { AREAS } from '../../../content/server.ts';
import { startTestServer, type TestServer } from '../../../server/testServer.ts';
import { CCD } from '../../../src/base/define/CCD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { VeskJsb } from '../../../src/base/host/VeskJsb.ts';
import { type BootOptions, beginBoot, isPlayable } from '../../../src/dev/boot.ts';
import { FirstScene } from '../../../src/online/FirstScene.ts';
import { ReplyCode } from '../../../src/online/server/protocol.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { askToLogOut, askToSwitchSlot } from '../../../src/player/account/leaving.ts';
import { SETTING_KEY } from '../../../src/record/device/settings.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { startGame } from '../../../tools/game.ts';
import { Bot } from '../bot/Bot.ts';
import { diamonds } from './testKit.ts';

type Device = Map<string, string>;

let server: TestServer;
let bot: Bot;

beforeEach(async () => {
  server = await startTestServer();
});

interface Start extends BootOptions {
  /** What is tapped on the launch scene. */
  button?: 'btn_login' | 'btn_visitor';
}

/** Starts the game for the account that the device's store knows. Returns the slot and the diamonds that are found. */
async function start(account: string, device: Device, { button, ...options }: Start = {}): Promise<[number, number]> {
  device.set('browser_host_account', JSON.stringify({ id: account.padEnd(32, '0'), name: account }));
  const game = startGame();
  bot = new Bot(game);
  await beginBoot(game, { server, ...options, stored: device });
  if (button) await bot.tap(button);
  for (let seconds = 0; !isPlayable(); seconds++) {
    expect(seconds, 'seconds of the start').toBeLessThan(40);
    // Game time does not wait for the download of the channel's adapter.
    await vi.dynamicImportSettled();
    await bot.wait(1);
    if (bot.sees('server')) await bot.tap('server');
  }
  await bot.wait(3);
  await bot.followLesson();
  return [ServerTool.saveId, diamonds()];
}

async function earn(count: number): Promise<void> {
  GRecord.addResItem(GD.ItemId.Diamond, count, { toast: false });
  await bot.wait(0.5);
}

/** Leaves on the device what the game has stored. */
function keep(device: Device): void {
  const { stored } = bot.run.platform;
  for (const key of device.keys()) if (!stored.has(key)) device.delete(key);
  for (const [key, text] of stored) device.set(key, text);
}

/** Answers the question, and the farewell. */
async function leave(ask: () => void, device: Device): Promise<void> {
  ask();
  await bot.tap('ViewConfirm/btn_confirm');
  await bot.until(() => /Start the game again|You are logged out/.test(bot.read('ViewConfirm').join()));
  keep(device);
}

async function loseData(): Promise<void> {
  for (const table of ['accounts', 'players', 'saves']) await server.db.change(`DELETE FROM ${table}`, {});
}

const AREA_LISTS = [
  ['without a list of areas', undefined],
  ['with a list of areas', 'areas.json'],
] as const;

test.each(AREA_LISTS)(
  '%s, an account opens the slot that it played last, whoever has played on the device',
  async (_, areaList) => {
    const [phone, tablet]: Device[] = [new Map(), new Map()];
    for (const [account, count] of Object.entries({ ann: 10, bob: 20 })) {
      await start(account, tablet);
      await earn(count);
      await leave(askToLogOut, tablet);
    }
    expect(await start('ann', phone, { areaList })).toEqual([1, 10]);
    await leave(askToSwitchSlot, phone);
    expect(await start('ann', phone, { areaList })).toEqual([2, 0]);
    await earn(30);
    await leave(askToLogOut, phone);

    expect(await start('bob', phone, { areaList })).toEqual([1, 20]);
    expect(await start('ann', tablet, { areaList })).toEqual([2, 30]);
    // Older versions left the slot to whoever signed in next.
    tablet.set(SETTING_KEY, JSON.stringify({ saveid: 2, lang: 'en-us' }));
    expect(await start('bob', tablet, { areaList })).toEqual([1, 20]);
    server.fail('login/saveid', 'down', 1);
    await leave(askToSwitchSlot, tablet);
    expect(await start('cat', tablet)).toEqual([1, 0]);
  },
);

test.each(AREA_LISTS)('%s, a server that has lost its data gets every game back in its place', async (_, areaList) => {
  const areas = AREAS.slice(0, 1);
  server = await startTestServer({ areas });
  const phone: Device = new Map();
  await start('ann', phone, { areaList });
  await earn(10);
  await leave(askToSwitchSlot, phone);
  await start('ann', phone, { areaList });
  await earn(30);
  await leave(askToLogOut, phone);
  await start('bob', phone, { areaList });
  await earn(20);
  await leave(askToLogOut, phone);
  await loseData();
  // Now the first in the list, and so the one that is chosen.
  areas.unshift(AREAS[1]);

  expect(await start('ann', phone, { areaList })).toEqual([2, 30]);
  await leave(askToSwitchSlot, phone);
  expect(await start('ann', phone, { areaList })).toEqual([1, 10]);
  await leave(askToLogOut, phone);
  expect(await start('bob', phone, { areaList })).toEqual([1, 20]);
});

test('a game that was played without a server becomes that of the first player who has no other', async () => {
  const [phone, tablet]: Device[] = [new Map(), new Map()];
  await start('ann', tablet);
  await earn(10);

  await start('bob', phone, { server: undefined });
  await earn(50);
  keep(phone);
  expect(await start('ann', phone)).toEqual([1, 10]);
  await leave(askToSwitchSlot, phone);
  expect(await start('ann', phone)).toEqual([2, 0]);
  await leave(askToLogOut, phone);
  expect(await start('bob', phone)).toEqual([1, 50]);
  await earn(5);
  await leave(askToLogOut, phone);
  expect(await start('cat', phone)).toEqual([1, 0]);
  await leave(askToLogOut, phone);

  expect(await start('bob', phone, { server: undefined })).toEqual([1, 50]);
  expect(await start('bob', phone)).toEqual([1, 55]);
  expect(await start('bob', tablet)).toEqual([1, 55]);
});

describe('a visitor who tries to bind an account', () => {
  const channel = CCD.ChannelId.Google;

  async function bind(): Promise<void> {
    const done = vi.fn();
    GViewTop.bindAccount(done);
    await bot.until(() => done.mock.calls.length > 0);
  }

  it.each([
    ['hears the answer', null],
    ['gets no answer', 'lostReply'],
    ['does not reach the server', 'down'],
    ['is refused', { code: ReplyCode.AlreadyBound }],
  ] as const)('%s, and plays on with his own name', async (_, fault) => {
    const [phone, tablet]: Device[] = [new Map(), new Map()];
    await start('ann', phone, { channel, button: 'btn_visitor' });
    ServerTool.updateUserInfo('Marigold');
    await earn(10);
    await leave(askToLogOut, phone);
    await start('ann', phone, { channel, button: 'btn_visitor' });
    if (fault) server.fail('login/bind', fault);
    server.fail('savedata/check_cheat', 'down');
    await bind();
    await earn(5);
    keep(phone);
    server.recover();

    const reward = fault ? 0 : 100;
    expect(await start('ann', phone, { channel })).toEqual([1, 15 + reward]);
    expect(FirstScene.isVisitor).toBe(fault !== null);
    if (fault) await bind();
    expect([ServerTool.nickname, diamonds()]).toEqual(['Marigold', 115]);
    await bot.wait(1);
    keep(phone);
    expect(await start('ann', tablet, { channel, button: 'btn_login' })).toEqual([1, 115]);

    expect(await start('ann', phone, { channel })).toEqual([1, 115]);
    await leave(askToLogOut, phone);
    expect(await start('ann', phone, { channel, button: 'btn_visitor' })).toEqual([1, 0]);
  });
});

test('a purchase of the Qoo store waits for who has paid, whatever his id is by then', async () => {
  const phone: Device = new Map();
  const options = { channel: CCD.ChannelId.Qoo, button: 'btn_login' } as const;
  await start('bob', phone, options);
  await earn(20);
  await leave(askToLogOut, phone);
  await start('ann', phone, options);
  await earn(10);
  VeskJsb.payQoo('diamonds_0', ServerTool.genOrderId(), 0, vi.fn(), vi.fn());
  await leave(askToLogOut, phone);

  expect(await start('bob', phone, options)).toEqual([1, 20]);
  await leave(askToLogOut, phone);
  await loseData();
  expect(await start('ann', phone, options)).toEqual([1, 10 + 120]);
});
