import { describe, expect, it } from 'vitest';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { ports } from '../../../src/battle/ports.ts';
import { MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { engine } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { cardReward, drawCard, getCurLotteryCount, getRewardId } from '../../../src/record/season/bingo.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { MgrActivity } from '../../../src/season/activity/MgrActivity.ts';
import type { Bot } from '../bot/Bot.ts';
import { turnCard } from '../bot/events.ts';
import { returnTo } from '../bot/passes.ts';
import { findShown } from '../bot/sight.ts';
import { holdAds } from '../modes/testKit.ts';
import { owned, startPlayer, watchSaves } from '../town/testKit.ts';
import { goTo } from './calendar.ts';

const { ActItemBaoZhu: Firecracker, Diamond } = GD.ItemId;

/** The year's first festival lasts from 16 February to 1 March, and closes from 27 February on. */
const startOn = (month: number, day: number, items: Record<number, number> = {}, prepare = () => {}) =>
  startPlayer({
    map: MAIN_MAP_ID,
    items,
    prepare() {
      Object.assign(engine.platform, { time: new Date(2026, month - 1, day, 9).getTime() });
      GRecord.refreshRecordDaily();
      GRecord.unlockFunc(GD.FuncId.Activity, false, false);
      prepare();
    },
  });

async function open(bot: Bot): Promise<void> {
  await bot.tap('BtnAct');
  await bot.waitFor('ViewActivity/btn_draw');
}

const withBoard = (cards: number[]) => () => {
  GRecord.resetActivity(1);
  GRecord.setActBingoGrid(cards);
  GRecord.setActBingoReward([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 0, 1]);
};

describe('a festival', () => {
  it('runs on its days only, and keeps its board until the next one begins', async () => {
    const bot = await startOn(2, 15, {}, withBoard(Array(25).fill(5)));
    expect(bot.sees('BtnAct')).toBe(false);
    const running: number[] = [];
    for (let day = 15; day < 85; day++) {
      await goTo(bot, 2, day);
      MgrActivity.checkActActive();
      if (MgrActivity.getCurActivity()) running.push(GRecord.getDateTag());
      expect(GRecord.getActBingoGrid().length).toBe(GRecord.getDateTag() < 20260406 ? 25 : 0);
    }
    expect([running.length, running[0], running[13], running[14], running[27]]).toEqual([
      28, 20260216, 20260301, 20260406, 20260419,
    ]);
  });

  it('drops a limited number of items a day, and gives its gift and a free deal anew at midnight', async () => {
    const bot = await startOn(2, 16);
    const ads = holdAds();
    await open(bot);
    for (const day of [16, 17]) {
      await goTo(bot, 2, day);
      expect(bot.read('lb_drops')).toEqual(['Found today: 0/40']);
      const drops = Array.from({ length: 1000 }, () => ports.MgrActivity.getActDrop()).filter((id) => id >= 0);
      expect(drops).toEqual(Array(40).fill(rowsOf('ActivityData')[0].dropId));

      await bot.tap('ViewActivity/tab1');
      for (let tap = 0; tap < 3; tap++) {
        await bot.tap('btn_free');
        for (const watched of ads.splice(0)) watched();
        await returnTo(bot, 'ViewActivity');
      }
      expect([owned(Firecracker), bot.sees('tab1/red'), bot.sees('tab0/red')]).toEqual([
        [20 * (day - 15)],
        false,
        true,
      ]);

      await bot.tap('ViewActivity/tab0');
      const board = [...GRecord.getActBingoGrid()];
      await bot.tap('btn_reset_free');
      await bot.tap('ViewConfirm/btn_confirm');
      expect(GRecord.getActBingoGrid(), 'before the ad has ended').toEqual(board);
      ads.pop()?.();
      expect(GRecord.getActBingoGrid()).not.toEqual(board);
      expect([bot.sees('btn_reset_free'), bot.sees('btn_reset')]).toEqual([false, true]);
    }
  });

  it('marks its button once foes have dropped enough for a card', async () => {
    const bot = await startOn(2, 16, {}, () => {
      GRecord.resetActivity(1);
      GRecord.setActGiftCount(0, 2);
    });
    expect(bot.sees('BtnAct/red')).toBe(false);
    GRecord.addResItem(Firecracker, 5);
    await bot.waitFor('BtnAct/red', 2);
  });

  it('warns once when its closing days begin, and then takes diamonds for missing items', async () => {
    const bot = await startOn(2, 26, { [Firecracker]: 4, [Diamond]: 10 }, withBoard(Array(25).fill(150)));
    await open(bot);
    await turnCard(bot);
    expect([getCurLotteryCount(), owned(Firecracker, Diamond)]).toEqual([0, [4, 10]]);

    await goTo(bot, 2, 27);
    expect(bot.read('ViewConfirm').join()).toContain('Days left: 3.');
    await bot.closeAll();
    await open(bot);
    expect(bot.screens).toEqual(['ViewActivity']);
    await turnCard(bot);
    expect([getCurLotteryCount(), owned(Firecracker, Diamond)]).toEqual([1, [4, 0]]);
  });
});

describe('bingo', () => {
  it('pays every card and line of a board once, saves each draw as one step, and deals again', async () => {
    const bot = await startOn(2, 16, { [Firecracker]: 425 });
    await open(bot);
    const game = rowsOf('ActBingoData')[0];
    // Boxes of maps open at once, so they never show among the items.
    const prizes = [...GRecord.getActBingoGrid().map(cardReward), ...game.reward0, ...game.reward1].filter(
      ({ id }) => DBManager.getCurrencyData(id)?.dropId === -1,
    );
    const items = [...new Set(prizes.map(({ id }) => id))];
    const expected = items.map((item) =>
      prizes.reduce((sum, { id, count }) => sum + (id === item ? count : 0), owned(item)[0]),
    );
    const saves = watchSaves();
    for (let draw = 0; draw < 25; draw++) await turnCard(bot);

    expect(owned(Firecracker, ...items)).toEqual([0, ...expected]);
    const turned = saves.map(({ actBgGrid }) => [...actBgGrid.keys()].filter((cell) => actBgGrid[cell] < 0));
    expect(turned.find((cells) => cells.length === 5)).toEqual([6, 8, 12, 16, 18]);
    expect(saves.filter(({ actPro }, index) => actPro !== turned[index].length && turned[index].length > 0)).toEqual(
      [],
    );
    expect([getCurLotteryCount(), bot.read('lb_draws')]).toEqual([0, ['25 / 40']]);
  });

  it('completes four lines with the middle card', async () => {
    const cross = [0, 2, 4, 6, 7, 8, 10, 11, 13, 14, 16, 17, 18, 20, 22, 24];
    await startOn(2, 16, {}, withBoard(Array.from({ length: 25 }, (_, cell) => (cross.includes(cell) ? -5 : 5))));
    const { cell, lines, lineGains } = drawCard(rowsOf('ActBingoData')[0]);
    expect([cell, lines, lineGains.length]).toEqual([12, [2, 7, 10, 11], 4]);
    expect([gameRecord.actBgReward[10], getRewardId(gameRecord.actBgReward[10])]).toEqual([-99, 0]);
  });

  it('renews a board that was left full, sells a new one, and gives the reward for many draws once', async () => {
    const bot = await startOn(2, 16, { [Diamond]: 70 }, () => {
      withBoard(Array(25).fill(-5))();
      Object.assign(gameRecord, { actPro: 40, actResetCount: 1, actGiftCount: [2] });
    });
    await open(bot);
    expect(getCurLotteryCount()).toBe(0);
    await bot.tap('btn_reset');
    await bot.tap('ViewConfirm/btn_confirm');
    await bot.tap('btn_reset');
    expect([owned(Diamond), bot.sees('ViewConfirm')]).toEqual([[20], false]);

    const guest = DBManager.getActBingoData(0)?.rewardSpe.id ?? -1;
    const dots = () => [bot.sees('BtnAct/red'), bot.sees('ViewActivity/tab0/red')];
    expect(dots()).toEqual([true, true]);
    for (let tap = 0; tap < 2; tap++) {
      await returnTo(bot, 'ViewActivity');
      await bot.tap(findShown('progress_reward/CptResBox')[0]);
    }
    expect([GRecord.getHeroExp(guest), GRecord.getActProgress()]).toEqual([20, -1]);
    await bot.closeAll();
    expect(dots()).toEqual([false, false]);
  });

  it('shows a board that is dealt in the middle of a draw with all its cards covered', async () => {
    const bot = await startOn(2, 16, { [Firecracker]: 5 });
    const ads = holdAds();
    await open(bot);
    for (const button of ['btn_reset_free', 'ViewConfirm/btn_confirm']) await bot.tap(button);
    await bot.wait(1.1);
    await bot.tap('btn_draw');
    ads[0]();
    await bot.wait(1);
    expect([getCurLotteryCount(), findShown('CptBingoGrid/face').length]).toEqual([0, 0]);
  });

  it('waits for the ad that pays for a new board', async () => {
    const bot = await startOn(2, 16);
    const ads = holdAds();
    await open(bot);
    for (const button of ['btn_reset_free', 'ViewConfirm/btn_confirm']) await bot.tap(button);
    await bot.wait(1.1);
    await bot.tap('ViewActivity/btn_close');
    ads[0]();
    expect(GRecord.getActResetCount()).toBe(1);
  });

  it('frees the input when the screen is closed in the middle of a draw', async () => {
    const bot = await startOn(2, 16, { [Firecracker]: 5 });
    await open(bot);
    await bot.tap('btn_draw');
    expect(bot.canSteer).toBe(false);
    GViewTop.removeAllGameUI();
    await bot.wait(1);
    expect([bot.canSteer, getCurLotteryCount()]).toEqual([true, 1]);
  });
});
