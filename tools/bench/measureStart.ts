import type { Browser, Page } from 'playwright-core';
import { serveWithServer } from '../serveWithServer.ts';
import type { Figure } from './Figure.ts';
import { quantile } from './quantile.ts';
import { visit } from './visit.ts';

const VISITS = 3;

/** How the game starts from the local server in a browser that has never seen it. */
interface Start {
  /** Compressed script that came before the first picture, in KB. */
  script: number;
  /** Seconds from the address to the game's first picture, and to the first playable map. */
  picture: number;
  playable: number;
  /** MB transferred until then, music aside. */
  transferred: number;
  /** KB of the same files that a second start transfers again, the page and the server's replies aside. */
  transferredAgain: number;
}

/** Waits for the first playable map, and tells when it came and which downloads had begun by then. */
async function untilPlayable(page: Page) {
  await page.waitForFunction(() => performance.getEntriesByName('playable').length > 0);
  return page.evaluate(() => {
    const [{ startTime: playable }] = performance.getEntriesByName('playable');
    const [{ startTime: picture }] = performance.getEntriesByName('drawn');
    const downloads = (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ startTime }) => startTime < playable)
      .map(({ name, transferSize }) => ({ name, transferSize }));
    return { picture, playable, downloads };
  });
}

const bytesOf = (downloads: { name: string; transferSize: number }[], without: RegExp) =>
  downloads.filter(({ name }) => !without.test(name)).reduce((sum, { transferSize }) => sum + transferSize, 0);

export async function measureStart(browser: Browser): Promise<Figure[]> {
  const server = await serveWithServer();
  const starts: Start[] = [];
  try {
    for (let i = 0; i < VISITS; i++) {
      const start = await visit(browser, server.address, async (page, scriptSize) => {
        const { picture, playable, downloads } = await untilPlayable(page);
        const script = await scriptSize(picture);
        await page.goto(server.address);
        const again = await untilPlayable(page);
        const repeated = again.downloads.filter(({ name }) => downloads.some((first) => first.name === name));
        return {
          script: script / 1000,
          picture: picture / 1000,
          playable: playable / 1000,
          transferred: bytesOf(downloads, /\/bgm_/) / 1e6,
          transferredAgain: bytesOf(repeated, /\/api\//) / 1000,
        };
      });
      starts.push(start);
    }
  } finally {
    await server.close();
  }
  const middle = (key: keyof Start) =>
    quantile(
      starts.map((start) => start[key]),
      0.5,
    );
  return [
    { name: 'Script before the first picture, compressed', value: middle('script'), unit: 'KB', atMost: 400 },
    { name: 'First picture', value: middle('picture'), unit: 's' },
    { name: 'First map playable', value: middle('playable'), unit: 's' },
    { name: 'Transferred until then, music aside', value: middle('transferred'), unit: 'MB', atMost: 3.5 },
    { name: 'Files transferred by a second start', value: middle('transferredAgain'), unit: 'KB', atMost: 1 },
  ];
}
