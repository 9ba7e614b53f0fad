import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { GLOOMCAP, STUMPJAW } from '../../content/tables/kit/foes.ts';
import { bossOf, CHAINS } from '../../content/tables/kit/mainTasks.ts';
import { GD } from '../../src/base/define/GD.ts';
import { game, heroMgr, isBattleRunning } from '../../src/battle/running.ts';
import { FRAME } from '../../src/dev/startGame.ts';
import { seeded } from '../../src/engine/platform/testPlatform.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';
import { Adventurer } from '../../tests/game/bot/Adventurer.ts';
import { Bot } from '../../tests/game/bot/Bot.ts';
import { currentMainTask } from '../../tests/game/bot/mainTask.ts';
import { describeSituation, now } from '../../tests/game/bot/progress.ts';
import { playTutorial } from '../../tests/game/bot/tutorial.ts';
import { Time } from '../balance/Player.ts';
import { formatMinutes } from '../balance/pace.ts';
import { bootGame } from '../game.ts';
import { print, quietly } from './quietly.ts';

/** A game from which a run can go on. */
export interface SavedRun {
  seed: number;
  minutes: number;
  /** The minute of each milestone that has been reached. */
  milestones: Record<string, number>;
  /** The device's clock and storage; a new game has neither. */
  device?: { time: number; stored: [key: string, value: string][] };
}

export const SAVES = 'data/play';
export const LAST_MILESTONE = 'won';
const LONGEST_TASK = 60 * 60;
/** How often the milestones are checked. */
const LOOK_SECONDS = 0.25;

function hasBeaten(boss: number): boolean {
  const task = CHAINS.flat().find(({ goal }) => goal.taskId === GD.TaskId.KillMonById && goal.param === boss);
  return task?.world === GRecord.getWorld() && task.id < currentMainTask();
}

/** How the moments of the balance model show in the real game. */
const MILESTONES: Readonly<Record<string, () => boolean>> = {
  'first fight': () => heroMgr.heros.some(({ targetRole }) => targetRole),
  town: () => game.isTown,
  'first level-up': () => GRecord.getAllOwnHeroId().some((hero) => GRecord.getHeroLv(hero) > 1),
  'first recruit': () => GRecord.funcIsUnlock(GD.FuncId.HeroList),
  'map 1': () => game.mapId === 1,
  'five heroes': () => GRecord.getAllOwnHeroId().length >= 5,
  'boss 21': () => hasBeaten(STUMPJAW),
  'level 10': () => GRecord.getUserLv() >= 10,
  'level 20': () => GRecord.getUserLv() >= 20,
  'map 14': () => game.mapId === 14,
  'boss 22': () => hasBeaten(GLOOMCAP),
  [LAST_MILESTONE]: () => hasBeaten(bossOf(1)),
};

/** Where a seed's game is saved after a task, or when its run has ended. */
export const saveFile = (seed: number, after: number | 'end'): string => join(SAVES, `${seed}-${after}.json`);
export const newRun = (seed: number): SavedRun => ({ seed, minutes: 0, milestones: {} });
export const loadRun = (file: string): SavedRun => JSON.parse(readFileSync(file, 'utf8'));

async function playOn(start: SavedRun): Promise<void> {
  const { seed, device, milestones } = start;
  const changes = { random: seeded(seed), ...(device && { time: device.time }) };
  const run = await bootGame({ stored: new Map(device?.stored) }, changes);
  const loaded = now();
  const minutes = () => start.minutes + (now() - loaded) / 60;

  let nextLook = 0;
  const play = async (seconds: number) => {
    await run.play(seconds);
    if (now() < nextLook || !isBattleRunning()) return;
    nextLook = now() + LOOK_SECONDS;
    for (const [name, isReached] of Object.entries(MILESTONES)) {
      if (!(name in milestones) && isReached()) milestones[name] = minutes();
    }
  };
  const save = (after: number | 'end') => {
    GRecord.saveGameRecord();
    const { time, stored } = run.platform;
    const saved: SavedRun = { seed, minutes: minutes(), milestones, device: { time, stored: [...stored] } };
    mkdirSync(SAVES, { recursive: true });
    writeFileSync(saveFile(seed, after), JSON.stringify(saved));
  };

  const bot = new Bot({ ...run, play });
  bot.secondsPerLine = Time.Line;
  try {
    if (device) await bot.wait(1);
    else await playTutorial(bot);
    const player = new Adventurer(bot);
    while (!(LAST_MILESTONE in milestones)) {
      const task = currentMainTask();
      await player.finishTask(LONGEST_TASK);
      await bot.wait(LOOK_SECONDS + FRAME);
      save(task);
      const state = `level ${GRecord.getUserLv()}, power ${MainHeroManager.getTeamPower()}, ${player.defeats} defeats`;
      print(`  seed ${seed}: task ${task} at ${formatMinutes(minutes())}, ${state}`);
    }
  } catch (error) {
    console.error(`Seed ${seed}:`, error, `\n${describeSituation(bot)}`);
  } finally {
    save('end');
  }
}

/** Lets the bot follow the main tasks up to the boss of world 1. Resolves to whether it got there without an error. */
export async function playLongGame(start: SavedRun): Promise<boolean> {
  const isSound = await quietly(() => playOn(start));
  const { seed } = start;
  print(isSound ? `✓ seed ${seed}: the boss of world 1 is beaten` : `✗ seed ${seed}: see ${saveFile(seed, 'end')}`);
  return isSound;
}
