import { beforeEach, describe, expect, it, vi } from 'vitest';
import { AD } from '../base/define/AD.ts';
import { GD } from '../base/define/GD.ts';
import { GConfig } from '../base/events/GConfig.ts';
import { isWorldPaused, pauseWorld } from '../base/events/worldPause.ts';
import { schedules } from '../engine/core/schedules.ts';
import { Component, engine, input, Node, Prefab, setErrorSink, TouchPhase } from '../engine/index.ts';
import { press } from '../engine/input/testInput.ts';
import { counted } from '../engine/platform/arrivals.ts';
import { createTestPlatform } from '../engine/platform/testPlatform.ts';
import { tweens } from '../engine/tween/Tween.ts';
import { ServerTool } from '../online/server/ServerTool.ts';
import { GRecord } from '../record/GRecord.ts';
import type { ViewConfirm } from './confirm/ViewConfirm.ts';
import { GameScreen } from './GameScreen.ts';
import { GViewTop } from './GViewTop.ts';
import { ports } from './ports.ts';
import { type ScreenGame, startScreens, testAssets, testView } from './testKit.ts';

const { GamePause, GameResume } = GD.OnMessage;
const life: string[] = [];

class ViewTask extends GameScreen {
  protected override start(): void {
    life.push('start');
  }

  block(): () => void {
    return this.holdInput();
  }
}

class ViewMail extends GameScreen {
  protected override onClosed(): void {
    life.push('closed');
  }
}

const gone = async (): Promise<Prefab> => {
  throw new Error('gone');
};

const views = {
  ...testView('ViewTask', () => (
    <node>
      <ViewTask />
    </node>
  )),
  ...testView('ViewShop', () => <node />),
  'game/prefab/ui/view/ViewForge': gone,
};

let game: ScreenGame;
const open = (name: AD.CptName, done?: (view: ViewTask) => void) =>
  GViewTop.loadView(name, null, (view: Component) => done?.(view as ViewTask));

beforeEach(async () => {
  life.length = 0;
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  game = await startScreens(createTestPlatform({ assets: testAssets(views) }));
  setErrorSink(null);
});

describe('a screen', () => {
  it('answers in a later frame, also when it is loaded, and starts after that', async () => {
    for (let time = 0; time < 2; time++) {
      life.length = 0;
      let frame = engine.frames;
      open('ViewTask', () => {
        frame = engine.frames - frame;
        life.push('done');
      });
      expect(life).toEqual([]);
      expect(game.isBlocked).toBe(true);
      await game.play(3);
      expect(life).toEqual(['done', 'start']);
      expect(frame).toBeGreaterThan(0);
      expect(game.isBlocked).toBe(false);
    }
    expect(game.views).toEqual(['ViewTask', 'ViewTask']);
  });

  describe('that loads for long', () => {
    let arrive: () => Promise<void>;

    beforeEach(async () => {
      let answer = (_prefab: Prefab) => {};
      const late = new Promise<Prefab>((resolve) => {
        answer = resolve;
      });
      const [[place, load]] = Object.entries(
        testView('ViewMail', () => (
          <node>
            <ViewMail />
          </node>
        )),
      );
      game = await startScreens(createTestPlatform({ assets: testAssets({ ...views, [place]: () => late }) }));
      arrive = async () => {
        answer(await load());
        await game.play(5);
      };
    });

    it('holds the input until all that were asked for are open, and shows that the game waits', async () => {
      open('ViewTask');
      await game.play(2);
      expect(game.shows('wait_block')).toBe(false);
      open('ViewMail');
      open('ViewTask');
      await game.play(5);
      expect([game.views, game.shows('wait_block')]).toEqual([['ViewTask', 'ViewTask'], true]);
      await arrive();
      expect([game.views, game.isBlocked]).toEqual([['ViewTask', 'ViewTask', 'ViewMail'], false]);
    });

    it('keeps nobody waiting for good', async () => {
      const fail = vi.fn();
      GViewTop.loadView('ViewMail', null, undefined, fail);
      await game.play(14 * 60);
      expect(game.isBlocked).toBe(true);
      await game.play(2 * 60);
      expect([fail.mock.calls.length, game.toasts, game.isBlocked]).toEqual([1, ['toast_request_fail'], false]);
      await arrive();
      expect([game.views, fail.mock.calls.length, life]).toEqual([[], 1, []]);
    });

    it('keeps the player waiting as long as a slow line brings files', async () => {
      open('ViewMail');
      await game.play(14 * 60);
      await counted(new Response('part')).text();
      await game.play(14 * 60);
      expect([game.isBlocked, game.toasts]).toEqual([true, []]);
      await arrive();
      expect([game.isBlocked, game.views]).toEqual([false, ['ViewMail']]);
    });

    it.each([
      ['by its name', () => GViewTop.removeGameUI('ViewMail')],
      ['with all others', () => GViewTop.removeAllGameUI()],
    ])('and is closed %s meanwhile never appears', async (_, close) => {
      const done = vi.fn();
      open('ViewMail', done);
      await game.play(5);
      open('ViewMail', done);
      close();
      expect(game.isBlocked).toBe(false);
      await arrive();
      expect([game.views, done.mock.calls, game.isBlocked, life]).toEqual([[], [], false, []]);
    });
  });

  it.each<[string, () => void]>([
    ['does not load', () => open('ViewForge')],
    ['does not exist', () => open('ViewMail')],
    ['lacks its component', () => open('ViewShop')],
    ['has lost its parent', () => GViewTop.loadView('ViewTask', doomed())],
  ])('that %s gives the input back and leaves nothing', async (_, ask) => {
    ask();
    expect(game.isBlocked).toBe(true);
    await game.play(5);
    expect([game.views, game.isBlocked]).toEqual([[], false]);
  });

  it('whose opener fails gives the input back', async () => {
    const told = vi.fn();
    setErrorSink(told);
    open('ViewTask', () => {
      throw new Error('no data');
    });
    await game.play(5);
    expect(told).toHaveBeenCalledOnce();
    expect([game.views, game.isBlocked]).toEqual([['ViewTask'], false]);
  });
});

describe('the world', () => {
  let parent: Node;
  const openTask = async () => {
    GViewTop.loadView('ViewTask', parent);
    await game.play(3);
    return parent.getComponentInChildren(ViewTask);
  };

  it.each<[string, () => unknown]>([
    ['is closed', async () => (await openTask())?.onClickBack()],
    [
      'is closed while it loads',
      async () => {
        open('ViewTask');
        await null;
        GViewTop.removeGameUI('ViewTask');
      },
    ],
    ['goes with what it lies on', async () => [await openTask(), parent.destroy()]],
    ['does not load', () => open('ViewMail')],
    ['has lost its parent', () => GViewTop.loadView('ViewTask', doomed())],
  ])('is paused from the wish for a screen until that %s', async (_, leave) => {
    parent = engine.scene.addChild(new Node());
    const resume = pauseWorld();
    const left = leave();
    resume();
    expect(isWorldPaused()).toBe(true);
    await left;
    await game.play(5);
    const told = [GamePause, GameResume].map((event) => game.record.take(event).length);
    expect([isWorldPaused(), told]).toEqual([false, [1, 1]]);
  });
});

const doomed = (): Node => {
  const node = engine.scene.addChild(new Node());
  node.destroy();
  return node;
};

describe('a hold on the input', () => {
  it('is released once, however it ends', async () => {
    const others = GViewTop.holdInput();
    let view!: ViewTask;
    open('ViewTask', (opened) => {
      view = opened;
    });
    await game.play(3);
    const release = view.block();
    release();
    release();
    view.block();
    view.block();
    view.onClickBack();
    await game.play();
    expect([game.views, game.isBlocked]).toEqual([[], true]); // the others' hold is still there
    others();
    expect(game.isBlocked).toBe(false);
  });

  it.each([
    ['without a spinner', () => GViewTop.holdInput()],
    ['with one', () => GViewTop.holdInputAndWait()],
  ])('%s takes a pressed button out of the hand', (_, hold) => {
    const button = game.root.child('gameUI')!.addChild(new Node());
    button.setSize(100, 100);
    const phases: string[] = [];
    for (const phase of Object.values(TouchPhase)) button.on(phase, () => phases.push(phase));
    press(button, 1);
    hold()();
    input().up(1, 0, 0);
    expect(phases).toEqual([TouchPhase.Start, TouchPhase.Cancel]);
  });

  it('that nobody holds cannot be released', () => {
    GViewTop.showBlock(false);
    expect(console.error).toHaveBeenCalledWith(expect.anything(), 'block count < 0');
    GViewTop.showBlock(true);
    expect(game.isBlocked).toBe(true);
  });
});

describe('a change of the scene', () => {
  const scene = { 'game/scene/game': async () => new Prefab('game', 'scene/game', () => <node name="new" />) };
  const change = async (prefabs: Parameters<typeof testAssets>[0]) => {
    game = await startScreens(createTestPlatform({ assets: testAssets(prefabs) }));
    const seen: unknown[] = [];
    const launched = () => seen.push([engine.scene.name, game.shows('mask'), game.isBlocked]);
    GViewTop.changeScene(AD.SceneName.Game, launched);
    GViewTop.changeScene(AD.SceneName.Game, launched);
    expect(ports.VeskScript.pause).toBe(true);
    return seen;
  };
  const isOver = () => !game.shows('mask') && !game.isBlocked && !ports.VeskScript.pause;

  it('happens once, under a cover that goes after it, and takes the interface along', async () => {
    const seen = await change(scene);
    GViewTop.showToast('old');
    await game.play(10);
    expect(seen).toEqual([['new', true, true]]);
    expect(isOver()).toBe(false);
    await game.play(20);
    expect(isOver()).toBe(true);
    expect(game.root.parent).toBe(engine.scene);
    expect(game.toasts).toEqual([]);
  });

  it('tries again what does not load, then goes on and says what is missing', async () => {
    const load = vi.fn(gone);
    const seen = await change({ ...scene, 'game/prefab/ui/pf/ResBoxRed': load });
    await game.play(100);
    expect(seen).toEqual([]);
    await game.play(100);
    expect(load).toHaveBeenCalledTimes(3);
    expect(seen).toHaveLength(1);
    expect(isOver()).toBe(true);
    expect(game.toasts).toEqual(['toast_load_missing prefab/ui/pf/']);
  });

  it('to a scene that does not load leaves the player where he was', async () => {
    const seen = await change({ 'game/scene/game': gone });
    await game.play(200);
    expect(seen).toEqual([]);
    expect(isOver()).toBe(true);
    expect(game.toasts).toEqual(['toast_load_missing game']);
  });
});

it.each([1, 2])('a toast stays as long at speed %i', async (speed) => {
  GConfig.gameSpeed = speed;
  GViewTop.showToast('Saved');
  await game.play(95);
  expect(game.toasts).toEqual(['Saved']);
  await game.play(15);
  expect(game.toasts).toEqual([]);
});

describe('every second', () => {
  it.each([
    ['at double speed', 2, 0],
    ['on a phone that plays a third of the steps', 1, 30],
  ])('the clock and the online time go on as time does %s', async (_, speed, work) => {
    let clock = 0;
    ServerTool.addSecTimeStamp = (seconds) => {
      clock += seconds;
    };
    const online = GRecord.getOnlineSec();
    GViewTop.instance?.startCountOnlineTime();
    GConfig.gameSpeed = speed;
    class Work extends Component {
      protected override update() {
        game.platform.time += work;
      }
    }
    game.root.addComponent(Work);
    for (let frame = 0; frame <= 120; frame++) engine.step(0.1);
    GConfig.gameSpeed = 1;
    expect([Math.round(clock), GRecord.getOnlineSec() - online]).toEqual([12, 12]);
  });

  it('a new day begins once, after the server has told the time', async () => {
    const top = GViewTop.instance;
    let answer = (_time: number) => {};
    const ask = vi.fn((done?: typeof answer | null) => {
      if (done) answer = done;
    });
    ServerTool.syncTime = ask;
    top?.countTime();
    expect(ask).not.toHaveBeenCalled();
    game.platform.time += 86_400_000;
    top?.countTime();
    top?.countTime();
    expect(ask).toHaveBeenCalledOnce();
    expect(game.record.take('onMsgDayChange')).toHaveLength(0);
    answer(0);
    top?.countTime();
    expect(game.record.take('onMsgDayChange')).toHaveLength(1);
    expect(ask).toHaveBeenCalledOnce();
  });
});

it('a thousand screens leave nothing behind', async () => {
  const nodes = (node: Node): number => node.children.reduce((sum, child) => sum + nodes(child), 1);
  const left = () => ({
    nodes: nodes(engine.scene),
    subscriptions: [...(Reflect.get(engine.events, 'lists') as Map<string, unknown[]>).values()].flat().length,
    lists: (Reflect.get(input(), 'followers') as Map<unknown, unknown>).size,
    schedules: (Reflect.get(schedules, 'list') as unknown[]).length,
    tweens: (Reflect.get(tweens, 'list') as unknown[]).length,
    view: GConfig.curView,
    blocked: game.isBlocked,
  });
  await game.play();
  const before = left();
  for (let round = 0; round < 500; round++) {
    let question: ViewConfirm | undefined;
    GViewTop.loadView('ViewConfirm', null, (view) => {
      question = view;
      view.tips = 'Long. '.repeat(round);
    });
    open('ViewTask', (view) => view.block());
    await game.play(3);
    if (round % 2) question?.onClickConfirm();
    else GViewTop.removeAllGameUI();
    GViewTop.removeGameUI('ViewTask');
    await game.play();
  }
  expect(left()).toEqual(before);
});
