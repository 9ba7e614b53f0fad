import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MAIN_MAP_ID } from '../running.ts';

export const FIRST_TUTORIAL_MAP = 990;
export const SECOND_TUTORIAL_MAP = 991;

/** The object that ends the tutorial maps, and the last main task that belongs to the tutorial. */
export const HOME_GATE = 2303;
export const LAST_TUTORIAL_TASK = 6;

const SECOND_JAR = 2293;
const FEN = 100;
/** What the player opens on each tutorial map, in this order. */
const TUTORIAL_ROUTES = [
  [2290, 2291, 2292],
  [SECOND_JAR, HOME_GATE],
];

/** Where the game starts. The first tutorial map is played only at the very first start. */
export function firstMapId(): number {
  const [task] = GRecord.getMainTask(0, 0);
  if (task > LAST_TUTORIAL_TASK || GRecord.isIaOpen(HOME_GATE)) return MAIN_MAP_ID;
  return GRecord.funcIsUnlock(GD.FuncId.MainTask) ? SECOND_TUTORIAL_MAP : FIRST_TUTORIAL_MAP;
}

/** The second jar is for those who have missed the first. */
export const isSpareJar = (object: number): boolean => object === SECOND_JAR && GRecord.hasHero(FEN);

/** The object of a tutorial map that is to be opened before or with this one; null for objects of other maps. */
export function nextOnTutorialRoute(object: number): number | null {
  const isDone = (id: number) => GRecord.isIaOpen(id) > 0 || isSpareJar(id);
  return TUTORIAL_ROUTES.find((route) => route.includes(object))?.find((id) => !isDone(id)) ?? null;
}
