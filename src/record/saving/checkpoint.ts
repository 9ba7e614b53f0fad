import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { GameRecord } from '../GameRecord.ts';
import { MainHeroManager } from '../heroes/MainHeroManager.ts';
import { gameRecord, run } from '../live.ts';
import { ports } from '../ports.ts';
import { updateMD5 } from './guard.ts';
import { clearDerivedState } from './load.ts';

/**
 * Restores the record from its text after a step has thrown. The current team and the buffs of a running fight stay, and
 * so do the lists that have not changed, because the steps around the failed one may hold them.
 */
export function rollBack(text: string): void {
  // A load that failed has stopped all saving already.
  if (!run.isLoaded) return;
  const { resItem } = gameRecord;
  // An upload in between has counted up the lineage.
  const { lineage: _, ...fields } = JSON.parse(text);
  for (const [field, value] of Object.entries(fields)) {
    const isChanged = JSON.stringify(gameRecord[field as keyof GameRecord]) !== JSON.stringify(value);
    if (isChanged) Object.assign(gameRecord, { [field]: value });
  }
  clearDerivedState();
  updateMD5();
  ports.VeskScript.s_arrEventsTag = gameRecord.events;
  MainHeroManager.calcAllProp(false);
  for (const [item, count] of resItem.entries()) {
    if ((count ?? 0) !== (gameRecord.resItem[item] ?? 0)) GConfig.emitEvent(GD.OnMessage.RefreshItem, item);
  }
}
