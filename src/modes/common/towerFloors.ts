import { DBManager } from '../../base/data/DBManager.ts';
import type { ChTowerData } from '../../base/tables/challenges.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';

/** The row ids of a tower's floors start at this many times its type. */
const IDS_PER_TOWER = 100;

/** The lowest floor of a tower that is not cleared yet; null at the top. */
export function nextTowerFloor(tower: number): ChTowerData | null {
  const row = DBManager.getChTowerData(IDS_PER_TOWER * tower + GRecord.getChTowerLv(tower));
  return row?.type === tower ? row : null;
}

export const isTowerOpenToday = (tower: number): boolean =>
  DBManager.getChTowerTypeData(tower)?.days.includes(new Date(ServerTool.timestamp).getDay()) ?? false;
