import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { Label, RichText } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { paybackPriceId } from '../../record/season/newServerRewards.ts';
import type { List } from '../../screens/lists/List.tsx';
import type { CptCountdown } from '../../screens/offers/CptCountdown.ts';
import type { CptNewServerPayback } from './CptNewServerPayback.ts';
import { calculateTime } from './countdowns.ts';
import { NewServerScreen } from './NewServerScreen.ts';

const { OnMessage } = GD;

/** A reward for each of fifteen days on which the player's payments reach a threshold. */
export class ViewNewServerPayback extends NewServerScreen {
  description!: RichText;
  claimedDays!: Label;
  countdown!: CptCountdown;
  list!: List<CptNewServerPayback>;

  protected override start(): void {
    this.subscribe(OnMessage.RefreshNewServerPaybackBtn, this.refresh);
    this.subscribe(OnMessage.CloseNewServerPayback, this.leaveView);
    this.description.text = DictManager.getFormatString('ns_payback_1', ChannelConfig.getPriceString(paybackPriceId()));
  }

  protected override onDayChange(): void {
    super.onDayChange();
    this.list.scrollTo(Math.floor(GRecord.getNewServerPaybackDay()));
  }

  protected override refresh(): void {
    const days = rowsOf('NewServerPaybackReward');
    const claimed = Math.ceil(Math.min(GRecord.getNewServerPaybackDay(), days.length));
    this.claimedDays.text = DictManager.getFormatString('ns_payback_3', claimed, days.length);
    this.list.show(days, (row, { id }) => row.initPayback(id));
    calculateTime(this.countdown);
  }

  private leaveView(): void {
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewNewServerPayback: ViewNewServerPayback;
  }
}
