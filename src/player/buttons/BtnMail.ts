import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { engine, type Node } from '../../engine/index.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { getMails, hasNewMail } from '../mailbox.ts';

/** Milliseconds. */
const POLL_INTERVAL = 1_800_000;

/** Opens the mail. It polls the server, and is marked while a mail is new. */
export class BtnMail extends CptButton {
  dot!: Node;

  private pollTimer = 0;

  protected override start(): void {
    this.subscribe(GD.OnMessage.RefreshMail, this.refreshRed);
    // Rankings pay at midnight, and the poll's timer may stand still while a phone sleeps.
    this.subscribe(GD.OnMessage.DayChange, getMails);
    this.refreshRed();
    this.poll();
  }

  protected override onDestroy(): void {
    engine.platform.clearTimer(this.pollTimer);
  }

  /** Not by `schedule`, which would rest while the row of "More" is folded. */
  private poll(): void {
    getMails();
    this.pollTimer = engine.platform.setTimer(() => this.poll(), POLL_INTERVAL);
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
