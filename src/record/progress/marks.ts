import type { GD } from '../../base/define/GD.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { getter, setter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { getPacked, setPacked } from '../saving/packed.ts';

// One-time flags. The caller saves.

export const isNewUser = (): boolean => gameRecord.isNew === 1;

export function becomeOld(): void {
  gameRecord.isNew = 0;
}

export const getCompensate = (refund: GD.Compensate): boolean => getPacked('compensate', refund) === 1;
export const completeCompensate = (refund: GD.Compensate): void => setPacked('compensate', refund, 1);

/** 1 once the raised rewards of the growth fund were paid to those who had claimed them before. */
export const getRewardAdjust = getter('rewardAdjust');
export const setRewardAdjust = setter('rewardAdjust');

export const hasFirstGold = (): boolean => gameRecord.hasFirstGold === 1;

export function gottenFirstGold(): void {
  gameRecord.hasFirstGold = 1;
}

export const hasShow20Share = (): boolean => gameRecord.hasShow20Share === 1;

export function shown20Share(): void {
  gameRecord.hasShow20Share = 1;
}

/** Whether the ad-free trial was used. */
export const isAdTry = (): boolean => gameRecord.adTry === 1;

export function adTryed(): void {
  gameRecord.adTry = 1;
}

export const getEnTag = getter('iEnTag');

export function setEnTag(seconds = ServerTool.secTimeStamp): void {
  gameRecord.iEnTag = seconds;
}

// Account-ownership marks, which `battle/hud/accountMarks.ts` writes. Only the server reads them.
export const setDiffFlag = setter('diffFlag');
export const setHourlyTaskR = setter('hourlyTaskR');
