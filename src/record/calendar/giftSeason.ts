import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import type { GiftDateData } from '../../base/tables/season.ts';
import { log } from '../../base/utils/log.ts';
import { gameRecord } from '../live.ts';
import { _saveGameRecord, savingOnce } from '../saving/save.ts';
import { clearGiftRecord } from '../season/giftPass.ts';

/** The running season of the gift pass. */
export const getCurGiftDate = (): GiftDateData | null =>
  [...(DBManager.getDb('GiftDateData')?.values() ?? [])].findLast(
    (row) => row.startDay <= gameRecord.dateTag && gameRecord.dateTag <= row.endDay && isAvailable(row),
  ) ?? null;

/** The season that the player's gift pass belongs to. */
export const getGiftV = (): number => gameRecord.giftV;

/** Begins a new season of the gift pass when there is one: what the last one left is gone. */
export function initGiftData(save = true): void {
  const season = getCurGiftDate();
  if (!season || gameRecord.giftV >= season.version) return;
  log('clear gift', gameRecord.giftV, season.version);
  savingOnce(() => {
    clearGiftRecord();
    gameRecord.giftV = season.version;
    _saveGameRecord(save);
  });
}
