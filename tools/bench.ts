// npm run bench [-- GROUP…]: how fast the game is, beside the limits that it has to keep. Fails if one is missed.
import type { Browser } from 'playwright-core';
import { type Figure, isKept, lineOf } from './bench/Figure.ts';
import { measureBattles } from './bench/measureBattles.ts';
import { measureData } from './bench/measureData.ts';
import { measureFight, measureTravel } from './bench/measureGame.ts';
import { measureHeadless, measureLeaks } from './bench/measureHeadless.ts';
import { measureScreens } from './bench/measureScreens.ts';
import { measureStart } from './bench/measureStart.ts';
import { launchBrowser } from './browser.ts';
import { runTool } from './processes.ts';

const inBrowser = (measure: (browser: Browser) => Promise<Figure[]>) => async () => {
  // Tools run in development mode, the pages that are measured must not.
  process.env.NODE_ENV = 'production';
  const browser = await launchBrowser();
  try {
    return await measure(browser);
  } finally {
    await browser.close();
  }
};

const GROUPS: Record<string, () => Promise<Figure[]>> = {
  data: measureData,
  headless: measureHeadless,
  leaks: measureLeaks,
  start: inBrowser(measureStart),
  screens: inBrowser(measureScreens),
  engine: inBrowser(measureBattles),
  fight: inBrowser(measureFight),
  travel: inBrowser(measureTravel),
};

const wanted = process.argv.slice(2);
const unknown = wanted.find((name) => !Object.hasOwn(GROUPS, name));
if (unknown) {
  console.error(`There is no group "${unknown}". The groups are ${Object.keys(GROUPS).join(', ')}.`);
  process.exit(1);
}

if (!(await runTool('tools/build.ts')).ok) process.exit(1);
const { log } = console;
log('Whatever else the machine does meanwhile makes the figures worse.');
// What the game logs would hide the figures, and cost more than itself.
console.log = console.warn = () => {};

let missed = 0;
for (const [name, measure] of Object.entries(GROUPS)) {
  if (wanted.length > 0 && !wanted.includes(name)) continue;
  const start = performance.now();
  const figures = await measure();
  log(`\n${name} (${Math.round((performance.now() - start) / 1000)} s)`);
  for (const figure of figures) log(lineOf(figure));
  missed += figures.filter((figure) => !isKept(figure)).length;
}
log(missed > 0 ? `\nLimits missed: ${missed}.` : '\nAll limits are kept.');
process.exit(missed > 0 ? 1 : 0);
