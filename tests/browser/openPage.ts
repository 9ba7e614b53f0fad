import type { Browser, BrowserContext, BrowserContextOptions, Page } from 'playwright-core';
import { afterAll, afterEach, expect, inject } from 'vitest';
import { launchBrowser } from '../../tools/browser.ts';

let browser: Promise<Browser> | undefined;

/** Errors that no page code caught. A test that wants one takes it out; any other fails its test. */
const pageErrors: string[] = [];

interface Visit extends BrowserContextOptions {
  /** Changes the browser before the page opens. */
  prepare?(context: BrowserContext): Promise<unknown>;
}

/**
 * Opens a path of the game as it ships, or of its source, in a browser that has never seen it. The window is a phone's,
 * unless the visit says otherwise.
 */
export async function openPage(
  from: 'game' | 'online' | 'pages',
  path = '',
  { prepare, ...options }: Visit = {},
): Promise<Page> {
  browser ??= launchBrowser();
  const context = await (await browser).newContext({ viewport: { width: 360, height: 640 }, ...options });
  await prepare?.(context);
  const page = await context.newPage();
  page.on('pageerror', (error) => pageErrors.push(error.stack ?? error.message));
  await page.goto(inject(from) + path);
  return page;
}

export const untilPlayable = (page: Page) =>
  page.waitForFunction(() => performance.getEntriesByName('playable').length > 0, null, { timeout: 120_000 });

afterEach(async () => {
  for (const context of (await browser)?.contexts() ?? []) await context.close();
  expect(pageErrors.splice(0)).toEqual([]);
});

afterAll(async () => (await browser)?.close());
