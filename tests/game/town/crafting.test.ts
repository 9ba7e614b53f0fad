import { describe, expect, it } from 'vitest';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import type { MainTaskData } from '../../../src/base/tables/tasks.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { game } from '../../../src/battle/running.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { getCurrentForgeActivity, withOrangePiece } from '../../../src/town/forge/guarantee.ts';
import { ViewMagic } from '../../../src/town/magic/ViewMagic.ts';
import { forgeGear, makeMagic, openShortcut, upgradeBuilding, upgradeForge, upgradeWorkshop } from '../bot/houses.ts';
import { isInputBlocked } from '../director/testKit.ts';
import { enter, owned, startPlayer, watchSaves } from './testKit.ts';

const { View } = GD;
const { ForgeRes0: SCRAP, ForgeRes1: THREAD, RelicRes, MagicRes0: DUST, Magic0: JAR, Meat, Wood, Crystal } = GD.ItemId;

describe('the forge', () => {
  it('teaches its first recipe, forges a batch in one save, levels up and keeps the old recipes', async () => {
    const bot = await startPlayer({ lessons: true, items: { [SCRAP]: 300, [THREAD]: 10 } });
    GViewTop.instance?.addTeachScript();
    await enter(bot, View.ViewForge);
    await bot.followLesson();
    expect(bot.read('ViewForgeQuantity/lb_bar')).toEqual(['1/20']);
    const isForging = ({ detail }: MainTaskData) => DBManager.getMainTaskDetailData(detail)?.taskId === GD.TaskId.Forge;
    GRecord.setMainTask(rowsOf('MainTaskData').find(isForging)!.id, 0);
    const [saves, gear] = [watchSaves(), GRecord.getEqpCount()];
    await forgeGear(bot, 3);
    // The task asks for two pieces.
    expect(GRecord.getMainTaskProgress()).toBe(2);
    expect(saves.map(({ resItem, resEqp }) => [resItem[SCRAP], resEqp.length - gear])).toEqual([[276, 3]]);

    await upgradeForge(bot);
    expect([GRecord.getForgeLv(), ...owned(SCRAP, THREAD)]).toEqual([2, 236, 0]);
    expect([bot.sees('btn_left'), bot.sees('ViewForge/btn_right')]).toEqual([true, false]);
    await bot.tap('ViewForge/forge0/btn_forge');
    expect(bot.read('ViewForgeQuantity/lb_bar')).toEqual(['1/19']);
    await bot.close();
    await bot.tap('ViewForge/btn_left');
    await forgeGear(bot);
    expect(owned(SCRAP)).toEqual([228]);

    await upgradeForge(bot);
    expect([GRecord.getForgeLv(), ...owned(SCRAP)]).toEqual([2, 228]);
  });

  it('opens its relic tab at level 50, and guarantees an orange piece only in a period', async () => {
    const bot = await startPlayer({ level: 49, items: { [RelicRes]: 100 } });
    await enter(bot, View.ViewForge);
    await bot.tap('ViewForge/tab1');
    expect(bot.sees('relic0')).toBe(false);

    GRecord.setUserLv(50, false);
    stub(ServerTool, { nowDate: new Date(2026, 5, 7, 23) });
    await bot.tap('ViewForge/tab1');
    await bot.tap('relic0/btn_forge');
    await bot.tap('ViewForgeQuantity/btn_max');
    await bot.tap('ViewForgeQuantity/btn_confirm');
    const rarities = GRecord.getResEquip(GD.ResType.RemainsEquip).map(
      ([, id]) => DBManager.getRemainsEquipData(id)?.rare,
    );
    expect(rarities).toHaveLength(10);
    expect(rarities).toContain(GD.Rare.Orange);
    await bot.waitFor('ViewGetRes');
    await bot.closeAll();
    expect(GConfig.curView).not.toBe(View.ViewForge);

    stub(ServerTool, { nowDate: new Date(2026, 5, 8) });
    expect(getCurrentForgeActivity()).toBeNull();

    const [white, orange] = [0, 3].map((id) => ({ type: GD.ResType.RemainsEquip, id, count: 1 }));
    const rolls = [[white], [white, orange]];
    const guaranteed = withOrangePiece([white, white, white], () => rolls.shift() ?? []);
    expect(guaranteed.map(({ id }) => id).sort()).toEqual([0, 0, 3]);
    expect(withOrangePiece([white, white], () => [white])).toEqual([white, white]);
  });

  it.each([
    ['ends', new Date(2026, 5, 7, 23), new Date(2026, 5, 8)],
    ['begins', new Date(2026, 4, 31, 23), new Date(2026, 5, 1)],
  ])(
    'guarantees an orange piece also when the period %s while the player chooses a count',
    async (_, before, after) => {
      const bot = await startPlayer({ level: 50, items: { [RelicRes]: 100 } });
      stub(ServerTool, { nowDate: before });
      await enter(bot, View.ViewForge);
      for (const button of ['ViewForge/tab1', 'relic0/btn_forge', 'ViewForgeQuantity/btn_max']) await bot.tap(button);
      stub(ServerTool, { nowDate: after });
      await bot.tap('ViewForgeQuantity/btn_confirm');
      const pieces = GRecord.getResEquip(GD.ResType.RemainsEquip);
      const isOrange = ([, id]: readonly number[]) => DBManager.getRemainsEquipData(id)?.rare === GD.Rare.Orange;
      expect([pieces.length, pieces.some(isOrange)]).toEqual([10, true]);
    },
  );
});

describe('the magic workshop', () => {
  it('ends its lesson without materials, pays and makes in one save, and refuses at the cap', async () => {
    const bot = await startPlayer({ lessons: true, items: { [JAR]: 8 } });
    GViewTop.instance?.addTeachScript();
    await enter(bot, View.ViewMagic);
    await bot.followLesson(10);
    expect(isInputBlocked()).toBe(false);
    await bot.closeAll();

    for (const item of [DUST, DUST + 1, DUST + 2]) GRecord.setResItem(item, 30);
    await enter(bot, View.ViewMagic);
    const saves = watchSaves();
    await makeMagic(bot, 0);
    await makeMagic(bot, 0);
    expect(saves.map(({ resItem }) => [resItem[DUST], resItem[JAR]])).toEqual([[27, 9]]);
    expect(owned(DUST)).toEqual([27]);

    await upgradeWorkshop(bot);
    await makeMagic(bot, 1);
    expect([GRecord.getMagicLv(), ...owned(DUST, DUST + 1, DUST + 2, JAR + 1)]).toEqual([2, 7, 14, 25, 1]);
  });

  it('has a dot while the player can make a jar and has room for it', async () => {
    await startPlayer({ items: { [DUST]: 3 } });
    const hasDot = [8, 9].map((jars) => {
      GRecord.setResItem(JAR, jars);
      return ViewMagic.checkTip();
    });
    expect(hasDot).toEqual([true, false]);
  });
});

describe('building level-ups', () => {
  it('spends nothing while one item is short, and stops at the team level that the next one needs', async () => {
    const prepare = () => GRecord.setWareHouseLv(1);
    const bot = await startPlayer({ level: 19, items: { [Meat]: 300, [Wood]: 300, [Crystal]: 1 }, prepare });
    await enter(bot, View.Warehouse);
    await upgradeBuilding(bot);
    expect([GRecord.getWareHouseLv(), ...owned(Meat, Wood, Crystal)]).toEqual([1, 300, 300, 1]);
    await bot.closeAll();

    await enter(bot, View.Afk0);
    await upgradeBuilding(bot);
    expect([GRecord.getAfkBuildingLv(0), ...owned(Meat)]).toEqual([2, 200]);
    expect(bot.read('prop2')).toEqual(['Time per batch', '22:30']);
    expect(bot.read('prop3')).toEqual(['Holds up to', '100', '200']);
    expect([bot.sees('btn_upgrade'), bot.read('lb_require_lv')]).toEqual([false, ['Needs team level 20']]);
    await bot.closeAll();

    GRecord.setUserLv(20, false);
    GRecord.setResItem(Meat, 1000);
    await enter(bot, View.Afk0);
    await upgradeBuilding(bot);
    expect(GRecord.getAfkBuildingLv(0)).toBe(3);
  });
});

describe('the shortcut panel', () => {
  it('opens built houses only, and travels to the first world', async () => {
    const [FORGE, POND, FIRST_WORLD, SECOND_WORLD] = [5, 9, 15, 16];
    const prepare = () => GRecord.unlockFunc(GD.FuncId.QuickAccess, false, false);
    const bot = await startPlayer({ map: 1000, items: { [SCRAP]: 8 }, prepare });
    await openShortcut(bot, FORGE);
    await bot.tap(`shortcut${SECOND_WORLD}`);
    expect([bot.screens, bot.sees(`shortcut${FORGE}/red`)]).toEqual([['ViewQuickAccess'], false]);
    await bot.close();

    for (const house of [2406, 2415]) GRecord.setIaOpen(house, 1);
    await bot.tap('BtnQuickAccess');
    expect([FORGE, POND].map((row) => bot.sees(`shortcut${row}/red`))).toEqual([true, false]);
    await bot.tap(`shortcut${FORGE}`);
    expect(bot.screens).toEqual(['ViewForge']);
    await bot.close();

    await openShortcut(bot, FIRST_WORLD);
    await bot.until(() => game.mapId === 0);
  });

  it('shows the world whose shortcut was tapped', async () => {
    const prepare = () => {
      GRecord.unlockFunc(GD.FuncId.QuickAccess, false, false);
      gameRecord.diffMaxs = [1];
    };
    const bot = await startPlayer({ map: 1000, prepare });
    await openShortcut(bot, 16);
    expect(bot.screens).toEqual(['ViewWorldLevel']);
    expect(bot.read('ViewWorldLevel/lb_title')).toEqual(['Saltwhistle']);
  });
});
