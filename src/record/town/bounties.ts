import { DBManager } from '../../base/data/DBManager.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { getter, setter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';

// The board is renewed every six hours from midnight, and the player can accept one bounty at a time. The caller saves.

const BLOCK_HOURS = 6;
const NONE = -1;
const CLAIMS_PER_DAY = 2;

// --- board

/** When the board is renewed next. It counts local clock hours, so that daylight saving does not shift the blocks. */
function nextUpdate(): number {
  const time = new Date(gameRecord.bountyTime);
  return time.setHours(time.getHours() + BLOCK_HOURS);
}

export const checkBountyUpdate = (): boolean => ServerTool.timestamp >= nextUpdate();

/** Seconds until the next bounties come. */
export const getBountyCD = (): number => Math.max(Math.floor((nextUpdate() - ServerTool.timestamp) / 1000), 0);

/** Marks the board as renewed for the current six-hour block. */
export function updateBountyTime(): void {
  const { nowDate } = ServerTool;
  const hours = nowDate.getHours();
  gameRecord.bountyTime = new Date(nowDate).setHours(hours - (hours % BLOCK_HOURS), 0, 0, 0);
}

/** Today's ad refreshes of the board. */
export const getBountyAd = getter('bountyAd');

export function addBountyAd(): void {
  gameRecord.bountyAd++;
}

// --- offers

/** The bounty in a slot of the board, or -1. */
export const getBountyTask = (place: number): number => gameRecord.bountyTask[place] ?? NONE;

export function setBountyTask(place: number, bounty: number): void {
  _setArray(gameRecord.bountyTask, place, bounty, NONE);
}

type Awards = 'bountyAward' | 'bountyAward2';

function awardOf(awards: Awards, place: number): ResInfo | null {
  const award = gameRecord[awards][place];
  return award ? { type: award[0], id: award[1], count: award[2] } : null;
}

const setAward = (awards: Awards, place: number, { type, id, count }: Readonly<ResInfo>): void =>
  void _setArray(gameRecord[awards], place, [type, id, count], null);

export const getBountyAward = (place: number): ResInfo | null => awardOf('bountyAward', place);
export const setBountyAward = (place: number, award: Readonly<ResInfo>): void => setAward('bountyAward', place, award);

export const getBountyAward2 = (place: number): ResInfo | null => awardOf('bountyAward2', place);
export const setBountyAward2 = (place: number, award: Readonly<ResInfo>): void =>
  setAward('bountyAward2', place, award);

// --- the accepted one

/** Its slot, or -1. */
export const getBountyCur = getter('bountyCur');
export const setBountyCur = setter('bountyCur');

export const getBountyProgress = getter('bountyProgress');

export function addBountyProgress(count: number): void {
  gameRecord.bountyProgress += count;
}

export function clearBountyProgress(): void {
  gameRecord.bountyProgress = 0;
}

/** How many bounties were finished today. */
export const getBountyComplete = getter('bountyComplete');

export const getBountyClaimsLeft = (): number => Math.max(CLAIMS_PER_DAY - gameRecord.bountyComplete, 0);

/** Whether a bounty is accepted and its goal is reached. */
export function isBountyReached(): boolean {
  const bounty = DBManager.getBountyTaskData(getBountyTask(gameRecord.bountyCur));
  return bounty !== null && gameRecord.bountyProgress >= bounty.count;
}

export const canAcceptBounty = (): boolean => gameRecord.bountyCur === NONE && getBountyClaimsLeft() > 0;

/** Ends the accepted bounty after its rewards were granted. */
export function bountyTaskComplete(): void {
  setBountyTask(gameRecord.bountyCur, NONE);
  gameRecord.bountyComplete++;
  setBountyCur(NONE);
  clearBountyProgress();
}
