import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import type { LimitChargeGift } from '../../base/tables/shop.ts';
import { error } from '../../base/utils/log.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import type { Label, Node, Sprite } from '../../engine/index.ts';
import { buyProduct } from '../../screens/offers/buyProduct.ts';
import type { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';

/** What the popup and the cards of the VIP shop share: it pages through limited packs, shows one and sells it. */
export class PackPages extends GameComponent {
  title!: Label;
  picture!: Sprite;
  model!: Node;
  goods!: Node;
  button!: CptPriceButton;
  soldOut!: Node;
  previous!: Node;
  next!: Node;

  private ids: readonly number[] = [];
  private index = 0;
  private pack: LimitChargeGift | null = null;
  private onShow: (pack: LimitChargeGift) => void = () => {};

  protected override onLoad(): void {
    this.subscribe(GD.OnMessage.RefreshView, this.refresh);
  }

  /** Shows the first of the packs. `onShow` draws the rest of each page, also after a purchase. */
  open(ids: readonly number[], onShow: (pack: LimitChargeGift) => void): void {
    this.ids = ids;
    this.index = 0;
    this.onShow = onShow;
    this.refresh();
  }

  showSale({ priceId, priceIdOri }: LimitChargeGift, isSoldOut: boolean): void {
    this.soldOut.active = isSoldOut;
    if (isSoldOut) this.button.hide();
    else this.button.showPrice(priceId, priceIdOri);
  }

  refresh(): void {
    const id = this.ids[this.index];
    const pack = DBManager.getLimitChargeGift(id);
    if (!pack) {
      error('initViewLimitPack error! ', id);
      return;
    }
    this.pack = pack;
    this.title.text = DictManager.getString(pack.name);
    this.picture.node.active = pack.iconPath !== 'null';
    // Each picture brings its own anchor, but only to a node whose anchor is back in the middle.
    this.picture.node.setAnchor(0.5, 0.5);
    if (this.picture.node.active) VeskAssetManager.setSpriteFrame(this.picture, AD.Path.Shop + pack.iconPath);
    const hero = pack.heroId >= 0 ? DBManager.getHeroData(pack.heroId) : null;
    if (hero) showHero(this.model, hero);
    else this.model.destroyChildren();
    showGoods(this.goods, pack.res);
    this.previous.active = this.index > 0;
    this.next.active = this.index < this.ids.length - 1;
    this.onShow(pack);
  }

  private turnTo(index: number): void {
    if (index < 0 || index >= this.ids.length) return;
    this.index = index;
    this.refresh();
  }

  onClickLeft(): void {
    this.turnTo(this.index - 1);
  }

  onClickRight(): void {
    this.turnTo(this.index + 1);
  }

  onClickBuy(): void {
    if (this.pack) buyProduct(this, this.pack.prodId, { subId: this.pack.id });
  }
}
