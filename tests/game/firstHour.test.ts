import { beforeAll, expect, it } from 'vitest';
import { replaceMembers } from '../../src/base/utils/replaceMembers.ts';
import { game } from '../../src/battle/running.ts';
import { FRAME } from '../../src/dev/startGame.ts';
import { engine } from '../../src/engine/index.ts';
import { GViewTop } from '../../src/screens/GViewTop.ts';
import { TouchGuide } from '../../src/screens/script/TouchGuide.ts';
import { VeskScript } from '../../src/scripts/VeskScript.ts';
import { bootGame } from '../../tools/game.ts';
import { Adventurer } from './bot/Adventurer.ts';
import { Bot } from './bot/Bot.ts';
import { currentMainTask } from './bot/mainTask.ts';
import { playTutorial } from './bot/tutorial.ts';

const LAST_TASK = 30;
const LONGEST_TASK = 20 * 60;
/** The minute at which a task is meant to be done. */
const PLANNED_MINUTES = [
  { task: 10, minutes: 11 },
  { task: 20, minutes: 33 },
  { task: 30, minutes: 55 },
];
/** The tags of the lessons that every player meets in the town and the field during these tasks. */
const LESSONS = [6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 18, 19, 24, 25, 27, 28, 29, 40, 41, 42, 45, 46, 47, 48];
/** A task that ended this soon after a lesson depends on that lesson's screens. */
const SOON = 30;

/** What the device held in the middle of a lesson. */
interface Stop {
  stored: Map<string, string>;
  task: number;
  seconds: number;
}

const seconds = () => engine.frames * FRAME;
const lessonsTaken = () => LESSONS.filter((tag) => VeskScript.getEventTag(tag));

const finishedAt: number[] = [];
const stops = new Map<string, Stop>();
const errors: string[] = [];
let taken: number[] = [];

/** Runs `play` and collects what the game logs as errors, such as a lesson's finger that finds no control. */
async function loggingErrors(play: () => Promise<void>): Promise<void> {
  const restore = replaceMembers(console, { error: (...values) => errors.push(values.join(' ')) });
  await play().finally(restore);
}

async function playFirstHour(): Promise<void> {
  const run = await bootGame();
  const play = async (time: number) => {
    await run.play(time);
    const layer = GViewTop.instance?.scriptUI;
    if (!layer?.children.length || currentMainTask() === 0) return;
    const step = `${lessonsTaken().length} lessons, ${layer.getComponentInChildren(TouchGuide)?.m_sPath ?? 'talk'}`;
    if (stops.has(step)) return;
    stops.set(step, { stored: new Map(run.platform.stored), task: currentMainTask(), seconds: seconds() });
  };
  const bot = new Bot({ ...run, play });
  await playTutorial(bot);
  const player = new Adventurer(bot);
  while (currentMainTask() <= LAST_TASK) {
    await player.finishTask(LONGEST_TASK);
    finishedAt.push(seconds());
  }
  taken = lessonsTaken();
}

beforeAll(() => loggingErrors(playFirstHour), 600_000);

it('a new player who follows the screen meets every lesson, and no error', () => {
  expect(finishedAt).toHaveLength(LAST_TASK + 1);
  expect(taken).toEqual(LESSONS);
  expect(errors).toEqual([]);
});

it.each(PLANNED_MINUTES)('finishes task $task within a third of $minutes minutes', ({ task, minutes }) => {
  expect(Math.abs(finishedAt[task] / 60 - minutes)).toBeLessThan(minutes / 3);
});

it('can play on after the game was closed in the middle of any lesson', { timeout: 300_000 }, async () => {
  expect(stops.size).toBeGreaterThan(LESSONS.length);
  for (const [step, stop] of stops) {
    const playOn = async () => {
      const bot = new Bot(await bootGame({ stored: stop.stored }));
      await bot.wait(1);
      await bot.dismissAll();
      expect([bot.canSteer, game.isPause]).toEqual([true, false]);
      if (finishedAt[stop.task] - stop.seconds < SOON) await new Adventurer(bot).finishTask(4 * SOON);
    };
    await expect(loggingErrors(playOn), `closed at task ${stop.task}, ${step}`).resolves.toBeUndefined();
  }
  expect(errors).toEqual([]);
});
