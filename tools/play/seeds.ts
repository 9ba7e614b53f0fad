import { existsSync, rmSync } from 'node:fs';
import { MOMENTS } from '../balance/figures.ts';
import { formatMinutes, PACES, playMany } from '../balance/pace.ts';
import { startGame } from '../balance/startGame.ts';
import { runTool } from '../processes.ts';
import { LAST_MILESTONE, loadRun, SAVES, type SavedRun, saveFile } from './longGame.ts';
import { print, quietly } from './quietly.ts';

/** How far the bot may be from the balance model's quick player, as a share of the model's time. */
const TOLERANCE = 1 / 3;

/** Plays each seed in a process of its own. */
async function playSideBySide(seeds: readonly number[]): Promise<boolean> {
  for (const seed of seeds) rmSync(saveFile(seed, 'end'), { force: true });
  const outcomes = await Promise.all(seeds.map((seed) => runTool('tools/play.ts', ['seed', String(seed)])));
  return outcomes.every(({ ok }) => ok);
}

/** Prints the milestones of the runs beside those of the model. Returns whether they agree. */
function compare(runs: readonly SavedRun[], model: (moment: string) => number): boolean {
  const printRow = (title: string, cells: readonly string[]) =>
    print(title.padEnd(24), ...cells.map((cell) => cell.padStart(9)));
  const cell = (minutes: number | undefined, isOff = false) =>
    `${minutes === undefined ? '-' : formatMinutes(minutes)}${isOff ? ' !' : '  '}`;
  let agree = true;
  print('\nThe bot beside the quick player of "npm run balance"; ! is off by more than a third.');
  printRow('', ['model  ', ...runs.map(({ seed }) => `seed ${seed}  `)]);
  for (const [moment, { what }] of Object.entries(MOMENTS)) {
    const cells = runs.map(({ milestones }) => {
      const isNear = Math.abs(milestones[moment] / model(moment) - 1) <= TOLERANCE;
      agree &&= isNear;
      return cell(milestones[moment], !isNear);
    });
    printRow(what, [cell(model(moment)), ...cells]);
  }
  printRow('Boss of world 1 beaten', [
    cell(undefined),
    ...runs.map(({ milestones }) => cell(milestones[LAST_MILESTONE])),
  ]);
  return agree;
}

/** Plays the long game on each seed. Resolves to whether all were won without an error and at the model's pace. */
export async function playSeeds(seeds: readonly number[]): Promise<boolean> {
  print(`Playing seeds ${seeds.join(', ')}; each game is saved to ${SAVES} after each task`);
  const isSound = await playSideBySide(seeds);
  const runs = seeds
    .map((seed) => saveFile(seed, 'end'))
    .filter(existsSync)
    .map(loadRun);
  let agree = false;
  await quietly(async () => {
    agree = compare(runs, playMany(await startGame(), PACES.quick));
  });
  return isSound && agree;
}
