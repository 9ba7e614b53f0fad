import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { ChallengeData } from '../../base/tables/challenges.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** The `count` of a challenge whose card says nothing about tickets. */
const SILENT = -2;
const REWARD_TICKETS_A_DAY = 2;

/** The modes with a ranking. Their tickets only add rewards. */
export const isRanked = ({ id }: ChallengeData): boolean =>
  id === GD.ChallengeType.Abyss || id === GD.ChallengeType.Boss;

export const ticketsHeld = ({ cid }: ChallengeData): number => (cid < 0 ? 0 : GRecord.getResItemCount(cid));

export function ticketText(challenge: ChallengeData): string {
  const held = ticketsHeld(challenge);
  if (isRanked(challenge)) return DictManager.getFormatString('lb_reward_count', held, REWARD_TICKETS_A_DAY);
  if (challenge.count > 0) return DictManager.getFormatString('lb_ch_count', held, challenge.count);
  return challenge.count === SILENT ? '' : DictManager.getString('lb_infinity');
}

/** Whether the challenge is free or the player has a ticket. Says so if not. */
export function checkTicket(challenge: ChallengeData): boolean {
  const passes = challenge.count < 0 || ticketsHeld(challenge) > 0;
  if (!passes) GViewTop.showDictToast('toast_no_time');
  return passes;
}
