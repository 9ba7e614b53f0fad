import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { checkDailyRed, checkTotalRed, checkWeeklyRed, giftsOnSale } from '../../record/shop/chargeShop.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { type Part, showParts } from '../../screens/kit/index.ts';
import { buyProduct } from '../../screens/offers/buyProduct.ts';
import type { CptCountdown } from '../../screens/offers/CptCountdown.ts';
import type { CptHub } from '../../screens/offers/CptHub.ts';
import type { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import type { CptDailyGift, CptWeeklyGift } from './ChargeGiftCell.ts';
import type { CptChargeLadder } from './CptChargeLadder.ts';
import { type CptDailyPro, dealsLeft } from './CptDailyPro.ts';

const Tab = { Deals: 0, Daily: 1, Weekly: 2, Ladder: 3 } as const;

/** The row of `DailyProChargeGift` that also sells all deals together. */
const BUY_ALL_ROW = 6;

/** The charge shop: deals of the day, daily and weekly gifts, and the ladder of the season's payments. */
export class ViewChargeShop extends GameScreen {
  hub!: CptHub;
  deals!: Node;
  dailyGifts!: Node;
  weeklyGifts!: Node;
  ladder!: CptChargeLadder;
  buyAllButton!: CptPriceButton;
  buyAllTag!: Node;
  dealsSoldOut!: Node;
  dealCountdown!: CptCountdown;
  dailyCountdown!: CptCountdown;
  weeklyCountdown!: CptCountdown;
  dealCell!: Part<CptDailyPro>;
  dailyGiftCell!: Part<CptDailyGift>;
  weeklyGiftCell!: Part<CptWeeklyGift>;

  private initPage: number = Tab.Deals;

  /** Call it before the screen starts. */
  setInitPage(page: number): void {
    this.initPage = page;
  }

  protected override start(): void {
    // The hints on where to get an item also lead here.
    if (ChannelConfig.hidePayInfo) {
      this.node.destroy();
      return;
    }
    this.ladder.goShopping = () => this.hub.show(Tab.Deals);
    this.hub.onShow = (page) => {
      if (page === Tab.Ladder) this.ladder.remindOfSeasonEnd();
    };
    this.dealCountdown.run(GRecord.getNextDayLastTime, { format: clockText });
    this.dailyCountdown.run(GRecord.getNextDayLastTime);
    this.weeklyCountdown.run(GRecord.getNextWeekLastTime);
    CCTools.addActionShake(this.buyAllTag, 6, 0.2, 2);
    this.refresh();
    this.hub.show(this.initPage);
    // Every payment, wherever it is made, emits `RefreshFirstPay` and may reach a tier.
    const { DayChange, RefreshChargeRed, RefreshFirstPay } = GD.OnMessage;
    for (const event of [DayChange, RefreshChargeRed, RefreshFirstPay]) this.subscribe(event, this.refresh);
  }

  private refresh(): void {
    showParts(this.dailyGiftCell, this.dailyGifts, giftsOnSale('DailyChargeGift'), (cell, gift) => cell.init(gift));
    showParts(this.weeklyGiftCell, this.weeklyGifts, giftsOnSale('WeeklyChargeGift'), (cell, gift) => cell.init(gift));
    this.refreshDailyPro();
    this.ladder.refresh();
    this.hub.tabs.setDot(Tab.Daily, checkDailyRed());
    this.hub.tabs.setDot(Tab.Weekly, checkWeeklyRed());
    this.hub.tabs.setDot(Tab.Ladder, checkTotalRed());
  }

  private refreshDailyPro(): void {
    const deals = rowsOf('DailyProChargeGift').filter(isAvailable);
    showParts(this.dealCell, this.deals, deals, (cell, deal) => cell.init(deal));
    const all = deals.every((deal) => dealsLeft(deal) > 0) ? DBManager.getDailyProChargeGift(BUY_ALL_ROW) : null;
    if (all) this.buyAllButton.showPrice(all.buyAllPriceId, all.buyAllIdOld);
    else this.buyAllButton.hide();
    this.buyAllTag.active = Boolean(all);
    this.dealsSoldOut.active = !all;
  }

  onClickBuyAll(): void {
    const all = DBManager.getDailyProChargeGift(BUY_ALL_ROW);
    if (all) buyProduct(this, all.buyAllProdId);
  }
}

/** Milliseconds as "07:05:09 left". */
function clockText(left: number): string {
  const digits = JSTools.secondToChHMC(Math.ceil(left / 1000));
  return DictManager.getFormatString('lb_last_time', DictManager.getFormatString('lb_hour_min_sec', ...digits));
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChargeShop: ViewChargeShop;
  }
}
