import { expect, it } from 'vitest';
import { openPage, untilPlayable } from './openPage.ts';

declare const channelPage: typeof import('./channelPage.ts').channelPage;

const TIMEOUT = 120_000;

it.each([
  { kind: 'a store', channel: 30, signIn: 'btn_login' },
  { kind: 'a mini-game', channel: 1 },
  { kind: "a publisher's mini-game", channel: 50 },
])('starts the build of $kind, and its ad pays when it is sat out', { timeout: TIMEOUT }, async (build) => {
  const page = await openPage('pages', `tests/browser/channel.html?channel=${build.channel}`);
  if (build.signIn) {
    const find = () => page.evaluate((name) => channelPage.find(name), build.signIn);
    await expect.poll(find, { timeout: TIMEOUT }).toBeDefined();
    // The button is there before the page takes touches.
    for (let place = await find(); place; place = await find())
      await page.mouse.click(place.x, place.y, { delay: 200 });
  }
  await untilPlayable(page);
  expect(await page.evaluate(() => channelPage.channel())).toBe(build.channel);
  expect(await page.evaluate(() => channelPage.showAd())).toBe(true);
});

it('opens the game from the shell', { timeout: TIMEOUT }, async () => {
  const page = await openPage('game', 'shell.html');
  await page.waitForURL((address) => address.pathname === '/');
  await untilPlayable(page);
});
