import { WELCOME_MAIL } from '../../../content/server.ts';
import { CCD } from '../../base/define/CCD.ts';
import type { MailEntry } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { mailbox } from '../mailbox.ts';

const { UNREAD, READ, RECIVED } = CCD.MailStatus;
const DAY = 86_400_000;

const translated = ([english, ...chinese]: readonly string[]) => JSON.stringify([...chinese, english]);

const mail = (id: number, changes: Partial<MailEntry> = {}): MailEntry => ({
  id,
  title: translated(WELCOME_MAIL.title),
  txt: translated(WELCOME_MAIL.text),
  res: '[[0,1,100],[0,0,500],[0,2,50]]',
  status: UNREAD,
  del: false,
  time: ServerTool.timestamp + (31 - 4 * id) * DAY,
  ...changes,
});

/** Markup, emoji, right-to-left text and scripts that the game's fonts lack. */
const ODD_TEXT = '<color=#FFC64D>Hi</c> 🎁🎉 שלום مرحبا Привет 안녕 สวัสดี <link=setFont:1>tap</link> <b>x</b> ';

const list = (mails: () => MailEntry[]) => () => {
  pretend(mailbox, { mails: mails() });
  pretend(ServerTool, { isLogin: false });
  opening('ViewMail')();
};

export default {
  ViewMail: list(() => [
    mail(1),
    mail(2, { title: ODD_TEXT.slice(22).repeat(50), res: '' }),
    mail(3, { status: RECIVED }),
    mail(4, { title: '["broken', res: '', status: READ }),
  ]),
  'ViewMail-empty': list(() => []),
  ViewMailDetail: opening('ViewMailDetail', (view) => view.showMail(mail(1))),
  'ViewMailDetail-max': opening('ViewMailDetail', (view) => {
    const res = JSON.stringify([0, 1, 2, 3, 4, 0, 1].map((item) => [0, item, 99_999]));
    view.showMail(mail(2, { title: ODD_TEXT.repeat(9), txt: ODD_TEXT.repeat(110), res, status: RECIVED }));
  }),
} satisfies Samples;
