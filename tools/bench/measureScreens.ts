import type { Browser } from 'playwright-core';
import type { Figure } from './Figure.ts';
import { servePage } from './servePage.ts';
import { visit } from './visit.ts';

export async function measureScreens(browser: Browser): Promise<Figure[]> {
  const server = await servePage('screens');
  try {
    return await visit(browser, server.address, async (page) => {
      const times = await (await page.waitForFunction(() => window.screenTimes)).jsonValue();
      if (!times) throw new Error('The page told no times.');
      return [
        { name: 'Opening a screen, longest frame', value: Math.max(...times.opening), unit: 'ms', atMost: 50 },
        { name: 'Scrolling 2,000 rows, longest frame', value: Math.max(...times.scrolling), unit: 'ms', atMost: 8 },
      ];
    });
  } finally {
    await server.close();
  }
}
