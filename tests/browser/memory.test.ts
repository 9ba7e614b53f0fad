import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { openPage } from './openPage.ts';

/** The notice board's picture, which lies on an atlas page that the town does not use. */
const PICTURE = { x: 60, y: 260, width: 240, height: 160 };

/** Runs code with the game's modules in scope. It is a string, since the test runner would rewrite the imports. */
const run = <T>(page: Page, code: string): Promise<T> =>
  page.evaluate(`(async () => {
    const { decodedPageBytes } = await import('/src/engine/index.ts');
    const { residentPages } = await import('/src/engine/assets/AtlasPage.ts');
    const { GViewTop } = await import('/src/screens/GViewTop.ts');
    const { screens } = await import('/src/dev/screens.ts');
    ${code}
  })()`);

it('evicts atlas pages that are not drawn, and draws them the same afterwards', async () => {
  const page = await openPage('pages', 'src/dev/shot.html?name=ViewNotice');
  await page.waitForFunction(() => window.outcome === '', null, { timeout: 0 });
  const picture = () => page.screenshot({ clip: PICTURE });
  const before = await picture();
  const opened = await run<number>(page, 'await playOn(35); return decodedPageBytes()');
  const closed = await run<number>(
    page,
    'GViewTop.instance.gonggaoUI.destroyChildren(); await playOn(35); return decodedPageBytes()',
  );
  expect(closed).toBeLessThan(opened);

  await run(page, 'screens.ViewNotice(); await playOn(2)');
  expect((await picture()).equals(before), 'decoded in the background').toBe(true);
  await run(page, 'for (const atlas of residentPages.values()) atlas.evict(); await playOn(0.1)');
  expect((await picture()).equals(before), 'decoded on the spot').toBe(true);
}, 180_000);
