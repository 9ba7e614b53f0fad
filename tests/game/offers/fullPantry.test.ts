import { expect, it } from 'vitest';
import { BERRY_BASKET, FRIEND_BOXES, PICNIC_BASKET } from '../../../content/tables/kit/itemIds.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { ChestGroup } from '../../../src/battle/chests/chestRoll.ts';
import { Run } from '../../../src/battle/director/Run.ts';
import { recordOpening } from '../../../src/battle/objects/opening.ts';
import { settleVictory } from '../../../src/modes/settlement/settle.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { holdTicket, returnTicket } from '../../../src/record/modes/heldTicket.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { drawCard } from '../../../src/record/season/bingo.ts';
import { claimSignIn } from '../../../src/record/season/newServerRewards.ts';
import { DAILY_PAGE, openReadyChests } from '../../../src/record/tasks/boardPages.ts';
import { claimMail } from '../../../src/record/tasks/claimedMails.ts';
import { claimRegion } from '../../../src/record/world/regions.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { PassLine, pointsPerLevel, tryGetAllReward } from '../../../src/season/rules/battlePass.ts';
import { currentDate, signIn } from '../../../src/season/rules/monthlySignIn.ts';
import { acceptBounty, claimBounty } from '../../../src/tasks/bounties/offers.ts';
import type { Bot } from '../bot/Bot.ts';
import { claimMainTask } from '../bot/mainTask.ts';
import { returnTo } from '../bot/passes.ts';
import { findShown } from '../bot/sight.ts';
import { holdAds } from '../modes/testKit.ts';
import { goTo } from '../season/calendar.ts';
import { startCustomer } from './testKit.ts';

const { ChCoinTicket, Meat, PassPoint, VipBattlePass } = GD.ItemId;
const { Item } = GD.ResType;
const berries = (count: number) => ({ type: Item, id: Meat, count });
const basket = { type: Item, id: BERRY_BASKET, count: 1 };

function claimPass(line: PassLine): void {
  GRecord.addResItem(VipBattlePass, 1);
  GRecord.addResItem(PassPoint, 3 * pointsPerLevel());
  tryGetAllReward(line);
}

async function signInOnDay11(bot: Bot): Promise<void> {
  await goTo(bot, 6, 11);
  const { year, month } = currentDate();
  for (let day = 1; day <= 10; day++) GRecord.signInYMD(year, month, day);
  gameRecord.t_signInM = false;
  signIn();
}

async function takeChest(bot: Bot): Promise<void> {
  GViewTop.loadView('ViewChest', null, (view) => {
    view.initViewChest(ChestGroup.Dispatch);
    Object.assign(view, { res1: berries(30), res2: [basket] });
  });
  await bot.tap('ViewChest/btn_get');
}

async function claimAtFestival(bot: Bot): Promise<void> {
  await goTo(bot, 2, 16);
  const game = rowsOf('ActBingoData')[0];
  stub(game, { rewardSpe: berries(300) });
  for (const gift of rowsOf('ActGiftData')) stub(gift, { reward: [berries(300)] });
  GRecord.unlockFunc(GD.FuncId.Activity, false);
  GRecord.setActProgress(game.progress);
  const ads = holdAds();
  await bot.tap('BtnAct');
  await bot.waitFor('ViewActivity/btn_draw');
  await bot.tap(findShown('progress_reward/CptResBox')[0]);
  await returnTo(bot, 'ViewActivity');
  await bot.tap('ViewActivity/tab1');
  await bot.tap('btn_free');
  ads.pop()?.();
}

/** Each with the least that it brings. Only what is harvested or found may be lost for want of room. */
it.each<[string, number, (bot: Bot) => unknown]>([
  ['the Season Pass', 264, () => claimPass(PassLine.Paid)],
  ['its free line', 132, () => claimPass(PassLine.Free)],
  [
    'a Picnic Basket',
    600,
    async (bot) => {
      GRecord.addResItem(PICNIC_BASKET, 1);
      GViewTop.loadView('ViewDailyOptional', null, (view) => view.initView(PICNIC_BASKET, [0], true));
      for (const button of ['btn_get', 'btn_confirm']) await bot.tap(button);
    },
  ],
  [
    'the second day of the Starter Gift',
    300,
    async (bot) => {
      GRecord.addTotalCharge(1);
      for (const change of [GRecord.addFirstPayGiftMax, GRecord.addFirstPayGiftMax, GRecord.addCurFirstPayGift])
        change();
      for (const button of ['BtnFirstPayGift', 'btn_get']) await bot.tap(button);
    },
  ],
  ['a mail with a basket', 500, () => claimMail(1, [basket])],
  ['the eleventh sign-in of a month', 500, signInOnDay11],
  [
    'the second sign-in of the first week',
    200,
    () => {
      gameRecord.nsSignIn = 1;
      claimSignIn(1);
    },
  ],
  [
    'a bounty',
    300,
    () => {
      GRecord.setBountyTask(0, 0);
      GRecord.setBountyAward(0, berries(300));
      acceptBounty(0);
      GRecord.addBountyProgress(1e6);
      claimBounty();
    },
  ],
  [
    'a main task',
    40,
    async (bot) => {
      GRecord.setMainTask(3, 1e6);
      await claimMainTask(bot);
    },
  ],
  [
    'four lines of bingo',
    300,
    () => {
      GRecord.setActBingoGrid(Array.from({ length: 25 }, (_, cell) => (cell === 12 ? 5 : -5)));
      GRecord.setActBingoReward([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 0, 1]);
      drawCard(rowsOf('ActBingoData')[0]);
    },
  ],
  ['a chest from a journey', 530, takeChest],
  [
    'the chests of the task board',
    300,
    () => {
      gameRecord.dailyTask = DAILY_PAGE.tasks().map(() => GD.TaskComplete);
      stub(DAILY_PAGE.chests()[0], { reward: [berries(300)] });
      openReadyChests();
    },
  ],
  [
    'an explored region',
    300,
    () => {
      const [region] = rowsOf('ExplorationMapData');
      GRecord.addExploredMap(region.id);
      stub(region, { reward: [berries(300)] });
      claimRegion(region);
    },
  ],
  ['the gift and the prize of a festival', 600, claimAtFestival],
  [
    'a box with a choice',
    300,
    async (bot) => {
      const box = DBManager.getCurrencyData(FRIEND_BOXES[0])!;
      GRecord.addResItem(box.id, 1);
      stub(box, { gift: [berries(300)] });
      GViewTop.loadView('ViewOptionalGift', null, (view) => view.initViewOptionalGift(box, true));
      for (const button of ['btn_use', 'btn_confirm']) await bot.tap(button);
    },
  ],
  [
    'a won tale',
    300,
    () => {
      const [tale] = rowsOf('ChStoryData');
      stub(tale, { awards: [berries(300)] });
      settleVictory(new Run(-1, { curChallenge: GD.ChallengeType.Story, curChId: tale.id }));
    },
  ],
  ['an object that opens', 300, () => recordOpening({ ...rowsOf('InteractData')[0], resGet: [berries(300)] })],
])('%s brings at least %i berries to a pantry with room for one', async (_, least, claim) => {
  const bot = await startCustomer({
    items: { [Meat]: 499 },
    prepare: () => GRecord.unlockFunc(GD.FuncId.MainTask, false),
  });
  await claim(bot);
  expect(GRecord.getResItemCount(Meat) - 499).toBeGreaterThanOrEqual(least);
});

it('gives the ticket of a run that did not begin back to a player who has many', async () => {
  await startCustomer({ items: { [ChCoinTicket]: 5 } });
  GRecord.savingOnce(() => holdTicket(Item, ChCoinTicket, () => true));
  returnTicket();
  expect(GRecord.getResItemCount(ChCoinTicket)).toBe(6);
});
