import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MAIN_MAP_ID } from '../running.ts';

export const FIRST_TUTORIAL_MAP = 990;
export const SECOND_TUTORIAL_MAP = 991;

/** The object that ends the tutorial maps, and the last main task that belongs to the tutorial. */
const HOME_GATE = 2303;
const LAST_TUTORIAL_TASK = 6;

/** Where the game starts. The first tutorial map is played only at the very first start. */
export function firstMapId(): number {
  const [task] = GRecord.getMainTask(0, 0);
  if (task > LAST_TUTORIAL_TASK || GRecord.isIaOpen(HOME_GATE)) return MAIN_MAP_ID;
  return GRecord.funcIsUnlock(GD.FuncId.MainTask) ? SECOND_TUTORIAL_MAP : FIRST_TUTORIAL_MAP;
}
