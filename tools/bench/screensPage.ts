// screens.html opens the sample screens over the town, and scrolls a bag of 1,000 pieces.

import { prefabs } from 'virtual:prefabs';
import { AD } from '../../src/base/define/AD.ts';
import { destroyScreens } from '../../src/dev/closeScreens.ts';
import { openTown } from '../../src/dev/openTown.ts';
import { screens } from '../../src/dev/screens.ts';
import { startGame } from '../../src/dev/startGame.ts';
import { AssetType, assets, createBrowserPlatform, input, openScreen, screen } from '../../src/engine/index.ts';
import { GViewTop } from '../../src/screens/GViewTop.ts';
import { watchUploads } from './watchUploads.ts';

/** Milliseconds, without and with the upload of pictures. */
interface FrameTime {
  script: number;
  whole: number;
}

interface ScreenTimes {
  /** Of the longest frame while a screen opens, for each one. */
  opening: Record<string, FrameTime>;
  /** Of each frame in which the list was scrolled. */
  scrolling: FrameTime[];
}

declare global {
  interface Window {
    screenTimes?: ScreenTimes;
  }
}

const FRAMES = 150;
/** A screen that holds the input for longer is playing its entrance. */
const OPENING_FRAMES = 8;
const STEP = 1 / 60;
const ROW = 130;

const canvas = document.querySelector('canvas') as HTMLCanvasElement;
const run = startGame(createBrowserPlatform(canvas, prefabs).assets, { canvas });
const { engine } = run;

/**
 * Waits until the last picture is on the screen: without a graphics device the processor draws it, and takes that time
 * from whatever else runs.
 */
async function quiet(): Promise<void> {
  canvas.getContext('webgl2')?.readPixels(0, 0, 1, 1, 6408, 5121, new Uint8Array(4));
  for (let pictures = 0; pictures < 3; pictures++) await new Promise(requestAnimationFrame);
}

/** Plays a frame, after what the player does, and gives the time of both. */
async function play(act?: () => unknown): Promise<FrameTime> {
  await quiet();
  takeUploadTime();
  const start = performance.now();
  act?.();
  run.platform.advance(STEP * 1000);
  engine.step(STEP);
  await null; // screens are made between two frames
  const whole = performance.now() - start;
  return { script: whole - takeUploadTime(), whole };
}

/** Lets a second pass that nobody looks at. */
function rest(): void {
  if (!screen) return;
  screen.draw = () => {};
  for (let time = 0; time < 1; time += STEP) engine.step(STEP);
  Reflect.deleteProperty(screen, 'draw');
}

/** Opens a screen and plays on until the player can use it; gives the longest frame. */
async function open(name: string): Promise<FrameTime> {
  // A screen that has to wait for evicted pictures would be made between two of the frames that are timed.
  await game.restore(AD.Path.PrefabView + name.split('-')[0]);
  // What a sample does to the record beforehand is not the screen's work.
  void screens[name]();
  const frames = [await play()];
  do frames.push(await play());
  while (GViewTop.instance?.m_ndBlock.active && frames.length < OPENING_FRAMES);
  const longest = (key: keyof FrameTime) => Math.max(...frames.map((frame) => frame[key]));
  return { script: longest('script'), whole: longest('whole') };
}

async function close(): Promise<void> {
  destroyScreens();
  rest();
  await play();
}

await openScreen();
const takeUploadTime = watchUploads(canvas.getContext('webgl2') as WebGL2RenderingContext);
await openTown(run);
await play();
const game = await assets.loadBundle(AD.BundleName.Game);
await Promise.all([game.loadDir(AD.Path.PrefabView, AssetType.Prefab), game.loadDir('texture/ui/', AssetType.Frame)]);
rest();

const times: ScreenTimes = { opening: {}, scrolling: [] };
const views = Object.keys(screens).filter((name) => /^View\w+$/.test(name));
for (const name of [...views, 'ViewBag-full']) {
  times.opening[name] = await open(name);
  rest();
  await close();
}

await open('ViewBag-full');
rest();
const { width, height } = engine.visibleSize;
for (let frame = 0; frame < FRAMES; frame++) {
  times.scrolling.push(await play(() => input().wheel(width / 2, height / 2, 0, -ROW)));
}
window.screenTimes = times;
