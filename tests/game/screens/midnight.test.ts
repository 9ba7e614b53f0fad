import { expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { Button, input, ScrollView, TextComponent } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { opening } from '../../../src/screens/samples.ts';
import { middleOf, pathOf, screenNodes, shownNodes } from '../bot/sight.ts';
import { startPlayer } from '../modes/testKit.ts';
import { goTo } from '../season/calendar.ts';

/** The player has done all that a day allows. */
function useUpDay(): void {
  for (const { id } of rowsOf('DailyCurrencyData')) GRecord.setResItem(id, 0);
  for (const { id } of rowsOf('CurrencyData')) GRecord.addLimNum(id, 7);
  const used = () => Array.from({ length: 60 }, () => 1);
  const done = { pubAdCount: 0, bountyAd: 3, dailyTask: used(), shopResCount: used(), chAbility: [1, 1] };
  Object.assign(GRecord.gameRecord, done);
}

/** What can be seen of the open screen: its texts, and whether its buttons can be pressed. */
const look = () =>
  screenNodes()
    .flatMap((screen) => shownNodes(screen))
    .map(
      (node) => `${pathOf(node)} ${node.getComponent(TextComponent)?.text} ${node.getComponent(Button)?.interactable}`,
    )
    .sort();

it.each(
  Object.entries({
    ViewBag: opening('ViewBag', (view) => view.initViewBag(GD.ResType.Item)),
    ViewBountyRefresh: opening('ViewBountyRefresh'),
    ViewBountyTask: opening('ViewBountyTask'),
    ViewChAbyssAbility: opening('ViewChAbyssAbility'),
    ViewChBoss: opening('ViewChBoss'),
    ViewChBossShop: opening('ViewChBossShop'),
    ViewChCoin: opening('ViewChCoin'),
    ViewChGuard: opening('ViewChGuard'),
    ViewChTowerType: opening('ViewChTowerType'),
    ViewChallenge: opening('ViewChallenge'),
    ViewChargeShop: opening('ViewChargeShop'),
    ViewPubShop: opening('ViewPubShop'),
    ViewQuickAccess: opening('ViewQuickAccess'),
    ViewRefreshPub: opening('ViewRefreshPub', (view) => view.initView(false, false)),
    ViewRemains: opening('ViewRemains', (view) => view.initViewRemainsEquip(rowsOf('RemainsData')[0])),
    ViewShop: opening('ViewShop'),
    ViewTask: opening('ViewTask'),
    ViewUnlockFunc: opening('ViewUnlockFunc', (view) => view.initViewUnlockFuncCh(GD.ChallengeType.Coin, '', '')),
    ViewWorldLevel: opening('ViewWorldLevel', (view) => {
      view.world = 1;
    }),
  }),
)('%s, open at midnight, shows the new day as when it opens anew', async (_, open) => {
  const { bot } = await startPlayer(() => {
    GRecord.setUserLv(60, false);
    GRecord.setIaOpen(ObjectId.ChallengeHall, 1);
  });
  await goTo(bot, 1, 11, 23);
  useUpDay();
  open();
  await bot.wait(2);
  const yesterday = look();
  await goTo(bot, 1, 12);
  await bot.wait(2);
  const today = look();
  await bot.closeAll();
  open();
  await goTo(bot, 1, 12);
  await bot.wait(2);
  expect(today).toEqual(look());
  expect(today).not.toEqual(yesterday);
});

it('leaves the bag where the player has scrolled to', async () => {
  const { bot } = await startPlayer(() => {
    for (const { id } of rowsOf('CurrencyData')) GRecord.setResItem(id, 1, false);
  });
  await goTo(bot, 1, 11, 23);
  useUpDay();
  opening('ViewBag', (view) => view.initViewBag(GD.ResType.Item))();
  const list = (await bot.waitFor('ViewBag')).getComponentInChildren(ScrollView) as ScrollView;
  const { x, y } = middleOf(list.node);
  input().wheel(x, y, 0, -500);
  await bot.wait(1);
  const { offset } = list;
  expect(offset.y).toBeGreaterThan(0);
  await goTo(bot, 1, 12);
  await bot.wait(1);
  expect(list.offset).toEqual(offset);
});
