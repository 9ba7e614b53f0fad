import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import {
  Component,
  type Label,
  type Node,
  type ProgressBar,
  type RichText,
  resetOnRestart,
} from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { chargeTiers, claimChargeTiers, toPoints } from '../../record/shop/chargeShop.ts';
import { type Part, showParts } from '../../screens/kit/index.ts';
import { daysToRemindOf, endDayText, splitDay } from '../../screens/offers/seasonEnd.ts';
import { tell } from '../../screens/top/tell.ts';
import { discountGifts } from '../buttons/offerProgress.ts';
import type { CptChargeTier } from './CptChargeTier.ts';

/** The season's last day; undefined between seasons. */
const seasonEnd = (): number | undefined => GRecord.getCurGiftDate()?.endDay;

/** The charge shop's page of rewards for all that was paid in this season. */
export class CptChargeLadder extends Component {
  /** Whether the reminder of the season's end was considered in this run. */
  private static isChecked = false;

  level!: Label;
  total!: Label;
  date!: Label;
  hint!: RichText;
  bar!: ProgressBar;
  score!: Label;
  rows!: Node;
  tierRow!: Part<CptChargeTier>;

  /** Set by the shop: turns to its deals. */
  goShopping: () => void = () => {};

  refresh(): void {
    const paid = GRecord.getCurCharge();
    const points = toPoints(paid);
    const tiers = chargeTiers();
    const next = tiers.find(({ state }) => state === 'ahead');
    const goal = next ? toPoints(next.threshold) : points;
    const end = seasonEnd();
    this.level.text = String(tiers.findLast(({ state }) => state !== 'ahead')?.id ?? 0);
    this.total.text = ChannelConfig.getPriceSymbol() + paid.toFixed(2);
    this.date.text = end ? endDayText(end) : '';
    this.hint.text = next
      ? DictManager.getFormatString('lb_score_next', goal - points, next.id)
      : DictManager.getString('lb_charge_max');
    this.score.text = next ? `${points}/${goal}` : String(points);
    this.bar.progress = next ? points / goal : 1;
    showParts(this.tierRow, this.rows, tiers, (row, tier) =>
      row.show(tier, tier.state === 'reached' ? claim : this.goShopping),
    );
  }

  /** Only the first call of a run does anything. */
  remindOfSeasonEnd(): void {
    if (CptChargeLadder.isChecked) return;
    CptChargeLadder.isChecked = true;
    const end = seasonEnd();
    const days = end ? daysToRemindOf(end) : null;
    if (days !== null) tell('lb_total_pay_title', DictManager.getFormatString('lb_total_pay_content', days));
  }

  onClickHelp(): void {
    const end = seasonEnd();
    const text = end
      ? DictManager.getFormatString('lb_score_info', ...splitDay(end))
      : DictManager.getString('lb_score_rule');
    tell('title_score_tips', text + offerWithoutPoints(), (view) => {
      view.tipsSize = 30;
      view.tipsHeight = 40;
      view.tipsAlign = 'left';
    });
  }

  static {
    resetOnRestart(this);
  }
}

/** Where discount gifts are sold, the help names them: they are not counted as payments. */
function offerWithoutPoints(): string {
  const pages = discountGifts().length;
  if (pages === 0) return '';
  const title = DictManager.getString(pages > 1 ? 'title_first_dis_extra' : 'title_first_discount');
  return `\n${DictManager.getFormatString('lb_score_none', title)}`;
}

function claim(): void {
  showGains(claimChargeTiers());
  GConfig.emitEvent(GD.OnMessage.RefreshChargeRed);
}
