import { expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { ScrollView } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import type { Bot } from '../bot/Bot.ts';
import { openWelcomePage } from '../bot/events.ts';
import { openBenefit } from '../bot/passes.ts';
import { findShown } from '../bot/sight.ts';
import { startPlayer } from '../town/testKit.ts';

const { BenefitType, FuncId, TaskId } = GD;

const start = () =>
  startPlayer({
    level: 70,
    map: MAIN_MAP_ID,
    prepare() {
      for (const func of [FuncId.Benifit, FuncId.Gift, FuncId.NewServer, FuncId.Task]) {
        GRecord.unlockFunc(func, false, false);
      }
    },
  });

it('a fund scrolls to the reached level when one of its pages opens, and then stays where the player scrolls', async () => {
  const bot = await start();
  await openBenefit(bot, BenefitType.FundGrow);
  const list = (await bot.waitFor('ViewFundGrow/levels')).getComponent(ScrollView)!;
  await bot.wait(0.5);
  const reached = list.offset.y;
  expect(reached).toBeGreaterThan(0);
  list.scrollToOffset({ x: 0, y: 0 });
  GRecord.countTask(TaskId.CollectRes);
  await bot.wait(0.5);
  expect(list.offset.y).toBe(0);
  await bot.tap('page_tabs/tab1');
  await bot.wait(0.5);
  expect(list.offset.y).toBe(reached);
});

it.each([
  {
    name: 'the task board',
    tasks: 'DailyTaskData',
    list: 'ViewTask/list_content',
    open: (bot: Bot) => bot.tap('BtnTask'),
  },
  {
    name: 'the gift pass',
    tasks: 'GiftTaskDaily',
    list: 'ViewGift/task_list_content',
    async open(bot: Bot) {
      await openBenefit(bot, BenefitType.FundGift);
      await bot.tap('ViewGift/btn_switch');
    },
  },
  {
    name: 'the first week',
    tasks: 'NewServerBountyData',
    list: 'ViewNewServerBounty/list_content',
    open: (bot: Bot) => openWelcomePage(bot, 'bounty'),
  },
] as const)('the tasks of $name change places when the player claims one, not when one is finished', async (board) => {
  const bot = await start();
  await board.open(bot);
  const rows = () =>
    findShown(board.list)[0]
      .children.filter(({ active }) => active)
      .sort((one, other) => other.y - one.y)
      .map(({ name }) => name);
  const before = rows();
  const last = before.findLast((row) => bot.sees(`${row}/btn_go`))!;
  const task = rowsOf(board.tasks).find(({ id }) => id === Number(last.match(/\d+/)))!;
  GRecord.countTask(task.taskId, task.count, task.param);
  expect([rows(), bot.sees(`${last}/btn_claim`)]).toEqual([before, true]);
  await bot.tap(`${last}/btn_claim`);
  expect(rows()).not.toEqual(before);
});
