import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { error } from '../../base/utils/log.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Label, Node, RichText } from '../../engine/index.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import type { MailEntry } from '../../online/server/protocol.ts';
import { parseRewards } from '../../online/server/rewards.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { writeOneLine } from '../../screens/kit/index.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';
import { finishMail, isNewMail } from '../mailbox.ts';
import { mailTexts } from './mailTexts.ts';

const BODY_HEIGHT = { withAttachments: 320, alone: 500 } as const;

/** A mail may colour its text. A link would let it call the game's code, so it becomes a colour too. */
const withoutLinks = (text: string) => text.replace(/<link=[^<>]*>/gi, '<color=white>');

/** One mail. Every way of closing it marks it as read and claims its attachments. */
export class ViewMailDetail extends GameScreen {
  protected override readonly view = GD.View.ViewMailDetail;

  subject!: Label;
  body!: RichText;
  bodyCard!: Node;
  attachmentArea!: Node;
  boxes!: Node;
  unreadableHint!: Node;
  confirmText!: Label;

  private mail: MailEntry | null = null;
  /** Null when they cannot be read. */
  private attachments: ResInfo[] | null = null;

  showMail(mail: MailEntry): void {
    const [title, body] = mailTexts(mail, ChannelConfig.language);
    const attachments = parseRewards(mail.res);
    const hasAttachments = Boolean(attachments?.length);
    const isNew = isNewMail(mail);
    this.mail = mail;
    this.attachments = attachments;
    if (!attachments) error(`The attachments of mail ${mail.id} cannot be read`);
    writeOneLine(this.subject, title);
    this.body.text = withoutLinks(body);
    this.bodyCard.height = hasAttachments ? BODY_HEIGHT.withAttachments : BODY_HEIGHT.alone;
    this.attachmentArea.active = hasAttachments;
    this.unreadableHint.active = !attachments;
    for (const box of showGoods(this.boxes, attachments ?? [])) box.complete = !isNew;
    this.confirmText.text = DictManager.getString(hasAttachments && isNew ? 'btn_get_reward' : 'btn_ok');
  }

  protected override onBack(): void {
    const { mail, attachments } = this;
    if (!mail || !attachments || !isNewMail(mail)) return;
    if (attachments.length > 0) claim(mail, attachments);
    else finishMail(mail);
  }
}

/** The server hears of the claim only after it has the record with the attachments. */
function claim(mail: MailEntry, attachments: ResInfo[]): void {
  const gains = GRecord.claimMail(mail.id, attachments);
  GViewTop.forceCheckCheat(() => {
    showGains(gains);
    TDUtils.mail(mail.title, mail.txt, attachments);
    finishMail(mail);
  });
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewMailDetail: ViewMailDetail;
  }
}
