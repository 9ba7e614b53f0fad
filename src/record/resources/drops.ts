import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { isPosInt } from '../../base/utils/tools/numbers.ts';
import type { GainOptions } from './gainOptions.ts';
import { addResList } from './gains.ts';

/** Caps the rolls, so that a corrupt count cannot freeze the game. */
const MAX_ROLLS = 10_000;

interface DropOptions extends GainOptions {
  /** Whether what comes out may be a box. */
  allowBoxes?: boolean;
  /** One roll stands for all times. */
  once?: boolean;
}

/** Rolls a drop and credits what comes out. */
export function addDrop(
  dropId: number,
  times = 1,
  { allowBoxes = false, once = false, ...how }: DropOptions = {},
): ResInfo[] {
  const { out = [] } = how;
  if (!isPosInt(times, false)) return out;
  const rolled: ResInfo[] = [];
  for (let rolls = once ? 1 : Math.min(times, MAX_ROLLS); rolls > 0; rolls--) {
    const drop = DbHelper.getDrop(dropId);
    if (!drop || (!allowBoxes && isBox(drop))) continue;
    rolled.push({ ...drop, count: once ? drop.count * times : drop.count });
  }
  return rolled.length > 0 ? addResList(rolled, how) : out;
}

/** Whether the drop is a box item, or an item without a design row. */
const isBox = ({ type, id }: ResInfo): boolean =>
  type === GD.ResType.Item && (DBManager.getCurrencyData(id)?.dropId ?? 0) >= 0;
