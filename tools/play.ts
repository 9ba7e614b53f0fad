// npm run play -- monkey [STEPS] [FIRST_SEED]: taps at random as a new, a middle and a late player.
// npm run play -- long [SEED]…: follows the main tasks up to the boss of world 1 and compares the pace with the model's.
// npm run play -- seed SEED or SAVED_GAME: plays one such game, from its start or from a save.
// npm run play -- weeks [SEED]: visits every mode and shop on each day of two weeks, as a late player.
// npm run play -- walk [MINUTES] [SEED]: taps whatever can be tapped, from every kind of place.
// npm run play -- walk PATH: repeats the path that such a walk has told with a fault.
// npm run play -- sight [SEED]…: tells how much of the first hour's fights a phone hides. Whoever changes the camera or the
//   heads-up display compares it before and after.
// npm run play -- browsers [webkit] [firefox]: starts, fights, saves and goes on in browsers with another engine.
// Without an argument it plays the weeks, the long game and the monkey, and walks for an hour.
import { playInBrowsers } from './play/browsers.ts';
import { loadRun, newRun, playLongGame } from './play/longGame.ts';
import { playMonkey } from './play/monkey.ts';
import { playSeeds } from './play/seeds.ts';
import { playInSight } from './play/sight.ts';
import { playWalk } from './play/walk.ts';
import { playWeeks } from './play/weeks.ts';
import { runTool } from './processes.ts';

const SEEDS = [1, 2, 3, 4, 5];

const MODES: Readonly<Record<string, (values: string[]) => Promise<boolean>>> = {
  monkey: (values) => playMonkey(...values.map(Number)),
  long: (values) => playSeeds(values.length > 0 ? values.map(Number) : SEEDS),
  seed: ([value = '1']) => playLongGame(/^\d+$/.test(value) ? newRun(Number(value)) : loadRun(value)),
  walk: (values) => playWalk(...values),
  weeks: (values) => playWeeks(...values.map(Number)),
  sight: (values) => playInSight(...(values.length > 0 ? values.map(Number) : [1, 2, 3])),
  browsers: (values) => playInBrowsers(...values),
};

const [mode, ...values] = process.argv.slice(2);
if (mode && !Object.hasOwn(MODES, mode)) throw new Error(`"${mode}" is none of ${Object.keys(MODES).join(', ')}`);

if (!(await runTool('tools/build.ts')).ok) process.exit(1);
const results: boolean[] = [];
for (const name of mode ? [mode] : ['weeks', 'long', 'monkey', 'walk']) results.push(await MODES[name](values));
process.exit(results.every(Boolean) ? 0 : 1);
