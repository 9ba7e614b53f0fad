import { beforeEach, describe, expect, it, vi } from 'vitest';
import {
  enemy,
  guard,
  hero,
  object,
  once,
  roll,
  type Step,
  save,
  set,
  sound,
  stage,
  ui,
  wait,
  waitBetween,
  when,
  withoutInput,
} from '../../../content/scripts/kit/index.ts';
import { order } from '../../../content/scripts/kit/script.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { stub } from '../../base/testStubs.ts';
import { Component, Node } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../../record/GRecord.ts';
import { ports as recordPorts } from '../../record/ports.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { ports } from '../../screens/ports.ts';
import ViewDialogPrefab from '../../screens/script/ViewDialog.prefab.tsx';
import { ViewDialog } from '../../screens/script/ViewDialog.ts';
import ViewTouchAreaPrefab from '../../screens/script/ViewTouchArea.prefab.tsx';
import { type ScreenGame, startScreens, testAssets, testPrefabs, testView } from '../../screens/testKit.ts';
import type { CptVeskScript } from '../../scripts/CptVeskScript.ts';
import { loadScripts, startRunner, withScriptAssets } from '../../scripts/testScripts.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { TriggerType } from '../../scripts/VeskScriptDefine.ts';
import { SuspendTag } from './GScriptDefine.ts';
import { GScriptParser } from './GScriptParser.ts';

let game: ScreenGame;
let played: string[];
let errors: string[];

class ViewUnlockFunc extends Component {
  initViewUnlockFunc = (...values: unknown[]) => played.push(values.join());
}

beforeEach(async () => {
  played = [];
  errors = [];
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation((...values) => errors.push(values.join(' ')));
  const assets = testAssets({
    ...testPrefabs(ViewDialogPrefab, ViewTouchAreaPrefab),
    ...testView(AD.CptName.ViewUnlockFunc, () => (
      <node>
        <ViewUnlockFunc />
      </node>
    )),
  });
  game = await startScreens(createTestPlatform({ assets: withScriptAssets(assets) }));
  ports.VeskScript = VeskScript;
  recordPorts.VeskScript = VeskScript;
  await loadScripts();
  GScriptParser.instance.initGMCScriptParser();
  stub(GMusic, { playSE: (name: string) => void played.push(name) });
});

function call(...steps: Step[]): CptVeskScript {
  const runner = startRunner({ go: steps });
  runner.callEvent('go');
  return runner;
}

describe('variables', () => {
  it('runs a guarded lesson once, reports its tag and saves it', async () => {
    const runner = call(once(10, sound('lesson'), 'playerLv >= 1 && heroSkillIdx == 0 && !isTown'));
    await game.play(6);
    runner.callEvent('go');
    await game.play(6);
    expect(played).toEqual(['lesson']);
    expect(game.record.asked('TDUtils.track')).toEqual([['vesk_event', { vesk_evnet_id: 10 }]]);
    game.record.restart();
    expect(recordPorts.VeskScript.s_arrEventsTag[10]).toBe(1);
  });

  it('reads unlocked functions and ignores writes to them', async () => {
    GRecord.unlockFunc(GD.FuncId.Shop);
    const writes = [order('order_setInt', 'fun[4]', '1'), order('order_setInt', 'playerLv', '9')];
    call(writes, when('fun[3] == 1 && fun[4] == 0 && playerLv == 1', sound('yes')));
    await game.play(3);
    expect(played).toEqual(['yes']);
  });

  it('shares "choice" and "random" among all scripts', async () => {
    call(roll(7, 7), set('choice', 'random * 2'), save());
    await game.play(4);
    call(when('choice == 14', sound('shared')));
    await game.play(3);
    expect(played).toEqual(['shared']);
  });

  it('ties an event to its tag with sys_complete', async () => {
    startRunner({ '': [sound('once'), order('sys_complete', 1)] }, { id: 4, eventTriggerType: TriggerType.Null });
    await game.play(10);
    expect([played, VeskScript.getEventTag(4)]).toEqual([['once'], 1]);
  });

  it('counts a random wait in tenths of a second', async () => {
    call(waitBetween(0.5, 0.5), sound('late'));
    await game.play(30);
    expect(played).toEqual([]);
    await game.play(5);
    expect(played).toEqual(['late']);
  });
});

describe('input blocks', () => {
  it.each<[string, (runner: CptVeskScript) => unknown]>([
    ['it is released', () => VeskScript.endSuspend('key')],
    ['the runner is broken', (runner) => runner.breakAllEvent()],
    ['the runner is destroyed', (runner) => runner.node.destroy()],
    ['the scene changes', () => VeskScript.clearAllSuspend()],
  ])('end when %s, without taking those of others', async (_, end) => {
    const runner = call(withoutInput(withoutInput(order('sys_suspend', 'key'))));
    await game.play(5);
    expect(game.isBlocked).toBe(true);
    const releaseOther = GViewTop.holdInput();
    end(runner);
    await game.play(5);
    runner.node.destroy();
    await game.play();
    expect(game.isBlocked).toBe(true);
    releaseOther();
    expect(game.isBlocked).toBe(false);
  });
});

describe('screens', () => {
  it('waits for the tap on a dialogue and closes it', async () => {
    call(ui.say('hello', { speaker: 'boss' }), ui.close(), sound('after'));
    await game.play(30);
    expect(played).toEqual([]);
    game.root.getComponentInChildren(ViewDialog)?.onClick();
    await game.play(3);
    expect(played.at(-1)).toBe('after');
    expect(game.root.getComponentInChildren(ViewDialog)).toBeNull();
  });

  it('keeps the dialogue while another event still speaks in it', async () => {
    const say = (key: string) => ui.say(key, { speaker: 'boss' });
    const long = [say('hello'), say('goodbye'), ui.close('ViewDialog'), sound('long')];
    const short = [say('hello'), ui.close('ViewDialog'), sound('short')];
    for (const events of [
      [long, short],
      [short, long],
    ]) {
      for (const steps of events) call(...steps);
      await game.play(30);
      game.root.getComponentInChildren(ViewDialog)?.onClick();
      await game.play(30);
      expect(played.splice(0)).toContain('short');
      game.root.getComponentInChildren(ViewDialog)?.onClick();
      await game.play(30);
      expect(played.splice(0)).toContain('long');
      expect(game.root.getComponentInChildren(ViewDialog)).toBeNull();
    }
  });

  it('waits at a control until a screen reports the step', async () => {
    const runner = call(ui.highlight('button'), sound('shown'), ui.pointAt('button'), sound('after'));
    runner.node.name = 'button';
    await game.play(90);
    expect(played).toEqual(['shown']);
    VeskScript.endSuspend(SuspendTag.TeachStep);
    await game.play();
    expect(played).toEqual(['shown', 'after']);
  });

  it('goes on once an announcement has loaded', async () => {
    call(ui.announce(GD.FuncId.Magic, { name: 'name', text: 'text', icon: 'icon' }), sound('after'));
    await game.play(10);
    expect(played).toEqual(['8,name,text,icon', 'after']);
    expect(game.views).toEqual(['ViewUnlockFunc']);
  });

  it.each<[Step, string]>([
    [ui.pointAt('nowhere'), 'could not point at "nowhere"'],
    [ui.open('ViewForge'), 'could not open "ViewForge"'],
    [ui.open('Warehouse'), 'could not open "ViewBuildLevelUp"'],
  ])('logs an error and goes on after %j fails', async (step, message) => {
    call(step, sound('after'));
    await game.play(90);
    expect(played).toEqual(['after']);
    expect(errors).toContainEqual(expect.stringContaining(message));
  });
});

describe('actors', () => {
  it('finds an interactive object on the runner’s node by name', async () => {
    class InteractObj extends Component {
      parseOrder_setAction = (...values: unknown[]) => played.push(`play ${values}`);
      parseOrder_addEffect = (...values: unknown[]) => played.push(`effect ${values}`);
      parseOrder_cameraFocus = (on: boolean) => played.push(`focus ${on}`);
      parseOrder_interactOver = () => played.push('over');
    }
    const steps = [object.focus(true), object.play('open'), object.effect('dust', 3, -4), object.interactOver()];
    call(steps).node.addComponent(InteractObj);
    await game.play(6);
    expect(played).toEqual(['focus true', 'play open,false', 'effect dust,3,-4', 'over']);
  });

  it('skips orders whose actor or map is missing, but still ends an attack', async () => {
    const orders = [hero.attack(), enemy.die(), object.interactOver(), stage.cameraTo(1, 0, 0), guard.awaitNextWave()];
    call(orders, wait(0), sound('reached'), hero.attackOver(), sound('beyond'));
    await game.play(12);
    expect([played, errors]).toEqual([['reached'], []]);
  });

  it('starts a Click event only for a click inside its node', () => {
    const runner = startRunner({ target: sound('clicked') }, { eventTriggerType: TriggerType.Click });
    const target = runner.node.addChild(new Node());
    target.setPosition(100, 100);
    target.setSize(40, 40);
    runner.addTempNode(target, 'target');
    expect(runner.onClicked(target.toWorld(25, 0))).toBe(true);
    expect(runner.onClicked(target.toWorld(15, 0))).toBe(false);
  });
});
