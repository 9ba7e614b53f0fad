import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { NewServerBountyData, NewServerBountyReward, NewServerGift } from '../../base/tables/season.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { grant } from '../resources/gains.ts';
import { rowsOf } from '../rowsOf.ts';
import { savingOnce } from '../saving/save.ts';
import { getDayCharge } from '../shop/charges.ts';
import { TaskManager } from '../tasks/TaskManager.ts';
import * as event from './newServer.ts';

// What can be claimed on the pages of the new-server event. Each claim tests its condition, saves once together with
// its reward, and returns the gains; they are empty when nothing was due.

const { ChestState } = GD;

const LAST_BOUNTY_DAY = 6;
const DEFAULT_PAYBACK_PRICE = 20;

// --- bounties

/** The latest day whose bounties are open. */
export const latestBountyDay = (): number => Math.min(LAST_BOUNTY_DAY, event.getNewServerDay());

export const isBountyReady = ({ id, count }: NewServerBountyData): boolean =>
  event.getNewServerBountyCount(id) >= count;

const readyBounties = () => TaskManager.getAllNewServerBountyByDay(latestBountyDay()).filter(isBountyReady);

export function bountyChestState(chest: NewServerBountyReward): GD.ChestState {
  if (!event.checkNewServerBountyReward(chest)) return ChestState.Open;
  return TaskManager.getNewServerBountyProgress() >= chest.progress ? ChestState.CanOpen : ChestState.Close;
}

const readyChests = () =>
  rowsOf('NewServerBountyReward').filter((chest) => bountyChestState(chest) === ChestState.CanOpen);

export const isBountyRewardWaiting = (): boolean => readyBounties().length > 0 || readyChests().length > 0;

const grantDue = (rewards: readonly ResInfo[]): ResInfo[] =>
  rewards.length > 0 ? grant(rewards, { toast: false }) : [];

/** Claims the finished bounties of all open days. */
export const claimBounties = (): ResInfo[] =>
  savingOnce(() => grantDue(readyBounties().flatMap((row) => (event.completeNewServerBounty(row) ? row.reward : []))));

export const openBountyChests = (): ResInfo[] =>
  savingOnce(() =>
    grantDue(readyChests().flatMap((chest) => (event.getNewServerBountyReward(chest) ? chest.reward : []))),
  );

// --- gifts

export const giftsLeft = ({ id }: NewServerGift): number => event.getNewServerGiftCount()[id] ?? 0;

/** Grants a gift that an ad has paid for. It had to be in stock when the ad began. */
export const claimAdGift = (gift: NewServerGift): ResInfo[] =>
  savingOnce(() => {
    event.buyNewServerGift(gift.id);
    return grantDue(gift.reward);
  });

// --- sign-in

export const isSignInWaiting = (): boolean =>
  Number.isInteger(event.getNewServerSignInDay()) && !event.checkNewServerSignInFinished();

export function claimSignIn(day: number): ResInfo[] {
  const row = DBManager.getNewServerSignInReward(day);
  if (!row || event.getNewServerSignInDay() !== day) return [];
  return savingOnce(() => (event.newServerSignIn() ? grantDue([row.reward]) : []));
}

// --- payback

/** The id of the price that a day's payments have to reach. */
export const paybackPriceId = (): number => DBManager.getNewServerActivityData(0)?.paybackId ?? DEFAULT_PAYBACK_PRICE;

export const isPaybackWaiting = (): boolean =>
  Number.isInteger(event.getNewServerPaybackDay()) &&
  !event.checkNewServerPaybackFinished() &&
  getDayCharge() >= ChannelConfig.getPrice(paybackPriceId());

export function claimPayback(day: number): ResInfo[] {
  const rewards = DBManager.getNewServerPaybackReward(day)?.reward ?? [];
  if (rewards.length === 0 || event.getNewServerPaybackDay() !== day || !isPaybackWaiting()) return [];
  return savingOnce(() => (event.addNewServerPaybackDay() ? grantDue(rewards) : []));
}
