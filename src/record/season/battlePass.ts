import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { BattlePassData } from '../../base/tables/season.ts';
import { getTimeDateIntTag, getTodayDate } from '../../base/utils/tools/dates.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { clearFields } from '../calendar/clearFields.ts';
import { getter, setter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { checkResItem, getResItemCount } from '../resources/items.ts';
import { rowsOf } from '../rowsOf.ts';
import { claimPacked, getPacked } from '../saving/packed.ts';
import { removeItems, takeUpSeason } from './seasons.ts';

const { PassPoint, VipBattlePass } = GD.ItemId;

/** Whether the paid pass can still be bought. Once owned, it holds for all seasons. */
export const checkBattlePassBuy = (): boolean => !checkResItem(VipBattlePass, 1);

export function buyBattlePass(): void {
  gameRecord.battlePassB = 1;
}

export const getBattlePassLv = (): number =>
  Math.floor(getResItemCount(PassPoint) / DbHelper.getConstNumber('BATTLE_PASS_EXP'));

/** The season that the player's pass belongs to. */
export const getCurBattlePass = (): BattlePassData | null =>
  DBManager.getBattlePassData(gameRecord.battlePass) ?? DBManager.getBattlePassData(0);

/** Whether the free reward of a level is unclaimed. */
export const checkBattlePassReward0 = (level: number): boolean => getPacked('battlePassR0', level) === 0;

/** Whether the paid reward of a level is unclaimed. */
export const checkBattlePassReward1 = (level: number): boolean => getPacked('battlePassR1', level) === 0;

/** Marks the free reward of a level as taken; false when it already was. The reward is saved with it. */
export const getBattlePassReward0 = (level: number): boolean => claimPacked('battlePassR0', level);

/** The same for the paid one. */
export const getBattlePassReward1 = (level: number): boolean => claimPacked('battlePassR1', level);

/**
 * Ends the season of the battle pass and begins the next. It judges by yesterday, which leaves one day to claim a
 * finished season. Judging by the last day of play instead would wipe what a returning player earns today.
 */
export function refreshBattlePass(): void {
  const yesterday = getTimeDateIntTag(getTodayDate(ServerTool.timestamp).getTime() - 1);
  const latest = rowsOf('BattlePassData').findLast(({ startDay }) => startDay <= yesterday);
  if (latest) takeUpSeason('battlePass', latest.id, { begin: endBattlePass });
  const season = getCurBattlePass();
  if (season && yesterday > season.endDay) endBattlePass();
}

function endBattlePass(): void {
  removeItems(PassPoint);
  clearFields('battlePass');
  gameRecord.battlePassB = 1;
}

/** Whether the owner of an older paid pass is still owed the compensation for its raised rewards. */
export const getTagBpr = getter('tagBpr');

export function removeTagBpr(): void {
  gameRecord.tagBpr = false;
}

/** An account-ownership mark; only the server reads it. */
export const setBattlePassM0 = setter('battlePassM0');
