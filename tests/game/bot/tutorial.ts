import { FIRST_TUTORIAL_MAP, SECOND_TUTORIAL_MAP } from '../../../src/battle/director/tutorialMaps.ts';
import { game } from '../../../src/battle/running.ts';
import { isPlayable } from '../../../src/dev/boot.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import type { Bot } from './Bot.ts';
import { payFor, use } from './objects.ts';

export const [LANTERN, FIRST_JAR, STORY_BURROW, SECOND_JAR, HOME_GATE] = [2290, 2291, 2292, 2293, 2303];
export const FEN = 100;

/** Waits for the iris to open on a map, and for what is said there. */
async function arrive(bot: Bot, isThere: () => boolean): Promise<void> {
  await bot.until(() => isThere() && isPlayable());
  await bot.wait(1);
  await bot.followLesson();
}

async function freeFen(bot: Bot, jar: number): Promise<void> {
  await payFor(bot, jar);
  await bot.waitFor('ViewGetNewHero');
  await bot.closeAll();
}

async function holdOutInBurrow(bot: Bot): Promise<void> {
  await use(bot, STORY_BURROW);
  await bot.tap('ViewSupportHero/btn_join');
  await bot.wait(1.5);
  await bot.followLesson();
  await bot.tap('ViewMazeLose/btn_back', 60);
  await arrive(bot, () => game.mapId === SECOND_TUTORIAL_MAP);
}

/** Plays from where a new or an interrupted game starts until the team stands in the town, before the first task. */
export async function playTutorial(bot: Bot): Promise<void> {
  await arrive(bot, () => true);
  if (game.mapId === FIRST_TUTORIAL_MAP) {
    await payFor(bot, LANTERN);
    await freeFen(bot, FIRST_JAR);
    await holdOutInBurrow(bot);
  }
  if (game.isTown) return;
  if (!GRecord.hasHero(FEN)) await freeFen(bot, SECOND_JAR);
  await payFor(bot, HOME_GATE);
  await arrive(bot, () => game.isTown);
}
