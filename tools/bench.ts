// npm run bench: how fast the game is, beside the limits that it has to keep.
import { figures } from './bench/figures.ts';
import { battlePages, measureBattles, SCALES } from './bench/measureBattles.ts';
import { measureScreens } from './bench/measureScreens.ts';
import { measureStart } from './bench/measureStart.ts';
import { launchBrowser } from './browser.ts';
import { runTool } from './processes.ts';

const ROUNDS = 5;
const { log } = console;

/** Prints one figure, and whether it keeps its limit. */
function print(name: string, value: number, unit: string, limit?: number): void {
  const digits = value < 10 ? 2 : 0;
  const line = `${name.padEnd(44)}${value.toFixed(digits).padStart(8)} ${unit.padEnd(3)}`;
  log(limit === undefined ? line.trimEnd() : `${line} ${value <= limit ? '✓' : '✗'} at most ${limit}`);
}

log('This takes some minutes. Whatever else the machine does meanwhile makes the figures worse.\n');
// What the game logs meanwhile would hide the figures, and cost more than itself.
console.log = () => {};
for (const { name, unit, limit, measure } of figures) print(name, await measure(), unit, limit);
console.log = log;

if (!(await runTool('tools/build.ts')).ok) process.exit(1);
// Tools run in development mode, the pages that are measured must not.
process.env.NODE_ENV = 'production';
const browser = await launchBrowser();
try {
  const { script, picture, playable, transferred, transferredAgain } = await measureStart(browser);
  print('Script before the first picture, compressed', script, 'KB', 400);
  print('First picture', picture, 's');
  print('First map playable', playable, 's', 4);
  print('Transferred until then, music aside', transferred, 'MB', 3.5);
  print('Files transferred by a second start', transferredAgain, 'KB', 1);

  const { opening, scrolling } = await measureScreens(browser);
  print('Opening a screen, longest frame', opening, 'ms', 50);
  print('Scrolling 2,000 rows, longest frame', scrolling, 'ms', 8);

  const times = await measureBattles(browser, ROUNDS);
  for (const scale of SCALES) {
    for (const page of battlePages) {
      const time = times.get(`${page} x${scale}`);
      if (time) print(`Battle x${scale}, script in a frame, ${page}`, time.median, 'ms');
    }
    const ours = times.get(`ours x${scale}`);
    const bare = times.get(`reference x${scale}`);
    if (ours && bare) print(`Battle x${scale}, ours against the reference`, ours.median / bare.median, '×', 1.5);
  }
} finally {
  await browser.close();
}
