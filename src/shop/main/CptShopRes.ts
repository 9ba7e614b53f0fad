import { ResManager } from '../../base/assets/ResManager.ts';
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ShopResData } from '../../base/tables/shop.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { ask } from '../../screens/top/systemDialogs.ts';
import { goodsOf, maxQuantity } from './supplies.ts';

const { ItemId, ResType } = GD;

/** Items that are sold several purchases at once. */
const SOLD_IN_BULK: readonly number[] = [ItemId.Wood, ItemId.Meat, ItemId.Crystal];

/** A supply of the main shop, sold for diamonds or an ad a number of times a day. */
export class CptShopRes extends Component {
  background!: Sprite;
  icon!: Sprite;
  title!: Label;
  amount!: Label;
  limit!: Label;
  cptCost!: CptCost;
  adPrice!: Node;
  dot!: Node;
  soldOut!: Node;

  private row!: ShopResData;
  private goods!: ResInfo;

  initCptShopRes(row: ShopResData): void {
    this.row = row;
    this.goods = goodsOf(row, GRecord.getUserLv());
    this.node.name = `supply${row.id}`;
    const count = `×${JSTools.numWithComma(this.goods.count)}`;
    const item = row.icon === 'null' ? DbHelper.getResDb(this.goods.type, this.goods.id) : null;
    if (item) VeskAssetManager.setIcon(this.icon, item.icon);
    else VeskAssetManager.setSpriteFrame(this.icon, AD.Path.ShopIcon + row.icon);
    this.title.text = item ? DictManager.getString(item.name) : count;
    this.amount.text = item && this.goods.count > 1 ? count : '';
    this.cptCost.cost = [this.price];
    VeskAssetManager.setSpriteFrame(this.background, AD.Path.ShopColor + row.color);
    this.refresh();
  }

  private get price(): ResInfo {
    return { type: ResType.Item, id: ItemId.Diamond, count: this.row.cost };
  }

  private get leftToday(): number {
    const { id, count } = this.row;
    return count > 0 ? Math.max(0, count - GRecord.getShopResCount(id)) : Number.POSITIVE_INFINITY;
  }

  private get isNextByAd(): boolean {
    return GRecord.getShopResCount(this.row.id) < this.row.adCount;
  }

  /** The free capacity for the goods. */
  private get room(): number {
    const { type, id } = this.goods;
    const capacity = type === ResType.Item ? GRecord.getResMax(id) : 0;
    return capacity > 0 ? capacity - GRecord.getResItemCount(id) : Number.POSITIVE_INFINITY;
  }

  private refresh(): void {
    const { count, adCount } = this.row;
    const isSoldOut = this.leftToday === 0;
    this.dot.active = this.isNextByAd;
    this.adPrice.active = this.isNextByAd || (count === 1 && adCount === 1);
    this.cptCost.node.active = !this.adPrice.active;
    this.limit.node.active = count > 0 && !isSoldOut;
    const stock = DictManager.getFormatString('lb_ch_count', this.leftToday, count);
    this.limit.text = DictManager.getFormatString('lb_left_today', stock);
    this.soldOut.active = isSoldOut;
    this.background.node.opacity = isSoldOut ? 175 : 255;
  }

  onClick(): void {
    if (this.room <= 0) GViewTop.showDictToast('toast_shop_res_full');
    else if (this.leftToday === 0) GViewTop.showDictToast('toast_no_time');
    else if (this.isNextByAd) GViewTop.showRewardAd(0, () => this.buy(1, 0));
    else if (!GRecord.checkResItem(ItemId.Diamond, this.row.cost)) GViewTop.itemNotEnough(ItemId.Diamond);
    else if (this.goods.type === ResType.Item && SOLD_IN_BULK.includes(this.goods.id)) this.askQuantity();
    else this.askToConfirm();
  }

  private askQuantity(): void {
    const { row, room, leftToday } = this;
    const diamonds = GRecord.getResItemCount(ItemId.Diamond);
    GViewTop.loadView(AD.CptName.ViewForgeQuantity, null, (view) => {
      view.maxNum = maxQuantity({ room, goodsEach: this.goods.count, diamonds, cost: row.cost, leftToday });
      view.cost = [this.price];
      view.resInfo = [ItemId.Diamond];
      view.confirmFunc = (quantity) => this.buyForDiamonds(row, quantity);
    });
  }

  private askToConfirm(): void {
    const { row } = this;
    ask((view) => {
      view.title = DictManager.getString('title_shop_confirm');
      view.tips = DictManager.getFormatString('lb_shop_purchase', row.cost, ResManager.nameOf(this.goods));
      view.confirmFunc = () => this.buyForDiamonds(row, 1);
    });
  }

  /** Refuses the answer to an old question if an ad pays again since midnight, or the cell has got other goods. */
  private buyForDiamonds(row: ShopResData, quantity: number): void {
    if (row === this.row && !this.isNextByAd) this.buy(quantity, row.cost * quantity);
  }

  private buy(quantity: number, diamonds: number): void {
    const { row, goods } = this;
    if (quantity > this.leftToday) return;
    const isPaid = GRecord.savingOnce(() => {
      if (!GRecord.reduceResItem(ItemId.Diamond, diamonds, false)) return false;
      GRecord.countTask(GD.TaskId.ShopBuy, quantity, -1, false);
      GRecord.addShopResCount(row.id, quantity);
      GRecord.grant([{ ...goods, count: goods.count * quantity }]);
      return true;
    });
    if (!isPaid) {
      GViewTop.itemNotEnough(ItemId.Diamond);
      return;
    }
    if (this.isValid) this.refresh();
    GConfig.emitEvent(GD.OnMessage.RefreshShopTgRed);
    TDUtils.shopBuy(row.id, quantity);
  }
}
