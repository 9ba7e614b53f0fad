import { beforeEach, describe, expect, it, vi } from 'vitest';
import { engine, startEngine } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GD } from '../define/GD.ts';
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

it('carries at most five values, and lets handlers change who listens while they are called', () => {
  const heard: unknown[][] = [];
  const screen = {};
  const other = {};
  GConfig.onEvent('e', (...values) => heard.push(['first', ...values]));
  GConfig.onOnceEvent('e', () => {
    GConfig.emitEvent('e', 'again');
    CCTools.clearEventByTarget(screen);
    GConfig.onEvent('e', () => heard.push(['late']));
  });
  GConfig.onEvent('e', () => heard.push(['screen']), screen);
  GConfig.onEvent('e', () => heard.push(['other']), other);
  GConfig.emitEvent('e', 1, 2, 3, 4, 5, 6, 7);
  expect(heard).toEqual([['first', 1, 2, 3, 4, 5], ['first', 'again'], ['screen'], ['other'], ['other']]);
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
