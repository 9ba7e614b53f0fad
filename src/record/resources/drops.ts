import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { isPosInt } from '../../base/utils/tools/numbers.ts';
import { addResList } from './gains.ts';

/** Caps the rolls, so that a corrupt count cannot freeze the game. */
const MAX_ROLLS = 10_000;

/** Rolls a drop and credits what comes out. With `once`, one roll stands for all `times`. */
export function addDrop(
  dropId: number,
  times = 1,
  save = true,
  toast = true,
  out: ResInfo[] = [],
  allowBoxes = false,
  once = false,
): ResInfo[] {
  if (!isPosInt(times, false)) return out;
  const rolled: ResInfo[] = [];
  for (let rolls = once ? 1 : Math.min(times, MAX_ROLLS); rolls > 0; rolls--) {
    const drop = DbHelper.getDrop(dropId);
    if (!drop || (!allowBoxes && isBox(drop))) continue;
    rolled.push({ ...drop, count: once ? drop.count * times : drop.count });
  }
  return rolled.length > 0 ? addResList(rolled, save, toast, out) : out;
}

/** Whether the drop is a box item, or an item without a design row. */
const isBox = ({ type, id }: ResInfo): boolean =>
  type === GD.ResType.Item && (DBManager.getCurrencyData(id)?.dropId ?? 0) >= 0;
