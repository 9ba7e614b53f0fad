import { mkdirSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import { GD } from '../../src/base/define/GD.ts';
import { serveGame } from '../serve.ts';
import { type RemoteBrowser, startFirefox, startWebKit } from './remoteBrowsers.ts';

const BROWSERS = { webkit: startWebKit, firefox: startFirefox };

const LONGEST_START = 120;

const READ_RECORD = "return JSON.parse(localStorage.getItem('QV_VESK_GAME_202306') ?? 'null')";
const IS_PLAYABLE = "return performance.getEntriesByName('playable').length > 0";

/** What the checks need of the stored record. */
interface Stored {
  firstLogin: number;
  resItem: (number | null)[];
}

async function untilPlayable(browser: RemoteBrowser): Promise<number> {
  const start = performance.now();
  const seconds = () => (performance.now() - start) / 1000;
  while (!(await browser.read<boolean>(IS_PLAYABLE))) {
    if (seconds() > LONGEST_START) throw new Error(`not playable after ${LONGEST_START} s`);
    await pause(250);
  }
  return Math.round(seconds());
}

/** Answers what is said at the first lantern, and walks to the foes beside it. */
async function fight(browser: RemoteBrowser): Promise<void> {
  const { width, height } = await browser.read<{ width: number; height: number }>(
    'return { width: innerWidth, height: innerHeight }',
  );
  for (let tap = 0; tap < 20; tap++) {
    await browser.click(Math.round(width / 2), Math.round(height * 0.74));
    await pause(500);
  }
  await browser.holdKey('d', 1700);
  await pause(12_000);
}

async function tryBrowser(name: keyof typeof BROWSERS, address: string): Promise<void> {
  const browser = await BROWSERS[name]();
  try {
    await browser.open(address);
    const first = await untilPlayable(browser);
    await fight(browser);
    await browser.savePicture(`shots/${name}-fight.png`);
    // The game saves when its page is left.
    await browser.open(`${address}icon.png`);
    const stored = await browser.read<Stored | null>(READ_RECORD);
    if (!stored?.resItem[GD.ItemId.Exp]) throw new Error('no beaten foe was saved');
    await browser.open(address);
    const second = await untilPlayable(browser);
    await pause(2000);
    await browser.savePicture(`shots/${name}-second.png`);
    const { firstLogin } = await browser.read<Stored>(READ_RECORD);
    if (firstLogin !== stored.firstLogin) throw new Error('the second start began a new game');
    console.log(`✓ ${name}: playable after ${first} s, fought and saved; again after ${second} s`);
  } finally {
    browser.close();
  }
}

/** Plays the start of the shipped game in browsers with other engines than Chromium's. They have to be installed. */
export async function playInBrowsers(...names: string[]): Promise<boolean> {
  mkdirSync('shots', { recursive: true });
  const server = await serveGame();
  let isSound = true;
  for (const name of Object.keys(BROWSERS) as (keyof typeof BROWSERS)[]) {
    if (names.length > 0 && !names.includes(name)) continue;
    await tryBrowser(name, server.address).catch((error: Error) => {
      isSound = false;
      console.error(`✗ ${name}: ${error.message}`);
    });
  }
  await server.close();
  return isSound;
}
