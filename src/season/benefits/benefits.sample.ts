import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { gameRecord } from '../../record/live.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { ViewGift } from '../giftPass/ViewGift.ts';
import { currentDate, makeUp } from '../rules/monthlySignIn.ts';
import { GIFT_PASS, GROWTH_FUND, RECRUIT_FUND, type RewardTracks } from '../rules/rewardTracks.ts';
import type { ViewBenifit } from './ViewBenifit.ts';

const { CptName } = AD;
const { BenefitType, FuncId, ItemId, TaskId } = GD;

/** Lets the player be this far, with so many paid tracks bought and so many levels claimed. */
function pretendProgress(tracks: RewardTracks, progress: number, bought: number, claimed: number): void {
  pretend(tracks, {
    progress: () => progress,
    isBought: (paidTrack) => paidTrack < bought,
    isClaimed: (id, track) => id < claimed && track <= bought,
  });
}

const page = (type: GD.BenefitType, prepare: () => void, onOpen?: (hub: ViewBenifit) => void) => () => {
  pretend(GRecord, { funcIsUnlock: (func) => func === FuncId.Benifit || func === FuncId.Gift });
  gameRecord.rewardAdjust = 1;
  prepare();
  opening(CptName.ViewBenifit, (hub) => {
    hub.setInitPage(type);
    onOpen?.(hub);
  })();
};

function signDays(count: number, isTodaySigned: boolean): void {
  const { year, month } = currentDate();
  gameRecord.signInMon = {};
  for (let day = 1; day <= count; day++) GRecord.signInYMD(year, month, day);
  gameRecord.t_signInM = isTodaySigned;
}

const giftPoints = (points: number, bought: number, claimed: number) => () => {
  GRecord.setResItem(ItemId.PrincessGift, points, false);
  GRecord.countTask(TaskId.OpenChest, 2);
  pretendProgress(GIFT_PASS, GRecord.getGiftLevel(), bought, claimed);
};

export default {
  ViewBenifit: page(BenefitType.Null, () => pretendProgress(GROWTH_FUND, 4, 0, 0)),
  ViewFundGrow: page(BenefitType.FundGrow, () => pretendProgress(GROWTH_FUND, GRecord.getUserLv(), 1, 2)),
  'ViewFundGrow-paged': page(BenefitType.FundGrow, () => {
    pretend(GRecord, { getUserLv: () => 72 });
    pretendProgress(GROWTH_FUND, 72, 2, 10);
  }),
  ViewFundRecruit: page(BenefitType.FundRecruit, () => {
    gameRecord.fundRecCount = 24;
    pretendProgress(RECRUIT_FUND, 24, 2, 1);
  }),
  'ViewFundRecruit-fresh': page(BenefitType.FundRecruit, () => {
    gameRecord.fundRecCount = 0;
    pretendProgress(RECRUIT_FUND, 0, 0, 0);
  }),
  'ViewGift-fresh': page(BenefitType.FundGift, giftPoints(0, 0, 0)),
  ViewGift: page(BenefitType.FundGift, giftPoints(640, 1, 6)),
  'ViewGift-finished': page(BenefitType.FundGift, giftPoints(3000, 2, 30)),
  'ViewGift-tasks': page(BenefitType.FundGift, giftPoints(140, 0, 0), (hub) => {
    const showTasks = () => {
      const pass = hub.node.getComponentInChildren(ViewGift);
      pass?.onSwitchBtnClicked();
      if (pass) hub.unschedule(showTasks);
    };
    hub.schedule(showTasks, 0.05);
  }),
  ViewGiftQuantity: opening(CptName.ViewGiftQuantity, (view) => view.initView(7, 12)),
  ViewSignInMon: page(BenefitType.SignInMon, () => signDays(Math.min(8, currentDate().day - 1), false)),
  'ViewSignInMon-signed': page(BenefitType.SignInMon, () => signDays(28, true)),
  'ViewSignInMon-makeUp': page(BenefitType.SignInMon, () => {
    pretend(makeUp, { isExtraOn: true, freeExtraNum: 0 });
    signDays(1, true);
  }),
  ViewFundBuy: opening(CptName.ViewFundBuy, (view) => {
    const season = GRecord.getCurGiftDate();
    if (season) view.initViewFundBuyWithGiftData(season, 0);
  }),
  'ViewFundBuy-recruit': opening(CptName.ViewFundBuy, (view) => {
    const season = GRecord.getCurFundRecruitData();
    if (season) view.initViewFundBuyWithFundRecruitData(season, 1);
  }),
  'ViewFundBuy-growth': opening(CptName.ViewFundBuy, (view) => {
    const offer = GRecord.getFundGrowData();
    if (offer) view.initViewFundBuyWithFundGrowData(offer, 1);
  }),
  'ViewFundBuy-owned': opening(CptName.ViewFundBuy, (view) => {
    const offer = GRecord.getFundGrowData();
    pretendProgress(GROWTH_FUND, 30, 2, 0);
    if (offer) view.initViewFundBuyWithFundGrowData(offer, 1);
  }),
} satisfies Samples;
