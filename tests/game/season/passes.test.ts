import { describe, expect, it } from 'vitest';
import { AD } from '../../../src/base/define/AD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { replaceMembers } from '../../../src/base/utils/replaceMembers.ts';
import { MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { assets } from '../../../src/engine/index.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { GIFT_LEVEL_POINTS } from '../../../src/record/season/giftLevels.ts';
import { deliverPurchases } from '../../../src/record/shop/delivery.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { JellyButton } from '../../../src/screens/kit/index.ts';
import { GIFT_PASS } from '../../../src/season/rules/rewardTracks.ts';
import { claimMarked, openBenefit, signIn } from '../bot/passes.ts';
import { middleOf } from '../bot/sight.ts';
import { watchToasts } from '../player/testKit.ts';
import { HOUR, owned, startPlayer, watchSaves } from '../town/testKit.ts';
import { goTo } from './calendar.ts';

const { BenefitType, FuncId } = GD;
const { Coin, Diamond, Meat, PassPoint, PrincessGift, VipBattlePass, giftReward1 } = GD.ItemId;

const start = (items: Record<number, number> = {}, level = 30) =>
  startPlayer({
    level,
    map: MAIN_MAP_ID,
    items,
    prepare() {
      for (const func of [FuncId.Benifit, FuncId.Gift]) GRecord.unlockFunc(func, false, false);
      gameRecord.rewardAdjust = 1;
    },
  });

const buy = (prodId: string) => deliverPurchases([{ prodId, subId: 0 }]);

describe('the sign-in', () => {
  it('has a grey button once it is used, until midnight', async () => {
    const bot = await start();
    await goTo(bot, 1, 31, 23);
    await signIn(bot);
    const isGrey = async () => (await bot.waitFor('btn_sign_in')).getComponent(JellyButton)?.disabled;
    expect(await isGrey()).toBe(true);
    await goTo(bot, 2, 1, 0);
    expect([bot.sees('ViewBenifit/tab3/red'), await isGrey()]).toEqual([true, false]);
  });

  it('brings one day without ads a week', async () => {
    const bot = await start();
    const quietDays: number[] = [];
    for (let day = 1; day <= 28; day++) {
      await goTo(bot, 2, day);
      await signIn(bot);
      await goTo(bot, 2, day, 22);
      if (GRecord.checkAdFree()) quietDays.push(day);
    }
    expect(quietDays).toEqual([1, 8, 15, 22]);
  });
});

describe('the funds', () => {
  it('claim a whole track of a group with one tap and one save, and say why a reward is out of reach', async () => {
    const bot = await start({}, 22);
    const toasts = watchToasts();
    await openBenefit(bot, BenefitType.FundGrow);
    buy('jf39');
    const before = owned(Coin, Diamond, Meat);
    for (const box of ['level20/track2', 'level25/track0']) await bot.tap(`${box}/CptResBox`);
    expect(toasts).toEqual(['toast_no_fund1', 'toast_level_min']);

    const saves = watchSaves();
    await claimMarked(bot);
    expect(saves).toHaveLength(2);
    expect(owned(Coin, Diamond, Meat).map((count, index) => count - before[index])).toEqual([900, 90, 0]);
    expect(bot.sees('ViewBenifit/tab0/red')).toBe(false);
  });

  it('page the growth fund from level 40 on, and start on the first page with something to claim', async () => {
    const bot = await start({}, 45);
    for (let id = 0; id < 6; id++) GRecord.setFundGrowGot(id, 0);
    await openBenefit(bot, BenefitType.FundGrow);
    const dots = () => [0, 1, 2].map((page) => bot.sees(`page_tabs/tab${page}/red`));
    expect([dots(), bot.sees('level35'), bot.sees('level40')]).toEqual([[false, true, false], false, true]);
    const [coins] = owned(Coin);
    await claimMarked(bot);
    expect([dots(), owned(Coin)[0] - coins]).toEqual([[false, false, false], 20 * (40 + 45)]);
    await bot.tap('page_tabs/tab2');
    await bot.waitFor('level70');
    expect(bot.sees('level65')).toBe(false);
  });

  it('change at midnight below the dialog that is open, which stays on top', async () => {
    const bot = await start();
    await goTo(bot, 1, 30, 23);
    await openBenefit(bot, BenefitType.FundGrow);
    await bot.tap('ViewFundGrow/btn_tip');
    const dialog = GConfig.curViewTrack;
    await goTo(bot, 1, 31, 0);
    expect([bot.screens.at(-1), GConfig.curViewTrack]).toEqual(['ViewConfirm', dialog]);
    await bot.close();
    expect(GConfig.curView).toBe(GD.View.ViewFundGrow);
  });

  it('pay what the growth fund was raised by when its notice is confirmed', async () => {
    const bot = await start();
    buy('jf39');
    GRecord.setFundGrowGot(0, 1);
    gameRecord.rewardAdjust = 0;
    const [diamonds] = owned(Diamond);
    await bot.tap('BtnBenifit');
    await bot.tap('ViewConfirm/btn_confirm');
    await bot.waitFor('ViewGetRes');
    expect([owned(Diamond)[0] - diamonds, gameRecord.rewardAdjust]).toEqual([20, 1]);
  });

  it('say nothing of raised rewards to somebody who has claimed none before', async () => {
    const bot = await start();
    gameRecord.rewardAdjust = 0;
    buy('jf39');
    await bot.tap('BtnBenifit');
    await bot.wait(0.5);
    expect([bot.screens, gameRecord.rewardAdjust]).toEqual([['ViewBenifit'], 1]);
  });

  it('open on the first tab on offer when the wanted one is not, and sell nothing where prices are hidden', async () => {
    const bot = await start();
    stub(GRecord, { getCurFundRecruitData: () => null, getCurGiftDate: () => null });
    stub(ChannelConfig, { hidePayInfo: true });
    GViewTop.loadView(AD.CptName.ViewBenifit, null, (view) => view.setInitPage(BenefitType.FundRecruit));
    const head = await bot.waitFor('ViewFundGrow/btn_track1');
    expect([0, 1, 2, 3].map((tab) => bot.sees(`ViewBenifit/tab${tab}`))).toEqual([true, false, false, true]);
    await bot.wait(0.5);
    await bot.tapAt(middleOf(head));
    expect(bot.screens).toEqual(['ViewBenifit']);
    await bot.tap('ViewBenifit/tab3');
    await bot.waitFor('ViewSignInMon');
  });

  it('open by a second tap on the tab if the first did not load them, and are not opened anew by a third', async () => {
    const bot = await start();
    await openBenefit(bot, BenefitType.SignInMon);
    const reconnect = replaceMembers(assets.bundle('game')!, { load: () => Promise.reject(new Error('offline')) });
    await bot.tap('ViewBenifit/tab2');
    reconnect();
    expect(bot.sees('ViewGift')).toBe(false);
    await bot.tap('ViewBenifit/tab2');
    const page = await bot.waitFor('ViewGift');
    await bot.tap('ViewBenifit/tab2');
    expect(page.isValid).toBe(true);
  });

  it('open from the pub on the recruit fund', async () => {
    const bot = await start();
    gameRecord.fundRecCount = 10;
    GViewTop.loadView(AD.CptName.ViewPub, null, (view) => view.initView(false));
    await bot.waitFor('BtnFundRecruitPub/red');
    await bot.tap('BtnFundRecruitPub');
    await bot.waitFor('ViewFundRecruit');
    expect(bot.screens).toEqual(['ViewBenifit']);
  });
});

describe('the gift pass', () => {
  it('sells only the levels that the diamonds pay for, and stays open when they do not', async () => {
    const bot = await start({ [Diamond]: 250 });
    await openBenefit(bot, BenefitType.FundGift);
    for (const button of ['btn_buy_level', 'btn_max', 'btn_add', 'btn_confirm']) await bot.tap(button);
    expect(owned(Diamond, PrincessGift)).toEqual([50, 200]);
    expect(bot.read('ViewGift/lb_pass_level')).toEqual(['Lv.3']);
    for (const button of ['btn_buy_level', 'btn_confirm']) await bot.tap(button);
    expect(owned(Diamond, PrincessGift)).toEqual([50, 200]);
    expect(bot.screens).toContain('ViewGiftQuantity');
  });

  it('sells no level beyond the last', async () => {
    const bot = await start({ [Diamond]: 1000 });
    const belowLast = GIFT_LEVEL_POINTS * (GIFT_PASS.levels().length - 2);
    GRecord.setResItem(PrincessGift, belowLast, false);
    await openBenefit(bot, BenefitType.FundGift);
    for (const button of ['btn_buy_level', 'btn_max', 'btn_confirm']) await bot.tap(button);
    expect(owned(Diamond, PrincessGift)).toEqual([900, belowLast + GIFT_LEVEL_POINTS]);
  });

  it('lets the player go and do a task', async () => {
    const bot = await start();
    await openBenefit(bot, BenefitType.FundGift);
    for (const button of ['btn_switch', 'btn_go']) await bot.tap(`ViewGift/${button}`);
    expect(bot.screens).toEqual([]);
  });

  it('marks the hub once a task is finished, which ends at midnight', async () => {
    const bot = await start({}, 4);
    // The first level and today's login are claimed.
    GRecord.setGiftRGotten(0, 0);
    gameRecord.giftDaily = [GD.TaskComplete];
    await signIn(bot);
    await bot.closeAll();
    expect(bot.sees('BtnBenifit/red')).toBe(false);
    GRecord.countTask(GD.TaskId.CollectRes, 10);
    await bot.waitFor('BtnBenifit/red', 2);
  });

  it('warns once of the end of a season', async () => {
    const bot = await start();
    await goTo(bot, 1, 27);
    await openBenefit(bot, BenefitType.SignInMon);
    await bot.tap('ViewBenifit/tab2');
    await bot.waitFor('ViewConfirm');
    expect(bot.read('ViewConfirm').join()).toContain('after today: 4');
    await openBenefit(bot, BenefitType.SignInMon);
    await bot.tap('ViewBenifit/tab2');
    expect(bot.screens).toEqual(['ViewBenifit']);
  });

  it('keeps a track that was paid for on the first day of its season', async () => {
    const bot = await start();
    await goTo(bot, 1, 31);
    await goTo(bot, 2, 1);
    buy('jf37');
    expect([GRecord.getGiftV(), ...owned(giftReward1)]).toEqual([2, 1]);
  });
});

it.each([
  {
    pass: 'gift pass',
    lastDay: { month: 1, day: 31 },
    open: () => GViewTop.loadView('ViewGiftQuantity', null, (view) => view.initView(1, 5)),
    button: 'ViewGiftQuantity/btn_confirm',
  },
  {
    pass: 'battle pass',
    // One day after the end of its season, until which the rewards can be claimed.
    lastDay: { month: 2, day: 16 },
    open: () => GViewTop.loadView('ViewBattlePass'),
    button: 'ViewBattlePass/btn_next_level',
  },
])('the $pass sells no level of a season that is over, before the server has told the time', async (season) => {
  const { lastDay, open, button } = season;
  const bot = await start({ [Diamond]: 500, [VipBattlePass]: 1 });
  await goTo(bot, lastDay.month, lastDay.day, 23);
  open();
  await bot.waitFor(button);
  stub(ServerTool, { syncTime: () => {} });
  bot.run.platform.time += HOUR;
  await bot.tap(button);
  expect(owned(Diamond, PrincessGift, PassPoint)).toEqual([500, 0, 0]);
});

describe('the battle pass', () => {
  it('shows its button to owners only, sells a level, and pays both lines', async () => {
    const bot = await start({ [PassPoint]: 150, [Diamond]: 100 });
    expect(bot.sees('BtnBattlePass')).toBe(false);
    await openBenefit(bot, BenefitType.SignInMon);
    GRecord.setResItem(VipBattlePass, 1, false);
    await bot.closeAll();
    await bot.waitFor('BtnBattlePass/red');
    await bot.tap('BtnBattlePass');
    const [diamonds] = owned(Diamond);
    await bot.tap('btn_next_level');
    expect(owned(Diamond, PassPoint)).toEqual([diamonds - 80, 250]);
    await claimMarked(bot, 'ViewBattlePass');
    expect([2, 3].map(GRecord.checkBattlePassReward0)).toEqual([false, true]);
    expect([2, 3].map(GRecord.checkBattlePassReward1)).toEqual([false, true]);
    await bot.closeAll();
    expect(bot.sees('BtnBattlePass/red')).toBe(false);
  });
});
