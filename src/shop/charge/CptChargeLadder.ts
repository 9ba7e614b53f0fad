import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { dateTag2Date } from '../../base/utils/tools/dates.ts';
import {
  Component,
  type Label,
  type Node,
  type ProgressBar,
  type RichText,
  resetOnRestart,
} from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { chargeTiers, claimChargeTiers } from '../../record/shop/chargeShop.ts';
import { type Part, showParts } from '../../screens/kit/index.ts';
import { tell } from '../../screens/offers/tell.ts';
import type { CptChargeTier } from './CptChargeTier.ts';

const DAY = 86_400_000;
/** With at most this many days left, the player is reminded of the season's end. */
const LAST_DAYS = 5;

const toPoints = (money: number): number => Math.round(10 * money);

/** The start of the season's last day; null between seasons. */
function seasonEnd(): Date | null {
  const season = GRecord.getCurGiftDate();
  return season && dateTag2Date(season.endDay);
}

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
    const tiers = chargeTiers();
    const next = tiers.find(({ threshold }) => threshold > paid);
    const end = seasonEnd();
    this.level.text = String(tiers.findLast(({ threshold }) => threshold <= paid)?.id ?? 0);
    this.total.text = ChannelConfig.getPriceSymbol() + paid.toFixed(2);
    this.date.text = end ? DictManager.getFormatString('lb_gift_time', end.getMonth() + 1, end.getDate()) : '';
    this.hint.text = next
      ? DictManager.getFormatString('lb_score_next', toPoints(next.threshold - paid), next.id)
      : DictManager.getString('lb_charge_max');
    this.score.text = next ? `${toPoints(paid)}/${toPoints(next.threshold)}` : String(toPoints(paid));
    this.bar.progress = next ? paid / next.threshold : 1;
    showParts(this.tierRow, this.rows, tiers, (row, tier) =>
      row.show(tier, tier.state === 'reached' ? claim : this.goShopping),
    );
  }

  /** Only the first call of a run does anything. */
  remindOfSeasonEnd(): void {
    if (CptChargeLadder.isChecked) return;
    CptChargeLadder.isChecked = true;
    const end = seasonEnd();
    if (!end) return;
    const days = Math.max(0, Math.ceil((end.getTime() - ServerTool.timestamp) / DAY));
    if (days <= LAST_DAYS) tell('lb_total_pay_title', DictManager.getFormatString('lb_total_pay_content', days));
  }

  onClickHelp(): void {
    const end = seasonEnd();
    const text = end
      ? DictManager.getFormatString('lb_score_info', end.getFullYear(), end.getMonth() + 1, end.getDate())
      : DictManager.getString('lb_score_rule');
    tell('title_score_tips', text, (view) => {
      view.tipsSize = 30;
      view.tipsHeight = 40;
      view.tipsAlign = 'left';
    });
  }

  static {
    resetOnRestart(this);
  }
}

function claim(): void {
  const gains = claimChargeTiers();
  if (gains.length > 0) showGains(gains);
  GConfig.emitEvent(GD.OnMessage.RefreshChargeRed);
}
