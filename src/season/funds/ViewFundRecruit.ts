import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { type Label, resetOnRestart } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { endDayText, splitDay } from '../../screens/offers/seasonEnd.ts';
import { tell } from '../../screens/top/tell.ts';
import { RECRUIT_FUND, totalDiamonds } from '../rules/rewardTracks.ts';
import { TrackPage } from '../tracks/TrackPage.ts';

/** The recruit fund: rewards for the heroes recruited in a season. */
export class ViewFundRecruit extends TrackPage {
  protected override readonly view = GD.View.ViewFundRecruit;
  protected readonly tracks = RECRUIT_FUND;
  protected readonly unreachedToast = 'toast_no_recruit_count';
  protected readonly redTagEvent = GD.OnMessage.RefreshFundRecruitRedTag;

  dateLabel!: Label;
  countLabel!: Label;
  returnLabel!: Label;

  /** Whether the warning of the season's end was considered in this run. */
  private static isChecked = false;

  protected override start(): void {
    const season = GRecord.getCurFundRecruitData();
    if (!season) {
      this.node.destroy();
      return;
    }
    super.start();
    this.dateLabel.text = endDayText(season.endDay);
    this.returnLabel.text = JSTools.numWithComma(totalDiamonds(RECRUIT_FUND));
    this.countLabel.text = DictManager.getFormatString('lb_recruit_count', GRecord.getFundRecruitCount());
    if (!ViewFundRecruit.isChecked) this.warnOfEnd(season.endDay, 'lb_fund_rec_time_tip');
    ViewFundRecruit.isChecked = true;
  }

  protected offerTrack(paidTrack: number): void {
    const season = GRecord.getCurFundRecruitData();
    if (!season) return;
    GViewTop.loadView(AD.CptName.ViewFundBuy, null, (view) =>
      view.initViewFundBuyWithFundRecruitData(season, paidTrack),
    );
  }

  onTipBtnClicked(): void {
    const season = GRecord.getCurFundRecruitData();
    if (!season) return;
    tell('title_fund_rec_tip', DictManager.getFormatString('lb_fund_rec_info', ...splitDay(season.endDay)));
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewFundRecruit: ViewFundRecruit;
  }
}
