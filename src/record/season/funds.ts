import { isAvailable } from '../../base/data/availability.ts';
import { GD } from '../../base/define/GD.ts';
import type { FundGrowData, FundRecruitData } from '../../base/tables/season.ts';
import { getValueFromHexStr, setValueToHexStr } from '../../base/utils/tools/hexFields.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { getter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { checkResItem } from '../resources/items.ts';
import { rowsOf } from '../rowsOf.ts';
import { _setArray } from '../saving/elements.ts';
import { isRunning, takeUpSeason } from './seasons.ts';

// Both funds have a free track 0 and the paid tracks 1 and 2. A `paidTrack` argument counts the paid ones from 0.

const { FundGrowAdv, FundGrowLux, FundRecruitAdv, FundRecruitLux } = GD.ItemId;

type Fund = 'funds' | 'fundRec';

const isTaken = (fund: Fund, id: number, track: number): boolean =>
  getValueFromHexStr(gameRecord[fund][track] ?? '', id) === 1;

function take(fund: Fund, id: number, track: number): void {
  _setArray(gameRecord[fund], track, setValueToHexStr(gameRecord[fund][track] ?? '', id, 1), '');
}

// --- growth fund

/** The offer for this build. */
export const getFundGrowData = (): FundGrowData | null =>
  rowsOf('FundGrowData').findLast((row) => isAvailable(row)) ?? null;

/** Whether a paid track was bought: 0 the advanced one, 1 the luxury one. */
export const isFundGrowBuy = (paidTrack: number): boolean =>
  checkResItem(paidTrack === 0 ? FundGrowAdv : FundGrowLux, 1);

export const isFundGrowGot = (id: number, track: number): boolean => isTaken('funds', id, track);

/** Marks a reward as taken; it is saved with the reward. */
export const setFundGrowGot = (id: number, track: number): void => take('funds', id, track);

// --- recruit fund

/** Whether a paid track was bought: 0 the advanced one, 1 the luxury one. */
export const isFundRecruitBuy = (paidTrack: number): boolean =>
  checkResItem(paidTrack === 0 ? FundRecruitAdv : FundRecruitLux, 1);

export const isFundRecruitGot = (id: number, track: number): boolean => isTaken('fundRec', id, track);

/** Marks a reward as taken; it is saved with the reward. */
export const setFundRecruitGot = (id: number, track: number): void => take('fundRec', id, track);

/** The recruits of the season. */
export const getFundRecruitCount = getter('fundRecCount');

/** Counts a recruit. */
export function addFundRecruitCount(): void {
  gameRecord.fundRecCount++;
}

/** The running season of the recruit fund. */
export const getCurFundRecruitData = (): FundRecruitData | null =>
  rowsOf('FundRecruitData').findLast((row) => isRunning(row) && row.serverId <= ServerTool.areaId) ?? null;

/** Takes up a new season if one has begun. The daily reset calls it. */
export function initFundRecruitData(save = true): void {
  const season = getCurFundRecruitData();
  if (season) takeUpSeason('recruitFund', season.version, { save });
}
