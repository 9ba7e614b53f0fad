// What a player does in the houses of the town. Each function expects its screen to be open, and leaves it open.
import type { Bot } from './Bot.ts';
import { findShown } from './sight.ts';

async function closeRewards(bot: Bot): Promise<void> {
  await bot.waitFor('ViewGetRes');
  await bot.close();
}

/** The slots of a screen that show a node of this name. */
const slotsWith = (screen: string, mark: string) =>
  findShown(`${screen}/${mark}`).flatMap(({ parent }) => parent ?? []);

/** Opens a building's screen from anywhere, by the id of its row in `QuickAccessData`. */
export async function openShortcut(bot: Bot, row: number): Promise<void> {
  await bot.tap('BtnQuickAccess');
  await bot.tap(`ViewQuickAccess/shortcut${row}`);
}

/** Forges gear by a recipe, 0 to 2. */
export async function forgeGear(bot: Bot, count: number | 'max' = 1, recipe = 0): Promise<void> {
  await bot.followLesson();
  // The first visit's lesson ends with the first recipe's dialog.
  if (!bot.sees('ViewForgeQuantity')) await bot.tap(`ViewForge/forge${recipe}/btn_forge`);
  if (count === 'max') await bot.tap('ViewForgeQuantity/btn_max');
  else for (let chosen = 1; chosen < count; chosen++) await bot.tap('ViewForgeQuantity/btn_add');
  await bot.tap('ViewForgeQuantity/btn_confirm');
  await closeRewards(bot);
}

export const upgradeForge = (bot: Bot): Promise<void> => bot.tap('ViewForge/btn_level_up');

export const makeMagic = (bot: Bot, slot: number): Promise<void> => bot.tap(`ViewMagic/magic${slot}/btn_make`);

export const upgradeWorkshop = (bot: Bot): Promise<void> => bot.tap('ViewMagic/btn_level_up');

/** The pantry or a producer. */
export const upgradeBuilding = (bot: Bot): Promise<void> => bot.tap('ViewBuildLevelUp/btn_upgrade');

/** Takes every chest that waits at the balloon dock, without ads, and sends heroes out again. */
export async function tendDispatch(bot: Bot): Promise<void> {
  await bot.waitFor('ViewOfflineAfk/slot0');
  for (const slot of slotsWith('ViewOfflineAfk', 'chest')) {
    await bot.tap(slot);
    await bot.tap('ViewChest/btn_get');
  }
  await bot.tap('ViewOfflineAfk/btn_free');
}

/** Puts a hero into the training pond. */
export const trainHero = (bot: Bot, hero: number): Promise<void> => bot.tap(`ViewAshram/hero${hero}`);

/** Collects the pieces that wait in the training pond, if any. */
export async function collectPond(bot: Bot): Promise<void> {
  await bot.waitFor('ViewAshram/slot0');
  if (slotsWith('ViewAshram', 'can_get').length === 0) return;
  await bot.tap('ViewAshram/btn_get');
  await closeRewards(bot);
}
