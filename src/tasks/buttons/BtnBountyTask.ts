/*
 * Shows a button whose dot reports the state of the bounties and whose tap loads the bounty view.
 * The dot is worked out from GRecord at the start and again on each RefreshBountyTask or DayChange
 * message, so a change in the record shows only once one of them is sent.
 */
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Opens the bounty board. It is marked while a bounty can be accepted or claimed. */
export class BtnBountyTask extends CptButton {
  dot!: Node;

  protected override start(): void {
    this.subscribe(GD.OnMessage.RefreshBountyTask, this.refreshRed);
    this.subscribe(GD.OnMessage.DayChange, this.refreshRed);
    this.refreshRed();
  }

  private refreshRed(): void {
    this.dot.active = GRecord.canAcceptBounty() || GRecord.isBountyReached();
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewBountyTask);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    BtnBountyTask: BtnBountyTask;
  }
}
