import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { getter } from '../fields.ts';
import { gameRecord } from '../live.ts';

// Lifetime totals. They are stored with the next save.

type Counted = 't_chest' | 't_wood' | 't_mine' | 't_minion' | 't_elite' | 't_boss';

const count = (field: Counted) => (): void => void gameRecord[field]++;

export const getTotalCoin = getter('t_coin');
export const getTotalDiamond = getter('t_diamond');
export const getTotalCr4 = getter('t_cr4');
export const getTotalAbCoin = getter('t_abCoin');

export const getTotalChest = getter('t_chest');
export const getTotalWood = getter('t_wood');
export const getTotalMine = getter('t_mine');
export const getTotalMinion = getter('t_minion');
export const getTotalElite = getter('t_elite');
export const getTotalBoss = getter('t_boss');

export const addTotalChest = count('t_chest');
export const addTotalWood = count('t_wood');
export const addTotalMine = count('t_mine');
export const addTotalMinion = count('t_minion');
export const addTotalElite = count('t_elite');
export const addTotalBoss = count('t_boss');

/** How many ads the player has watched for a reward. */
export const getAdCount = getter('adCount');

export function addAdCount(): void {
  gameRecord.adCount++;
  TDUtils.userSet({ total_ad_num: gameRecord.adCount });
}

export const getPowerMax = getter('powerMax');

/** Stores a new best team power and submits it to the ranking. */
export function updatePowerMax(power: number): void {
  if (!(power > gameRecord.powerMax)) return;
  gameRecord.powerMax = power;
  ServerTool.submitPower(power);
}
