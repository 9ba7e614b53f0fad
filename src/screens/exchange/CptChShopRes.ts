import { ResManager } from '../../base/assets/ResManager.ts';
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GViewTop } from '../GViewTop.ts';
import type { CptCost } from '../resources/CptCost.ts';
import type { CptResBox } from '../resources/CptResBox.ts';
import { ask } from '../top/systemDialogs.ts';
import { EXCHANGE_SHOPS, ExchangeShopType, type Goods } from './exchangeShops.ts';

/** The maximum quantity of one purchase of goods without a limit. */
const MAX_QUANTITY = 999;

/** A cell of the abyss, boss or pub exchange: it shows goods with price, weekly limit and lock, and sells them. */
export class CptChShopRes extends Component {
  background!: Sprite;
  goodsName!: Label;
  boxPlace!: Node;
  limit!: Label;
  cptCost!: CptCost;
  mask!: Node;
  soldOut!: Node;
  lock!: Node;
  lockLevel!: Label;

  shopType: ExchangeShopType = ExchangeShopType.Abyss;
  shopId = -1;

  private goods: Goods | null = null;
  private box: CptResBox | null = null;

  private get resItemId(): number {
    return EXCHANGE_SHOPS[this.shopType].currency;
  }

  private priceOf({ price }: Goods): ResInfo {
    return { type: GD.ResType.Item, id: this.resItemId, count: price };
  }

  /** May be called again with other goods, as lists do. */
  initCptShopRes(shopType: ExchangeShopType, id: number): void {
    this.shopType = shopType;
    this.shopId = id;
    this.goods = DBManager.getDb(EXCHANGE_SHOPS[shopType].table)?.get(id) ?? null;
    if (!this.goods) return;
    const { res, rare } = this.goods;
    this.node.name = `goods${id}`;
    this.box ??= VeskAssetManager.getAndCreateCpt(AD.CptName.CptResBox, this.boxPlace);
    this.box?.initRes(res);
    this.goodsName.text = ResManager.nameOf(res);
    this.cptCost.cost = [this.priceOf(this.goods)];
    VeskAssetManager.setSpriteFrame(this.background, `texture/ui/main/shop/shop_box_${rare}`);
    this.refresh();
  }

  refresh(): void {
    if (!this.goods) return;
    const { max, unlock = -1 } = this.goods;
    const left = this.purchasesLeft(this.goods);
    const isLocked = this.getCurLv() < unlock;
    this.limit.node.active = max >= 0;
    this.limit.text = DictManager.getFormatString('lb_buy_limit', left, max);
    this.mask.active = left === 0 || isLocked;
    this.soldOut.active = left === 0;
    this.cptCost.node.active = left > 0;
    this.lock.active = isLocked;
    this.lockLevel.text = String(unlock);
  }

  getShopBuy(): number {
    return EXCHANGE_SHOPS[this.shopType].bought(this.shopId);
  }

  addShopBuy(count = 1): void {
    const { addBought, report } = EXCHANGE_SHOPS[this.shopType];
    addBought(this.shopId, count);
    report(this.shopId, count);
  }

  getCurLv(): number {
    return this.shopType === ExchangeShopType.Abyss ? GRecord.getChAbyssLv() : 0;
  }

  onClick(): void {
    const { goods, resItemId } = this;
    if (!goods) return;
    const { price, unlock = -1 } = goods;
    const left = this.purchasesLeft(goods);
    const affordable = price > 0 ? Math.floor(GRecord.getResItemCount(resItemId) / price) : left;
    if (this.getCurLv() < unlock) GViewTop.showToast(DictManager.getFormatString('toast_lv_limit', unlock));
    else if (left === 0) GViewTop.showDictToast('toast_sell_out');
    else if (affordable === 0) GViewTop.itemNotEnough(resItemId);
    else if (Math.min(affordable, left) > 1) this.askQuantity(goods, Math.min(affordable, left));
    else this.askToConfirm(goods);
  }

  private purchasesLeft({ max }: Goods): number {
    return max < 0 ? MAX_QUANTITY : Math.max(0, max - this.getShopBuy());
  }

  private askQuantity(goods: Goods, most: number): void {
    GViewTop.loadView(AD.CptName.ViewForgeQuantity, null, (view) => {
      view.maxNum = most;
      view.cost = [this.priceOf(goods)];
      view.resInfo = [this.resItemId];
      view.confirmFunc = (count) => this.buy(goods, count);
    });
  }

  private askToConfirm(goods: Goods): void {
    ask((view) => {
      view.title = DictManager.getString('title_shop_confirm');
      view.tips = DictManager.getFormatString('lb_shop_confirm', this.goodsName.text);
      view.confirmString = DictManager.getString('btn_ok');
      view.cancelString = DictManager.getString('btn_cancel');
      view.confirmFunc = () => this.buy(goods, 1);
    });
  }

  /** What was paid for in full is granted in full, beyond the capacity of an item. */
  private buy(goods: Goods, count: number): void {
    // A new week may have taken the goods off the shelf, or put others in their place.
    const isOnShelf = this.isValid && this.node.activeInHierarchy && goods === this.goods;
    if (!isOnShelf || count > this.purchasesLeft(goods)) return;
    const gains: ResInfo[] = [];
    const isPaid = GRecord.savingOnce(() => {
      if (!GRecord.reduceResItem(this.resItemId, goods.price * count, false)) return false;
      this.addShopBuy(count);
      for (let bought = 0; bought < count; bought++) {
        GRecord.grant([goods.res], { save: false, toast: false, out: gains });
      }
      GRecord.saveGameRecord();
      return true;
    });
    if (!isPaid) {
      GViewTop.itemNotEnough(this.resItemId);
      return;
    }
    showGains(gains);
    this.refresh();
    GConfig.emitEvent(GD.OnMessage.ShopBuy);
  }
}
