import { beforeEach, describe, expect, it, vi } from 'vitest';
import { engine, startEngine } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GMusic } from '../audio/GMusic.ts';
import { DBManager } from '../data/DBManager.ts';
import { CD } from '../define/CD.ts';
import { GD } from '../define/GD.ts';
import { ports } from '../ports.ts';
import { stub } from '../testStubs.ts';
import { CCTools } from '../utils/CCTools.ts';
import { GConfig } from './GConfig.ts';

const { SceneStage, ViewNull, ViewSetting, ViewLanguage } = GD.View;
let told: string[];

/** What was announced since the last look. */
const announced = () => told.splice(0);

beforeEach(() => {
  told = [];
  const tell =
    (name: string) =>
    (...values: unknown[]) =>
      told.push(`${name} ${JSON.stringify(values)}`);
  startEngine(createTestPlatform({ host: { tdPageBegin: tell('begin'), tdPageEnd: tell('end') } }));
  for (const name of ['OpenView', 'ChangeView', 'ShowResBar'] as const) {
    GConfig.onEvent(GD.OnMessage[name], (...values) => tell(name)(...values.filter((value) => value !== undefined)));
  }
  GConfig.sceneOnStart(SceneStage, [5]);
  announced();
});

describe('open screens', () => {
  it('pass their resource bars on to screens without any, and give them back', () => {
    const [a, b] = [{}, {}];
    GConfig.viewOnStart(a, ViewSetting, [1, 2]);
    expect(announced()).toEqual([
      `OpenView [${ViewSetting},${SceneStage}]`,
      'ShowResBar [[1,2]]',
      `begin ["${ViewSetting}"]`,
    ]);
    GConfig.viewOnStart(b, ViewLanguage);
    expect(announced()).toContain('ShowResBar [[1,2]]');
    GConfig.viewOnClose(b);
    expect(announced()).toEqual([
      'ShowResBar [[1,2]]',
      `ChangeView [${ViewSetting},${ViewLanguage}]`,
      `end ["${ViewLanguage}"]`,
    ]);
    GConfig.viewOnStart(b, ViewLanguage, []);
    expect(announced()).toContain('ShowResBar [[]]');
  });

  it('say nothing when they close below another one', () => {
    const [a, b] = [{}, {}];
    GConfig.viewOnStart(a, ViewSetting, [1]);
    GConfig.viewOnStart(b, ViewLanguage, [2]);
    announced();
    GConfig.viewOnClose(a);
    GConfig.viewOnClose(a);
    expect(announced()).toEqual([]);
    GConfig.viewOnClose(b);
    expect(announced().slice(0, 2)).toEqual(['ShowResBar [[5]]', `ChangeView [${SceneStage},${ViewLanguage}]`]);
    expect(GConfig.curView).toBe(ViewNull);
  });

  it('leave the bars to the one on top when a page starts below it', () => {
    const [host, cover, page] = [{}, {}, {}];
    GConfig.viewOnStart(host, ViewSetting, [1]);
    GConfig.viewOnStart(cover, ViewLanguage, [2]);
    announced();
    GConfig.viewOnStart(page, ViewSetting, undefined, host);
    expect([announced().some((event) => event.startsWith('ShowResBar')), GConfig.curView]).toEqual([
      false,
      ViewLanguage,
    ]);
    GConfig.viewOnClose(cover);
    expect([announced()[0], GConfig.curViewTrack?.key === page]).toEqual(['ShowResBar [[1]]', true]);
  });

  it('tell who is on top after a close, even when another one opens meanwhile', () => {
    const [a, b] = [{}, {}];
    GConfig.viewOnStart(a, ViewSetting);
    CCTools.onOnceEvent(GD.OnMessage.ShowResBar, () => GConfig.viewOnStart(b, ViewLanguage));
    announced();
    GConfig.viewOnClose(a);
    expect(announced()).toContain(`ChangeView [${SceneStage},${ViewSetting}]`);
    expect(GConfig.curView).toBe(ViewLanguage);
  });

  it('close one entry at a time, the topmost first, and all with the scene', () => {
    const key = {};
    GConfig.viewOnStart(key, ViewSetting);
    GConfig.viewOnStart(key, ViewLanguage);
    GConfig.viewOnClose(key, false);
    expect([GConfig.curView, GConfig.hasView(ViewLanguage)]).toEqual([ViewSetting, false]);
    GConfig.sceneOnStart(SceneStage, []);
    expect(GConfig.curViewTrack).toBeUndefined();
  });
});

it('lets handlers change who listens while they are called', () => {
  const heard: unknown[][] = [];
  const { ShowToast } = GD.OnMessage;
  const screen = {};
  const other = {};
  GConfig.onEvent(ShowToast, (...values) => heard.push(['first', ...values]));
  GConfig.onOnceEvent(ShowToast, () => {
    GConfig.emitEvent(ShowToast, 'again');
    CCTools.clearEventByTarget(screen);
    GConfig.onEvent(ShowToast, () => heard.push(['late']));
  });
  GConfig.onEvent(ShowToast, () => heard.push(['screen']), screen);
  GConfig.onEvent(ShowToast, () => heard.push(['other']), other);
  GConfig.emitEvent(ShowToast, 'once');
  expect(heard).toEqual([['first', 'once'], ['first', 'again'], ['screen'], ['other'], ['other']]);
});

it('applies the game speed in the game only, and only when it changes', () => {
  GConfig.gameSpeed = 2;
  expect(engine.timeScale).toBe(2);
  engine.timeScale = 0;
  GConfig.gameSpeed = 2;
  expect(engine.timeScale).toBe(0);
  GConfig.inGame = false;
  GConfig.gameSpeed = 3;
  expect(engine.timeScale).toBe(1);
  GConfig.inGame = true;
  expect(engine.timeScale).toBe(3);
  GConfig.gameSpeed = 1;
});

it('writes what the account may read', () => {
  const written = vi.spyOn(console, 'log').mockImplementation(() => {});
  GConfig.log(GD.Permission.GM, 'hidden');
  GConfig.log(undefined, 'shown');
  GConfig.permission = GD.Permission.GM;
  GConfig.log(GD.Permission.GM, 'shown');
  expect(written).toHaveBeenCalledTimes(2);
});

it('speaks Chinese or English, and is silent in languages without a voice', () => {
  const said = vi.spyOn(GMusic, 'playSE').mockImplementation(() => {});
  const voice = { key: 'hello', zh: 'hello_zh', en: 'hello_en' };
  DBManager.initDatabase({
    MultilingualSoundEffects: { ExportKey: { name: 'key', type: 1 }, ExportFunctions: [], ExportDatas: [voice] },
  });
  for (const language of Object.values(CD.Language)) {
    stub(ports.ChannelConfig, { language });
    for (const key of ['hello', 'goodbye', 'null']) GConfig.playMSE(key);
  }
  expect(said.mock.calls.flat()).toEqual(['hello_zh', 'hello_zh', 'hello_en']);
  DBManager.releaseSelectedDb('MultilingualSoundEffects');
});
