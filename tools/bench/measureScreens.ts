import type { Browser } from 'playwright-core';
import { servePage } from './servePage.ts';
import { visit } from './visit.ts';

/** Milliseconds of script in the worst case. */
export interface ScreenTime {
  /** For the longest frame while a screen opens that has been loaded. */
  opening: number;
  /** For a frame in which a long list is scrolled. */
  scrolling: number;
}

export async function measureScreens(browser: Browser): Promise<ScreenTime> {
  const server = await servePage('screens');
  try {
    return await visit(browser, server.address, async (page) => {
      const times = await (await page.waitForFunction(() => window.screenTimes)).jsonValue();
      if (!times) throw new Error('The page told no times.');
      return { opening: Math.max(...times.opening), scrolling: Math.max(...times.scrolling) };
    });
  } finally {
    await server.close();
  }
}
