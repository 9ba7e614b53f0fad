import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import type { CptPriceButton } from './CptPriceButton.ts';
import { showGoods } from './showGoods.ts';

/** What an offer cell shows. */
interface Offer {
  /** The key of its name. */
  name: string;
  /** A `GD.Rare`. */
  colour: number;
  /** The path of its picture, which is shown 120 wide. */
  picture: string;
  goods: readonly ResInfo[];
  /** An id of `ChargeGiftPrice`, or "ad". */
  price: number | 'ad';
  oldPrice?: number;
  /** Without it the offer never sells out. */
  stock?: { left: number; limit: number };
  /** The key of a word on its corner. */
  tag?: string;
}

/** Base class of the cells that sell a pack, laid out by `OfferRow`. Subclasses say what it holds and how it is bought. */
export abstract class OfferCell extends Component {
  background!: Sprite;
  picture!: Sprite;
  title!: Label;
  goods!: Node;
  limit!: Label;
  button!: CptPriceButton;
  dot!: Node;
  soldOut!: Node;
  tag!: Node;
  tagText!: Label;

  abstract onClickBuy(): void;

  protected showOffer({ name, colour, picture, goods, price, oldPrice, stock, tag }: Offer): void {
    const isSoldOut = stock !== undefined && stock.left <= 0;
    VeskAssetManager.setSpriteFrame(this.background, `texture/ui/main/shop/shop_box_${colour}`);
    VeskAssetManager.setSpriteFrame(this.picture, picture);
    this.background.node.opacity = isSoldOut ? 175 : 255;
    this.title.text = DictManager.getString(name);
    showGoods(this.goods, goods);
    this.limit.text = stock && !isSoldOut ? DictManager.getFormatString('lb_buy_limit', stock.left, stock.limit) : '';
    this.soldOut.active = isSoldOut;
    this.dot.active = price === 'ad';
    this.tag.active = tag !== undefined;
    if (tag) this.tagText.text = DictManager.getString(tag);
    if (isSoldOut) this.button.hide();
    else if (price === 'ad') this.button.showAd();
    else this.button.showPrice(price, oldPrice);
  }
}
