import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { gameRecord } from '../live.ts';
import { rowsOf } from '../rowsOf.ts';
import { getPacked, setPacked } from '../saving/packed.ts';
import { _saveGameRecord } from '../saving/save.ts';
import { unlockFunc } from '../tasks/functions.ts';
import { TalentEffect } from './talentEffects.ts';

/** The functions that talents of the bottom track unlock. */
const UNLOCKS: Readonly<Record<number, GD.FuncId | undefined>> = { 0: GD.FuncId.Tp, 2: GD.FuncId.Camp };

/** The number of learnt talents, which is also the index of the next one. */
export const getCurTopTal = (): number => gameRecord.talTop;
export const getCurBomTal = (): number => gameRecord.talBom;

export function addTopTal(save = true): void {
  gameRecord.talTop++;
  _saveGameRecord(save);
}

export function addBomTal(save = true): void {
  const unlocked = UNLOCKS[gameRecord.talBom++];
  if (unlocked !== undefined) unlockFunc(unlocked, false, false);
  _saveGameRecord(save);
}

export const isTalAdvUnlocked = (id: number): boolean => getPacked('talAdv', id) === 1;

/** Learns an advanced talent. The caller saves. */
export function unlockTalAdv(id: number): void {
  setPacked('talAdv', id, 1);
  if (DBManager.getTalentAdvData(id)?.proId === TalentEffect.OpenExpeditions) unlockFunc(GD.FuncId.Expedite);
}

/** `base` plus the values of all learnt advanced talents with this effect. */
export function getTalentAdvValue(effect: number, base = 0): number {
  let sum = base;
  for (const { id, proId, proValue } of rowsOf('TalentAdvData')) {
    if (proId === effect && isTalAdvUnlocked(id)) sum += proValue;
  }
  return sum;
}
