import { beforeAll, describe, expect, it, vi } from 'vitest';
import { CD } from '../../src/base/define/CD.ts';
import { GConfig } from '../../src/base/events/GConfig.ts';
import { hearFaults } from '../../src/dev/hearFaults.ts';
import { findOpenLayoutFaults } from '../../src/dev/layoutFaults.ts';
import { openTown } from '../../src/dev/openTown.ts';
import { screens } from '../../src/dev/screens.ts';
import type { Game } from '../../src/dev/startGame.ts';
import { frame } from '../../src/engine/core/frame.ts';
import { schedules } from '../../src/engine/core/schedules.ts';
import { engine, input, type Node, TouchPhase } from '../../src/engine/index.ts';
import { middleOf } from '../../src/engine/input/testInput.ts';
import { tweens } from '../../src/engine/tween/Tween.ts';
import { GViewTop } from '../../src/screens/GViewTop.ts';
import { startGame } from '../../tools/game.ts';

const OPENINGS = 1000;

let game: Game;
const faults: string[] = [];

beforeAll(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  hearFaults((fault) => faults.push(String(fault)));
  game = startGame();
  await openTown(game);
});

/** Closes whatever is open, and what was to come with it. */
async function close(): Promise<void> {
  const top = GViewTop.instance;
  top?.unscheduleAll();
  for (const layer of [top?.gameUI, top?.topGameUI, top?.scriptUI, top?.gonggaoUI]) layer?.destroyChildren();
  await game.play(0.1);
}

const isBlocked = () => ['block', 'wait_block'].some((layer) => GViewTop.instance?.node.child(layer)?.active);

describe.each([CD.Language.EnUs, CD.Language.ZhCn, CD.Language.ZhHk])('in %s', (language) => {
  // An error of game code rejects `play`.
  it.each(Object.keys(screens))('%s opens with its sample data and fits, and the game goes on', async (name) => {
    faults.length = 0;
    GViewTop.setLanguage(language, false);
    screens[name]();
    await game.play(2);
    faults.push(...findOpenLayoutFaults());
    await game.play(4);
    await close();
    expect([GConfig.curView, isBlocked(), faults]).toEqual([-1, false, []]);
  });
});

/** All that a screen could leave behind. */
const left = () => {
  const nodesBelow = (node: Node): number => node.children.reduce((sum, child) => sum + nodesBelow(child), 1);
  const list = (owner: object, name: string) => [...Reflect.get(owner, name)].filter(Boolean);
  return {
    nodes: nodesBelow(engine.scene),
    subscriptions: [engine.events, input().events].flatMap((emitter) => list(emitter, 'lists')).flat(2).length,
    touchFollowers: list(input(), 'followers').length,
    schedules: list(schedules, 'list').length,
    // Those of a bar that is hidden now wait for it to show again.
    tweens: list(tweens, 'list').filter((running) => !Reflect.get(running, 'waits')).length,
    updates: [frame.updates, frame.lateUpdates].flatMap((calls) => list(calls, 'members')).length,
    timers: game.platform.timers.size,
  };
};

/** Puts a finger on everything that can be touched, and lifts them all. */
function tapEverything(): void {
  const touchable = (node: Node): Node[] => [
    ...(node.hasListener(TouchPhase.End) ? [node] : []),
    ...node.children.filter(({ active }) => active).flatMap(touchable),
  ];
  const places = touchable(GViewTop.instance!.node).map(middleOf);
  for (const [finger, { x, y }] of places.entries()) input().down(finger, x, y);
  for (const [finger, { x, y }] of places.entries()) input().up(finger, x, y);
}

it('a thousand screens, closed at any moment after a tap on everything at once, leave nothing behind', async () => {
  const views = Object.keys(screens).filter((name) => name.startsWith('View'));
  const openAll = async (times: number) => {
    for (let opened = 0; opened < times; opened++) {
      screens[views[opened % views.length]]();
      await game.play(((opened * 7) % 20) / 60);
      tapEverything();
      await game.play(((opened * 3) % 10) / 60);
      await close();
      await close(); // what was still on its way
      expect([views[opened % views.length], GConfig.curView, isBlocked()]).toEqual([expect.anything(), -1, false]);
    }
    await game.play(6); // messages and flying icons end by themselves
  };
  await openAll(views.length);
  const before = left();
  await openAll(OPENINGS);
  expect(left()).toEqual(before);
});
