import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { Node } from '../../engine/index.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { getMails, hasNewMail } from '../mailbox.ts';

const POLL_SECONDS = 1800;

/** Opens the mail. It polls the server, and is marked while a mail is new. */
export class BtnMail extends CptButton {
  dot!: Node;

  protected override start(): void {
    this.subscribe(GD.OnMessage.RefreshMail, this.refreshRed);
    this.refreshRed();
    getMails();
    this.schedule(getMails, POLL_SECONDS);
  }

  private refreshRed(): void {
    this.dot.active = hasNewMail();
    GConfig.emitEvent(GD.OnMessage.RefreshBtnGroupRedTag);
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewMail);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    BtnMail: BtnMail;
  }
}
