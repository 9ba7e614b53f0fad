import { DbHelper } from '../../base/data/DbHelper.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { hasReachedTier } from './offerProgress.ts';

/** Opens the VIP shop. It shows once the player has paid enough in all. */
export class BtnVIPShop extends CptButton {
  protected override onLoad(): void {
    this.subscribe(GD.OnMessage.RefreshBtnVIPShop, this.refreshBtnVIPShop);
  }

  protected override onEnable(): void {
    this.refreshBtnVIPShop();
  }

  refreshBtnVIPShop(): void {
    this.node.active = !ChannelConfig.hidePayInfo && hasReachedTier(DbHelper.getConstNumber('VIP_SHOP_LV')) === true;
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewVIPShop);
  }
}
