import type { Route } from 'playwright-core';
import { expect, it } from 'vitest';
import { openPage } from './openPage.ts';

it('draws the game as it ships', async () => {
  const page = await openPage('game');
  await page.waitForFunction(() => performance.getEntriesByName('drawn').length > 0);
  const canvas = await page.locator('canvas').boundingBox();
  expect(canvas).toEqual({ x: 0, y: 0, width: 360, height: 640 });
  expect(await page.getByRole('img').count()).toBe(0);
});

it('shows something before its script, and tells the player when that does not arrive', async () => {
  const page = await openPage('game', '', { prepare: (context) => context.route('**/*.js', (route) => route.abort()) });
  expect(await page.getByRole('img').count()).toBe(1);
  await expect.poll(() => page.locator('.message').textContent()).toContain('could not be loaded');
});

it.each([
  ['en-US', 'needs Chrome 110'],
  ['zh-Hans-SG', '版本过旧'],
  ['zh-TW', '版本過舊'],
])('tells a player in %s that the browser is too old, and does not start there', async (locale, text) => {
  const page = await openPage('game', '', {
    locale,
    prepare: (context) => context.addInitScript(() => Reflect.deleteProperty(Array.prototype, 'toSpliced')),
  });
  await expect.poll(() => page.locator('.message').textContent()).toContain(text);
  expect(await page.locator('canvas, svg, script[type=module]').count()).toBe(0);
});

it('tells the player when the browser cannot draw', async () => {
  const page = await openPage('game', '', {
    prepare: (context) =>
      context.addInitScript(() => Object.assign(HTMLCanvasElement.prototype, { getContext: () => null })),
  });
  await expect.poll(() => page.getByRole('alertdialog').textContent()).toContain('cannot draw');
});

it('gets the code of screens also when it did not arrive at first', async () => {
  const lost = new Set<string>();
  const loseOnce = (route: Route) => {
    const address = route.request().url();
    if (lost.has(address)) return route.continue();
    lost.add(address);
    return route.abort();
  };
  const page = await openPage('game', '', {
    prepare: (context) => context.route(/(itemInfo|cpt)-[^/]+\.js/, loseOnce),
  });
  await expect.poll(() => lost.size).toBe(2);
  // Written as a text, since tests may not import what only the page has.
  const load = [...lost].map((address) => `import('${address}')`).join();
  expect(await page.evaluate(`Promise.all([${load}]).then((modules) => modules.length)`)).toBe(2);
});

it('offers the new build when a file of the old one is gone', async () => {
  let visits = 0;
  const page = await openPage('game', '', {
    prepare: async (context) => {
      await context.route(/itemInfo-[^/]+\.js/, (route) => route.fulfill({ status: 404 }));
      await context.route(/\/$/, (route) => (visits++ === 0 ? route.continue() : route.fulfill({ body: 'New build' })));
    },
  });
  await expect.poll(() => page.getByRole('alertdialog').textContent()).toContain('newer version');
  await page.getByRole('button', { name: 'Update' }).click();
  await page.getByText('New build').waitFor();
});
