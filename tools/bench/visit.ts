import { gzipSync } from 'node:zlib';
import type { Browser, Page, Response } from 'playwright-core';

const LONGEST_WAIT = 60_000;

/** Tells how many compressed bytes of script had come when the page was so many milliseconds old. */
type ScriptSize = (milliseconds: number) => Promise<number>;

/** Opens an address in a browser that has never seen it, and gives what `look` finds there. */
export async function visit<T>(
  browser: Browser,
  address: string,
  look: (page: Page, scriptSize: ScriptSize) => Promise<T>,
): Promise<T> {
  const context = await browser.newContext({ viewport: { width: 720, height: 1280 } });
  context.setDefaultTimeout(LONGEST_WAIT);
  try {
    // The browser would list only the first 250 downloads.
    await context.addInitScript(() => performance.setResourceTimingBufferSize(10_000));
    const page = await context.newPage();
    const scripts = new Map<string, Response>();
    page.on('response', (response) => {
      if (/javascript|wasm/.test(response.headers()['content-type'] ?? '')) scripts.set(response.url(), response);
    });
    const scriptSize: ScriptSize = async (milliseconds) => {
      const names = await page.evaluate(
        (moment) =>
          (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
            .filter(({ responseEnd }) => responseEnd <= moment)
            .map(({ name }) => name),
        milliseconds,
      );
      const loaded = [...new Set(names)].flatMap((name) => scripts.get(name) ?? []);
      const bodies = await Promise.all(loaded.map((response) => response.body()));
      return bodies.reduce((sum, body) => sum + gzipSync(body).length, 0);
    };
    const failed = new Promise<never>((_, reject) => page.on('pageerror', reject));
    const looking = page.goto(address, { waitUntil: 'commit' }).then(() => look(page, scriptSize));
    return await Promise.race([looking, failed]);
  } finally {
    await context.close();
  }
}
