import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import type { LimitChargeGift } from '../../base/tables/shop.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { PackPages } from './PackPages.ts';

/** A card of the VIP shop, with one page for each pack of its group. */
export class CptLimitGift extends Component {
  pages!: PackPages;
  background!: Sprite;
  tag!: Node;
  tagText!: Label;
  activity!: Node;
  limit!: Label;

  init(ids: readonly number[]): void {
    this.pages.open(ids, (pack) => this.show(pack));
  }

  private show(pack: LimitChargeGift): void {
    const isLimited = pack.limit >= 0;
    const isSoldOut = isLimited && GRecord.getLimitChargeGift(pack.id);
    VeskAssetManager.setSpriteFrame(this.background, `${AD.Path.Shop}shop_box_${pack.bgIndex}`);
    this.background.node.opacity = isSoldOut ? 175 : 255;
    this.tag.active = pack.tag !== 'null';
    if (this.tag.active) this.tagText.text = DictManager.getString(pack.tag);
    this.activity.active = pack.act > 0;
    this.limit.text = isLimited && !isSoldOut ? DictManager.getFormatString('lb_pack_limit', 1) : '';
    this.pages.showSale(pack, isSoldOut);
  }
}
