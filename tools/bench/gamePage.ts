// game.html plays the real game on the screen, as the tool that opened it asks through `window.bench`.

import { prefabs } from 'virtual:prefabs';
import { game } from '../../src/battle/running.ts';
import { Fight } from '../../src/dev/Fight.ts';
import { FRAME, startGame } from '../../src/dev/startGame.ts';
import { createBrowserPlatform, decodedPageBytes, openScreen, screen } from '../../src/engine/index.ts';
import { EndlessFight } from './EndlessFight.ts';
import { TOUR, TRAVELLERS } from './tour.ts';
import { watchUploads } from './watchUploads.ts';

declare global {
  interface Window {
    bench: typeof bench;
  }
}

/** Seconds of the fight that pass unseen, until the foes have closed in and the code is compiled. */
const WARM_UP = 20;
const REPLENISH_FRAMES = 15;
/** Seconds on each map of the tour. No player is as quick, so pictures have little time to be evicted. */
const STAY = 10;

const canvas = document.querySelector('canvas') as HTMLCanvasElement;
const run = startGame(createBrowserPlatform(canvas, prefabs).assets, { canvas });
let endless: EndlessFight;
let drawCalls = 0;

function countDrawCalls(context: WebGL2RenderingContext): void {
  for (const name of ['drawElements', 'drawArrays'] as const) {
    const draw = context[name];
    context[name] = (...values: number[]) => {
      drawCalls++;
      Reflect.apply(draw, context, values);
    };
  }
}

/** Waits until the device has drawn all that it was given. */
const finishDrawing = (): void =>
  context.readPixels(0, 0, 1, 1, context.RGBA, context.UNSIGNED_BYTE, new Uint8Array(4));

/** Plays without drawing, which is slow on a machine without a graphics device. */
async function unseen<T>(play: () => Promise<T>): Promise<T> {
  if (!screen) throw new Error('This browser cannot draw the game.');
  screen.draw = () => {};
  try {
    return await play();
  } finally {
    Reflect.deleteProperty(screen, 'draw');
  }
}

/** The milliseconds of the longest task meanwhile, be it a frame or the end of a load: whole, and without uploads. */
async function longestTask(during: () => Promise<void>) {
  const { port1, port2 } = new MessageChannel();
  const longest = { whole: 0, script: 0 };
  let last = performance.now();
  takeUploadTime();
  port1.onmessage = () => {
    const now = performance.now();
    longest.whole = Math.max(longest.whole, now - last);
    longest.script = Math.max(longest.script, now - last - takeUploadTime());
    last = now;
    port2.postMessage(null);
  };
  port2.postMessage(null);
  await during();
  port1.close();
  return longest;
}

const bench = {
  async startFight(): Promise<void> {
    endless = await unseen(() => EndlessFight.start(run));
    await unseen(() => endless.play(WARM_UP));
  },

  /**
   * The milliseconds of script and the draw calls of each frame. Without a graphics device, the drawing of one frame
   * takes the processor away from the script of the next; `inTurn` lets each finish before the other begins.
   */
  async playFight(count: number, { inTurn = false } = {}) {
    const frames = [];
    for (let frame = 0; frame < count; frame++) {
      await new Promise(requestAnimationFrame);
      drawCalls = 0;
      const start = performance.now();
      if (frame % REPLENISH_FRAMES === 0) await endless.replenish();
      run.platform.advance(FRAME * 1000);
      run.engine.step(FRAME);
      frames.push({ time: performance.now() - start, drawCalls });
      if (inTurn) finishDrawing();
    }
    return frames;
  },

  /** The decoded pictures in the town, then for each map of the tour the longest task on the way and the pictures. */
  async travel() {
    const fight = await unseen(() => Fight.start(run, TRAVELLERS));
    const stay = async () => {
      await fight.play(FRAME);
      await unseen(() => fight.play(STAY));
      finishDrawing(); // or the next change would be charged for it
      return decodedPageBytes();
    };
    const townBytes = await stay();
    const stops = [];
    for (const map of TOUR) {
      const longest = await longestTask(async () => {
        game.changeMap(map);
        await unseen(() => fight.until(() => game.mapId === map));
        await fight.play(FRAME); // the new map is painted for the first time
        await unseen(() => fight.transition());
      });
      stops.push({ ...longest, bytes: await stay() });
    }
    return { townBytes, stops };
  },
};

await openScreen();
const context = canvas.getContext('webgl2') as WebGL2RenderingContext;
countDrawCalls(context);
const takeUploadTime = watchUploads(context);
window.bench = bench;
