import sharp from 'sharp';
import { expect, it } from 'vitest';
import { openPage } from './openPage.ts';

/** The largest difference between the colour values of two pictures. */
async function difference(...pictures: [Buffer, Buffer]): Promise<number> {
  const [one, other] = await Promise.all(pictures.map((picture) => sharp(picture).raw().toBuffer()));
  return one.reduce((largest, value, index) => Math.max(largest, Math.abs(value - other[index])), 0);
}

it('evicts an atlas page that is not drawn, and draws it the same afterwards', async () => {
  const page = await openPage('pages', 'src/dev/eviction.html');
  await page.waitForFunction(() => window.eviction !== undefined);
  const load = () => page.evaluate(() => window.eviction.load());
  const show = () => page.evaluate(() => window.eviction.show());
  const hide = () => page.evaluate(() => window.eviction.hide());
  const wait = (seconds: number) => page.evaluate((time) => window.eviction.wait(time), seconds);
  await wait(0);
  const empty = await page.screenshot();
  await load();
  await show();
  const bytes = await wait(60);
  const drawn = await page.screenshot();
  expect([bytes > 0, drawn.equals(empty)]).toEqual([true, false]);

  for (const isLoadedAhead of [true, false]) {
    await hide();
    expect(await wait(60)).toBe(0);
    if (isLoadedAhead) await load();
    expect(await wait(0)).toBe(isLoadedAhead ? bytes : 0);
    await show();
    await wait(0);
    // The two decoders may round a colour differently.
    expect(await difference(await page.screenshot(), drawn), 'the first frame has no gap').toBeLessThanOrEqual(1);
    expect(await wait(5)).toBe(bytes);
  }
});
