// shot.html?name=ViewForge&lang=zh shows a prefab, a screen or a map as it looks when it has come to rest.

import { prefabs } from 'virtual:prefabs';
import {
  AssetType,
  assets,
  createBrowserPlatform,
  type Engine,
  instantiate,
  type Node,
  openScreen,
  screen,
} from '../engine/index.ts';
import { hearFaults } from './hearFaults.ts';
import { findOpenLayoutFaults } from './layoutFaults.ts';
import { nearNames } from './nearNames.ts';
import { openers } from './openers.ts';
import { SampleTour } from './SampleTour.ts';
import { screens } from './screens.ts';
import { FRAME, startGame } from './startGame.ts';

declare global {
  interface Window {
    /** What came of the picture: "" when it can be taken, else what is wrong. */
    outcome?: string;
    /** Lets so many seconds pass and draws the next picture. */
    playOn(seconds: number): Promise<void>;
    /** Exists when the page was opened with the name "all". */
    tour: SampleTour;
    /** Opens a sample of the tour and draws it. */
    showSample(sample: string): Promise<void>;
  }
}

const LANGUAGES: Record<string, string> = { en: 'en-us', zh: 'zh-cn', tw: 'zh-tw' };
/** Seconds until whatever opens has opened. */
const OPENING = 2;

const nameOf = (place: string) => place.slice(place.lastIndexOf('/') + 1);

/** Makes a prefab, found by its name, its path, or its path with the bundle in front. Screens and maps are prefabs. */
async function make(wanted: string): Promise<Node> {
  const places = Object.keys(platform.assets.prefabs);
  const place = places.find((known) => `/${known}`.endsWith(`/${wanted}`));
  if (!place) {
    const near = nearNames(wanted, [...Object.keys(screens), ...places.map(nameOf)]);
    throw new Error(`There is no "${wanted}".${near.length > 0 ? ` Did you mean ${near.join(', ')}?` : ''}`);
  }
  const slash = place.indexOf('/');
  const bundle = await assets.loadBundle(place.slice(0, slash));
  return instantiate(await bundle.load(place.slice(slash + 1), AssetType.Prefab));
}

/** Puts a thing in the middle of the screen, smaller if it is larger than that. */
function show(thing: Node, { scene, visibleSize }: Engine): void {
  scene.addChild(thing);
  const { width, height } = visibleSize;
  thing.scale *= Math.min(1, width / (thing.width || 1), height / (thing.height || 1));
  const box = thing.boundingBox;
  thing.x += width / 2 - box.x - box.width / 2;
  thing.y += height / 2 - box.y - box.height / 2;
}

/** What went wrong and in which of the game's functions. Their lines would be those of the compiled code. */
function describe(error: unknown): string {
  if (!(error instanceof Error)) return String(error);
  const calls = [
    ...(error.stack ?? '').matchAll(/^ +at (?:async )?(\S+) \(\w+:\/\/[^/]+\/(src\/(?!engine|dev)[^?:]+)/gm),
  ];
  return [error.message, ...calls.map(([, name, file]) => `  in ${name}, ${file}`)].join('\n');
}

const wanted = new URLSearchParams(location.search);
const name = wanted.get('name') ?? '';
const canvas = document.querySelector('canvas');
if (!canvas) throw new Error('The page has no canvas.');
const { assets: source, page } = createBrowserPlatform(canvas, prefabs);
const language = LANGUAGES[wanted.get('lang') ?? 'en'];
const run = startGame(source, { canvas, page, language });
const { engine, platform, play } = run;

// The game goes on without a screen that does not open; there is nothing to picture then.
let failure: Error | undefined;
hearFaults((fault) => {
  if (fault instanceof Error) failure ??= fault;
});

/** Runs a step without drawing, which most machines that take pictures do slowly, then draws one frame. */
async function drawAfter(step: () => Promise<void>, shown = name): Promise<void> {
  window.outcome = undefined;
  try {
    if (!screen) throw new Error('This browser cannot draw the game.');
    screen.draw = () => {};
    await step();
    Reflect.deleteProperty(screen, 'draw');
    await play(FRAME);
    if (failure) throw failure;
    for (const fault of findOpenLayoutFaults()) console.error(`Layout of ${shown} (${language}): ${fault}`);
    window.outcome = '';
  } catch (error) {
    window.outcome = describe(error);
    failure = undefined;
  }
}

async function open(): Promise<void> {
  await play(0.1);
  if (name === 'fight') return (await import('./openFight.ts')).openFight(run, wanted);
  const opener = openers.find(({ opens }) => opens(name));
  if (opener) await opener.open(name, run);
  else show(await make(name), engine);
  await play(Number(wanted.get('after') ?? OPENING));
  if (name === 'all') window.tour = new SampleTour(run);
}

window.playOn = (seconds) => drawAfter(() => play(seconds - FRAME));
window.showSample = (sample) => drawAfter(() => window.tour.open(sample).then(() => play(OPENING)), sample);
await openScreen();
await drawAfter(open);
