import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CD } from '../../base/define/CD.ts';
import type { ShopResData } from '../../base/tables/shop.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isBramorChannel } from '../../record/shop/products.ts';
import { buyProduct } from '../../screens/offers/buyProduct.ts';

/** A diamond pack of the main shop. Its first purchase gives twice as many. */
export class CptShopDiamond extends Component {
  background!: Sprite;
  icon!: Sprite;
  count!: Label;
  bonus!: Label;
  price!: Label;
  firstTag!: Node;
  proportion!: Label;
  discountTag!: Node;
  discount!: Label;

  private row!: ShopResData;

  initCptShopDiamond(row: ShopResData): void {
    this.row = row;
    this.node.name = `pack${row.id}`;
    VeskAssetManager.setSpriteFrame(this.background, AD.Path.ShopColor + row.color);
    VeskAssetManager.setSpriteFrame(this.icon, AD.Path.ShopIcon + row.icon);
    this.count.text = JSTools.numWithComma(row.res.count);
    this.bonus.text = `+${this.count.text}`;
    this.price.text = ChannelConfig.getPriceString(row.priceId);
    this.proportion.text = DictManager.getFormatString('lb_diamond_scale', row.proportion);
    this.discount.text = DictManager.getFormatString('lb_discount', row.discount);
    this.refresh();
  }

  private refresh(): void {
    const isFirst = !GRecord.isDiamondBuy(this.row.posId);
    const allowsPercentages = ChannelConfig.platform !== CD.PlatformType.Pelvar;
    this.bonus.node.active = isFirst;
    this.firstTag.active = isFirst;
    this.proportion.node.active = isFirst && allowsPercentages && !isBramorChannel();
    this.discountTag.active = allowsPercentages && this.row.discount !== 0;
  }

  onClick(): void {
    // An earlier order may have arrived meanwhile, which was the one to be doubled.
    if (this.firstTag.active && GRecord.isDiamondBuy(this.row.posId)) this.refresh();
    else buyProduct(this, this.row.prodId);
  }
}
