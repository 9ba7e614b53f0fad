import { isAvailable } from '../../base/data/availability.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { isBramorChannel } from '../../record/shop/products.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { createPart, type Part, showParts } from '../../screens/kit/index.ts';
import type { CptHub } from '../../screens/offers/CptHub.ts';
import type { ViewAdfreePop } from '../adfree/ViewAdfreePop.ts';
import type { CptCardPage } from '../cards/CptCardPage.ts';
import type { CptShopDiamond } from './CptShopDiamond.ts';
import type { CptShopRes } from './CptShopRes.ts';
import { ShopResPos, SUPPLY_SECTIONS } from './supplies.ts';

const { OnMessage } = GD;

export const ShopPage = { Null: -1, Card: 0, Diamond: 1, Supply: 2, NoAd: 3, PageMax: 4 } as const;

/** The main shop: privilege cards, diamond packs, supplies and, on the Bramor channels, ad-free time. */
export class ViewShop extends GameScreen {
  protected override readonly view = GD.View.ViewShop;

  hub!: CptHub;
  cardPage!: CptCardPage;
  diamondGrid!: Node;
  /** One child for each of `SUPPLY_SECTIONS`, with its cells in the child "cells". */
  supplySections!: Node;
  adFreePage!: Node;
  diamondCell!: Part<CptShopDiamond>;
  supplyCell!: Part<CptShopRes>;
  adFreeOffer!: Part<ViewAdfreePop>;

  private initPage: number = ShopPage.Null;

  protected override get resBar(): readonly number[] {
    return [GD.ItemId.Coin, GD.ItemId.Diamond];
  }

  /** Call it before the screen starts. */
  setInitPage(page: number): void {
    this.initPage = page;
  }

  protected override start(): void {
    if (shownPages()[ShopPage.NoAd]) createPart(this.adFreeOffer, this.adFreePage);
    this.cardPage.offerAdFree = () => this.offerAdFree();
    this.refresh();

    this.subscribe(OnMessage.RefreshShopTgRed, this.refreshDots);
    for (const event of [OnMessage.RefreshShopCard, OnMessage.RefreshView, OnMessage.DayChange]) {
      this.subscribe(event, this.refresh);
    }
    this.subscribe(OnMessage.JumpToCard, () => this.showPage(ShopPage.Card));
    this.subscribe(OnMessage.RefreshViewChest, this.onAdFreeBought);

    const firstPage = isBramorChannel() ? ShopPage.NoAd : ShopPage.Card;
    this.showPage(this.initPage === ShopPage.Null ? firstPage : this.initPage);
  }

  /** A page that is hidden gives way to the first one that is shown. */
  private showPage(page: number): void {
    const areShown = shownPages();
    this.hub.tabs.showOnly(areShown);
    this.hub.show(areShown[page] ? page : areShown.indexOf(true));
  }

  private refresh(): void {
    if (!ChannelConfig.hidePayInfo) this.cardPage.refresh();
    showParts(this.diamondCell, this.diamondGrid, goodsAt(ShopResPos.Diamond), (cell, row) =>
      cell.initCptShopDiamond(row),
    );
    for (const [index, section] of this.supplySections.children.entries()) {
      const rows = goodsAt(SUPPLY_SECTIONS[index].pos).filter(GRecord.isSupplyOnSale);
      const cells = section.child('cells');
      section.active = rows.length > 0;
      if (cells) showParts(this.supplyCell, cells, rows, (cell, row) => cell.initCptShopRes(row));
    }
    this.refreshDots();
  }

  private refreshDots(): void {
    this.hub.tabs.setDot(ShopPage.Card, GRecord.checkShopCardRed());
    this.hub.tabs.setDot(ShopPage.Supply, GRecord.checkShopSupplyAdRed());
  }

  private offerAdFree(): void {
    if (GRecord.checkAdLifelong()) return;
    if (shownPages()[ShopPage.NoAd]) {
      this.showPage(ShopPage.NoAd);
      return;
    }
    GViewTop.loadView(AD.CptName.ViewAdfreePop, null, (view) => {
      view.isOpenShop = true;
    });
  }

  private onAdFreeBought(): void {
    const { selected } = this.hub.tabs;
    this.showPage(selected === ShopPage.NoAd ? ShopPage.Card : selected);
  }

  protected override onBack(): void {
    GRecord.autoPopupPack();
  }
}

const goodsAt = (pos: number) => rowsOf('ShopResData').filter((row) => row.pos === pos && isAvailable(row));

/** Whether each `ShopPage` has a tab. */
function shownPages(): boolean[] {
  const showsPrices = !ChannelConfig.hidePayInfo;
  const sellsDiamonds = goodsAt(ShopResPos.Diamond).length > 0;
  const sellsAdFree = isBramorChannel() && !GRecord.checkAdLifelong();
  return [showsPrices, showsPrices && sellsDiamonds, true, showsPrices && sellsAdFree];
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewShop: ViewShop;
  }
}
