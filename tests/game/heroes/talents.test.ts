import { describe, expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { heroMgr } from '../../../src/battle/running.ts';
import { CptAdvTal } from '../../../src/heroes/talents/CptAdvTal.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { startFight } from '../../../tools/fight.ts';
import { Bot } from '../bot/Bot.ts';
import { use } from '../bot/objects.ts';
import { learnTalents } from '../bot/pub.ts';
import { build } from '../town/testKit.ts';

const { Crystal, RedCrystal } = GD.ItemId;
const { FuncId } = GD;

const learnt = () => [GRecord.getCurTopTal(), GRecord.getCurBomTal()];
const held = () => [Crystal, RedCrystal].map((item) => GRecord.getResItemCount(item));

async function openTalents({ level = 1, crystals = 0, roses = 0, talTop = 0, talBom = 0, teaches = false }) {
  const prepare = () => {
    GRecord.setUserLv(level, false);
    GRecord.setResItem(Crystal, crystals, false);
    GRecord.setResItem(RedCrystal, roses, false);
    Object.assign(gameRecord, { talTop, talBom });
    build(ObjectId.TalentHall);
  };
  const bot = new Bot((await startFight({ map: 1000, prepare })).run);
  if (teaches) GViewTop.instance?.addTeachScript();
  await use(bot, ObjectId.TalentHall);
  await bot.waitFor('ViewTalent');
  return bot;
}

describe('the talent tracks', () => {
  it('teach both first talents, announce teleport and camp, and strengthen the team on closing', async () => {
    const bot = await openTalents({ level: 3, crystals: 30, roses: 7, teaches: true });
    const { hpMax } = heroMgr.allHeros[0];
    await bot.followLesson();
    expect([learnt(), bot.screens.at(-1)]).toEqual([[1, 1], 'ViewUnlockFunc']);
    await bot.close();

    expect(await learnTalents(bot)).toBe(6);
    expect([learnt(), held()]).toEqual([
      [5, 3],
      [1, 0],
    ]);
    expect([FuncId.Tp, FuncId.Camp].map(GRecord.funcIsUnlock)).toEqual([true, true]);
    await bot.tap('ViewTalent/btn_close');
    await bot.followLesson();
    expect(bot.screens).toEqual(['ViewUnlockFunc']);
    expect(heroMgr.allHeros[0].hpMax).toBeGreaterThan(hpMax);
  });

  it('end their lessons for a player without crystals', async () => {
    const bot = await openTalents({ teaches: true });
    await bot.followLesson(30);
    expect(learnt()).toEqual([0, 0]);
    await bot.closeAll();
  });

  it('go on to the next talent, offer only that one, and stop at the player level', async () => {
    const bot = await openTalents({ level: 2, crystals: 90, talTop: 2, talBom: 1 });
    for (const [talent, status] of [
      ['CptTopTal0', 'Learned'],
      ['CptTopTal2', undefined],
      ['CptBomTal2', 'Not yet'],
      ['CptTopTal2', undefined],
    ]) {
      await bot.tap(`${talent}`);
      expect([bot.read('lb_status')[0], bot.sees('btn_upgrade')]).toEqual([status, !status]);
    }
    for (let taps = 0; taps < 4; taps++) await bot.tap('btn_upgrade');
    await bot.tap('CptTopTal6');
    await bot.tap('btn_upgrade');
    expect([learnt(), held()]).toEqual([
      [6, 1],
      [64, 0],
    ]);
  });

  it('keep the first bottom talent within reach of a player who has climbed the top track', async () => {
    const bot = await openTalents({ level: 20, roses: 2, talTop: 45 });
    await bot.tap('btn_up_tip');
    await bot.tap('CptBomTal0');
    await bot.tap('btn_upgrade');
    expect([learnt(), bot.sees('btn_up_tip'), GViewTop.instance?.m_ndBlock.active]).toEqual([[45, 1], false, true]);
    GViewTop.removeAllGameUI();
    await bot.wait(0.1);
    expect(GViewTop.instance?.m_ndBlock.active).toBe(false);
  });
});

describe('the advanced tree', () => {
  it('is locked below level 50', async () => {
    const bot = await openTalents({ level: 49 });
    await bot.tap('tab1');
    expect([bot.sees('advanced'), bot.read('GViewTop').join().includes('level 50')]).toEqual([false, true]);
  });

  it('sells a node once, after the one before it and with its world, and keeps all arrows true', async () => {
    const bot = await openTalents({ level: 50, roses: 100 });
    const arrows = (...ids: number[]) =>
      ids.map((id) => ['on', 'off'].find((arrow) => bot.sees(`talent${id}/${arrow}`)));
    const buy = async (id: number) => {
      await bot.tap(`talent${id}`);
      await bot.tap('tree_info/btn_upgrade');
      await bot.wait(1);
    };
    await bot.tap('tab1');
    expect(arrows(0, 50)).toEqual(['on', undefined]);
    await buy(0);
    expect([GRecord.funcIsUnlock(FuncId.Expedite), arrows(0, 1, 50, 51)]).toEqual([
      true,
      [undefined, undefined, 'on', 'on'],
    ]);
    for (const id of [0, 1, 52])
      expect((await bot.waitFor(`talent${id}`)).getComponent(CptAdvTal)?.tryUnlock()).toBe(false);
    await buy(50);
    expect([held()[1], arrows(51, 52)]).toEqual([10, ['off', 'off']]);
    await buy(51);
    expect([held()[1], GRecord.isTalAdvUnlocked(51)]).toEqual([10, false]);
  });
});
