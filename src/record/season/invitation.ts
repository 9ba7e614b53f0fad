import { getter, setter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { saveGameRecord } from '../saving/save.ts';

/** How many rewards for invited friends were taken. */
export const getInviteProgress = getter('inviteProgress');
export const setInviteProgress = setter('inviteProgress');

/** 0 while nobody has invited the player, 1 once somebody has, -1 when that was rewarded or is too late. */
export const getInviteExtra = getter('inviteExtra');

/** Saves at once: a binding that was lost would forfeit the reward at level 10. */
export function setInviteExtra(mark: number): void {
  gameRecord.inviteExtra = mark;
  saveGameRecord();
}

/** Which rewards for visiting the community were taken. */
export const getCommunityReward = (): readonly boolean[] => gameRecord.communityReward;

/** Marks one as taken; it is saved with the reward. */
export function completeCommunityReward(page: number): void {
  gameRecord.communityReward[page] = true;
}
