// npm run play -- monkey [STEPS] [FIRST_SEED]: taps at random as a new, a middle and a late player.
// npm run play -- long [SEED or SAVED_GAME]…: follows the main tasks up to the boss of world 1.
// Without an argument it does both.
import { loadRun, newRun, playLongGame } from './play/longGame.ts';
import { playMonkey } from './play/monkey.ts';

const [mode, ...values] = process.argv.slice(2);
if (![undefined, 'monkey', 'long'].includes(mode)) throw new Error(`"${mode}" is neither "monkey" nor "long"`);

const results: boolean[] = [];
if (mode !== 'long') results.push(await playMonkey(...values.map(Number)));
if (mode !== 'monkey') {
  for (const value of values.length > 0 ? values : ['1']) {
    results.push(await playLongGame(/^\d+$/.test(value) ? newRun(Number(value)) : loadRun(value)));
  }
}
process.exit(results.every(Boolean) ? 0 : 1);
