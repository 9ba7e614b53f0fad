import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DD } from '../../base/data/DD.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { isNatural } from '../../base/utils/tools/numbers.ts';
import { addHeroExp } from '../heroes/roster.ts';
import { ports } from '../ports.ts';
import { getUserLv } from '../progress/level.ts';
import { reduceResItem } from '../resources/items.ts';
import { savingOnce } from '../saving/save.ts';
import { countTask } from '../tasks/counting.ts';
import * as ashram from './ashram.ts';

const { Diamond } = GD.ItemId;

const levels = (): readonly number[] => DbHelper.getConstArray('ASHRAM_UNLOCK_LV');

/** The seconds per piece and the maximum of stored pieces for the hero in a slot; null if it is empty. */
function paceOf(place: number): { seconds: number; max: number } | null {
  const hero = DBManager.getHeroData(ashram.getAshramHero(place));
  if (!hero) return null;
  const seconds = DbHelper.getConstArray('ASHRAM_TIME')[hero.rare];
  const max = DbHelper.getConstArray('ASHRAM_MAX')[hero.rare];
  return seconds > 0 && max > 0 ? { seconds, max } : null;
}

/** The rules of the ashram. */
export class AshramManager {
  /** Buys the next slot, or shows what is missing. */
  static addAshramLv(): boolean {
    const place = ashram.getAshramLv();
    if (place >= levels().length) return false;
    if (getUserLv() < levels()[place]) {
      ports.GViewTop.showDictToast(DD.Key.ToastUserLvNotEnough);
      return false;
    }
    const cost = DbHelper.getConstArray('ASHRAM_UNLOCK_COST')[place];
    const isPaid = savingOnce(() => {
      if (!reduceResItem(Diamond, cost)) return false;
      ashram.addAshramLv();
      return true;
    });
    if (isPaid) ports.GViewTop.showDictToast('toast_ashram_add_lv');
    else ports.GViewTop.itemNotEnough(Diamond, cost);
    return isPaid;
  }

  /** The number of pieces ready in a slot. */
  static checkAshramRewardCount(place: number): number {
    if (!isNatural(place) || place >= levels().length) return 0;
    const pace = paceOf(place);
    return pace ? Math.min(Math.floor(ashram.getAshramTime(place) / pace.seconds), pace.max) : 0;
  }

  /** Whether a slot has reached its maximum. */
  static checkAshramRewardFull(place: number): boolean {
    const count = AshramManager.checkAshramRewardCount(place);
    return count > 0 && count === paceOf(place)?.max;
  }

  static checkHeroAshramRewardFull(hero: number): boolean {
    return AshramManager.checkAshramRewardFull(ashram.heroIndexOfAshram(hero));
  }

  /** Collects a slot's pieces. Progress towards the next piece is kept, unless the slot was full. */
  static getAshramReward(place: number, save = true, list: ResInfo[] = []): ResInfo[] {
    const count = AshramManager.checkAshramRewardCount(place);
    const pace = paceOf(place);
    if (count === 0 || !pace) return [];
    return savingOnce(() => {
      if (count === pace.max) ashram.setAshramTime(place, false);
      else ashram.reduceAshramTime(place, count * pace.seconds * 1000, false);
      countTask(GD.TaskId.OwnHeroPiece, count, -1, save);
      return addHeroExp(ashram.getAshramHero(place), count, { save, out: list });
    });
  }

  static removeAshramHero(place: number, save = true): void {
    ashram.setAshramTime(place, false);
    ashram.setAshramHero(place, -1, save);
  }

  /** Puts a hero into the first free slot and returns it; -1 if there is none or the hero already has one. */
  static autoSetAshramHero(hero: number, save = true): number {
    if (ashram.heroIndexOfAshram(hero) >= 0) return -1;
    const place = ashram.getAllAshramHero().slice(0, ashram.getAshramLv()).indexOf(-1);
    if (place < 0) return -1;
    ashram.setAshramTime(place, false);
    ashram.setAshramHero(place, hero, save);
    return place;
  }

  /** Whether every occupied slot is full. */
  static checkAshramAllSelectedHeroesRewardIsFull(): boolean {
    return ashram.getAllAshramHero().every((hero, place) => hero < 0 || AshramManager.checkAshramRewardFull(place));
  }
}
