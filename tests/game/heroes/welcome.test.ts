import { expect, it } from 'vitest';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { assets, engine } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import type { Bot } from '../bot/Bot.ts';
import { claimMainTask } from '../bot/mainTask.ts';
import { startPlayer } from '../town/testKit.ts';

const { ChBossExchangeCoin } = GD.ItemId;
const FRIEND = { type: GD.ResType.Hero, id: 150, count: 3 };
const BURDOCKS_TASK = 10;

function askForBurdock(): void {
  GRecord.unlockFunc(GD.FuncId.MainTask, false);
  GRecord.setMainTask(BURDOCKS_TASK, 0);
}

interface Way {
  prepare(): void;
  get(bot: Bot): Promise<void>;
}

it.each<[string, Way]>([
  ['by a main task', { prepare: askForBurdock, get: claimMainTask }],
  [
    'for a cleared difficulty',
    {
      prepare() {
        gameRecord.diffMaxs = [1];
        stub(DBManager.getWorldLevelData(0)!, { res: FRIEND });
      },
      async get(bot) {
        GViewTop.loadView('ViewWorldLevel');
        await bot.tap('ViewWorldLevel/reward/CptResBox');
      },
    },
  ],
  [
    'from an exchange shop',
    {
      prepare() {
        for (const row of rowsOf('BossChShop')) stub(row, { res: FRIEND, price: 1 });
        GRecord.setResItem(ChBossExchangeCoin, 1);
      },
      async get(bot) {
        GViewTop.loadView('ViewChBossShop');
        await bot.tap('ViewChBossShop/buy');
        await bot.tap('ViewConfirm/btn_confirm');
      },
    },
  ],
  [
    'at a festival',
    {
      prepare() {
        Object.assign(engine.platform, { time: new Date(2026, 1, 16, 9).getTime() });
        GRecord.refreshRecordDaily();
        GRecord.unlockFunc(GD.FuncId.Activity, false, false);
        GRecord.resetActivity(1);
        GRecord.setActProgress(40);
      },
      async get(bot) {
        await bot.tap('BtnAct');
        await bot.tap('ViewActivity/progress_reward/CptResBox');
      },
    },
  ],
])('a hero who joins %s is introduced once', async (_, { prepare, get }) => {
  const bot = await startPlayer({ map: MAIN_MAP_ID, prepare });
  await get(bot);
  await bot.wait(1);
  const closed: (string | undefined)[] = [];
  while (bot.screens.length > 0) {
    closed.push(bot.screens.at(-1));
    await bot.close();
    await bot.wait(0.5);
  }
  expect(closed.filter((screen) => screen === 'ViewGetNewHero')).toHaveLength(1);
});

it('Burdock speaks when his introduction is closed, however late that has arrived', async () => {
  const bot = await startPlayer({ map: MAIN_MAP_ID, prepare: askForBurdock });
  GViewTop.instance?.addTeachScript();
  const bundle = assets.bundle('game')!;
  const load = bundle.load.bind(bundle);
  stub(bundle, {
    async load(path, type) {
      await new Promise<void>((arrive) => engine.platform.setTimer(arrive, 500));
      return load(path, type);
    },
  });
  await claimMainTask(bot);
  await bot.waitFor('ViewGetNewHero');
  await bot.wait(1);
  const isSpeaking = bot.sees('ViewDialog');
  await bot.close();
  await bot.wait(0.5);
  expect([isSpeaking, bot.sees('ViewDialog')]).toEqual([false, true]);
});
