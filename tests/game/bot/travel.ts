// What the bot does on the screens of travel and mazes.
import { game } from '../../../src/battle/running.ts';
import type { Bot } from './Bot.ts';

/** Waits until a map change has ended and the world runs. */
export async function arrive(bot: Bot, isThere: () => boolean): Promise<void> {
  await bot.until(() => isThere() && !bot.sees('ViewChangeMap'));
}

/** Travels through an open portal by the mini map. */
export async function travelByMap(bot: Bot, mapId: number): Promise<void> {
  await bot.tap('BtnMiniMap');
  await bot.followLesson();
  await bot.tap(`ViewMiniMap/map${mapId}`);
  await arrive(bot, () => game.mapId === mapId);
}

/** On the world screen: travels to a world at its chosen difficulty. */
export async function enterWorld(bot: Bot, world: number): Promise<void> {
  await bot.followLesson();
  await bot.tap(`ViewWorldLevel/world${world}`);
  await bot.tap('ViewWorldLevel/btn_enter');
  await arrive(bot, () => game.rankData?.world === world);
}

/** On the maze screen: uses the first map of the list. */
export async function enterBurrow(bot: Bot): Promise<void> {
  await bot.tap('ViewMaze/btn_select');
  await bot.tap('ViewMazeSelect/btn_maze');
  await bot.tap('ViewMaze/btn_enter');
  await arrive(bot, () => game.isMaze);
}

/** Closes the reveals of heroes that a run has brought, which come when the team is back. */
export async function closeReveals(bot: Bot): Promise<void> {
  await bot.wait(0.5);
  while (bot.screens.at(-1) === 'ViewGetNewHero') await bot.close();
}

/** Waits for the victory or defeat of a run and leaves it without an ad. */
export async function leaveResult(bot: Bot, screen: 'ViewMazeWin' | 'ViewMazeLose'): Promise<void> {
  const exit = await bot.until(() => [`${screen}/btn_back`, `${screen}/btn_bonus`].find((name) => bot.sees(name)));
  // Those of a sweep lie over its result.
  await closeReveals(bot);
  await bot.tap(exit);
  await arrive(bot, () => !game.isMaze);
  await closeReveals(bot);
}
