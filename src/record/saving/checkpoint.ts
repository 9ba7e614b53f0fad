import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { MainHeroManager } from '../heroes/MainHeroManager.ts';
import { gameRecord, run } from '../live.ts';
import { ports } from '../ports.ts';
import { updateMD5 } from './guard.ts';
import { clearDerivedState } from './load.ts';

/** Stores the state to which `rollBack` returns. */
export function takeCheckpoint(): void {
  run.checkpoint = JSON.stringify(gameRecord);
}

/** Restores the last checkpoint after a step has thrown. The current team and the buffs of a running fight stay. */
export function rollBack(): void {
  // A load that failed has stopped all saving already.
  if (!run.isLoaded) return;
  const halfChanged = gameRecord.resItem;
  Object.assign(gameRecord, JSON.parse(run.checkpoint));
  clearDerivedState();
  updateMD5();
  ports.VeskScript.s_arrEventsTag = gameRecord.events;
  MainHeroManager.calcAllProp(false);
  for (const [item, count] of halfChanged.entries()) {
    if ((count ?? 0) !== (gameRecord.resItem[item] ?? 0)) GConfig.emitEvent(GD.OnMessage.RefreshItem, item);
  }
}
