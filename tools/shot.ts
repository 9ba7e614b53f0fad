// npm run shot -- NAME… [--lang en|zh|tw] [--size WIDTHxHEIGHT|phone|tablet|desktop] [--out FILE|FOLDER/]
// Saves a picture of any prefab, screen or map, or of a running fight. Settings follow a name like a query:
//
//   npm run shot -- "fight?heroes=10,20&foes=1x4,11&frames=8&crop=720x720&out=shots/melee.png"
//
// For every name: frames (a sheet of so many), every (seconds between them), columns, crop (the middle of the screen,
// in pixels), out, lang, size. For screens and "fight": channel, prices (1 for yuan, 2 for dollars).
// "all" makes numbered contact sheets of every sample, in all three languages unless `lang` names one; `only` keeps
// the sample files whose path matches it, as in "all?only=town|tasks".
// "start" is the real start of a new player: `after` (seconds) tells how far it has come, `channel` of which build.
// For "fight": heroes, level, relics (one for each hero), map, maze, foes (id or IDxCOUNT), foeLevel, foeHp, foeSkill (ready at once), distance
// (of the foes), zoom, walk (degrees), after (seconds until the first frame), skill (0 to 2: all heroes use it then),
// travel (the map to change to then). For the heads-up display: unlocked (all functions), task (the main task),
// challenge (the kind of the maze run), camp, offers (all their buttons at once).
// object (the id of one to stand at) and pay (to have the level and the task for it, and put in what it asks for).
import { mkdirSync } from 'node:fs';
import { basename, dirname } from 'node:path';
import { parseArgs } from 'node:util';
import type { Browser } from 'playwright-core';
import sharp from 'sharp';
import { launchBrowser } from './browser.ts';
import { runTool } from './processes.ts';
import { serveBundled, serveSource } from './serve.ts';
import { contactSheet } from './shot/contactSheet.ts';
import { ShotPage } from './shot/ShotPage.ts';
import { saveSampleSheets } from './shot/sampleSheets.ts';

const LANGUAGES = ['en', 'zh', 'tw'];
const SIZES: Record<string, string> = { phone: '390x844', tablet: '820x1180', desktop: '1440x900' };

type Order = ReturnType<typeof readOrders>[number];

function readSize(text: string) {
  const pixels = /^(\d+)x(\d+)$/.exec(SIZES[text] ?? text);
  if (!pixels) throw new Error(`A size is ${Object.keys(SIZES).join(', ')} or pixels such as 720x1280.`);
  return { width: Number(pixels[1]), height: Number(pixels[2]) };
}

function readOrders() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      lang: { type: 'string' },
      size: { type: 'string', default: '720x1280' },
      out: { type: 'string', default: 'shots/' },
    },
  });
  if (positionals.length === 0) throw new Error('Say what to picture: npm run shot -- ViewConfirm');
  const isFolder = values.out.endsWith('/');
  if (!isFolder && positionals.length > 1) throw new Error('For several pictures --out is a folder, ending in "/".');
  const names = positionals.map((text) => text.split('?')[0]);
  return positionals.map((text, index) => {
    const [name, query] = text.split('?');
    const number = names.indexOf(name) === names.lastIndexOf(name) ? '' : `-${index + 1}`;
    const out = isFolder ? `${values.out}${basename(name)}${number}.png` : values.out;
    const settings: Record<string, string> = {
      ...values,
      out,
      ...Object.fromEntries(new URLSearchParams(query)),
      name,
    };
    if (settings.lang && !LANGUAGES.includes(settings.lang)) throw new Error(`--lang takes ${LANGUAGES.join(', ')}.`);
    const frames = Number(settings.frames ?? 1);
    return {
      settings,
      frames,
      every: Number(settings.every ?? 0.15),
      columns: Math.min(Number(settings.columns ?? 4), frames),
      viewport: readSize(settings.size),
      crop: readSize(settings.crop ?? settings.size),
    };
  });
}

async function savePicture(shots: ShotPage, order: Order): Promise<void> {
  const { settings, frames, every, columns, viewport, crop } = order;
  await shots.open(settings);
  const clip = { ...crop, x: (viewport.width - crop.width) / 2, y: (viewport.height - crop.height) / 2 };
  const pictures: Buffer[] = [];
  while (pictures.length < frames) {
    if (pictures.length > 0) await shots.playOn(every);
    pictures.push(await shots.page.screenshot({ clip }));
  }
  mkdirSync(dirname(settings.out), { recursive: true });
  await sharp(frames > 1 ? await contactSheet(pictures, columns) : pictures[0]).toFile(settings.out);
  console.log(settings.out);
}

async function carryOut(browser: Browser, address: string, order: Order): Promise<void> {
  const inNewTab = async (save: (shots: ShotPage) => Promise<void>) => {
    const shots = await ShotPage.create(browser, address, order.viewport);
    await save(shots).catch(report);
    await shots.page.close();
  };
  const { settings } = order;
  if (settings.name !== 'all') return inNewTab((shots) => savePicture(shots, order));
  const languages = settings.lang ? [settings.lang] : LANGUAGES;
  await Promise.all(languages.map((lang) => inNewTab((shots) => saveSampleSheets(shots, { ...settings, lang }))));
}

function report(error: Error): void {
  console.error(error.message);
  process.exitCode = 1;
}

try {
  const orders = readOrders();
  // Content that is broken somewhere else need not spoil these pictures.
  await runTool('tools/build.ts');
  // Code that is broken somewhere else fails the bundle, but need not spoil these pictures either.
  const server = await serveBundled('src/dev/shot.html').catch(() => serveSource());
  const browser = await launchBrowser();
  for (const order of orders) await carryOut(browser, server.address, order);
  await browser.close();
  await server.close();
} catch (error) {
  report(error as Error);
  process.exit(); // without a browser the server still runs
}
