import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { openPage, untilPlayable } from './openPage.ts';

const RECORD_KEY = 'QV_VESK_GAME_202306';
const TIMEOUT = 120_000;

const storedRecord = (page: Page): Promise<{ firstLogin: number; isNew: number; onlineSec: number } | null> =>
  page.evaluate((key) => JSON.parse(localStorage.getItem(key) ?? 'null'), RECORD_KEY);

const forgetRecord = (page: Page) => page.evaluate((key) => localStorage.removeItem(key), RECORD_KEY);

/** The files that came over the network. */
const fetchedFiles = (page: Page) =>
  page.evaluate(() =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ name, transferSize }) => transferSize > 0 && !name.includes('/api/'))
      .map(({ name }) => name),
  );

/** Gives the browser a clock three days ahead, so that a new record would have another first day. */
const DAYS_LATER = () => {
  const { now } = Date;
  Date.now = () => now() + 3 * 86_400_000;
};

it('offline, saves when the page closes and goes on with that record', { timeout: TIMEOUT }, async () => {
  const page = await openPage('game');
  await untilPlayable(page);
  const first = await storedRecord(page);
  expect(first).toMatchObject({ isNew: 0 });

  await forgetRecord(page);
  await page.addInitScript(DAYS_LATER);
  await page.reload();
  await untilPlayable(page);
  expect(await storedRecord(page)).toMatchObject({ firstLogin: first?.firstLogin, lDay: 2 });
});

it('online, a browser that has cleared its storage plays on and downloads no file again', {
  timeout: TIMEOUT,
}, async () => {
  const page = await openPage('online');
  const uploaded = page.waitForResponse('**/savedata/check_cheat', { timeout: TIMEOUT });
  await Promise.all([untilPlayable(page), uploaded]);
  const firstFiles = await fetchedFiles(page);
  expect(firstFiles).not.toEqual([]);

  await page.addInitScript(() => localStorage.clear());
  const download = page.waitForResponse('**/savedata/download', { timeout: TIMEOUT });
  await page.goto(page.url());
  expect(await (await download).text()).toContain('firstLogin');
  await untilPlayable(page);
  const fetched = (await fetchedFiles(page)).filter((file) => firstFiles.includes(file));
  expect(fetched).toEqual([]);
});

it('stops the older of two tabs, which saves at once and then never again', { timeout: TIMEOUT }, async () => {
  const older = await openPage('game');
  await untilPlayable(older);
  const before = await storedRecord(older);
  await older.waitForTimeout(3000);
  const newer = await older.context().newPage();
  // As a tab that was frozen may do before it sees that this one plays.
  await newer.goto(new URL('third-party-notices.txt', older.url()).href);
  await newer.evaluate((key) => localStorage.setItem(key, '{}'), RECORD_KEY);
  await expect.poll(() => storedRecord(newer)).toHaveProperty('firstLogin');

  // Without its assets the newer tab never gets to save a record of its own.
  await newer.route('**/manifest-*.json', () => {});
  await newer.goto(older.url());
  await expect.poll(() => older.getByRole('alertdialog').textContent()).toContain('open in another tab');
  expect((await storedRecord(newer))?.onlineSec).toBeGreaterThan((before?.onlineSec ?? 0) + 1);

  await forgetRecord(newer);
  await older.goto('about:blank');
  expect(await storedRecord(newer)).toBeNull();
});
