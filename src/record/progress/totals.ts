import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';

// What a player did in all this time. Nothing here saves: the next save takes it along.

type Counted = 't_chest' | 't_wood' | 't_mine' | 't_minion' | 't_elite' | 't_boss';
type Total = Counted | 't_coin' | 't_diamond' | 't_cr4' | 't_abCoin';

const total = (field: Total) => (): number => gameRecord[field];
const count = (field: Counted) => (): void => void gameRecord[field]++;

export const getTotalCoin = total('t_coin');
export const getTotalDiamond = total('t_diamond');
export const getTotalCr4 = total('t_cr4');
export const getTotalAbCoin = total('t_abCoin');

export const getTotalChest = total('t_chest');
export const getTotalWood = total('t_wood');
export const getTotalMine = total('t_mine');
export const getTotalMinion = total('t_minion');
export const getTotalElite = total('t_elite');
export const getTotalBoss = total('t_boss');

export const addTotalChest = count('t_chest');
export const addTotalWood = count('t_wood');
export const addTotalMine = count('t_mine');
export const addTotalMinion = count('t_minion');
export const addTotalElite = count('t_elite');
export const addTotalBoss = count('t_boss');

/** How many ads the player has watched for a reward. */
export const getAdCount = (): number => gameRecord.adCount;

export function addAdCount(): void {
  gameRecord.adCount++;
  ports.TDUtils.userSet({ total_ad_num: gameRecord.adCount });
}

export const getPowerMax = (): number => gameRecord.powerMax;

/** Ranks the power of the player's heroes when they were never as strong. */
export function updatePowerMax(power: number): void {
  if (!(power > gameRecord.powerMax)) return;
  gameRecord.powerMax = power;
  ports.ServerTool.submitPower(power);
}
