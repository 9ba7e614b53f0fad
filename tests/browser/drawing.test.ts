import type { BrowserContext, Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, it } from 'vitest';
import { EngineEvent } from '../../src/engine/index.ts';
import { openPage } from './openPage.ts';

/** The page of all ways to draw; one pixel of it is two units of the game. */
async function openDrawings(prepare?: (context: BrowserContext) => Promise<unknown>): Promise<Page> {
  const page = await openPage('pages', 'src/dev/render.html', { prepare });
  await page.waitForFunction(() => document.title === 'Drawn');
  return page;
}

/** The colour at a place of the design canvas. */
async function colorAt(picture: Buffer, x: number, y: number): Promise<string> {
  const place = { left: Math.round(x / 2), top: Math.round((1280 - y) / 2), width: 1, height: 1 };
  const [red, green, blue] = await sharp(picture).extract(place).removeAlpha().raw().toBuffer();
  return `#${((red << 16) | (green << 8) | blue).toString(16).padStart(6, '0')}`;
}

it('draws masks, trails and changes where they belong, and goes on after the graphics device was lost', async () => {
  const page = await openDrawings();
  const before = await page.screenshot();
  const [ground, star, gloob, leaf] = ['#6f8f5a', '#ff7d6e', '#ffc64d', '#95d561'];
  expect(await colorAt(before, 234, 336)).toBe(star);
  expect(await colorAt(before, 234, 376)).toBe(ground); // the star's tip lies outside its mask
  expect(await colorAt(before, 314, 336)).toBe(ground); // an inverted mask leaves a hole
  expect(await colorAt(before, 314, 298)).toBe(gloob);
  expect(await colorAt(before, 668, 338)).not.toBe(ground); // given in the world, by a node that stands elsewhere
  expect(await colorAt(before, 102, 186)).toBe(star); // a snapshot is upright
  expect(await colorAt(before, 102, 136)).toBe(ground);
  expect(await colorAt(before, 590, 164)).toBe(leaf); // drawn as a rectangle, then as a mesh
  expect(await colorAt(before, 632, 164)).toBe(star); // resized while it was switched off
  expect(await colorAt(before, 662, 164)).toBe(gloob); // coloured after another one, switched off, had changed

  const secondsPlayed = () => page.evaluate(() => window.engine.secondsPlayed);
  await page.evaluate((shown) => {
    window.engine.events.once(shown, () => {
      document.title = 'Shown again';
    });
  }, EngineEvent.Shown);
  const device = await page.evaluateHandle(() => {
    const extension = document.querySelector('canvas')?.getContext('webgl2')?.getExtension('WEBGL_lose_context');
    extension?.loseContext();
    return extension;
  });
  await page.getByRole('alertdialog').waitFor();
  const lostAt = await secondsPlayed();
  await page.waitForFunction(
    (frame) => window.engine.frames > frame,
    await page.evaluate(() => window.engine.frames + 2),
  );
  expect(await secondsPlayed(), 'no fight goes on unseen').toBe(lostAt);
  await device.evaluate((extension) => extension?.restoreContext());
  await expect.poll(async () => (await page.screenshot()).equals(before)).toBe(true);
  await expect.poll(secondsPlayed).toBeGreaterThan(lostAt);
  expect(await page.title(), 'the game can set its clock').toBe('Shown again');

  await page.setViewportSize({ width: 700, height: 400 });
  await expect.poll(async () => (await page.locator('canvas').boundingBox())?.width).toBe(300);
  await page.setViewportSize({ width: 360, height: 640 });
  await expect.poll(async () => (await page.screenshot()).equals(before)).toBe(true);
});

it('draws the same on a device that has only WebGL 1', async () => {
  const withoutWebGl2 = () => {
    const { getContext } = HTMLCanvasElement.prototype;
    Object.assign(HTMLCanvasElement.prototype, {
      getContext(this: HTMLCanvasElement, kind: string, options: object) {
        return kind === 'webgl2' ? null : Reflect.apply(getContext, this, [kind, options]);
      },
    });
  };
  const usual = await (await openDrawings()).screenshot();
  const old = await (await openDrawings((context) => context.addInitScript(withoutWebGl2))).screenshot();
  expect(old.equals(usual)).toBe(true);
});

it('draws its texts again when the browser has lost its graphics process', async () => {
  const page = await openDrawings();
  const before = await page.screenshot();
  await page.evaluate(() => {
    document.querySelector('canvas')?.addEventListener('webglcontextrestored', () => {
      document.title = 'Restored';
    });
  });
  // Phones end it while the browser is in the background.
  const device = await page.context().browser()?.newBrowserCDPSession();
  await device?.send('Browser.crashGpuProcess');
  await page.waitForFunction(() => document.title === 'Restored');
  await expect.poll(async () => (await page.screenshot()).equals(before)).toBe(true);
});
