import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { CardData, CardRewardData } from '../../base/tables/shop.ts';
import { error } from '../../base/utils/log.ts';
import type { Label, Node, Sprite } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { FOR_LIFE } from '../../record/resources/cards.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import type { JellyButton } from '../../screens/kit/index.ts';
import { buyProduct } from '../../screens/offers/buyProduct.ts';
import type { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';
import { cardPicture, collectCards, isCardActive } from './cards.ts';

/** Sells, renews and collects one privilege card. */
export class ViewCardInfo extends GameScreen {
  title!: Label;
  picture!: Sprite;
  description!: Label;
  days!: Label;
  rebateTag!: Node;
  rebate!: Label;
  purchaseGoods!: Node;
  dailyGoods!: Node;
  totalStrip!: Node;
  totalGoods!: Node;
  buyButton!: CptPriceButton;
  renewButton!: Node;
  renewText!: Label;
  collectButton!: JellyButton;
  collectText!: Label;

  /** The card. Set it before the screen starts. */
  index = 0;

  private card!: CardData;

  protected override start(): void {
    const card = DBManager.getCardData(this.index);
    const rewards = card && GRecord.getDbCardRewardData(card);
    if (!rewards) {
      error(`init ViewCardInfo error!!! no ${card ? 'reward' : 'card'}`, card ?? this.index);
      this.node.destroy();
      return;
    }
    this.card = card;
    this.showCard(rewards);
    this.refresh();
    this.subscribe(GD.OnMessage.RefreshShopTgRed, this.refresh);
    this.subscribe(GD.OnMessage.DayChange, this.refresh);
  }

  private showCard({ buyReward, reward }: CardRewardData): void {
    const { id, name, desc, count: days, rebates } = this.card;
    this.title.text = DictManager.getString(name);
    this.description.text = DictManager.getString(desc);
    VeskAssetManager.setSpriteFrame(this.picture, cardPicture(id));
    this.rebateTag.active = rebates > 0;
    this.rebate.text = DictManager.getFormatString('lb_value_back', `${rebates}%`);
    showGoods(this.purchaseGoods, buyReward);
    showGoods(this.dailyGoods, reward);
    this.totalStrip.active = days !== FOR_LIFE;
    if (days === FOR_LIFE) return;
    showGoods(
      this.totalGoods,
      reward.map((entry) => ({ ...entry, count: entry.count * days })),
    );
  }

  private refresh(): void {
    const { id, priceId } = this.card;
    const isActive = isCardActive(id);
    const days = GRecord.getCardDay(id);
    const canCollect = GRecord.checkCardReward(id);
    this.days.node.active = isActive;
    this.days.text =
      days === FOR_LIFE ? DictManager.getString('lb_is_active') : DictManager.getFormatString('lb_mail_expire', days);
    if (isActive) this.buyButton.hide();
    else this.buyButton.showPrice(priceId);
    this.renewButton.active = days > 0;
    this.renewText.text = DictManager.getFormatString('btn_renew', ChannelConfig.getPriceString(priceId));
    this.collectButton.node.active = isActive;
    this.collectButton.disabled = !canCollect;
    this.collectText.text = DictManager.getString(canCollect ? 'lb_collect' : 'lb_got');
  }

  /** Buys or renews the card. */
  buy(): void {
    buyProduct(this, this.card.prodId);
  }

  collect(): void {
    collectCards([this.card]);
  }

  protected override onBack(): void {
    GConfig.emitEvent(GD.OnMessage.RefreshShopCard);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewCardInfo: ViewCardInfo;
  }
}
