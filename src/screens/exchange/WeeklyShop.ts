import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../GameScreen.ts';
import type { List } from '../lists/List.tsx';
import type { CptChShopRes } from './CptChShopRes.ts';
import { type ExchangeShopType, type Goods, goodsListedIn, restockText } from './exchangeShops.ts';

/** Base class of the shops whose goods of the week the server names. */
export abstract class WeeklyShop extends GameScreen {
  list!: List<CptChShopRes>;
  restock!: Label;
  /** Stands in for the goods until they have come, or if there are none. */
  empty!: Node;
  emptyText!: Label;

  protected abstract readonly shop: ExchangeShopType;
  /** Dictionary keys for the time before the answer, and for a week without goods. */
  protected abstract readonly texts: { waiting: string; empty: string };

  protected abstract askForGoods(done: (answer: string | null) => void): void;

  private week = -1;

  protected override start(): void {
    this.showWeek();
    this.subscribe(GD.OnMessage.DayChange, this.showWeek);
  }

  /** Takes last week's goods off the shelf before it asks for those of the new week. */
  private showWeek(): void {
    this.restock.text = restockText();
    const week = GRecord.getChShopWeek();
    if (week === this.week) return;
    this.week = week;
    this.showGoods([], this.texts.waiting);
    this.askForGoods((answer) => {
      if (this.isValid && week === this.week) this.showGoods(goodsListedIn(this.shop, answer), this.texts.empty);
    });
  }

  private showGoods(goods: readonly Goods[], textIfEmpty: string): void {
    this.list.show(goods, (cell, { id }) => cell.initCptShopRes(this.shop, id));
    this.empty.active = goods.length === 0;
    this.emptyText.text = DictManager.getString(textIfEmpty);
  }
}
