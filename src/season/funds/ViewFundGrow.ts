import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { error } from '../../base/utils/log.ts';
import type { Label } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { GROWTH_FUND, getFundGrowData } from '../rules/rewardTracks.ts';
import { showNotice } from '../tracks/notices.ts';
import { TrackPage } from '../tracks/TrackPage.ts';
import { compensateGrowthFund } from './compensation.ts';

/** The growth fund: rewards for the team's level. */
export class ViewFundGrow extends TrackPage {
  protected override readonly view = GD.View.ViewFundGrow;
  protected readonly tracks = GROWTH_FUND;
  protected readonly unreachedToast = 'toast_level_min';
  protected readonly redTagEvent = GD.OnMessage.RefreshFundGrowRedTag;

  levelLabel!: Label;

  protected override start(): void {
    if (!getFundGrowData()) {
      error(`not fond this channel FundGrowData, channel = ${ChannelConfig.channel}`);
      this.node.destroy();
      return;
    }
    super.start();
    this.levelLabel.text = DictManager.getFormatString('hero_level', GRecord.getUserLv());
    this.checkCompensation();
  }

  private checkCompensation(): void {
    if (GRecord.getRewardAdjust() !== 0) return;
    if (!GRecord.isFundGrowBuy(0) && !GRecord.isFundGrowBuy(1)) {
      GRecord.setRewardAdjust(1);
      return;
    }
    showNotice('lb_reward_adjust_title', DictManager.getString('lb_reward_adjust_tips'), 'btn_ok', () => {
      const gains = compensateGrowthFund();
      if (gains.length > 0) showGains(gains);
    });
  }

  protected offerTrack(paidTrack: number): void {
    const offer = getFundGrowData();
    if (!offer) return;
    GViewTop.loadView(AD.CptName.ViewFundBuy, null, (view) => view.initViewFundBuyWithFundGrowData(offer, paidTrack));
  }

  onTipBtnClicked(): void {
    showNotice('title_fund_tip', DictManager.getString('lb_fund_info'));
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewFundGrow: ViewFundGrow;
  }
}
