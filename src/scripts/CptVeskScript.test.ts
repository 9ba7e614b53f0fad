import { beforeEach, describe, expect, it, vi } from 'vitest';
import {
  finish,
  repeatWhile,
  type Step,
  script,
  set,
  sound,
  together,
  ui,
  wait,
  when,
} from '../../content/scripts/kit/index.ts';
import { ORDER_IDS, order } from '../../content/scripts/kit/script.ts';
import { compile } from '../../tools/build/scripts/compile.ts';
import { GD } from '../base/define/GD.ts';
import { engine, type Node, setErrorSink, startEngine } from '../engine/index.ts';
import { createTestPlatform } from '../engine/platform/testPlatform.ts';
import { testAssets } from '../screens/testKit.ts';
import { CptVeskScript } from './CptVeskScript.ts';
import { loadScripts, startRunner, withScriptAssets } from './testScripts.ts';
import type { VeskEvent } from './VeskEvent.ts';
import type { VeskOrder } from './VeskOrder.ts';
import { VeskParser } from './VeskParser.ts';
import { VeskScript } from './VeskScript.ts';
import { ScriptStatus, StringType, TriggerType } from './VeskScriptDefine.ts';

/** A game whose sounds write down the frame in which they were played. The sound "break" breaks its own runner. */
class SmallGame extends VeskParser {
  frame = 0;
  played: string[] = [];
  variables: Record<string, number> = { a: 1, b: 0, c: 0, random: 2, playerLv: 42 };

  defineInt(_event: VeskEvent, name: string, value: number, isSet: boolean) {
    if (isSet) this.variables[name] = value;
    return this.variables[name] ?? 0;
  }
  defineIntArray(_name: string, key: number, value: number, isSet: boolean) {
    if (isSet) VeskScript.setEventTag(key, value);
    return VeskScript.getEventTag(key);
  }
  defineString = () => '';
  checkTriggerClick = () => false;
  checkTriggerCustom = () => false;
  checkTriggerArea = () => false;
  checkEventExit = (_node: Node | null, _runner: CptVeskScript, event: VeskEvent) => event.resetEvent();

  parseOrder(_node: Node | null, runner: CptVeskScript, event: VeskEvent, given: VeskOrder) {
    if (given.getCommand() === ORDER_IDS.sys_complete) return event.setStatus(ScriptStatus.End);
    const text = given.getOrderString(0);
    if (given.getCommand() === ORDER_IDS.sys_suspend) return VeskScript.startSuspend(event, text);
    if (text === 'throw') throw new Error('broken order');
    if (text === 'break') runner.breakAllEvent();
    else this.played.push(`${text}${this.frame}`);
  }
}

const [A, B, C] = ['A', 'B', 'C'].map(sound);
const hold = order('sys_suspend', 'key');

let game: SmallGame;
let errors: unknown[];

beforeEach(() => {
  startEngine(createTestPlatform());
  game = new SmallGame();
  errors = [];
  vi.spyOn(console, 'error').mockImplementation((message) => errors.push(message));
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

/** Steps a runner by eighths of a second and returns all that was played so far. */
function play(runner: CptVeskScript, frames = 12): string {
  for (let left = frames; left > 0; left--) {
    game.frame++;
    runner.run(0.125);
  }
  return game.played.join(' ');
}

function call(steps: Step): CptVeskScript {
  const runner = startRunner({ go: steps });
  runner.callEvent('go');
  return runner;
}

describe('timing', () => {
  const count = (limit: number, ...body: Step[]) => repeatWhile(`choice < ${limit}`, set('choice', 'choice + 1'), body);

  it.each<[string, Step, string]>([
    ['one order a frame', [A, B], 'A1 B2'],
    ['a true branch', [when('a', A, B), C], 'A1 C2'],
    ['a false branch', [when('b', A, B), C], 'B1 C2'],
    ['a failed if costs no frame', [when('b', A), C], 'C1'],
    ['an else belongs to its own if', [when('a', when('b', A), B), C], 'C1'],
    ['a loop that fails at once', [repeatWhile('b', A), C], 'C1'],
    ['a loop tests before each round', [count(3, A), C], 'A1 A2 A3 C4'],
    ['rounds of set orders share a frame', [count(5000), when('choice == 5000', C)], 'C1'],
    ['a wait', [wait(0.5), A], 'A6'],
    ['a wait directly in a sync block', [order('order_sync'), wait(0.5), order('order_endSync'), A], 'A2'],
    ['a sync block ends with its longest track', [together(A, [wait(0.25), B]), C], 'A1 B4 C5'],
    ['a sync block that ends with a set order', [together(A, set('choice', 1)), C], 'A1 C1'],
    ['a sync block that ends with a game order', [together(set('choice', 1), A), C], 'A1 C2'],
    ['an order that ends the event', [A, when('a', finish()), B], 'A1'],
    ['an empty event', [], ''],
  ])('%s', (_, steps, expected) => {
    const runner = call(steps);
    expect(play(runner)).toBe(expected);
    expect([runner.getRunningEventCount(), errors]).toEqual([0, []]);
  });

  it('stands still while scripts are paused', () => {
    call(A);
    VeskScript.pause = true;
    engine.step(0.1);
    engine.step(0.1);
    expect(game.played).toEqual([]);
    VeskScript.pause = false;
    engine.step(0.1);
    expect(game.played).toEqual(['A0']);
  });
});

describe('starting', () => {
  it.each([
    [false, 'A1'],
    [true, 'A1 B1'],
  ])('parallel: %s', (isParallel, expected) => {
    const runner = startRunner({ first: A, second: B }, { isParallel });
    for (const name of ['first', 'second', 'first']) expect(runner.callEvent(name)).not.toBeNull();
    expect(runner.callEvent('third')).toBeNull();
    expect(play(runner)).toBe(expected);
  });

  it('repeats an Expression event while its condition holds and its tag is unset', () => {
    const runner = startRunner({ 'a==1': [A, B] }, { id: 3, eventTriggerType: TriggerType.Expression });
    play(runner, 4);
    game.variables.a = 0;
    play(runner, 2);
    game.variables.a = 1;
    VeskScript.setEventTag(3, 1);
    expect(play(runner)).toBe('A1 B2 A3 B4');
  });

  it.each<[string, Step]>([
    ['an open bracket', [order('order_left'), A]],
    ['a stray bracket', [A, order('order_endIf')]],
    ['an empty sync block', together()],
  ])('rejects an event with %s and keeps the others', (_, broken) => {
    const runner = startRunner({ broken, sound: B });
    expect(runner.callEvent('broken')).toBeNull();
    runner.callEvent('sound');
    expect([play(runner), errors]).toEqual(['B1', ['initVeskEvent error id : -1']]);
  });
});

describe('suspending', () => {
  it('waits for the key and tag while the other tracks go on', () => {
    const runner = call([together(hold, [A, B]), C]);
    play(runner, 4);
    VeskScript.endSuspend('other');
    VeskScript.endSuspend('key', 1);
    play(runner, 2);
    VeskScript.endSuspend('key');
    expect(play(runner)).toBe('A1 B2 C7');
    expect(VeskScript.clearAllSuspend()).toBe(false);
  });

  it.each<[string, (runner: CptVeskScript) => unknown]>([
    ['it is broken', (runner) => runner.breakAllEvent()],
    ['the scene changes', () => expect(VeskScript.clearAllSuspend()).toBe(true)],
  ])('starts from the top after %s, and a late release does not move it', (_, interrupt) => {
    const runner = call([A, hold, B]);
    play(runner, 3);
    interrupt(runner);
    runner.callEvent('go');
    VeskScript.endSuspend('key');
    expect(play(runner)).toBe('A1 A4');
  });

  it('drops the holds of an event that ends and of a runner that is destroyed', () => {
    play(call(together(hold, [A, finish()])));
    expect(VeskScript.clearAllSuspend()).toBe(false);
    const runner = call(hold);
    play(runner);
    runner.node.destroy();
    engine.step(0.1);
    expect(VeskScript.clearAllSuspend()).toBe(false);
  });
});

describe('failures', () => {
  it.each<[string, Step]>([
    ['nothing', []],
    ['a set order', set('choice', 1)],
    ['set orders side by side', together(set('choice', 1), set('random', 1))],
  ])('stops an endless loop around %s', (_, body) => {
    const runner = call([repeatWhile('true', body), A]);
    expect([play(runner), runner.getRunningEventCount()]).toEqual(['', 0]);
    expect(errors).toEqual([expect.stringContaining('never yields')]);
  });

  it('runs nothing more of an event that an order has broken, and starts it cleanly again', () => {
    const runner = call([A, together(sound('break'), B), C]);
    play(runner, 4);
    runner.callEvent('go');
    expect(play(runner)).toBe('A1 A5');
  });

  it('reports an order that throws and goes on', () => {
    const reported: unknown[] = [];
    setErrorSink((failure) => reported.push(failure));
    expect(play(call([sound('throw'), A]))).toBe('A2');
    setErrorSink(null);
    expect(reported).toHaveLength(1);
  });
});

describe('expressions', () => {
  const event = () => startRunner({ go: [] }).callEvent('go')!;

  it.each<[string, boolean]>([
    ['event[10]==0&&event[2]==7', true],
    ['a||b&&c', false],
    ['a||(b&&c)', true],
    ['playerLv>=42', true],
    ['playerLv<42', false],
    ['a+1>b+1', true],
    ['!b', true],
    ['!!b', true],
    ['!a==0', true],
    ['a!=b', true],
    ['a = 1', false],
    ['1', false],
    ['event[2]', false],
    ['1==1', true],
    ['true', true],
    ['==1', false],
    ['!=1', true],
    ['()', true],
    ['a)', true],
  ])('%s is %s', (text, expected) => {
    VeskScript.setEventTag(2, 7);
    expect(VeskParser.getBool(event(), text)).toBe(expected);
  });

  it.each<[string, number]>([
    ['7/2', 3.5],
    ['-7%2', -1],
    ['2+3*4', 14],
    ['(2+3)*4', 20],
    ['9-3-2', 4],
    ['-400', -400],
    ['3*-1', -1],
    ['12abc', 12],
    ['3.7', 3],
    ['0x1F', 31],
    ['event[random]', 7],
    ['unknown', 0],
  ])('%s gives %d', (text, expected) => {
    VeskScript.setEventTag(2, 7);
    expect(VeskParser.getInt(event(), text)).toBe(expected);
  });
});

describe('loading', () => {
  const load = (contents: Record<string, unknown>) => {
    startEngine(createTestPlatform({ assets: withScriptAssets(testAssets(), contents) }));
    game = new SmallGame();
    return loadScripts();
  };

  it('resolves list references by position and dictionary strings by key', async () => {
    const announcement = ui.announce(GD.FuncId.Magic, { name: 'known', text: '', icon: '' });
    const data = compile(script('lesson', { go: [announcement, sound('unknown')] }));
    const stringSets = data.stringSets.map(({ content }) => ({ type: StringType.DictKey, content }));
    await load({ scriptDict: { known: 'Text' }, gameScript: [null, { ...data, stringSets }] });
    const runner = CptVeskScript.attach(engine.scene, 'lesson');
    runner.callEvent('go');
    expect(play(runner)).toBe('Text1 unknown2');
    expect(data.listIndexSets[0].listChooseIndex).toBe(9);
    expect([runner.getListID(0), runner.getListString(0), runner.getListID(1)]).toEqual([GD.FuncId.Magic, 'Magic', -1]);
    expect(errors).toEqual(['loadScriptSystem error!', 'out of range!!']);
    expect(CptVeskScript.attach(engine.scene, 'missing').callEvent('go')).toBeNull();
  });

  it('rejects at an asset that does not load and keeps the earlier ones', async () => {
    await expect(load({ privateList: undefined })).rejects.toThrow('privateList');
    expect(VeskScript.getCommentList('Dir')?.m_arrListItems).toHaveLength(4);
  });
});
