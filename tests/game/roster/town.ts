import { GD } from '../../../src/base/define/GD.ts';
import { MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { VeskScript } from '../../../src/scripts/VeskScript.ts';
import { startFight } from '../../../tools/fight.ts';
import { Bot } from '../bot/Bot.ts';

export const [PIP, BURDOCK, MOSSY, WICK, FEN, AURORA] = [10, 20, 30, 80, 100, 830];

/** Gives the player these heroes by id and level, and the buttons of their screens. */
export function own(levels: Readonly<Record<number, number>>, playerLevel = 30): void {
  GRecord.setUserLv(playerLevel, false);
  for (const [id, level] of Object.entries(levels)) {
    GRecord.unlockHero(Number(id), false, false);
    GRecord.setHeroLv(Number(id), level);
  }
  for (const func of [GD.FuncId.HeroList, GD.FuncId.SelectHero]) GRecord.unlockFunc(func, false);
  MainHeroManager.calcAllProp();
}

/** The town, with no lessons. */
export async function startTown(prepare: () => void): Promise<Bot> {
  const { run } = await startFight({ map: MAIN_MAP_ID, prepare });
  VeskScript.setEventTag(16, 1);
  return new Bot(run);
}
