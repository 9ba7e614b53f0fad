import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { gameRecord } from '../live.ts';
import { _saveGameRecord } from '../saving/save.ts';

export const funcIsUnlock = (id: GD.FuncId): boolean => gameRecord.unlockFunc.includes(id);

/** Unlocks a function of the game; false when it already was. */
export function unlockFunc(id: GD.FuncId, save = true, refresh = true): boolean {
  if (funcIsUnlock(id)) return false;
  gameRecord.unlockFunc.push(id);
  if (refresh) GConfig.emitEvent(GD.OnMessage.RefreshFunc);
  GConfig.emitEvent(GD.OnMessage.UnlockFunc, id);
  _saveGameRecord(save);
  return true;
}
