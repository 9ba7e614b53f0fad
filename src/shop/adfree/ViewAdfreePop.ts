import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { Label, Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { adFreeSales, type Sale } from '../../record/shop/products.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { buyProduct } from '../../screens/offers/buyProduct.ts';
import type { CptCountdown } from '../../screens/offers/CptCountdown.ts';
import { isBundleForSale } from '../cards/cards.ts';

const AD_FREE = 0;
/** Ten minutes. */
const TRIAL_DAYS = 1 / 144;
const CARD_PAGE = 0;

/** Sells ad-free time for a week or for life, and gives one free trial. It is a dialog, or a page of the shop. */
export class ViewAdfreePop extends GameScreen {
  offers!: Node;
  lbMonth!: Label;
  lbLifelong!: Label;
  btnTry!: Node;
  btnBundle!: Node;
  ndTime!: Node;
  countdown!: CptCountdown;

  isPageMode = false;
  /** Whether the shop lies behind the dialog. */
  isOpenShop = false;

  /** Not in `start`: as a page of the shop, it would be drawn once without its texts. */
  protected override onLoad(): void {
    const { week, lifelong } = adFreeSales();
    this.offers.active = !ChannelConfig.hidePayInfo;
    this.lbMonth.text = offerText('lb_adfree_month', week);
    this.lbLifelong.text = offerText('lb_adfree_lifelong', lifelong);
    this.countdown.run(() => GRecord.getResTime(AD_FREE) - ServerTool.timestamp, {
      format: (left) => GRecord.getLastTimeString(0, left, 'lb_last_timen'),
      onEnd: () => this.refresh(),
    });
    this.refresh();
    this.subscribe(GD.OnMessage.RefreshView, this.refresh);
  }

  private refresh(): void {
    if (GRecord.checkAdLifelong()) this.closeDialog();
    this.btnTry.active = canTry();
    this.btnBundle.active = isBundleForSale() && !ChannelConfig.hidePayInfo;
    this.ndTime.active = GRecord.checkAdFree() && !GRecord.checkAdLifelong();
  }

  onClickLifelong(): void {
    buyProduct(this, adFreeSales().lifelong.prodId);
  }

  onClickMonth(): void {
    buyProduct(this, adFreeSales().week.prodId);
  }

  onClickTry(): void {
    if (!canTry()) return;
    const gains = GRecord.savingOnce(() => {
      GRecord.adTryed();
      return GRecord.addResTime(AD_FREE, TRIAL_DAYS);
    });
    showGains(gains);
    this.refresh();
  }

  onClickSuperbundle(): void {
    if (this.isPageMode) GConfig.emitEvent(GD.OnMessage.JumpToCard);
    else if (!this.isOpenShop) GViewTop.loadView(AD.CptName.ViewShop, null, (shop) => shop.setInitPage(CARD_PAGE));
    this.closeDialog();
  }

  private closeDialog(): void {
    if (!this.isPageMode) this.node.destroy();
  }
}

const canTry = (): boolean => !GRecord.isAdTry() && !GRecord.checkAdFree();

const offerText = (key: string, { priceId }: Sale): string =>
  DictManager.getFormatString(key, ChannelConfig.getPriceString(priceId));

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewAdfreePop: ViewAdfreePop;
  }
}
