import { GD } from '../../../src/base/define/GD.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { returnTo } from '../bot/passes.ts';
import { describePurchases, type PurchaseCase } from './purchaseCases.ts';

const { BenefitType, FuncId, ItemId } = GD;

const marker = (id: number) => ({ type: GD.ResType.Item, id, count: 1 });

/** The advanced track, the luxury track and both, each bought from its page of the hub. */
function trackCases(page: GD.BenefitType, prodIds: readonly string[], markers: readonly number[]): PurchaseCase[] {
  return prodIds.map((prodId, index) => ({
    prodId,
    async open(bot) {
      for (const func of [FuncId.Benifit, FuncId.Gift]) GRecord.unlockFunc(func, false, false);
      GViewTop.loadView('ViewBenifit', null, (view) => view.setInitPage(page));
      await bot.waitFor('btn_track1');
      await returnTo(bot, 'ViewBenifit');
      await bot.tap(index === 1 ? 'btn_track2' : 'btn_track1');
    },
    button: index === 2 ? 'ViewFundBuy/btn_buy_both' : 'ViewFundBuy/btn_buy',
    goods: (index === 2 ? markers : [markers[index]]).map(marker),
  }));
}

describePurchases('passes and funds', () => {
  const gift = trackCases(BenefitType.FundGift, ['jf37', 'jf38', 'jf41'], [ItemId.giftReward1, ItemId.giftReward2]);
  return [
    ...gift,
    // What the dialog promises right away.
    ...gift.slice(0, 2).map((purchase) => ({ ...purchase, goods: 'ViewFundBuy/now_goods' })),
    ...trackCases(BenefitType.FundGrow, ['jf39', 'jf40', 'jf53'], [ItemId.FundGrowAdv, ItemId.FundGrowLux]),
    ...trackCases(BenefitType.FundRecruit, ['jf55', 'jf56', 'jf57'], [ItemId.FundRecruitAdv, ItemId.FundRecruitLux]),
    {
      prodId: 'jf36',
      open: () => GViewTop.loadView('ViewBattlePass'),
      button: 'ViewBattlePass/btn_buy',
      goods: [marker(ItemId.VipBattlePass)],
    },
  ];
});
