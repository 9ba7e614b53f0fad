// The mails that the server sent last. The mail button and the mail screens share them.

import { CCD } from '../base/define/CCD.ts';
import { GD } from '../base/define/GD.ts';
import { GConfig } from '../base/events/GConfig.ts';
import { resetOnRestart } from '../engine/index.ts';
import type { MailEntry } from '../online/server/protocol.ts';
import { parseRewards } from '../online/server/rewards.ts';
import { ServerTool } from '../online/server/ServerTool.ts';
import { GRecord } from '../record/GRecord.ts';

const { UNREAD, READ, RECIVED } = CCD.MailStatus;

/** It is current unless the last request has failed. */
export const mailbox = resetOnRestart({ mails: [] as MailEntry[], isCurrent: true });

export const hasAttachments = (mail: MailEntry): boolean => Boolean(parseRewards(mail.res)?.length);

const isOpenOnServer = (mail: MailEntry) => mail.status === UNREAD || (mail.status === READ && hasAttachments(mail));

/** Whether a mail is unread or has attachments to claim. */
export const isNewMail = (mail: MailEntry): boolean => isOpenOnServer(mail) && !GRecord.isMailClaimed(mail.id);

export const hasNewMail = (): boolean => mailbox.mails.some(isNewMail);

/** Asks the server for the mails and emits `RefreshMail`. A failure keeps the old ones. */
export function getMails(): void {
  if (!ServerTool.isLogin) return;
  ServerTool.getMail((mails) => {
    mailbox.isCurrent = mails !== null;
    if (mails) mailbox.mails = mails;
    repeatLostReports();
    GConfig.emitEvent(GD.OnMessage.RefreshMail);
  });
}

/** The server may still list a claimed mail as open. It is told again, once it has the record with the attachments. */
function repeatLostReports(): void {
  const unreported = mailbox.mails.filter((mail) => isOpenOnServer(mail) && GRecord.isMailClaimed(mail.id));
  if (unreported.length === 0) return;
  const report = (isUploaded: boolean) => {
    if (isUploaded) unreported.forEach(finishMail);
  };
  GRecord.checkCheat(report, false, true);
}

/** Marks a mail as read or claimed, or deletes it if it asks for that, here and on the server. */
export function finishMail(mail: MailEntry): void {
  const { id } = mail;
  if (mail.del) {
    mailbox.mails = mailbox.mails.filter((kept) => kept.id !== id);
    ServerTool.delMail(id);
  } else {
    const status = hasAttachments(mail) ? RECIVED : READ;
    mailbox.mails = mailbox.mails.map((kept) => (kept.id === id ? { ...kept, status } : kept));
    ServerTool.updateMailStatus(id, status);
  }
  GConfig.emitEvent(GD.OnMessage.RefreshMail);
}
