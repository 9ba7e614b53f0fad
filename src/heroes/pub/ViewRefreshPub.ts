import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Label } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { OFFERS } from '../../record/pub/pools.ts';
import { RewardAdScreen } from '../../screens/ads/RewardAdScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { JellyButton } from '../../screens/kit/JellyButton.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { heroPool, weaponPool } from './pools.ts';

const { Diamond, Exp, RefreshTicket } = GD.ItemId;

/** A ticket while the player has one, else diamonds. */
function refreshPrice(): ResInfo {
  const type = GD.ResType.Item;
  if (GRecord.checkResItem(RefreshTicket, 1)) return { type, id: RefreshTicket, count: 1 };
  return { type, id: Diamond, count: DbHelper.getConstNumber('REFRESH_PUB_COST') };
}

/** Sells new offers, for a price or an ad. The open pub rolls them on `RefreshPub`, and saves the payment with them. */
export class ViewRefreshPub extends RewardAdScreen {
  protected override readonly view = GD.View.ViewRefreshPub;

  cptCost!: CptCost;
  adButton!: JellyButton;
  adsLeft!: Label;

  private pool = weaponPool;
  private isNormalPool = false;

  protected override get resBar(): readonly number[] {
    return [Exp, Diamond, RefreshTicket];
  }

  initView(isUp: boolean, isWeapon: boolean): void {
    this.pool = isWeapon ? weaponPool : heroPool(isUp);
    this.isNormalPool = !isUp && !isWeapon;
    this.cptCost.cost = [refreshPrice()];
    this.subscribe(GD.OnMessage.DayChange, this.showAdsLeft);
    this.showAdsLeft();
  }

  private showAdsLeft(): void {
    const { adRefreshes } = this.pool.state();
    this.adsLeft.text = DictManager.getFormatString('pub_ad_count', adRefreshes);
    this.adButton.disabled = adRefreshes <= 0;
  }

  onClickRefresh(): void {
    if (!this.takesTaps) return;
    const { id, count } = refreshPrice();
    const isPaid = GRecord.savingOnce(() => {
      if (!GRecord.reduceResItem(id, count, false)) return false;
      this.refreshOffers();
      return true;
    });
    if (!isPaid) GViewTop.itemNotEnough(id);
  }

  onClickAd(): void {
    this.watchAd(() => {
      if (this.pool.useAdRefresh()) this.refreshOffers();
    });
  }

  private refreshOffers(): void {
    // A new player's offers are scripted: without this step the same three would come again.
    const scriptedSteps = DbHelper.getConstArray('PUB_LIST').length / OFFERS;
    if (this.isNormalPool && GRecord.getPubTotalCount(false) < scriptedSteps) GRecord.addPubTotalCount(false);
    GRecord.countTask(GD.TaskId.RefreshPub);
    GConfig.emitEvent(GD.OnMessage.RefreshPub);
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewRefreshPub: ViewRefreshPub;
  }
}
