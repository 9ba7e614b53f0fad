import { describe, expect, it } from 'vitest';
import { AD } from '../../../src/base/define/AD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { CCTools } from '../../../src/base/utils/CCTools.ts';
import { heroMgr } from '../../../src/battle/running.ts';
import { isPlayable } from '../../../src/dev/boot.ts';
import { findLayoutFaults } from '../../../src/dev/layoutFaults.ts';
import { EngineEvent, engine } from '../../../src/engine/index.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { VeskScript } from '../../../src/scripts/VeskScript.ts';
import { CourierState } from '../../../src/town/workshop/CptPostman.ts';
import { CptWorkshop } from '../../../src/town/workshop/CptWorkshop.ts';
import { buildWorkshops, type Progress } from '../../../src/town/workshop/sampleProgress.ts';
import type { Bot } from '../bot/Bot.ts';
import { startPanel } from '../developer/testKit.ts';
import { startPlayer, watchSaves } from './testKit.ts';

const [PLACE_LOCK, LINE_LOCK, FACTORY] = ['CptWorkPlaceLock', 'CptLockLine', 'CptUpfactory'].map(
  (lock) => `${lock}/btn_unlock`,
);

const workshop = () => engine.scene.getComponent(CptWorkshop)!;
const walking = () => workshop().postmanPool.filter(({ state }) => state === CourierState.Walking).length;
const read = (bot: Bot, ...targets: string[]) => targets.flatMap((target) => bot.read(target));

/** Enters with workshops built so far, last visited `away` seconds ago. Unless told, places are at level 1. */
async function visit(progress: Progress, away = 0): Promise<Bot> {
  const bot = await startPlayer({ prepare: () => buildWorkshops(progress) });
  stub(ServerTool, { timestamp: ServerTool.timestamp });
  gameRecord.timeTag = ServerTool.timestamp - 1000 * away;
  GViewTop.changeScene(AD.SceneName.Workshop);
  await bot.waitFor('btn_collect');
  await bot.wait(0.4);
  return bot;
}

describe('the idle workshop', () => {
  it('is played by taps from the developer panel to a factory upgrade, and back to the town', async () => {
    const bot = await startPanel();
    // The roster's lesson is due, and waits for the view id that the workshop has too.
    VeskScript.setEventTag(6, 1);
    GViewTop.instance?.addTeachScript();
    const saveFrames: number[] = [];
    stub(CCTools, { saveRecord: (record) => record !== gameRecord || saveFrames.push(engine.frames) > 0 });
    await bot.tap('btn_workshop');

    await bot.tap(LINE_LOCK);
    expect(read(bot, 'lb_wallet', 'lb_box', PLACE_LOCK, LINE_LOCK)).toEqual(['100.0ar', '0', 'Free', '1.0K']);
    await bot.tap(PLACE_LOCK);
    // 51 coins every 3 seconds; the courier's way takes 2.6 more.
    await bot.wait(4.8);
    expect([...read(bot, 'lb_income', 'lb_box'), walking()]).toEqual(['17/sec', '0', 1]);
    await bot.wait(0.7);
    expect(bot.read('lb_box')).toEqual(['51']);
    await bot.tap('btn_collect');
    expect(bot.read('lb_box')).toEqual(['0']);

    await bot.tap('CptWorkPlace');
    for (let level = 1; level < 10; level++) await bot.tap('btn_upgrade');
    expect(bot.read('CptWorkPlaceDetail')).toEqual(['Lv 10', '150', '2.7s', 'Upgrade', '600']);
    await bot.close();

    for (const places of [2, 3, 2, 3, 1]) {
      expect([bot.sees(PLACE_LOCK), bot.sees(FACTORY), bot.sees('btn_right')]).toEqual([false, false, false]);
      await bot.tap(LINE_LOCK);
      await bot.wait(0.2);
      for (let place = 0; place < places; place++) await bot.tap(PLACE_LOCK);
    }
    expect(gameRecord).toMatchObject({ worklineNumArr: [6, 0, 0], workplaceNumArr: [12, 0, 0] });
    expect(findLayoutFaults(workshop().scrollView.node)).toEqual([]);
    await bot.tap('btn_right');
    await bot.tap(LINE_LOCK);
    await bot.tap(PLACE_LOCK);
    await bot.tap('btn_left');

    workshop().scrollView.scrollToTop();
    await bot.tap(FACTORY);
    expect(read(bot, 'lb_factory_level', LINE_LOCK)).toEqual(['Lv 2', '1.0M']);
    await bot.tap('btn_close');
    await bot.until(isPlayable);
    expect(gameRecord).toMatchObject({ workshopLv: [2, 1, 1], worklineNumArr: [1, 1, 0], workplaceNumArr: [1, 1, 0] });
    expect(gameRecord.workPlaceDataArr.filter(Boolean)).toMatchObject([
      { index: 0, level: 1, unitPrice: [51, 1], unitTime: 3 },
      { index: 12 },
    ]);
    expect(saveFrames).toEqual([...new Set(saveFrames)]);
    expect(VeskScript.getEventTag(16)).toBe(0);

    await bot.dismissAll();
    expect(await bot.walkTo({ x: heroMgr.node.x + 150, y: heroMgr.node.y })).toBe(true);
  });

  it.each([
    { away: 100, box: '850' },
    { away: 101, box: '867' },
    { away: 86_400, box: '734.4K' },
    { away: -3600, box: '0' },
  ])('pays half the income of the first workshop for $away s away, and only once', async ({ away, box }) => {
    const bot = await visit({ places: [1, 1, 0] }, away);
    expect(bot.read('lb_box')).toEqual([box]);
    GViewTop.changeScene(AD.SceneName.Workshop);
    await bot.wait(0.3);
    expect(bot.read('lb_box')).toEqual([box]);
  });

  it('pays the same for the time in which its page was hidden', async () => {
    const bot = await visit({ places: [1, 0, 0] });
    engine.events.emit(EngineEvent.Hidden);
    stub(ServerTool, { timestamp: ServerTool.timestamp + 100_000 });
    await bot.wait(2);
    expect(bot.read('lb_box')).toEqual(['850']);
  });

  it('pays for the workshops off screen every second, and calls the couriers back on a switch', async () => {
    const bot = await visit({ places: [1, 0, 0], factoryLevel: 2 });
    await bot.until(walking);
    await bot.tap('btn_right');
    expect([walking(), ...bot.read('lb_title')]).toEqual([0, 'Studio']);
    await bot.tap('btn_collect');
    const saves = watchSaves();
    await bot.wait(5);
    engine.events.emit(EngineEvent.Hidden);
    expect(saves.map(({ boxCoin }) => boxCoin)).toEqual([[85, 1]]);
  });

  it('loses no product when all couriers are out', async () => {
    const bot = await visit({ places: [1, 0, 0] });
    for (const courier of workshop().postmanPool) courier.state = CourierState.Walking;
    await bot.wait(3);
    expect(bot.read('lb_box')).toEqual(['51']);
  });

  it('sells only what the wallet covers, and takes the price', async () => {
    const bot = await visit({ places: [1, 0, 0] });
    workshop().glooCoin = [0, 0];
    workshop().glooCoinChange([1.05, 1]);
    await bot.tap(LINE_LOCK);
    await bot.tap(PLACE_LOCK);
    await bot.tap('CptWorkPlace');
    await bot.tap('btn_upgrade');
    expect(read(bot, 'lb_wallet', 'nd_toast', 'panel/lb_level')).toEqual(['50', 'Not enough Gloo Coins.', 'Lv 1']);
    expect([gameRecord.worklineNumArr[0], gameRecord.workplaceNumArr[0]]).toEqual([2, 1]);
    workshop().glooCoinChange([20, 0]);
    await bot.tap('btn_upgrade');
    expect(read(bot, 'lb_wallet', 'panel/lb_level')).toEqual(['10', 'Lv 2']);
  });

  it('advances a place at its top level, and ends at the top grade and the top factory level', async () => {
    const rankOf = (place: number) => ({ level: 80, grade: place === 0 ? 3 : 0 });
    const bot = await visit({ places: [12, 0, 0], factoryLevel: 10, rankOf });
    await bot.tap('CptWorkPlace');
    expect(bot.read('btn_upgrade')).toEqual(['Advance']);
    await bot.tap('btn_upgrade');
    expect(bot.read('CptWorkPlaceDetail')).toEqual(['Lv 1', '816.0ae', '3s', 'Upgrade', '960.0ae']);
    GRecord.getWorkplaceDataArr()[0]!.level = 79;
    await bot.tap('btn_upgrade');
    await bot.tap('btn_upgrade');
    expect([...bot.read('btn_upgrade'), gameRecord.workPlaceDataArr[0]]).toMatchObject([
      'MAX',
      { level: 80, grade: 4 },
    ]);

    workshop().onClickright();
    workshop().onClickleft();
    await bot.wait(0.1);
    expect(bot.screens).toEqual([]);
    workshop().scrollView.scrollToTop();
    await bot.tap(FACTORY);
    expect([...bot.read(FACTORY), gameRecord.workshopLv[0]]).toEqual(['MAX', 10]);
  });
});
