import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import type { List } from '../../screens/lists/List.tsx';
import { getMails, mailbox } from '../mailbox.ts';
import type { CptMailItem } from './CptMailItem.ts';

/** The list of mails. Opening it asks the server for new ones. */
export class ViewMail extends GameScreen {
  protected override readonly view = GD.View.ViewMail;

  list!: List<CptMailItem>;
  noMail!: Node;
  noMailText!: Label;

  protected override start(): void {
    this.subscribe(GD.OnMessage.RefreshMail, this.initMail);
    this.initMail();
    getMails();
  }

  initMail(): void {
    this.list.show(mailbox.mails, (row, mail) => row.initMailData(mail));
    this.noMail.active = mailbox.mails.length === 0;
    this.noMailText.text = DictManager.getString(mailbox.isCurrent ? 'lb_no_mail' : 'toast_request_fail');
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewMail: ViewMail;
  }
}
