import { expect, it } from 'vitest';
import { openPage } from './openPage.ts';
import type { BrowserTouch } from './tutorialPage.ts';

it('a new player reaches the town by real touches', { timeout: 240_000 }, async () => {
  const page = await openPage('pages', 'tests/browser/tutorial.html', { hasTouch: true });
  const touchScreen = await page.context().newCDPSession(page);
  await page.exposeFunction('touch', ({ type, x, y }: BrowserTouch) =>
    touchScreen.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [{ x, y }] }),
  );
  await page.waitForFunction(() => 'playTutorial' in window);

  expect(await page.evaluate(() => window.playTutorial())).toBe(1000);
});
