import { beforeAll, expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { game as director } from '../../../src/battle/running.ts';
import { census } from '../../../src/dev/census.ts';
import { closeScreens, staysBlocked } from '../../../src/dev/closeScreens.ts';
import { screens } from '../../../src/dev/screens.ts';
import type { Game } from '../../../src/dev/startGame.ts';
import { input, type Node, TouchPhase } from '../../../src/engine/index.ts';
import { middleOf } from '../../../src/engine/input/testInput.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { startSampleGame } from './sampleGame.ts';

const OPENINGS = 1000;

let game: Game;

beforeAll(async () => {
  game = await startSampleGame();
});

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
  // The count before and the count after have to be of the same town.
  stub(director, { changeMap() {} });
  // The buttons of the developer's panels change the map and the scene.
  const views = Object.keys(screens).filter((name) => /^View(?!GM|TestMap)/.test(name));
  const openAll = async (times: number) => {
    for (let opened = 0; opened < times; opened++) {
      screens[views[opened % views.length]]();
      await game.play(((opened * 7) % 20) / 60);
      tapEverything();
      await game.play(((opened * 3) % 10) / 60);
      // A screen may be on its way, and may bring another when it closes.
      for (let round = 0; round < 2 || (round < 5 && GConfig.curView !== -1); round++) await closeScreens(game);
      expect([views[opened % views.length], GConfig.curView, await staysBlocked(game)]).toEqual([
        expect.anything(),
        -1,
        false,
      ]);
    }
    await game.play(6); // messages and flying icons end by themselves
  };
  // The taps bring up buttons of the town, which have to be there before the count.
  await openAll(2 * views.length);
  for (const id of Object.values(GD.FuncId)) GRecord.unlockFunc(id, false, false);
  GConfig.emitEvent(GD.OnMessage.RefreshFunc);
  await game.play(1);
  const before = census(game);
  await openAll(OPENINGS);
  const after = census(game);
  const grown = (Object.keys(before) as (keyof typeof before)[]).filter((figure) => after[figure] > before[figure]);
  expect(grown.map((figure) => `${figure}: ${before[figure]} to ${after[figure]}`)).toEqual([]);
}, 300_000);
