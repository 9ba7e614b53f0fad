import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ActGiftData } from '../../base/tables/season.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { JellyButton } from '../../screens/kit/index.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';

/** A festival's gift, which an ad pays for a few times a day. */
export class CptActGift extends Component {
  goods!: Node;
  info!: Label;
  button!: JellyButton;
  dot!: Node;

  private gift: ActGiftData | null = null;
  private slot = 0;

  private get claimsLeft(): number {
    return Math.max(0, (this.gift?.limit ?? 0) - GRecord.getActGiftCount(this.slot));
  }

  initCptActGift(gift: ActGiftData, slot: number): void {
    this.gift = gift;
    this.slot = slot;
    showGoods(this.goods, gift.reward);
    this.refreshPanel();
  }

  private refreshPanel(): void {
    const { claimsLeft } = this;
    this.info.text = DictManager.getFormatString('lb_act0_reset_less', claimsLeft);
    this.button.disabled = claimsLeft === 0;
    this.dot.active = this.slot === 0 && claimsLeft > 0;
  }

  onClickBtnFree(): void {
    const { gift } = this;
    if (gift && this.claimsLeft > 0) GViewTop.showRewardAd(0, () => this.claim(gift));
  }

  private claim(gift: ActGiftData): void {
    const { slot } = this;
    const gains = GRecord.savingOnce(() => {
      GRecord.setActGiftCount(slot, GRecord.getActGiftCount(slot) + 1);
      return GRecord.grant(gift.reward, { toast: false });
    });
    showGains(gains);
    if (this.isValid) this.refreshPanel();
    GConfig.emitEvent(GD.OnMessage.RefreshActRedTag);
  }
}
