import { DictManager } from '../../base/data/DictManager.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GameScreen } from '../GameScreen.ts';
import type { List } from '../lists/List.tsx';
import type { CptChShopRes } from './CptChShopRes.ts';
import { type ExchangeShopType, goodsListedIn, restockText } from './exchangeShops.ts';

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

  protected override start(): void {
    const { shop, texts } = this;
    this.restock.text = restockText();
    this.emptyText.text = DictManager.getString(texts.waiting);
    this.askForGoods((answer) => {
      if (!this.isValid) return;
      const goods = goodsListedIn(shop, answer);
      this.list.show(goods, (cell, { id }) => cell.initCptShopRes(shop, id));
      this.empty.active = goods.length === 0;
      this.emptyText.text = DictManager.getString(texts.empty);
    });
  }
}
