import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { gameRecord } from '../live.ts';
import { grant } from '../resources/gains.ts';
import { saveGameRecord, savingOnce } from '../saving/save.ts';

/** Far more than a mailbox holds before its mails expire. */
const REMEMBERED_MAILS = 200;

export const isMailClaimed = (id: number): boolean => gameRecord.claimedMails.includes(id);

/** Grants a mail's attachments, once. Returns the gains; the caller uploads the record. */
export function claimMail(id: number, attachments: readonly ResInfo[]): ResInfo[] {
  if (isMailClaimed(id)) return [];
  return savingOnce(() => {
    gameRecord.claimedMails = [...gameRecord.claimedMails, id].slice(-REMEMBERED_MAILS);
    saveGameRecord(false);
    return grant(attachments, { save: false, toast: false, gainPath: GD.GainPath.Mail });
  });
}
