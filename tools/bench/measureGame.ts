/*
 * Measures the real game in a browser, through the functions that its page offers as
 * `window.bench`. Both measurements open the page by way of `inGame`, run the bench inside it and
 * turn the returned numbers into figures. The fight is also set against the model battle on the
 * bare libraries, whose page needs a second server.
 */
import type { Browser, Page } from 'playwright-core';
import type { Figure } from './Figure.ts';
import { playBattle, ROUNDS } from './measureBattles.ts';
import { quantile } from './quantile.ts';
import { servePage } from './servePage.ts';
import { visit } from './visit.ts';

const WARM_UP = 120;
const FRAMES = 180;
const THROTTLED_FRAMES = 500;

async function inGame(browser: Browser, look: (page: Page) => Promise<Figure[]>): Promise<Figure[]> {
  const server = await servePage('game');
  try {
    return await visit(browser, server.address, async (page) => {
      // The script has the same work at any size, and drawing without a graphics device is four times as quick.
      await page.setViewportSize({ width: 360, height: 640 });
      // The page sets `window.bench` last, after its screen is open, so nothing may be called
      // before.
      await page.waitForFunction(() => window.bench);
      return look(page);
    });
  } finally {
    await server.close();
  }
}

/** The largest real fight, beside the model battle on the bare libraries. */
export async function measureFight(browser: Browser): Promise<Figure[]> {
  const reference = await servePage('battle');
  const measure = async (page: Page): Promise<Figure[]> => {
    let drawCalls = 0;
    const play = async (count: number, inTurn = false) => {
      const frames = await page.evaluate((run) => window.bench.playFight(run.count, run), { count, inTurn });
      // The highest count is kept over all calls of `play`, so the warm-up and the throttled
      // frames count here, though the warm-up's times are dropped.
      drawCalls = Math.max(drawCalls, ...frames.map((frame) => frame.drawCalls));
      return frames.map(({ time }) => time);
    };
    // This creates the fight that `playFight` goes on with, so it has to come first.
    await page.evaluate(() => window.bench.startFight());
    await play(WARM_UP);
    const ours: number[] = [];
    const bare: number[] = [];
    // Each round gives one median for either side, and the median of these counts. With 5, 6 and 9
    // ms against a bare 3 ms, the time is 6 ms and the ratio 2, below the limit of 2.5.
    for (let round = 0; round < ROUNDS; round++) {
      ours.push(quantile(await play(FRAMES), 0.5));
      bare.push(await playBattle(browser, reference.address, 'reference', 1));
    }
    const debuggerSession = await page.context().newCDPSession(page);
    // The throttling stays on for the page, so it comes after the rounds that are compared.
    await debuggerSession.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    // Of 500 frames, about five may be slower than this.
    const throttled = quantile(await play(THROTTLED_FRAMES, true), 0.99);
    const time = quantile(ours, 0.5);
    return [
      { name: '10 heroes against 35 foes, script in a frame', value: time, unit: 'ms' },
      { name: '  against the bare libraries', value: time / quantile(bare, 0.5), unit: '×', atMost: 2.5 },
      { name: '  99th percentile on a processor 4 times slower', value: throttled, unit: 'ms' },
      { name: '  most draw calls', value: drawCalls, unit: '', atMost: 30 },
    ];
  };
  try {
    return await inGame(browser, measure);
  } finally {
    await reference.close();
  }
}

export const measureTravel = (browser: Browser): Promise<Figure[]> =>
  inGame(browser, async (page) => {
    const { townBytes, stops } = await page.evaluate(() => window.bench.travel());
    // Each key is searched by itself, so the longest script and the longest whole task may come
    // from different maps.
    const most = (key: 'script' | 'whole' | 'bytes') => Math.max(...stops.map((stop) => stop[key]));
    return [
      { name: 'Changing the map, script in the longest frame', value: most('script'), unit: 'ms' },
      { name: '  with the upload of pictures', value: most('whole'), unit: 'ms' },
      { name: 'Decoded pictures in the town', value: townBytes / 1e6, unit: 'MB', atMost: 160 },
      { name: 'Decoded pictures on a tour of all worlds, most', value: most('bytes') / 1e6, unit: 'MB', atMost: 160 },
    ];
  });
