import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { STUMPJAW } from '../../content/tables/kit/foes.ts';
import { bossOf, CHAINS } from '../../content/tables/kit/mainTasks.ts';
import { GD } from '../../src/base/define/GD.ts';
import { replaceMembers } from '../../src/base/utils/replaceMembers.ts';
import { game } from '../../src/battle/running.ts';
import { FRAME } from '../../src/dev/startGame.ts';
import { engine } from '../../src/engine/index.ts';
import { seeded } from '../../src/engine/platform/testPlatform.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { Adventurer } from '../../tests/game/bot/Adventurer.ts';
import { Bot } from '../../tests/game/bot/Bot.ts';
import { currentMainTask } from '../../tests/game/bot/mainTask.ts';
import { playTutorial } from '../../tests/game/bot/tutorial.ts';
import { MOMENTS } from '../balance/figures.ts';
import { bootGame } from '../game.ts';

/** A game after a main task, from which a run can go on. */
export interface SavedRun {
  seed: number;
  minutes: number;
  stored: [key: string, value: string][];
}

const SAVES = join(tmpdir(), 'gloobs-play');
const LONGEST_TASK = 40 * 60;
const print = console.log;
const ignore = () => {};

const hasBeaten = (boss: number): boolean =>
  CHAINS.flat().some(
    ({ id, difficulty, goal }) =>
      difficulty === 0 && goal.taskId === GD.TaskId.KillMonById && goal.param === boss && id < currentMainTask(),
  );

/** The moments of the balance run that can be told after a main task. */
const MILESTONES: Readonly<Record<string, () => boolean>> = {
  'boss 21': () => hasBeaten(STUMPJAW),
  'level 10': () => GRecord.getUserLv() >= 10,
  'level 20': () => GRecord.getUserLv() >= 20,
  'map 14': () => GRecord.isIaOpen(7) > 0,
  'boss 22': () => GRecord.funcIsUnlock(GD.FuncId.World2),
};

const isWon = (): boolean => GRecord.getWorld() === 1 && hasBeaten(bossOf(1));

export const newRun = (seed: number): SavedRun => ({ seed, minutes: 0, stored: [] });
export const loadRun = (file: string): SavedRun => JSON.parse(readFileSync(file, 'utf8'));

async function playOn({ seed, minutes: minutesBefore, stored }: SavedRun): Promise<void> {
  const run = await bootGame({ stored: new Map(stored) }, { random: seeded(seed) });
  const bot = new Bot(run);
  if (stored.length === 0) await playTutorial(bot);
  const player = new Adventurer(bot);
  const ahead = new Set(Object.keys(MILESTONES).filter((moment) => !MILESTONES[moment]()));
  mkdirSync(SAVES, { recursive: true });
  while (!isWon()) {
    const task = currentMainTask();
    await player.finishTask(LONGEST_TASK);
    const minutes = minutesBefore + (engine.frames * FRAME) / 60;
    GRecord.saveGameRecord();
    const saved: SavedRun = { seed, minutes, stored: [...run.platform.stored] };
    writeFileSync(join(SAVES, `${seed}-${task}.json`), JSON.stringify(saved));
    print(`  task ${task} at ${minutes.toFixed(0)} min, level ${GRecord.getUserLv()}, map ${game.mapId}`);
    for (const moment of ahead) {
      if (!MILESTONES[moment]()) continue;
      ahead.delete(moment);
      const { what, quick, usual } = MOMENTS[moment];
      print(`${what}: ${minutes.toFixed(0)} min (planned: ${quick} for a quick player, ${usual} for a usual one)`);
    }
  }
}

/** Lets the bot follow the main tasks up to the boss of world 1. Resolves to whether it got there without an error. */
export async function playLongGame(start: SavedRun): Promise<boolean> {
  let errors = 0;
  const report = (...values: unknown[]) => {
    errors++;
    print('✗', ...values);
  };
  print(`Seed ${start.seed}; the game is saved to ${SAVES} after each task`);
  const restore = replaceMembers(console, { log: ignore, info: ignore, debug: ignore, warn: ignore, error: report });
  await playOn(start).catch(report).finally(restore);
  if (errors === 0) print(`✓ seed ${start.seed}: the boss of world 1 is beaten`);
  return errors === 0;
}
