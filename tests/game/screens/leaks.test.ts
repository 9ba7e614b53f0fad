import { beforeAll, expect, it } from 'vitest';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { screens } from '../../../src/dev/screens.ts';
import type { Game } from '../../../src/dev/startGame.ts';
import { frame } from '../../../src/engine/core/frame.ts';
import { schedules } from '../../../src/engine/core/schedules.ts';
import { engine, input, type Node, TouchPhase } from '../../../src/engine/index.ts';
import { middleOf } from '../../../src/engine/input/testInput.ts';
import { tweens } from '../../../src/engine/tween/Tween.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { closeScreens, startSampleGame, staysBlocked } from './sampleGame.ts';

const OPENINGS = 1000;

let game: Game;

beforeAll(async () => {
  game = await startSampleGame();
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
      await closeScreens(game);
      await closeScreens(game); // what was still on its way
      expect([views[opened % views.length], GConfig.curView, await staysBlocked(game)]).toEqual([
        expect.anything(),
        -1,
        false,
      ]);
    }
    await game.play(6); // messages and flying icons end by themselves
  };
  await openAll(views.length);
  const before = left();
  await openAll(OPENINGS);
  expect(left()).toEqual(before);
});
