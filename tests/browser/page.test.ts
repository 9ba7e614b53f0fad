import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, inject, it, onTestFinished } from 'vitest';
import { openPage, untilPlayable } from './openPage.ts';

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

it('does not mind that scripts which the host has added are blocked', async () => {
  const added = '<script src="counter.js"></script><script type="module" src="counter.js"></script>';
  const page = await openPage('game', '', {
    async prepare(context) {
      await context.route(/\/$/, async (route) => {
        const response = await route.fetch();
        await route.fulfill({ response, body: (await response.text()).replace('</head>', `${added}$&`) });
      });
      await context.route('**/counter.js', (route) => route.abort());
    },
  });
  await page.waitForFunction(() => performance.getEntriesByName('drawn').length > 0);
  expect(await page.locator('script[src="counter.js"]').count()).toBe(2);
  expect(await page.locator('.message').textContent()).toBe('');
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

it('gets every script in the end, although the browser has kept the answer that it is missing', {
  timeout: 200_000,
}, async () => {
  const asked = new Set<string>();
  const host = createServer(async ({ url = '' }, response) => {
    const answer = await fetch(new URL(url, inject('game')));
    const isScript = url.endsWith('.js');
    const isLost = isScript && !asked.has(url);
    asked.add(url);
    response.writeHead(isLost ? 404 : answer.status, {
      'Content-Type': answer.headers.get('Content-Type') ?? '',
      'Cache-Control': isScript ? 'max-age=31536000, immutable' : 'no-cache',
    });
    response.end(Buffer.from(await answer.arrayBuffer()));
  }).listen(0, '127.0.0.1');
  await once(host, 'listening');
  onTestFinished(() => void host.close());

  const page = await openPage('game', 'third-party-notices.txt');
  await page.goto(`http://127.0.0.1:${(host.address() as AddressInfo).port}`);
  await expect.poll(() => page.locator('.message').textContent()).toContain('load the page again');
  await page.reload();
  await untilPlayable(page);
  expect(asked.size).toBeGreaterThan(100);
});

it('offers the new build when a file of the old one is gone', async () => {
  let visits = 0;
  const page = await openPage('game', '', {
    prepare: async (context) => {
      await context.route(/itemInfo-[^/]+\.js/, (route) => route.fulfill({ status: 404 }));
      await context.route(/\/$/, async (route) => {
        const response = await route.fetch();
        // The host puts a script of its own before the game's.
        const body = (await response.text()).replace('<head>', '$&<script type="module" src="counter.js"></script>');
        await route.fulfill({ response, body: visits++ === 0 ? body : body.replace('code/index-', '$&new-') });
      });
    },
  });
  await expect.poll(() => page.getByRole('alertdialog').textContent()).toContain('newer version');
  await page.getByRole('button', { name: 'Update' }).click();
  await page.locator('script[src*="index-new-"]').waitFor({ state: 'attached' });
});
