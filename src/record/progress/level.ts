import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';
import { _saveGameRecord } from '../saving/save.ts';

/** From this level on a player counts as invited, or can no longer be. */
const INVITED_LEVEL = 10;

/** Whether somebody has invited the player. */
const Invited = { No: 0, Yes: 1, Over: -1 } as const;

/** The level of the player, which is that of the whole team. */
export const getUserLv = (): number => gameRecord.iLv;

export function setUserLv(level: number, save = true): void {
  gameRecord.iLv = level;
  _saveGameRecord(save);
  if (level < INVITED_LEVEL) return;
  if (gameRecord.inviteExtra === Invited.Yes) ports.ServerTool.inviteSuccess();
  else if (gameRecord.inviteExtra === Invited.No) gameRecord.inviteExtra = Invited.Over;
}
