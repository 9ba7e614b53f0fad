import { DBManager } from '../../base/data/DBManager.ts';
import { DD } from '../../base/data/DD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { UpgradeData } from '../../base/tables/heroes.ts';
import { ports } from '../ports.ts';
import { getUserLv } from '../progress/level.ts';
import { checkResItem, reduceResItem } from '../resources/items.ts';
import { savingOnce } from '../saving/save.ts';
import { countTask } from '../tasks/counting.ts';
import { addHeroLv, getHeroExp, getHeroLv, reduceHeroExp } from './roster.ts';

const { Meat } = GD.ItemId;

/** Up to this level, heroes may be ahead of the player. */
const FREE_LEVELS = 10;

/** The cost of the step from this level to the next; null at the top level. */
export function getLvUpCost(level: number): UpgradeData | null {
  return DBManager.getUpgradeData(level);
}

/** Whether the player's level allows a hero of this level to rise. */
export function isLevelAllowed(level: number): boolean {
  return level < FREE_LEVELS || level < getUserLv();
}

/** Whether the roster shows a red dot because the hero's next level is affordable. */
export function checkLevelUp(hero: number): boolean {
  const level = getHeroLv(hero);
  const cost = getLvUpCost(level);
  if (!cost || level <= 0 || level >= getUserLv()) return false;
  return checkResItem(Meat, cost.count2) && getHeroExp(hero) >= cost.count1;
}

/** Buys a hero's next level, or shows what is missing. The caller recomputes the attributes. */
export function levelUp(hero: number, emit = true): boolean {
  const level = getHeroLv(hero);
  if (level === 0) return false;
  if (!isLevelAllowed(level)) {
    ports.GViewTop.showDictToast(DD.Key.ToastUserLvNotEnough);
    return false;
  }
  const cost = getLvUpCost(level);
  if (!cost) return false;
  if (!checkResItem(Meat, cost.count2)) {
    ports.GViewTop.itemNotEnough(Meat, cost.count2);
    return false;
  }
  if (getHeroExp(hero) < cost.count1) {
    ports.GViewTop.heroPartNotEnough(hero);
    return false;
  }
  savingOnce(() => {
    reduceHeroExp(hero, cost.count1, false);
    reduceResItem(Meat, cost.count2, false);
    countTask(GD.TaskId.LvUpHero, 1, -1, false);
    addHeroLv(hero);
  });
  if (emit) GConfig.emitEvent(GD.OnMessage.RefreshHero, hero);
  return true;
}
