import { describe, expect, it } from 'vitest';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { DbHelper } from '../../../src/base/data/DbHelper.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { ChestGroup, dropTableFor, reductionFor, rollChest } from '../../../src/battle/chests/chestRoll.ts';
import { ViewChest } from '../../../src/battle/chests/ViewChest.ts';
import { genDrop } from '../../../src/battle/drops/rolls.ts';
import { addStatistics } from '../../../src/battle/drops/statistics.ts';
import { RoleAnim } from '../../../src/battle/heroes/RoleAnim.ts';
import { ViewCampWin } from '../../../src/battle/results/ViewCampWin.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { assets } from '../../../src/engine/index.ts';
import { REWARD_AD_TIMEOUT } from '../../../src/online/channel/rewardAds.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { showNewHero } from '../../../src/record/heroes/roster.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { screenFlags } from '../../../src/screens/screenFlags.ts';
import { startFight } from '../../../tools/fight.ts';
import { Bot } from '../bot/Bot.ts';
import { HOME_GATE } from '../bot/tutorial.ts';
import { killTeam } from '../director/testKit.ts';
import { AdResult, holdAds } from '../modes/testKit.ts';

const { ItemId, ResType } = GD;
const held = GRecord.getResItemCount;

const startBot = async (prepare?: () => void) => new Bot((await startFight({ prepare })).run);

describe('a chest', () => {
  async function openChest(bot: Bot, group: number = ChestGroup.World) {
    GViewTop.loadView('ViewChest', null, (view) => view.initViewChest(group));
    return (await bot.waitFor('ViewChest')).getComponent(ViewChest)!;
  }
  const wood = { type: ResType.Item, id: ItemId.Wood, count: 40 };

  it('gives whatever it is said to hold, at every level', async () => {
    await startBot();
    const rows = rowsOf('ChestData').filter(({ group }) => group === ChestGroup.World);
    for (const level of [1, 30, 90]) {
      const drops = Array<typeof rows>(100).fill(rows).flat();
      const found = drops
        .flatMap((row) => genDrop(dropTableFor(row, level)))
        .filter(({ type }) => type === ResType.Item);
      expect(found.map(({ id }) => id)).toEqual(expect.arrayContaining([...DbHelper.getConstArray('CHEST_DROP')]));
    }
  });

  it('grows with the level and shrinks after many in a day', async () => {
    const steps = { lvs: [5, 20], drops: [1, 2] };
    expect([1, 19, 20].map((level) => dropTableFor(steps, level))).toEqual([1, 1, 2]);

    const counts = [];
    for (const [today, group] of [
      [11, ChestGroup.World],
      [12, ChestGroup.World],
      [12, ChestGroup.Dispatch],
    ]) {
      const bot = await startBot();
      stub(GRecord, { getChestToday: () => today, genChest: () => [0, 3] });
      counts.push((await openChest(bot, group)).res1?.count ?? 0);
    }
    expect(counts).toEqual([counts[0], Math.floor(counts[0] * 0.7), counts[0]]);
    expect(reductionFor(25)).toBe(60);
  });

  it('is locked during an ad, and then pays five times beyond the capacity, once', async () => {
    const bot = await startBot();
    const ads = holdAds();
    Object.assign(await openChest(bot), { res1: wood, res2: [] });
    await bot.tap('btn_ad');
    ads[0](AdResult.Closed);
    for (const button of ['btn_ad', 'btn_get', 'btn_ad']) {
      await bot.tap(button);
      await bot.wait(1);
    }
    expect([ads.length, held(ItemId.Wood)]).toEqual([2, 0]);
    ads[1]();
    ads[1]();
    await bot.wait(0.1);
    expect([held(ItemId.Wood), GRecord.getTotalChest()]).toEqual([200, 1]);
  });

  it.each([
    ['can be taken without it, and not again by its late answer', ['btn_get'], 40],
    ['is paid by its late answer', [], 200],
  ])('whose ad is not answered for 90 seconds %s', async (_, taps, expected) => {
    const bot = await startBot();
    const ads = holdAds();
    Object.assign(await openChest(bot), { res1: wood, res2: [] });
    await bot.tap('btn_ad');
    await bot.wait(REWARD_AD_TIMEOUT / 1000);
    for (const button of taps) await bot.tap(button);
    ads[0]();
    await bot.wait(0.1);
    expect([held(ItemId.Wood), GRecord.getTotalChest(), bot.screens]).toEqual([expected, 1, []]);
  });

  it('pays only the extras into a full store', async () => {
    const bot = await startBot(() => GRecord.addResItem(ItemId.Wood, 1e6));
    const full = held(ItemId.Wood);
    Object.assign(await openChest(bot), { res1: wood, res2: [{ ...wood, id: ItemId.Diamond }] });
    await bot.tap('btn_get');
    expect([held(ItemId.Wood), held(ItemId.Diamond), GRecord.getTotalChest()]).toEqual([full, 40, 1]);
  });

  it('is finished before "Go" leads elsewhere, and pays also when it is closed in another way', async () => {
    const bot = await startBot();
    Object.assign(await openChest(bot), { res1: wood, res2: [] });
    expect([GViewTop.clearTheWay(), bot.screens, held(ItemId.Wood)]).toEqual([false, ['ViewChest'], 0]);
    GViewTop.removeAllGameUI();
    await bot.wait(0.1);
    expect([GViewTop.clearTheWay(), held(ItemId.Wood), GRecord.getTotalChest()]).toEqual([true, 40, 1]);
  });

  it('counts as what it holds, also when it is taken on the next day', async () => {
    await startBot();
    const { ChestCoin0 } = GD.ProbId;
    for (let day = 0; day < 30; day++) {
      const isLucky = DBManager.getChestData(GRecord.genChest(ChestGroup.World)[0])?.proId === ChestCoin0;
      const misses = GRecord.getPCount(ChestCoin0);
      const { book } = rollChest(ChestGroup.World);
      GRecord.refreshChestSeed();
      book();
      expect(GRecord.getPCount(ChestCoin0)).toBe(isLucky ? 0 : misses + 1);
    }
  });

  it('takes itself while all dispatch chests are gathered', async () => {
    const bot = await startBot(() => GRecord.addResTime(0, 1));
    screenFlags.isAutoGathering = true;
    GViewTop.loadView('ViewChest', null, (view) => view.initViewChest(ChestGroup.Dispatch));
    await bot.wait(0.3);
    const [main] = screenFlags.showRes;
    expect([bot.screens, held(main.id)]).toEqual([[], main.count]);
  });
});

describe('a fallen team', () => {
  async function fall(prepare?: () => void) {
    const bot = await startBot(prepare);
    killTeam();
    await bot.waitFor('ViewRevive/btn_give_up');
    return bot;
  }

  it('is shown whole', async () => {
    const bot = new Bot((await startFight({ heroes: [10, 20, 30, 80] })).run);
    killTeam();
    const heading = await bot.waitFor('ViewRevive/heading');
    expect(heading.getComponentsInChildren(RoleAnim)).toHaveLength(4);
  });

  it('cannot go anywhere until the offer to revive has downloaded', async () => {
    const bot = await startBot();
    const bundle = assets.bundle('game')!;
    const load = bundle.load.bind(bundle);
    let isOffline = true;
    stub(bundle, { load: (path, type) => (isOffline ? Promise.reject(new Error('offline')) : load(path, type)) });
    killTeam();
    const couldSteer: boolean[] = [];
    for (let looks = 0; looks < 50; looks++) {
      await bot.wait(0.1);
      couldSteer.push(bot.canSteer);
    }
    expect(couldSteer).not.toContain(true);
    isOffline = false;
    await bot.tap('btn_give_up');
    await bot.tap('ViewResultLose/btn_back');
    await bot.until(() => bot.canSteer);
  });

  it('gets up for its last ten diamonds, but only once in an outing', async () => {
    const bot = await fall(() => GRecord.addResItem(ItemId.Diamond, 9));
    await bot.tap('btn_diamond');
    expect([heroMgr.aliveCount, bot.screens]).toEqual([0, ['ViewRevive']]);
    GRecord.addResItem(ItemId.Diamond, 1);
    await bot.tap('btn_diamond');
    expect([heroMgr.aliveCount, held(ItemId.Diamond), game.isPause]).toEqual([1, 0, false]);
    killTeam();
    await bot.waitFor('ViewResultLose', 3);
  });

  it('has ten seconds to decide, not counting an ad, and then goes home', async () => {
    const bot = await fall(() => GRecord.setIaOpen(HOME_GATE, 1));
    const ads = holdAds();
    await bot.tap('btn_ad');
    await bot.wait(1);
    await bot.tap('btn_give_up');
    await bot.wait(3);
    ads[0](AdResult.Closed);
    await bot.wait(9);
    expect(bot.screens).toEqual(['ViewRevive']);
    await bot.waitFor('ViewResultLose/btn_heroes', 3);
    expect(bot.sees('ViewResultLose/btn_pub'), 'the pub is not built').toBe(false);
    await bot.tap('ViewResultLose/btn_heroes');
    await bot.wait(3);
    expect([game.isTown, heroMgr.aliveCount, game.isPause, bot.screens]).toEqual([true, 1, false, ['ViewHeroList']]);
  });

  it('sees the offer to revive for its whole time, whatever was open, on its way or about to be said', async () => {
    const bot = await startBot(() => GRecord.setMainTask(28, 0));
    GViewTop.instance?.addTeachScript();
    GRecord.completeMainTask();
    await bot.waitFor('ViewDialog');
    GViewTop.loadView('ViewShop');
    await bot.waitFor('ViewShop');
    GViewTop.loadView('ViewHeroList');
    killTeam();
    showNewHero(DBManager.getHeroData(40)!);
    await bot.wait(1);
    expect([bot.screens, bot.sees('ViewDialog')]).toEqual([['ViewRevive'], false]);
    await bot.wait(8);
    expect(bot.screens).toEqual(['ViewRevive']);
    GRecord.addResItem(ItemId.Diamond, 10);
    await bot.tap('btn_diamond');
    await bot.waitFor('ViewGetNewHero');
    expect([bot.screens, bot.sees('ViewDialog')]).toEqual([['ViewGetNewHero'], true]);
  });

  it('starts again before the Home Gate while that is closed, each time with Nan', async () => {
    const bot = await fall();
    await bot.tap('btn_give_up');
    for (let tries = 0; tries < 2; tries++) {
      await bot.waitFor('ViewResultLose/btn_back');
      expect([bot.sees('ViewResultLose/btn_heroes'), bot.read('lb_back')]).toEqual([false, ['Try again']]);
      await bot.tap('ViewResultLose/btn_back');
      await bot.wait(2);
      expect([game.mapId, heroMgr.aliveCount]).toEqual([991, 2]);
      killTeam();
    }
  });
});

it("pays half of a camp's drops again for an ad, once and within the daily limits", async () => {
  const bot = await startBot();
  const ads = holdAds();
  const { Wood, Coin, Crystal, ActItemFlower, RelicUpRes, RelicUpRes2 } = ItemId;
  stub(GRecord, { getRelicUpMax: (item) => (item === RelicUpRes ? 2 : 4) });
  const items = [Wood, Coin, Crystal, ActItemFlower, RelicUpRes, RelicUpRes2];
  game.startCamp();
  for (const [index, count] of [5, 3, 1, 8, 5, 5].entries()) addStatistics(ResType.Item, items[index], count);
  game.endCamp();
  await bot.tap('ViewCampWin/btn_bonus');
  await bot.wait(1);
  const view = (await bot.waitFor('ViewCampWin')).getComponent(ViewCampWin);
  await bot.tap('ViewCampWin/btn_back');
  expect(view?.isValid).toBe(true);
  ads[0]();
  ads[0]();
  expect(items.map((item) => held(item))).toEqual([2, 1, 0, 0, 2, 3]);
  await bot.wait(0.1);
  expect([view?.isValid, game.isPause]).toEqual([false, false]);
});

it('offers no ad for half of a single coin', async () => {
  const bot = await startBot();
  game.startCamp();
  addStatistics(ResType.Item, ItemId.Coin, 1);
  game.endCamp();
  await bot.waitFor('ViewCampWin/btn_back');
  expect(bot.sees('ViewCampWin/btn_bonus')).toBe(false);
});
