// The rules of the Deep's floors: which can be played, and what a run, a sweep and the new week pay.
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { ChAbyssData } from '../../base/tables/challenges.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { mergeRes, type ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';

const { ItemId, ResType } = GD;

const USUAL_AWARD_RATE = 2;

export const isCleared = (floor: number): boolean => floor < GRecord.getChAbyssLv();

/** Floors count from 0, and from 1 for the player. */
export const floorName = (floor: number): string => DictManager.getFormatString('lb_ch_ab_floor', floor + 1);

/** The first floor that is not cleared, or the last one of the table. */
export function deepestOpenFloor(): number {
  let floor = GRecord.getChAbyssLv();
  while (floor > 0 && !DBManager.getChAbyssData(floor)) floor--;
  return floor;
}

/** The share of the draw coins that a run without the ticket pays. */
export const rateWithoutTicket = (): number => 1 / (DbHelper.getConstNumber('ABYSS_AWARD_RATE') || USUAL_AWARD_RATE);

/** One coin for each full 100 percent, and the rest as the chance of another. */
const coinsAtRate = (percent: number): number => Math.floor(percent / 100) + Number(JSTools.randomPer(percent % 100));

/** The coins that the floor's enemies and its boss would drop in a run with the ticket. */
export function rollSweepCoins({ emyCoin0, emyCoin1, bsCoin0, bsCoin1 }: ChAbyssData): ResInfo[] {
  let drawCoins = JSTools.randomInt(bsCoin0[0], bsCoin0[1]);
  let exchangeCoins = coinsAtRate(bsCoin1);
  for (let left = DbHelper.getConstNumber('ABYSS_ENEMY_COUNT'); left > 0; left--) {
    drawCoins += JSTools.randomInt(emyCoin0[0], emyCoin0[1]);
    exchangeCoins += coinsAtRate(emyCoin1);
  }
  return [
    { type: ResType.Item, id: ItemId.AbGachaCoin, count: drawCoins },
    { type: ResType.Item, id: ItemId.AbExchangeCoin, count: exchangeCoins },
  ].filter(({ count }) => count > 0);
}

/** The first-clear awards of the floors that the player kept in the new week; empty once they are claimed. */
export function pendingWeeklyAward(): ResInfo[] {
  const floors = Array.from({ length: GRecord.getChAbyssAward() + 1 }, (_, floor) => DBManager.getChAbyssData(floor));
  return mergeRes(floors.flatMap((row) => row?.first ?? []));
}
