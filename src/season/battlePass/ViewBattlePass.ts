import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import type { Label, Node, ProgressBar } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { BATTLE_PASS_SALE } from '../../record/shop/products.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { buyProduct } from '../../screens/offers/buyProduct.ts';
import type { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { endDayText } from '../../screens/offers/seasonEnd.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { announce } from '../../screens/top/tell.ts';
import {
  buyPassLevel,
  compensatePass,
  LAST_LEVEL,
  levelPrice,
  ownsPass,
  passLevels,
  pointsPerLevel,
} from '../rules/battlePass.ts';
import { LevelListScreen } from '../tracks/LevelListScreen.ts';
import type { CptBattlePass } from './CptBattlePass.ts';

const { ItemId, OnMessage } = GD;

export const ROW_PITCH = 119;

/** The battle pass: fifty levels of a season, each with a free and a paid reward. */
export class ViewBattlePass extends LevelListScreen<CptBattlePass> {
  protected override readonly view = GD.View.ViewBattlePass;

  heroSlot!: Node;
  dateLabel!: Label;
  levelLabel!: Label;
  pointsBar!: ProgressBar;
  pointsLabel!: Label;
  levelUpButton!: Node;
  /** Stands in place of that button on the last level. */
  summitLabel!: Node;
  levelUpCost!: CptCost;
  buyButton!: CptPriceButton;

  protected override get resBar(): readonly number[] {
    return [ItemId.Diamond];
  }

  protected override start(): void {
    this.levelUpCost.cost = [{ type: GD.ResType.Item, id: ItemId.Diamond, count: levelPrice() }];
    this.showSeason();
    const owed = compensatePass();
    if (owed) announce('title_pass_raised', DictManager.getString('lb_pass_raised'), () => showGains(owed));
    this.subscribe(OnMessage.RefreshBattlePass, this.refreshCpt);
    this.subscribe(OnMessage.RefreshView, this.refresh);
    this.subscribe(OnMessage.DayChange, this.showSeason);
  }

  private showSeason(): void {
    const season = GRecord.getCurBattlePass();
    const hero = season && DBManager.getHeroData(season.reward50B.id);
    if (hero) showHero(this.heroSlot, hero);
    // A season that is over stays for one more day.
    this.dateLabel.text = season && season.endDay >= GRecord.getDateTag() ? endDayText(season.endDay) : '';
    this.refresh();
  }

  private refresh(): void {
    if (ChannelConfig.isIap && !ownsPass()) this.buyButton.showPrice(BATTLE_PASS_SALE.priceId);
    else this.buyButton.hide();
    this.refreshCpt();
    this.refreshLv();
  }

  refreshCpt(): void {
    this.list.show(passLevels(), (row, level) => row.initCptBattlePass(level));
  }

  refreshLv(): void {
    const level = GRecord.getBattlePassLv();
    const isLast = level >= LAST_LEVEL;
    const needed = pointsPerLevel();
    const points = GRecord.getResItemCount(ItemId.PassPoint) % needed;
    this.levelLabel.text = DictManager.getFormatString('lb_pass_climbed', level);
    this.pointsBar.progress = isLast ? 1 : points / needed;
    this.pointsLabel.text = isLast ? '-' : `${points}/${needed}`;
    this.levelUpButton.active = !isLast;
    this.summitLabel.active = isLast;
    this.showReached(Math.min(level, LAST_LEVEL) + 1, LAST_LEVEL + 1, ROW_PITCH);
  }

  onClickNextLv(): void {
    if (GRecord.getBattlePassLv() >= LAST_LEVEL || GRecord.changeDay()) return;
    if (!buyPassLevel()) {
      GViewTop.itemNotEnough(ItemId.Diamond);
      return;
    }
    this.refreshLv();
    GConfig.emitEvent(OnMessage.RefreshBattlePass);
  }

  onClickBuy(): void {
    if (!ownsPass()) buyProduct(this, BATTLE_PASS_SALE.prodId);
  }

  protected override onDestroy(): void {
    GConfig.emitEvent(OnMessage.CheckBattlePass);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewBattlePass: ViewBattlePass;
  }
}
