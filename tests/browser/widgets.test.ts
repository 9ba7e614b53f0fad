import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { openPage } from './openPage.ts';

/** The page of all widgets; one pixel of it is two units of the game. */
async function openWidgets(options: Parameters<typeof openPage>[2] = {}): Promise<Page> {
  const page = await openPage('pages', 'src/dev/widgets.html', options);
  await page.waitForFunction(() => window.done?.includes('ready'));
  await page.evaluate(() => new Promise(requestAnimationFrame));
  await done(page);
  return page;
}

/** What the widgets have done since the last look. */
const done = (page: Page): Promise<string[]> => page.evaluate(() => window.done.splice(0));

it('presses, scrolls and steers by mouse and keyboard', async () => {
  const page = await openWidgets();
  const { mouse, keyboard } = page;
  await mouse.click(280, 105);
  expect(await done(page)).toEqual(['buy0']);
  await mouse.move(280, 250);
  await mouse.down();
  await mouse.move(280, 100, { steps: 5 });
  await mouse.up();
  expect(await done(page)).toEqual([]);
  const clickAtTop = async () => {
    await mouse.wheel(0, -5000);
    await page.waitForTimeout(500); // a click on the moving list only stops it
    await mouse.click(280, 105);
    return done(page);
  };
  await expect.poll(clickAtTop).toEqual(['buy0']);

  await mouse.move(100, 550);
  await mouse.down();
  await mouse.move(140, 550);
  // The button goes up where the page cannot see it.
  await mouse.move(-50, 550);
  await mouse.up();
  expect(await done(page)).toEqual(['run', 'stand']);
  await keyboard.down('w');
  await page.evaluate(() => window.dispatchEvent(new Event('blur')));
  await keyboard.up('w');
  expect(await done(page)).toEqual(['run', 'stand']);
});

it('answers a finger inside the browser’s own event, so that the device allows what the player asked for', async () => {
  const page = await openWidgets({ hasTouch: true, isMobile: true });
  await page.touchscreen.tap(280, 105);
  expect(await done(page)).toEqual(['buy0']);
  await page.evaluate(() => {
    document.querySelector('canvas')?.addEventListener('pointerup', () => window.done.push('event over'));
  });
  await page.touchscreen.tap(280, 105);
  expect(await done(page)).toEqual(['buy0', 'event over']);
});

it('keeps a held double tap from the browser, which would magnify the page', async () => {
  const page = await openWidgets({ hasTouch: true, isMobile: true });
  await page.evaluate(() => {
    const note = ({ defaultPrevented }: Event) => window.done.push(defaultPrevented ? 'ours' : "the browser's");
    document.querySelector('canvas')?.addEventListener('touchstart', note);
  });
  const device = await page.context().newCDPSession(page);
  const start = Date.now() / 1000;
  // The device says when a finger came down, so a slow machine changes nothing.
  for (const timestamp of [start, start + 0.2, start + 0.8]) {
    await device.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 100, y: 550 }], timestamp });
    await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp });
  }
  expect((await done(page)).filter((what) => /our|browser/.test(what))).toEqual([
    "the browser's",
    'ours',
    "the browser's",
  ]);
});

it('answers no question with the tap that raised it', async () => {
  const page = await openWidgets({ hasTouch: true, isMobile: true });
  await page.evaluate(() => {
    const ask = () => window.ask({ title: '', text: 'Pay?', buttons: ['Yes'] }).then(() => window.done.push('paid'));
    document.querySelector('canvas')?.addEventListener('pointerup', ask, { once: true });
  });
  const middle = [180, 340] as const;
  await page.touchscreen.tap(...middle);
  await page.getByRole('button', { name: 'Yes' }).waitFor();
  await page.waitForTimeout(100);
  expect(await done(page)).toEqual([]);
  await page.touchscreen.tap(...middle);
  expect(await done(page)).toEqual(['paid']);
});

it('answers a question by keys, which then do not reach the game', async () => {
  const page = await openWidgets();
  const answers: number[] = [];
  for (const key of ['Enter', 'Escape']) {
    const answer = page.evaluate(() => window.ask({ title: '', text: 'Pay?', buttons: ['Yes', 'No', 'Fail'] }));
    await page.getByRole('alertdialog', { name: 'Pay?' }).waitFor();
    // Once round the buttons.
    for (let i = 0; i < 3; i++) await page.keyboard.press('Tab');
    await page.keyboard.press('w');
    await page.keyboard.press(key);
    answers.push(await answer);
  }
  expect([answers, await done(page)]).toEqual([[0, 1], []]);
});

it('copies a text also where the browser has no clipboard for the page, as on plain http', async () => {
  const page = await openWidgets({
    prepare: (context) => context.addInitScript(() => Object.defineProperty(navigator, 'clipboard', { value: null })),
  });
  await page.evaluate(() => {
    const copy = () => window.copyText('100042').then((isCopied) => window.done.push(`copied ${isCopied}`));
    document.querySelector('canvas')?.addEventListener('pointerup', copy, { once: true });
  });
  await page.mouse.click(100, 550);
  await page.mouse.click(100, 475);
  await page.keyboard.press('ControlOrMeta+V');
  await page.mouse.click(245, 475);
  expect(await done(page)).toEqual(['stand', 'copied true', 'text "100042"']);
});

it('keeps clear of a notch, also when the device tells of it late', async () => {
  const page = await openWidgets();
  const device = await page.context().newCDPSession(page);
  await device.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 50 } });
  const clickLower = async () => {
    await page.mouse.click(280, 155);
    return done(page);
  };
  await expect.poll(clickLower).toEqual(['buy0']);
});

it('takes text from a field of the page, and shows pages of the web', async () => {
  const page = await openWidgets();
  await page.mouse.click(100, 475);
  await page.keyboard.type('Wick & Co.');
  const field = await page.locator('input').boundingBox();
  expect(field).toMatchObject({ width: 200, height: 44 });
  // A phone moves the page to make room for its keyboard.
  await page.evaluate(() => {
    const room = document.createElement('div');
    room.style.height = '100%';
    document.body.append(room);
    window.scrollTo(0, 100);
  });
  await page.keyboard.press('Enter');
  expect(await page.locator('input').count()).toBe(0);
  expect(await page.evaluate(() => window.scrollY)).toBe(0);
  await page.mouse.click(245, 475);
  await page.mouse.click(100, 475);
  await page.keyboard.type('!');
  await page.mouse.click(245, 475); // a touch beside the field ends the typing
  expect(await done(page)).toEqual(['text "Wick & Co."', 'text "Wick & Co.!"']);

  await page.mouse.click(315, 475);
  await page.frameLocator('iframe').getByText('@fontsource/fredoka').waitFor();
  await page.mouse.click(315, 475);
  await expect.poll(() => page.locator('iframe').count()).toBe(0);
});
