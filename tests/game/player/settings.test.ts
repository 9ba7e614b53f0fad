import { describe, expect, it } from 'vitest';
import { startTestServer } from '../../../server/testServer.ts';
import { GMusic } from '../../../src/base/audio/GMusic.ts';
import { CD } from '../../../src/base/define/CD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { game } from '../../../src/battle/running.ts';
import { engine } from '../../../src/engine/index.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { FirstScene } from '../../../src/online/FirstScene.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { ports } from '../../../src/record/ports.ts';
import { screenFlags } from '../../../src/screens/screenFlags.ts';
import type { Bot } from '../bot/Bot.ts';
import { textsIn } from '../bot/sight.ts';
import { openSettings } from '../bot/social.ts';
import { startPlayer } from '../modes/testKit.ts';
import { restart, startOnline } from './testKit.ts';

const ROWS = ['sound', 'se', 'effect', 'hitnum'];

const switches = () => [
  GMusic.soundSwitch,
  GMusic.seSwitch,
  ports.EffectManager.effSwitch,
  ports.HitNumManager.hitNumSwitch,
];

async function chooseLanguage(bot: Bot, index: number): Promise<void> {
  await bot.tap('ViewSetting/btn_language');
  const choices = await bot.waitFor('ViewLanguage/languages');
  expect([bot.screens, game.isPause]).toEqual([['ViewLanguage'], true]);
  await bot.tap(choices.children[index]);
  await bot.tap('ViewLanguage/btn_ok');
  await bot.wait(0.5);
}

describe('the settings', () => {
  it('take effect at once and survive a restart', async () => {
    const server = await startTestServer();
    let bot = await startOnline(server, 1);
    await openSettings(bot);
    for (const [index, row] of ROWS.entries()) {
      await bot.tap(`ViewSetting/${row}_off`);
      expect(switches()).toEqual(ROWS.map((_, other) => other > index));
    }
    await bot.tap('ViewSetting/se_on');
    await chooseLanguage(bot, 1);

    bot = await restart(server, bot);
    expect([switches(), ChannelConfig.language]).toEqual([[false, true, false, false], CD.Language.ZhHk]);
    await openSettings(bot);
    expect(ROWS.map((row) => bot.sees(`${row}_on_mark`))).toEqual([false, true, false, false]);
    await bot.close();
    expect(game.isPause).toBe(false);
  });

  it('change the language of the display, the map and the screens that are open', async () => {
    const unlockAll = () => {
      for (const func of Object.values(GD.FuncId)) if (func >= 0) GRecord.unlockFunc(func, false, false);
    };
    const { bot } = await startPlayer(unlockAll);
    const matching = (letters: RegExp) => textsIn(engine.scene).filter((text) => letters.test(text));
    await openSettings(bot);
    await chooseLanguage(bot, 0);
    expect([matching(/[a-z]{3}/i), game.isPause]).toEqual([[], false]);
    expect(matching(/\p{Script=Han}/u).length).toBeGreaterThan(10);
    await openSettings(bot);
    await chooseLanguage(bot, 2);
    expect(matching(/\p{Script=Han}/u)).toEqual([]);
  });

  it('offer the account buttons that suit the player', async () => {
    const { bot } = await startPlayer();
    expect(textsIn(engine.scene), 'offline there is no player id').not.toContain('-1');
    const { Bramor, TapTap } = CD.PlatformType;
    for (const [platform, isVisitor, newBind, expected] of [
      [TapTap, true, false, ['bind', 'logout']],
      [Bramor, true, false, ['logout']],
      [Bramor, false, false, ['code', 'account']],
      [Bramor, false, true, ['code']],
    ] as const) {
      stub(FirstScene, { isVisitor });
      stub(ChannelConfig, { platform });
      screenFlags.newBind = newBind;
      await openSettings(bot);
      const buttons = ['bind', 'logout', 'code', 'account', 'privacy'];
      expect(buttons.filter((name) => bot.sees(`ViewSetting/btn_${name}`))).toEqual(expected);
      await bot.close();
    }
  });
});
