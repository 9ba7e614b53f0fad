import { DictManager } from '../../base/data/DictManager.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { adFreeSales } from '../../record/shop/products.ts';
import { GOOD, type JellyButton, WHITE } from '../../screens/kit/index.ts';
import { buyProduct } from '../../screens/offers/buyProduct.ts';
import type { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { CptCardTile } from './CptCardTile.ts';
import { collectCards, hasActiveCard, isBundleForSale, remindOfExpiringCards } from './cards.ts';

/** The shop's card page: the super bundle or the collect-all button, the three cards, and ad-free time. */
export class CptCardPage extends Component {
  title!: Label;
  tip!: Label;
  saleTag!: Node;
  bundleButton!: CptPriceButton;
  collectAll!: JellyButton;
  collectAllText!: Label;
  adFreeState!: Label;

  /** Set by the shop, which knows where it sells ad-free time. */
  offerAdFree: () => void = () => {};

  protected override start(): void {
    CCTools.addActionShake(this.saleTag, 6, 0.2, 2);
  }

  protected override update(): void {
    this.showAdFree();
  }

  refresh(): void {
    const isForSale = isBundleForSale();
    const { priceId, oldPriceId } = adFreeSales().bundle;
    this.title.text = DictManager.getString(isForSale ? 'lb_super_bundle' : 'lb_your_cards');
    this.tip.text = DictManager.getString(isForSale ? 'lb_super_bundle_tip' : 'lb_your_cards_tip');
    this.saleTag.active = isForSale;
    if (isForSale) this.bundleButton.showPrice(priceId, oldPriceId);
    else this.bundleButton.hide();

    const canCollect = GRecord.checkShopCardRed();
    this.collectAll.node.active = hasActiveCard();
    this.collectAll.disabled = !canCollect;
    this.collectAllText.text = DictManager.getString(canCollect ? 'btn_get_all_award' : 'lb_got');

    for (const tile of this.node.getComponentsInChildren(CptCardTile)) tile.refresh();
    this.showAdFree();
    remindOfExpiringCards();
  }

  private showAdFree(): void {
    const { adFreeState } = this;
    const isRunning = GRecord.checkAdFree() && !GRecord.checkAdLifelong();
    adFreeState.color = isRunning ? GOOD : WHITE;
    if (isRunning) {
      adFreeState.text = GRecord.getLastTimeString(ServerTool.timestamp, GRecord.getResTime(0), 'lb_last_timen');
    } else if (GRecord.checkAdLifelong()) {
      adFreeState.text = DictManager.getString('lb_is_active');
    } else {
      adFreeState.text = ChannelConfig.getPriceString(adFreeSales().lifelong.priceId);
    }
  }

  onClickAdFree(): void {
    this.offerAdFree();
  }

  onClickBundle(): void {
    if (isBundleForSale()) buyProduct(this, adFreeSales().bundle.prodId);
  }

  onClickCollectAll(): void {
    collectCards(rowsOf('CardData'));
    this.refresh();
  }
}
