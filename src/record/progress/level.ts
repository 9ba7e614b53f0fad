import { ServerTool } from '../../online/server/ServerTool.ts';
import { getter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { _saveGameRecord } from '../saving/save.ts';

/** At this level an invitation counts as successful, and an uninvited player can no longer accept one. */
export const INVITED_LEVEL = 10;

/** The values of `inviteExtra`. */
export const Invited = { No: 0, Yes: 1, Over: -1 } as const;

/** The level of the player, which is that of the whole team. */
export const getUserLv = getter('iLv');

export function setUserLv(level: number, save = true): void {
  gameRecord.iLv = level;
  if (level >= INVITED_LEVEL && gameRecord.inviteExtra === Invited.No) gameRecord.inviteExtra = Invited.Over;
  _saveGameRecord(save);
  countForInviter();
}

/** Reports an invited player of level 10. The report may be lost, so it is repeated until he claims his own reward. */
export function countForInviter(): void {
  const counts = gameRecord.iLv >= INVITED_LEVEL && gameRecord.inviteExtra === Invited.Yes;
  if (counts && !ServerTool.offline) ServerTool.inviteSuccess();
}
