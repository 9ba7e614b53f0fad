import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { error } from '../../base/utils/log.ts';
import type { Align, Label } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { TabBar } from '../../screens/kit/index.ts';
import { announce, tell } from '../../screens/top/tell.ts';
import { GROWTH_FUND, hasClaimable, isReached, type TrackLevel, totalDiamonds } from '../rules/rewardTracks.ts';
import { TrackPage } from '../tracks/TrackPage.ts';
import { compensateGrowthFund, owedByGrowthFund } from './compensation.ts';

/** From this team level on the list has a page for each group, since one tap claims only one group. */
const PAGED_FROM_LEVEL = 40;

/** The growth fund: rewards for the team's level. */
export class ViewFundGrow extends TrackPage {
  protected override readonly view = GD.View.ViewFundGrow;
  protected readonly tracks = GROWTH_FUND;
  protected readonly unreachedToast = 'toast_level_min';
  protected readonly redTagEvent = GD.OnMessage.RefreshFundGrowRedTag;

  levelLabel!: Label;
  returnLabel!: Label;
  /** One tab for each group of levels. */
  pageTabs!: TabBar;
  /** Holds the tracks below the banner. */
  tracksPlace!: Align;

  protected override start(): void {
    if (!GRecord.getFundGrowData()) {
      error(`not fond this channel FundGrowData, channel = ${ChannelConfig.channel}`);
      this.node.destroy();
      return;
    }
    if (GRecord.getUserLv() >= PAGED_FROM_LEVEL) this.showPageTabs();
    super.start();
    this.returnLabel.text = JSTools.numWithComma(totalDiamonds(GROWTH_FUND));
    this.levelLabel.text = DictManager.getFormatString('hero_level', GRecord.getUserLv());
    this.checkCompensation();
  }

  /** Starts on the first page with something to claim, or else on the one that the team has reached. */
  private showPageTabs(): void {
    const { pageTabs } = this;
    const levels = GROWTH_FUND.levels();
    const waiting = levels.find((level) => hasClaimable(GROWTH_FUND, level));
    pageTabs.node.active = true;
    pageTabs.selected = (waiting ?? levels.findLast((level) => isReached(GROWTH_FUND, level)))?.group ?? 0;
    pageTabs.onSelect = () => {
      this.reached = -1;
      this.refresh();
    };
    this.tracksPlace.top = (this.tracksPlace.top ?? 0) + pageTabs.node.height;
  }

  protected override shownLevels(): TrackLevel[] {
    const { node, selected } = this.pageTabs;
    return GROWTH_FUND.levels().filter(({ group }) => !node.active || group === selected);
  }

  override refresh(): void {
    super.refresh();
    if (!this.pageTabs.node.active) return;
    const waiting = GROWTH_FUND.levels().filter((level) => hasClaimable(GROWTH_FUND, level));
    for (const page of this.pageTabs.toggles.keys()) {
      this.pageTabs.setDot(
        page,
        waiting.some(({ group }) => group === page),
      );
    }
  }

  private checkCompensation(): void {
    if (owedByGrowthFund().length === 0) {
      GRecord.setRewardAdjust(1);
      return;
    }
    announce('lb_reward_adjust_title', DictManager.getString('lb_reward_adjust_tips'), () => {
      showGains(compensateGrowthFund());
    });
  }

  protected offerTrack(paidTrack: number): void {
    const offer = GRecord.getFundGrowData();
    if (!offer) return;
    GViewTop.loadView(AD.CptName.ViewFundBuy, null, (view) => view.initViewFundBuyWithFundGrowData(offer, paidTrack));
  }

  onTipBtnClicked(): void {
    tell('title_fund_tip', DictManager.getString('lb_fund_info'));
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewFundGrow: ViewFundGrow;
  }
}
