import type { Browser } from 'playwright-core';
import type { Figure } from './Figure.ts';
import { quantile } from './quantile.ts';
import { servePage } from './servePage.ts';
import { visit } from './visit.ts';

const WARM_UP = 120;
const FRAMES = 180;
const SCALES = [1, 3];
/** Rounds go from page to page, so that a busy moment of the machine falls on all of them. Their median counts. */
export const ROUNDS = 3;

/** The median milliseconds of script in a frame of the model battle, as one of the files in pages/ plays it. */
export const playBattle = (browser: Browser, address: string, page: string, scale: number): Promise<number> =>
  visit(browser, `${address}?page=${page}&scale=${scale}`, async (tab) => {
    const frames = WARM_UP + FRAMES;
    await tab.waitForFunction((count) => (window.timing?.frames.length ?? 0) >= count, frames, { polling: 250 });
    return quantile((await tab.evaluate(() => window.timing?.frames ?? [])).slice(WARM_UP, frames), 0.5);
  });

/** The engine beside the same battle on a bare drawing and a bare physics library. */
export async function measureBattles(browser: Browser): Promise<Figure[]> {
  const server = await servePage('battle');
  const figures: Figure[] = [];
  try {
    for (const scale of SCALES) {
      const times: Record<string, number[]> = { ours: [], reference: [] };
      for (let round = 0; round < ROUNDS; round++) {
        for (const page in times) times[page].push(await playBattle(browser, server.address, page, scale));
      }
      const [ours, bare] = [quantile(times.ours, 0.5), quantile(times.reference, 0.5)];
      figures.push(
        { name: `Model battle x${scale}, script in a frame`, value: ours, unit: 'ms' },
        { name: '  against the bare libraries', value: ours / bare, unit: '×', atMost: 1 },
      );
    }
  } finally {
    await server.close();
  }
  return figures;
}
