/*
 * Reports how long the game's screens take to open and to scroll. The page does the measuring
 * itself and leaves its results in `window.screenTimes`; this side waits for them, sorts the
 * openings and picks the figures.
 */
import type { Browser } from 'playwright-core';
import type { Figure } from './Figure.ts';
import { servePage } from './servePage.ts';
import { visit } from './visit.ts';

/**
 * Ten minutes in milliseconds, since the page sets its times only once and the wait covers
 * whatever it does before.
 */
const LONGEST = 600_000;
const SLOWEST_SHOWN = 5;

export async function measureScreens(browser: Browser): Promise<Figure[]> {
  const server = await servePage('screens');
  try {
    return await visit(browser, server.address, async (page) => {
      const times = await (
        await page.waitForFunction(() => window.screenTimes, null, { timeout: LONGEST })
      ).jsonValue();
      if (!times) throw new Error('The page told no times.');
      const slowestFirst = Object.entries(times.opening).sort(([, a], [, b]) => b.script - a.script);
      // The page has to use this very key, or there is no entry to read the script time from.
      const bag = times.opening['ViewBag-full'];
      const scrolling = Math.max(...times.scrolling.map(({ script }) => script));
      // Taken over all screens, not just those shown, and the slowest with uploads need not be the
      // slowest by script.
      const withUploads = Math.max(...slowestFirst.map(([, { whole }]) => whole));
      return [
        ...slowestFirst.slice(0, SLOWEST_SHOWN).map(([name, { script }]) => ({
          name: `Opening ${name}, longest frame`,
          value: script,
          unit: 'ms',
        })),
        { name: `  the slowest of ${slowestFirst.length} with picture uploads`, value: withUploads, unit: 'ms' },
        { name: 'Opening a bag of 1,000 pieces', value: bag.script, unit: 'ms' },
        { name: 'Scrolling it, longest frame', value: scrolling, unit: 'ms' },
      ];
    });
  } finally {
    await server.close();
  }
}
