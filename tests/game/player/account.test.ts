import { describe, expect, it } from 'vitest';
import { startTestServer } from '../../../server/testServer.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { VeskJsb } from '../../../src/base/host/VeskJsb.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { Channel } from '../../../src/online/channel/Channel.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { LoginRecordKey } from '../../../src/online/server/loginRecord.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { OpenUrlNative } from '../../../src/screens/display/OpenUrlNative.ts';
import { JellyButton, JellyColour } from '../../../src/screens/kit/JellyButton.ts';
import { bootGame } from '../../../tools/game.ts';
import type { Bot } from '../bot/Bot.ts';
import { openSettings, redeemCode, rename } from '../bot/social.ts';
import { startPlayer } from '../modes/testKit.ts';
import { diamonds, restart, sent, startOnline, watchToasts } from './testKit.ts';

/** Answers the question and the farewell. Returns whether the game was told to exit. */
async function leaveBy(bot: Bot, button: string): Promise<boolean> {
  let hasExited = false;
  stub(ChannelConfig, {
    exitGame() {
      hasExited = true;
    },
  });
  await bot.tap(`ViewSwitchAccount/${button}`);
  await bot.tap('ViewConfirm/btn_confirm');
  await bot.tap('ViewConfirm/btn_confirm');
  return hasExited;
}

async function openSlots(bot: Bot): Promise<void> {
  await openSettings(bot);
  await bot.tap('ViewSetting/btn_account');
  await bot.wait(0.5);
}

describe('the account', () => {
  it('switches to the other save slot and back with both records intact, and logs out', async () => {
    const server = await startTestServer();
    let bot = await startOnline(server, 1);
    const start = diamonds();
    GRecord.addResItem(GD.ItemId.Diamond, 111, { save: false, toast: false });
    Object.assign(gameRecord, { onlineSec: 90_000 });
    await openSlots(bot);
    expect(bot.read('slot2').filter((text) => /^[-\d]/.test(text))).toEqual(['0', '0', '00:00', '-']);
    expect(await leaveBy(bot, 'btn_switch')).toBe(true);

    bot = await restart(server, bot);
    expect([ServerTool.saveId, diamonds()]).toEqual([2, start]);
    GRecord.addResItem(GD.ItemId.Diamond, 222, { save: false, toast: false });
    await openSlots(bot);
    expect([bot.sees('slot2_current'), bot.sees('slot1_selected')]).toEqual([true, true]);
    expect(bot.read('slot1')).toEqual(expect.arrayContaining([String(GRecord.getUserLv()), '25:00', '2026.1.5']));
    server.fail('login/saveid', 'silence', 1);
    expect(await leaveBy(bot, 'btn_switch')).toBe(true);

    bot = await restart(server, bot);
    expect([ServerTool.saveId, diamonds()]).toEqual([1, start + 111]);
    await openSlots(bot);
    await leaveBy(bot, 'btn_switch');

    bot = await restart(server, bot);
    expect([ServerTool.saveId, diamonds()]).toEqual([2, start + 222]);
    await openSlots(bot);
    expect(await leaveBy(bot, 'btn_logout')).toBe(true);
    expect([bot.run.platform.stored.has(LoginRecordKey.Bramor), sent(server, 'login/clear')]).toEqual([false, [{}]]);
  });

  it('keeps its farewell on top while the game runs on behind it', async () => {
    const bot = await startOnline(await startTestServer(), 1);
    await openSlots(bot);
    await bot.tap('ViewSwitchAccount/btn_logout');
    await bot.tap('ViewConfirm/btn_confirm');
    await bot.until(() => bot.read('ViewConfirm').join().includes('You are logged out'));
    GRecord.saveGameRecord();
    await bot.wait(2);
    expect(bot.read('ViewConfirm').join()).toContain('You are logged out');
  });

  it('asks with a red button only before something is lost', async () => {
    const bot = await startOnline(await startTestServer(), 1);
    await openSlots(bot);
    const colours = [];
    for (const button of ['btn_switch', 'btn_logout']) {
      await bot.tap(`ViewSwitchAccount/${button}`);
      colours.push((await bot.waitFor('ViewConfirm/btn_confirm')).getComponent(JellyButton)?.colour);
      await bot.tap('ViewConfirm/btn_cancel');
    }
    expect(colours).toEqual([JellyColour.Honey, JellyColour.Coral]);
  });

  it.each(['http500', 'silence'] as const)(
    'is left during %s only by who accepts that progress is unsent, and returns to it',
    async (fault) => {
      const server = await startTestServer();
      let bot = await startOnline(server, 1);
      const start = diamonds();
      server.fail('savedata/check_cheat', fault);
      GRecord.addResItem(GD.ItemId.Diamond, 111, { save: false, toast: false });
      await openSlots(bot);
      await bot.tap('ViewSwitchAccount/btn_switch');
      await bot.tap('ViewConfirm/btn_confirm');
      await bot.until(() => bot.read('ViewConfirm').join().includes('did not get your latest progress'));
      await bot.tap('ViewConfirm/btn_cancel');
      await bot.wait(10);
      expect([bot.screens.at(-1), sent(server, 'login/saveid')]).toEqual(['ViewSwitchAccount', []]);

      await bot.tap('ViewSwitchAccount/btn_switch');
      await bot.tap('ViewConfirm/btn_confirm');
      await bot.until(() => bot.read('ViewConfirm').join().includes('did not get your latest progress'));
      await bot.tap('ViewConfirm/btn_confirm');
      await bot.until(() => bot.read('ViewConfirm').join().includes('Start the game again'));
      server.recover();
      bot = await restart(server, bot);
      expect(ServerTool.saveId).toBe(2);
      await openSlots(bot);
      await leaveBy(bot, 'btn_switch');
      await restart(server, bot);
      expect([ServerTool.saveId, diamonds()]).toEqual([1, start + 111]);
    },
  );

  it('gets a gift code whose reply was lost, and not twice while uploads fail', async () => {
    const server = await startTestServer();
    const bot = await startOnline(server, 1);
    const before = diamonds();
    await openSettings(bot);
    server.fail('code/exchange_res', 'lostReply', 1);
    server.fail('savedata/check_cheat', 'down');
    const gained: number[] = [];
    for (const code of ['wickhaven', 'wickhaven', 'Wickhaven']) {
      await redeemCode(bot, code);
      await bot.wait(3);
      gained.push(diamonds() - before);
    }
    expect(gained).toEqual([0, 50, 50]);
  });

  it('with a list of areas, starts in the slot that the server remembers', async () => {
    const server = await startTestServer();
    const options = { server, areaList: 'areas.json' };
    const first = await startOnline(server, 1);
    stub(ChannelConfig.config, { serverArea: options.areaList });
    await openSlots(first);
    await leaveBy(first, 'btn_switch');
    await bootGame({ ...options, stored: first.run.platform.stored });
    expect([ServerTool.saveId, GRecord.getUserLv()]).toEqual([2, 1]);
  });

  it('shows its picture in the level badge and the profile, and copies its id', async () => {
    const { bot } = await startPlayer();
    const [loaded, copied]: unknown[][] = [[], []];
    stub(Channel.instance, {
      loadRemoteSprite: (sprite, address) => void loaded.push([sprite?.node.parent?.name, address]),
      setClipboardData: (text) => void copied.push(text),
    });
    const avatar = 'https://example.com/me.png';
    Object.assign(ServerTool, { uid: 100_042, avatar });
    await bot.wait(0.1);
    expect(loaded.splice(0)).toEqual([['photo', avatar]]);

    GRecord.setUserLv(rowsOf('LevelData').at(-1)?.id ?? 0, false);
    await openSettings(bot);
    loaded.length = 0;
    await bot.tap('ViewSetting/own_avatar');
    await bot.tap('ViewUserInfo/btn_copy');
    expect([loaded, copied]).toEqual([[['avatar_photo', avatar]], ['100042']]);
    expect(bot.read('ViewUserInfo')).toContain('Max');
  });

  it('gets a gift code once, and pays for a name only when the server takes it', async () => {
    const server = await startTestServer();
    let bot = await startOnline(server, 1);
    const toasts = watchToasts();
    GRecord.reduceResItem(GD.ItemId.Diamond, diamonds());
    await openSettings(bot);
    await rename(bot, 'Too Poor');
    await bot.closeAll();

    await openSettings(bot);
    for (const code of ['  ', 'NuLL', ' wickhaven ']) await redeemCode(bot, code);
    await bot.wait(3);
    for (const code of ['WICKHAVEN', 'PICNIC']) await redeemCode(bot, code);
    expect(sent(server, 'code/exchange_res')).toEqual([{ code: 'wickhaven' }, { code: 'WICKHAVEN' }]);
    expect([diamonds(), toasts]).toEqual([50, ['toast_err_code_5001', 'toast_err_code_5001', 'toast_err_code_9999']]);
    await bot.close();

    server.requests.length = 0;
    server.fail('userinfo/update', 'down', 1);
    for (const name of ['   ', '\u200b\u3164', 'Lost', 'x'.repeat(10_000)]) await rename(bot, name);
    expect([diamonds(), sent(server, 'userinfo/update').length]).toEqual([50, 2]);
    await rename(bot, ' Marigold ');
    expect([diamonds(), bot.read('ViewUserInfo/lb_own_name')]).toEqual([0, ['Marigold']]);

    bot = await restart(server, bot);
    await openSettings(bot);
    expect([diamonds(), bot.read('ViewSetting/lb_own_name')]).toEqual([0, ['Marigold']]);
  });
});

describe('links', () => {
  it('pay each community reward once, and open only web addresses', async () => {
    const { bot } = await startPlayer();
    const opened: unknown[] = [];
    stub(ChannelConfig, { chMode: { urlfb: 'https://example.com/page', urldis: 'javascript:alert(1)' } });
    stub(VeskJsb, { callFunction: (name, address) => /openUrl/i.test(name) && opened.push(address) });
    const before = diamonds();
    await bot.tap('btn_community/BtnCommunity');
    for (const tab of ['tab0', 'tab0', 'tab1', 'tab1']) {
      await bot.tap(`ViewCommunity/${tab}`);
      await bot.tap('ViewCommunity/btn_confirm');
      if (bot.sees('ViewGetRes')) await bot.close();
    }
    for (const address of ['file:///secret', 'http://example.com/help']) new OpenUrlNative().open(null, address);
    expect(diamonds() - before).toBe(60);
    expect(opened).toEqual(['https://example.com/page', 'https://example.com/page', 'http://example.com/help']);
  });
});
