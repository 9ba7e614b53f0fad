import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { CurrencyData } from '../../base/tables/items.ts';
import { addResInfoByParam, type ResInfo } from '../../base/utils/rewardLists.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';
import { getUserLv } from '../progress/level.ts';
import { isCountable } from '../saving/elements.ts';
import { _saveGameRecord } from '../saving/save.ts';
import { getCurGiftDate } from '../season/seasons.ts';
import { unlockFunc } from '../tasks/functions.ts';
import { addDrop } from './drops.ts';
import { announceLevel, gainLevels } from './experience.ts';
import type { GainOptions } from './gainOptions.ts';
import { grant } from './gains.ts';
import { _setResItem, getResItemCount, getResMax } from './items.ts';
import { showGains } from './showGains.ts';

const { ItemId, ResType, OnMessage } = GD;

/** Lifetime totals. They count the requested amount, before the capacity applies. */
const TOTALS: Readonly<Record<number, 't_coin' | 't_diamond' | 't_cr4' | 't_abCoin' | undefined>> = {
  [ItemId.Coin]: 't_coin',
  [ItemId.Diamond]: 't_diamond',
  [ItemId.RedCrystal]: 't_cr4',
  [ItemId.AbExchangeCoin]: 't_abCoin',
};

/** Boxes whose drop table depends on the player's level. */
const isLevelBox = (id: number): boolean =>
  (id >= ItemId.RandomMaze0 && id <= ItemId.RandomMaze3) ||
  (id >= ItemId.RandomRankMaze0 && id <= ItemId.RandomRankMaze3);

/** The marker items of the gift pass's paid tracks, and the column of the rewards that come with each. */
const GIFT_MARKS: Readonly<Record<number, 'reward1' | 'reward2' | undefined>> = {
  [ItemId.giftReward1]: 'reward1',
  [ItemId.giftReward2]: 'reward2',
};

/** Credits an item up to its capacity. A box is opened instead, and experience raises the player's level. */
export function addResItem(
  id: number,
  count: number,
  { save = true, toast = true, out = [], capped = true, gainPath = GD.GainPath.Game }: GainOptions = {},
): ResInfo[] {
  const owned = getResItemCount(id);
  if (!isCountable(owned + count)) return out;
  if (count > 0) {
    const total = TOTALS[id];
    if (total) gameRecord[total] += count;
    if (owned === 0) grantGiftRewards(id);
  }

  const row = DBManager.getCurrencyData(id);
  if (!row) return out;
  if (row.dropId >= 0) return addDrop(dropOf(row), count, { save, toast, out, capped, once: row.dropOnce });

  const max = capped ? getResMax(id) : 0;
  const gain = max > 0 && owned + count > max ? max - owned : count;
  if (gain <= 0) {
    ports.HeroManager.heroMgr?.showResBalloon(id);
    return out;
  }
  const before = getUserLv();
  const held = id === ItemId.Exp ? gainLevels(owned + gain) : owned + gain;
  if (id === ItemId.PassPoint) unlockFunc(GD.FuncId.BattlePass, false, false);
  if (!_setResItem(id, held)) return out;
  if (id === ItemId.Exp) announceLevel(before);

  _saveGameRecord(save);
  if (toast) {
    GConfig.emitEvent(OnMessage.RefreshItem, id);
    GConfig.emitEvent(OnMessage.ShowGetResToast, ResType.Item, id, gain);
  }
  TDUtils.resChange(gainPath, id, 0, count, held);
  // Experience times a rate may be fractional, and a gain list logs an error for anything but whole numbers.
  return Number.isInteger(gain) ? addResInfoByParam(ResType.Item, id, gain, out) : out;
}

const dropOf = ({ id, dropId }: CurrencyData): number =>
  dropId + (isLevelBox(id) ? (DBManager.getLevelData(getUserLv())?.dropMap ?? 0) : 0);

/** Does not save: if the rewards were stored without the marker item, they would be granted again. */
function grantGiftRewards(id: number): void {
  const column = GIFT_MARKS[id];
  const rewards = column && getCurGiftDate()?.[column];
  if (!rewards) return;
  const others = rewards.filter((reward) => !GIFT_MARKS[reward.id]);
  showGains(grant(others, { save: false, toast: false }));
}
