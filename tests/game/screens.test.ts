import { beforeAll, expect, it } from 'vitest';
import { GConfig } from '../../src/base/events/GConfig.ts';
import { samplePlayer } from '../../src/dev/samplePlayer.ts';
import { screens } from '../../src/dev/screens.ts';
import type { Game } from '../../src/dev/startGame.ts';
import { engine } from '../../src/engine/index.ts';
import { GViewTop } from '../../src/screens/GViewTop.ts';
import { openTown } from '../../src/town/walk.tsx';
import { startGame } from '../../tools/game.ts';

let game: Game;

beforeAll(async () => {
  game = startGame();
  await Promise.all([openTown(), game.play(2)]);
  samplePlayer();
});

// Whatever fails on the way ends the play.
it.each(Object.keys(screens))('%s opens with its sample data, and the game goes on after it', async (name) => {
  screens[name]();
  await game.play(6);
  const top = GViewTop.instance;
  for (const layer of [top?.gameUI, top?.topGameUI, top?.scriptUI, top?.gonggaoUI]) layer?.destroyChildren();
  await game.play(0.1);
  expect(GConfig.curView).toBe(-1);
  expect(engine.scene.find('block')?.active || engine.scene.find('wait_block')?.active).toBe(false);
});
