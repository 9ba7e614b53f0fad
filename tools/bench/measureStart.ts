import type { Browser } from 'playwright-core';
import { serveBuild } from '../serve.ts';
import { quantile } from './quantile.ts';
import { visit } from './visit.ts';

const VISITS = 3;

/** How the game as it ships starts in a browser that has never seen it. */
export interface Start {
  /** Compressed script that came before the first picture, in KB. */
  script: number;
  /** Seconds from the address to the first picture, and to the town. */
  picture: number;
  town: number;
}

export async function measureStart(browser: Browser): Promise<Start> {
  const server = await serveBuild();
  const starts: Start[] = [];
  try {
    for (let i = 0; i < VISITS; i++) {
      const start = await visit(browser, server.address, async (page, scriptSize) => {
        const moments = await page.waitForFunction(() => {
          const [picture] = performance.getEntriesByName('first-contentful-paint');
          const [town] = performance.getEntriesByName('scene game');
          return picture && town && { picture: picture.startTime, town: town.startTime };
        });
        const { picture, town } = (await moments.jsonValue()) as { picture: number; town: number };
        return { script: (await scriptSize(picture)) / 1000, picture: picture / 1000, town: town / 1000 };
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
  return { script: middle('script'), picture: middle('picture'), town: middle('town') };
}
