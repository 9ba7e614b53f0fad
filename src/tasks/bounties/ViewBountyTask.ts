import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { secondToHMC } from '../../base/utils/tools/durations.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type Part, showParts } from '../../screens/kit/index.ts';
import type { CptBountyTask } from './CptBountyTask.ts';
import { BOUNTY_SLOTS, rollOffers } from './offers.ts';

/** The bounty board: three offers, of which the player takes one at a time. New ones come every six hours. */
export class ViewBountyTask extends GameScreen {
  protected override readonly view = GD.View.ViewBountyTask;

  claimsLeft!: Label;
  countdown!: Label;
  slots!: Node;
  slotPart!: Part<CptBountyTask>;

  protected override start(): void {
    this.subscribe(GD.OnMessage.RefreshBountyTask, this.refresh);
    this.subscribe(GD.OnMessage.DayChange, this.refresh);
    this.refresh();
  }

  protected override update(): void {
    if (GRecord.checkBountyUpdate()) rollOffers();
    this.countdown.text = DictManager.getFormatString('lb_bounty_cd', secondToHMC(GRecord.getBountyCD()));
  }

  private refresh(): void {
    this.claimsLeft.text = DictManager.getFormatString('lb_bounty_count', GRecord.getBountyClaimsLeft());
    showParts(this.slotPart, this.slots, BOUNTY_SLOTS, (card, slot) => card.initTask(slot));
  }

  /** Whoever has no claim left today could not accept what he pays for, and the next day brings other bounties. */
  onClickRefresh(): void {
    if (GRecord.getBountyClaimsLeft() > 0) GViewTop.loadView(AD.CptName.ViewBountyRefresh);
    else GViewTop.showDictToast('toast_no_time');
  }

  protected override onBack(): void {
    GRecord.unlockFunc(GD.FuncId.BountyTask, false, false);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewBountyTask: ViewBountyTask;
  }
}
