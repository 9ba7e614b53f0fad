import { expect, test } from 'vitest';
import { GMusic } from '../../base/audio/GMusic.ts';
import { GVibrate } from '../../base/audio/GVibrate.ts';
import { CCD } from '../../base/define/CCD.ts';
import { stub } from '../../base/testStubs.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../GRecord.ts';
import { ports } from '../ports.ts';
import { startRecord } from '../testKit.ts';
import { LOCAL_KEY, localRecord } from './localRecord.ts';
import { settingRecord } from './settings.ts';

const SETTINGS = 'QV_VESK_SETTING_202306';
const { ChannelId } = CCD;

const start = (language = 'en-us') => startRecord(createTestPlatform({ language }));

const switches = () => [
  GMusic.soundSwitch,
  GMusic.seSwitch,
  GVibrate.vibrateSwitch,
  ports.EffectManager.effSwitch,
  ports.HitNumManager.hitNumSwitch,
];

test.each([
  [ChannelId.Google, 'zh-mo', 'zh-hk'],
  [ChannelId.Google, 'zh_tw', 'zh-hk'],
  [ChannelId.Qoo, 'zh-cn', 'zh-cn'],
  [ChannelId.Qoo, 'ja-jp', 'en-us'],
  [ChannelId.Bramor, 'zh-cn', 'en-us'],
  [ChannelId.BramorTest, 'en-us', 'zh-cn'],
  [ChannelId.Tap, 'en-us', 'zh-cn'],
])('a first start of channel %i on a "%s" device speaks "%s"', (channel, device, language) => {
  const { platform } = start(device);
  stub(ChannelConfig, { channel });
  GRecord.loadSettingRecord();
  expect(ChannelConfig.language).toBe(language);
  expect(platform.stored.has(SETTINGS)).toBe(language !== 'zh-cn');
  expect(switches()).toEqual([true, true, true, true, true]);
});

test.each([
  ['one switch', '{"sound":0}', [false, true, true, true, true], 'zh-cn', 1],
  ['nothing', '{"lang":null}', [true, true, true, true, true], 'zh-cn', 1],
  ['everything', '{"se":0,"eff":0,"saveid":2,"lang":"en-us","old":1}', [true, false, true, false, true], 'en-us', 2],
  ['other kinds of values', '{"sound":"no","saveid":[2],"lang":7}', [true, true, true, true, true], 'zh-cn', 1],
])('stored settings with %s', (_, text, expected, language, slot) => {
  const { platform } = start();
  platform.stored.set(SETTINGS, text);
  GRecord.loadSettingRecord();
  expect([switches(), ChannelConfig.language, ServerTool.saveId]).toEqual([expected, language, slot]);
  expect(settingRecord).not.toHaveProperty('old');
});

test('a setting works at once and is stored when it changed', () => {
  const game = start();
  GRecord.loadSettingRecord();
  GRecord.setSoundSetting(true);
  GRecord.setEffectSetting(false, false);
  expect([ports.EffectManager.effSwitch, settingRecord.eff, game.platform.stored.has(SETTINGS)]).toEqual([
    false,
    0,
    false,
  ]);
  GRecord.changeSaveId(1);
  GRecord.changeSaveId(2);
  expect(game.asked('ServerTool.changeSaveid')).toEqual([[2]]);
  expect(JSON.parse(game.platform.stored.get(SETTINGS) ?? '')).toMatchObject({ eff: 0, saveid: 2 });
});

test("the device's own marks come back with the next start", () => {
  const game = start();
  GRecord.setEnemyRefresh([[12, 1_767_000_000]]);
  GRecord.removeBanner();
  game.restart();
  expect([GRecord.getEnemyRefresh(), ChannelConfig.removeBanner]).toEqual([[[12, 1_767_000_000]], true]);
  GRecord.removeLocalRecord();
  expect(localRecord.removeBanner).toBe(true);
  game.restart();
  expect(localRecord.removeBanner).toBe(false);
});

test('players who share a device have marks of their own', () => {
  const game = start();
  GRecord.setEnemyRefresh([[1, 40]]);
  GRecord.removeBanner();
  const marksOf = (uid: number) => {
    game.restartEngine();
    ServerTool.uid = uid;
    GRecord.loadLocalRecord();
    return [GRecord.getEnemyRefresh(), GRecord.isEquipRed(0), ChannelConfig.removeBanner];
  };
  // A game from before there was a server is gone on with.
  expect(marksOf(1)).toEqual([[[1, 40]], false, true]);
  GRecord.setEquipRed(0, true);
  GRecord.saveLocalRecord();
  expect(marksOf(2)).toEqual([[], false, true]);
  GRecord.setEnemyRefresh([[2, 50]]);
  GRecord.saveLocalRecord();
  expect(marksOf(1)).toEqual([[[1, 40]], true, true]);
  GRecord.saveLocalRecord();
  expect(marksOf(2)).toEqual([[[2, 50]], false, true]);
});

test('a damaged row of the marks is dropped', () => {
  const game = start();
  game.platform.stored.set(LOCAL_KEY, '{"enemyRefresh":[null,[12,"40",null],"x"],"removeBanner":true}');
  expect(game.restart()).toBe(true);
  expect([GRecord.getEnemyRefresh(), ChannelConfig.removeBanner]).toEqual([[[12, 40, null]], true]);
});

test('the end of the ad-free time is announced once', () => {
  const { platform } = start();
  expect(GRecord.checkAdCardTips()).toBe(false);
  const end = platform.time + 1000;
  GRecord._setImportantKeyArray('resTime', 0, end);
  localRecord.adCardTips = end;
  expect(GRecord.checkAdCardTips()).toBe(false);
  platform.time = end;
  expect([GRecord.checkAdCardTips(), GRecord.checkAdCardTips()]).toEqual([true, false]);
});
