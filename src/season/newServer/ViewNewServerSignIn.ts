import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { Label } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isSignInWaiting } from '../../record/season/newServerRewards.ts';
import type { CptNewServerSignIn } from './CptNewServerSignIn.ts';
import { NewServerScreen } from './NewServerScreen.ts';

/** Eight presents, one for each day on which the player comes by. */
export class ViewNewServerSignIn extends NewServerScreen {
  protected override readonly view = GD.View.ViewNewServerSignIn;

  cells: CptNewServerSignIn[] = [];
  status!: Label;

  protected override start(): void {
    this.subscribe(GD.OnMessage.RefreshNewServerSignInBtn, this.refresh);
  }

  protected override refresh(): void {
    for (const cell of this.cells) cell.refresh();
    const rest = GRecord.checkNewServerSignInFinished() ? 'ns_signin_done' : 'ns_signin_tomorrow';
    this.status.text = DictManager.getString(isSignInWaiting() ? 'ns_signin_claim' : rest);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewNewServerSignIn: ViewNewServerSignIn;
  }
}
