import type { GD } from '../../base/define/GD.ts';
import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';
import { getPacked, setPacked } from '../saving/packed.ts';

// What happens to a player once. Nothing here saves: callers do.

export const isNewUser = (): boolean => gameRecord.isNew === 1;

export function becomeOld(): void {
  gameRecord.isNew = 0;
}

export const getCompensate = (refund: GD.Compensate): boolean => getPacked('compensate', refund) === 1;
export const completeCompensate = (refund: GD.Compensate): void => setPacked('compensate', refund, 1);

/** 1 once the raised rewards of the growth fund were paid to those who had claimed them before. */
export const getRewardAdjust = (): 0 | 1 => gameRecord.rewardAdjust;

export function setRewardAdjust(adjusted: 0 | 1): void {
  gameRecord.rewardAdjust = adjusted;
}

export const hasFirstGold = (): boolean => gameRecord.hasFirstGold === 1;

export function gottenFirstGold(): void {
  gameRecord.hasFirstGold = 1;
}

export const hasShow20Share = (): boolean => gameRecord.hasShow20Share === 1;

export function shown20Share(): void {
  gameRecord.hasShow20Share = 1;
}

/** Whether the player has had the trial without ads. */
export const isAdTry = (): boolean => gameRecord.adTry === 1;

export function adTryed(): void {
  gameRecord.adTry = 1;
}

export const getEnTag = (): number => gameRecord.iEnTag;

export function setEnTag(seconds = ports.ServerTool.secTimeStamp): void {
  gameRecord.iEnTag = seconds;
}

/** Marks whose record it is; only the server reads it. */
export function setDiffFlag(mark: string): void {
  gameRecord.diffFlag = mark;
}

/** The same for the town. */
export function setHourlyTaskR(mark: string): void {
  gameRecord.hourlyTaskR = mark;
}
