import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import type { MailEntry } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { QUIET, WHITE, writeOneLine } from '../../screens/kit/index.ts';
import { hasAttachments, isNewMail } from '../mailbox.ts';
import { daysLeft, expiryDate, mailTitle } from './mailTexts.ts';

/** A row of the mail list. A tap opens its mail. */
export class CptMailItem extends Component {
  title!: Label;
  date!: Label;
  daysLeft!: Label;
  sealed!: Node;
  opened!: Node;
  gift!: Node;

  private mail: MailEntry | null = null;

  initMailData(mail: MailEntry): void {
    const isNew = isNewMail(mail);
    this.mail = mail;
    this.node.name = `mail${mail.id}`;
    writeOneLine(this.title, mailTitle(mail, ChannelConfig.language));
    this.title.color = isNew ? WHITE : QUIET;
    this.date.text = DictManager.getFormatString('lb_mail_time', expiryDate(mail.time));
    this.daysLeft.text = DictManager.getFormatString('lb_mail_expire', daysLeft(mail.time, ServerTool.timestamp));
    this.sealed.active = isNew;
    this.opened.active = !isNew;
    this.gift.active = isNew && hasAttachments(mail);
  }

  onClick(): void {
    const { mail } = this;
    if (mail) GViewTop.loadView(AD.CptName.ViewMailDetail, null, (view) => view.showMail(mail));
  }
}
