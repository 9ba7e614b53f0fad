import { expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { ScrollView } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { openBenefit } from '../bot/passes.ts';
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
