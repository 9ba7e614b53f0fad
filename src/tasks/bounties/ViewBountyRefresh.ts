import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Label } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { RewardAdScreen } from '../../screens/ads/RewardAdScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { JellyButton } from '../../screens/kit/index.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { rollOffers } from './offers.ts';

const { Diamond, RefreshTicket2 } = GD.ItemId;

const ADS_PER_DAY = 3;
const TICKET: ResInfo = { type: GD.ResType.Item, id: RefreshTicket2, count: 1 };
const DIAMONDS: ResInfo = { type: GD.ResType.Item, id: Diamond, count: 10 };

const adsLeft = (): number => Math.max(ADS_PER_DAY - GRecord.getBountyAd(), 0);

/** Sells new bounties for an ad, a ticket or diamonds. */
export class ViewBountyRefresh extends RewardAdScreen {
  protected override readonly view = GD.View.ViewBountyRefresh;

  cost!: CptCost;
  adButton!: JellyButton;
  adsLabel!: Label;

  private price = DIAMONDS;

  protected override get resBar(): readonly number[] {
    return [Diamond, RefreshTicket2];
  }

  protected override start(): void {
    if (GRecord.checkResItem(TICKET.id, TICKET.count)) this.price = TICKET;
    this.cost.cost = [this.price];
    this.subscribe(GD.OnMessage.DayChange, this.showAdsLeft);
    // New bounties also come by themselves. Nobody should pay for others before he has seen them.
    this.subscribe(GD.OnMessage.RefreshBountyTask, () => this.takesTaps && this.node.destroy());
    this.showAdsLeft();
  }

  private showAdsLeft(): void {
    this.adsLabel.text = DictManager.getFormatString('lb_bounty_remain', adsLeft());
    this.adButton.disabled = adsLeft() === 0;
  }

  onClickAd(): void {
    if (adsLeft() > 0) this.watchAd(() => this.buy(GRecord.addBountyAd));
  }

  onClickRefresh(): void {
    if (!this.takesTaps) return;
    const { id, count } = this.price;
    // biome-ignore lint/plugin: `rollOffers` pays and rolls in one save.
    if (GRecord.checkResItem(id, count)) this.buy(() => GRecord.reduceResItem(id, count, false));
    else GViewTop.itemNotEnough(id);
  }

  private buy(pay: () => void): void {
    rollOffers(pay);
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewBountyRefresh: ViewBountyRefresh;
  }
}
