import { expect, it } from 'vitest';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { use } from '../bot/objects.ts';
import { build, startPlayer } from './testKit.ts';

it.each([
  ['ViewPubSelect', ObjectId.Pub],
  ['ViewTalent', ObjectId.TalentHall],
  ['ViewForge', ObjectId.Forge],
  ['ViewTree', ObjectId.Tree],
  ['ViewMagic', ObjectId.MagicWorkshop],
  ['ViewAshram', ObjectId.Ashram],
  ['ViewOfflineAfk', ObjectId.Dispatch],
])('opens %s for a player who walks to its house', async (screen, house) => {
  const bot = await startPlayer({ map: MAIN_MAP_ID, prepare: () => build(house) });
  await use(bot, house);
  await bot.until(() => bot.screens.length > 0);
  expect(bot.screens[0]).toBe(screen);
});
