import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { Invited } from '../../record/progress/level.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Opens the invitations, as long as they have a reward left. */
export class BtnInvite extends CptButton {
  protected override start(): void {
    this.subscribe(GD.OnMessage.RefreshInvite, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    this.node.active =
      GRecord.getInviteProgress() < rowsOf('InviteRewardData').length || GRecord.getInviteExtra() !== Invited.Over;
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewInvite);
  }
}
