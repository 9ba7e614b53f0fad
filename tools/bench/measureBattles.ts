import { readdirSync } from 'node:fs';
import { parse } from 'node:path';
import type { Browser } from 'playwright-core';
import { quantile } from './quantile.ts';
import { servePage } from './servePage.ts';
import { visit } from './visit.ts';

const WARM_UP = 120;
const FRAMES = 300;
export const SCALES = [1, 3];

/** Script time of a frame in milliseconds. */
export interface FrameTime {
  median: number;
  slow: number;
}

/** Pages that play the battle. */
export const battlePages = readdirSync('tools/bench/pages').map((file) => parse(file).name);

/**
 * Takes the time of the battle on each page at each scale. The rounds go from page to page, so that a busy moment of the
 * machine falls on all of them; the median of the rounds counts.
 */
export async function measureBattles(browser: Browser, rounds: number): Promise<Map<string, FrameTime>> {
  const server = await servePage('battle');
  const play = (page: string, scale: number, frames: number): Promise<FrameTime> =>
    visit(browser, `${server.address}?page=${page}&scale=${scale}`, async (tab) => {
      await tab.waitForFunction((count) => (window.timing?.frames.length ?? 0) >= count, frames, { polling: 250 });
      const times = (await tab.evaluate(() => window.timing?.frames ?? [])).slice(WARM_UP, WARM_UP + FRAMES);
      return { median: quantile(times, 0.5), slow: quantile(times, 0.95) };
    });
  try {
    // The first page wakes the browser's drawing process and does not count.
    await play(battlePages[0], 1, 1);
    const results = new Map<string, FrameTime[]>();
    for (let round = 0; round < rounds; round++) {
      for (const scale of SCALES) {
        for (const page of battlePages) {
          const name = `${page} x${scale}`;
          results.set(name, [...(results.get(name) ?? []), await play(page, scale, WARM_UP + FRAMES)]);
        }
      }
    }
    const middle = (times: FrameTime[], key: keyof FrameTime) =>
      quantile(
        times.map((time) => time[key]),
        0.5,
      );
    return new Map(
      [...results].map(([name, times]) => [name, { median: middle(times, 'median'), slow: middle(times, 'slow') }]),
    );
  } finally {
    await server.close();
  }
}
