import { expect, it } from 'vitest';
import { openPage } from './openPage.ts';

it('draws the game as it ships', async () => {
  const page = await openPage('game');
  await page.waitForFunction(() => performance.getEntriesByName('first-contentful-paint').length > 0);
  const canvas = await page.locator('canvas').boundingBox();
  expect(canvas).toEqual({ x: 0, y: 0, width: 360, height: 640 });
});

it('tells the player when its script does not arrive', async () => {
  const page = await openPage('game', '', { prepare: (context) => context.route('**/*.js', (route) => route.abort()) });
  await expect.poll(() => page.locator('.message').textContent()).toContain('could not be loaded');
});

it('tells the player when the browser cannot draw', async () => {
  const page = await openPage('game', '', {
    prepare: (context) =>
      context.addInitScript(() => Object.assign(HTMLCanvasElement.prototype, { getContext: () => null })),
  });
  await expect.poll(() => page.getByRole('alertdialog').textContent()).toContain('cannot draw');
});
