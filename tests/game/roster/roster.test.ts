import { describe, expect, it } from 'vitest';
import { gearId } from '../../../content/tables/kit/gearIds.ts';
import { patchOf } from '../../../content/tables/kit/skillIds.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { DbHelper } from '../../../src/base/data/DbHelper.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { heroMgr } from '../../../src/battle/running.ts';
import { heroLines, treeLines } from '../../../src/heroes/entries/details.ts';
import { givePiece } from '../../../src/heroes/gear/sampleGear.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { JellyButton, JellyColour } from '../../../src/screens/kit/JellyButton.ts';
import { sampleHero } from '../../../src/screens/samples.ts';
import { VeskScript } from '../../../src/scripts/VeskScript.ts';
import { equipBest, levelUpHero, openHero } from '../bot/heroes.ts';
import { watchToasts } from '../player/testKit.ts';
import { AURORA, FEN, own, PIP, startTown, WICK } from './town.ts';

const { Meat } = GD.ItemId;
const LEVEL_UP = 'ViewHeroInfo/btn_level_up';

const supply = (hero: number, shards: number, meat: number) => {
  GRecord.setHeroExp(hero, shards);
  GRecord.addResItem(Meat, meat, { save: false, toast: false });
};

describe('levelling a hero', () => {
  it('costs what the screen says, and the hero on the map has the health that it shows', async () => {
    const bot = await startTown(() => {
      own({ [PIP]: 9 }, 3);
      supply(PIP, 50, 150);
    });
    const meat = GRecord.getResItemCount(Meat);
    await openHero(bot, PIP);
    const price = Number(bot.read('ViewHeroInfo/cost')[0]);
    const shards = Number(bot.read('ViewHeroInfo/lb_shards')[0].split('/')[1]);
    const oldHealth = Number(bot.read('ViewHeroInfo/lb_hp')[0]);
    await bot.tap(LEVEL_UP);

    expect(GRecord.getHeroLv(PIP)).toBe(10);
    expect([GRecord.getResItemCount(Meat), GRecord.getHeroExp(PIP)]).toEqual([meat - price, 50 - shards]);
    expect([bot.sees(LEVEL_UP), bot.read('ViewHeroInfo/note')]).toEqual([false, ['Needs team level 11']]);
    const health = Number(bot.read('ViewHeroInfo/lb_hp')[0]);
    expect(health).toBeGreaterThan(oldHealth);
    await bot.close();
    expect(bot.read(`ViewHeroList/hero${PIP}`)).toContain('Lv.10');
    await bot.closeAll();
    expect(Math.floor(heroMgr.heros[0].hp)).toBe(health);
  });

  it('is greyed out without enough shards, opens the hint for them and spends nothing', async () => {
    const bot = await startTown(() => {
      own({ [PIP]: 5 });
      supply(PIP, 0, 150);
    });
    const meat = GRecord.getResItemCount(Meat);
    await openHero(bot, PIP);
    expect((await bot.waitFor(LEVEL_UP)).getComponent(JellyButton)?.colour).toBe(JellyColour.Disabled);
    await bot.tap(LEVEL_UP);
    await bot.waitFor('ViewResSupply');
    expect([GRecord.getHeroLv(PIP), GRecord.getResItemCount(Meat)]).toEqual([5, meat]);
  });

  it.each([
    ['can pay', 150, 2],
    ['cannot pay', 0, 1],
  ])('is taught after the first task, and the lesson ends for a player who %s', async (_, meat, level) => {
    const bot = await startTown(() => {
      own({ [PIP]: 1 }, 1);
      GRecord.reduceResItem(Meat, GRecord.getResItemCount(Meat));
      supply(PIP, 5, meat);
    });
    VeskScript.setEventTag(16, 0);
    GViewTop.instance?.addTeachScript();
    GViewTop.instance?.callTeachScript('main_task_0');
    await bot.followLesson();
    expect([GRecord.getHeroLv(PIP), VeskScript.getEventTag(16)]).toEqual([level, 1]);
    expect(bot.screens).toContain('ViewHeroInfo');
    await bot.closeAll();

    supply(PIP, 5, 150);
    await levelUpHero(bot, PIP, 2);
    expect(GRecord.getHeroLv(PIP)).toBe(level + 2);
  });
});

it('the first lesson brings Pip into view, wherever he stands in the list', async () => {
  const bot = await startTown(() => {
    own(Object.fromEntries(rowsOf('HeroData').map(({ id }) => [id, id === PIP ? 1 : 9])));
    MainHeroManager.selectHero(WICK);
    MainHeroManager.unselectHero(PIP);
    supply(PIP, 5, 150);
  });
  VeskScript.setEventTag(16, 0);
  GViewTop.instance?.addTeachScript();
  GViewTop.instance?.callTeachScript('main_task_0');
  await bot.followLesson();
  expect(GRecord.getHeroLv(PIP)).toBe(2);
});

it('from level 4 on a lesson leads once to the list of weapons, when Pip can wear a new one', async () => {
  const bot = await startTown(() => own({ [PIP]: 3, [WICK]: 3 }, 4));
  GViewTop.instance?.addTeachScript();
  const [melee, ranged] = [gearId(5, 0, 0, GD.Rare.White), gearId(1, 1, 0, GD.Rare.White)];
  for (const [find, level, screens] of [
    [ranged, 4, ['ViewHeroList']],
    [melee, 4, ['ViewHeroList']],
    [ranged, 5, ['ViewHeroList', 'ViewHeroInfo', 'ViewEquipList']],
    [melee, 5, ['ViewHeroList']],
  ] as const) {
    givePiece(GD.ResType.Equip, find);
    GRecord.setHeroLv(PIP, level);
    await bot.tap('BtnHeroList');
    await bot.followLesson();
    expect(bot.screens).toEqual(screens);
    await bot.closeAll();
    await bot.followLesson();
  }
});

it('browses from the team over an empty group to a hero who is not owned', async () => {
  const bot = await startTown(() => own({ [PIP]: 3, [FEN]: 2 }));
  await openHero(bot, PIP);
  expect(bot.sees('ViewHeroInfo/btn_left')).toBe(false);
  await bot.tap('ViewHeroInfo/btn_right');
  await bot.tap('ViewHeroInfo/btn_right');
  expect(bot.read('ViewHeroInfo/lb_title')).toEqual(['Aurora']);
  const shown = ['btn_level_up', 'btn_auto_equip', 'btn_attributes', 'btn_weapon', 'lock_part'].filter((name) =>
    bot.sees(`ViewHeroInfo/${name}`),
  );
  expect(shown).toEqual(['btn_weapon', 'lock_part']);
});

it('equips the best weapon that the hero is old enough for', async () => {
  const bot = await startTown(() => own({ [PIP]: 12 }));
  const weapons = rowsOf('EquipData').filter(({ typeId, job }) => typeId === 0 && job === sampleHero(PIP).type);
  const byScore = weapons.toSorted((a, b) => b.score - a.score);
  const [tooHigh, fitting] = [byScore[0], byScore.find(({ level }) => level <= 12)!];
  expect(tooHigh.level).toBeGreaterThan(12);
  for (const { id } of [tooHigh, fitting, byScore.at(-1)!]) GRecord.addResEqp(id, { save: false, toast: false });
  await equipBest(bot, PIP);
  expect(GRecord.getHeroEquip0(PIP)[GD.EqpIdx.Id]).toBe(fitting.id);

  const toasts = watchToasts();
  await equipBest(bot, PIP);
  expect(toasts).toEqual(['equip_no_better']);
});

it('keeps a piece with which the hero is stronger than with one of a better score', async () => {
  const bot = await startTown(() => own({ [PIP]: 12 }));
  const [plain, strong] = [GD.Rare.White, GD.Rare.Purple].map((rare) => gearId(10, sampleHero(PIP).type, 0, rare));
  GRecord.addResEqp(strong, { save: false, toast: false });
  await equipBest(bot, PIP);
  GRecord.addResEqp(plain, { save: false, toast: false });
  const piece = GRecord.getResEqp().find((entry) => entry[GD.EqpIdx.Id] === plain)!;
  const precious = rowsOf('EquipPropData').filter(({ score, propId }) => score === 30 && propId > GD.Prop.HpRate);
  GRecord.refineEquip(piece, [...piece.slice(0, GD.EqpIdx.Prop), ...precious.slice(0, 4).map(({ id }) => id)]);
  await equipBest(bot, PIP);
  expect(GRecord.getHeroEquip0(PIP)[GD.EqpIdx.Id]).toBe(strong);
});

it('refunds overpaid shards once', async () => {
  const bot = await startTown(() => own({ [PIP]: 76, [FEN]: 75 }, 80));
  const held = () => [PIP, FEN].map(GRecord.getHeroExp);
  const [pip, fen] = held();
  const refunded = [pip + 7, fen];
  // The shipped costs have never changed.
  const { getConstArray } = DbHelper;
  const oldCosts = [DBManager.getUpgradeData(75)!.count1 + 7, 1000];
  stub(DbHelper, { getConstArray: (name) => (name === 'HERO_UPGRADE_OLD' ? oldCosts : getConstArray(name)) });
  for (const screens of [['ViewHeroList', 'ViewConfirm'], ['ViewHeroList']]) {
    await bot.tap('BtnHeroList');
    await bot.wait(0.5);
    expect([bot.screens, held()]).toEqual([screens, refunded]);
    GViewTop.removeAllGameUI();
  }
});

it.each([
  ['the roster', () => GViewTop.loadView('ViewHeroList')],
  ['the tree', () => GViewTop.loadView('ViewTree')],
  ['an exclusive weapon', () => GViewTop.loadView('ViewExclusiveWeapon', null, (view) => view.initView(WICK))],
])('the team fights with its new skills when "Go" closes %s and the gear above it', async (_, open) => {
  const bot = await startTown(() => own({ [WICK]: 20 }));
  open();
  await bot.wait(1);
  GViewTop.loadView('ViewEquipList', null, (view) => view.initViewEquipList(GD.ResType.Equip, WICK, 0));
  await bot.wait(1);
  expect(bot.screens).toHaveLength(2);
  GRecord.gameRecord.exWeapon = [[WICK, 0, 20, 0, 0, 0, 0, 0, 0]];
  GViewTop.clearTheWay();
  await bot.wait(0.1);
  const wick = heroMgr.heros.find(({ id }) => id === WICK);
  expect([bot.screens, wick?.skills.skPatch[1]]).toEqual([[], patchOf(WICK, 1)]);
});

it('lists summed bonuses by attribute, and caps what a hero shows', async () => {
  await startTown(() => own({ [PIP]: 1 }));
  const [crit, dodge] = [GD.Prop.CritRate, GD.Prop.Dodge].map(
    (id) => rowsOf('EquipPropData').find(({ propId }) => propId === id)!,
  );
  expect(
    treeLines([
      [0, 1, dodge.id, crit.id],
      [-1, -2],
      [1, 1, crit.id, -7],
    ]),
  ).toEqual([
    [`pro_name_${crit.propId}`, `${2 * crit.value}%`],
    [`pro_name_${dodge.propId}`, `${dodge.value}%`],
  ]);

  const { DmgReduction, Dodge } = GD.Prop;
  MainHeroManager.changeHeroTempPropById(PIP, DmgReduction, 500, true);
  MainHeroManager.changeHeroTempPropById(PIP, Dodge, -500, true);
  expect(Object.fromEntries(heroLines(sampleHero(PIP)))).toMatchObject({
    [`pro_name_${DmgReduction}`]: '60%',
    [`pro_name_${Dodge}`]: '0%',
  });
});

it('the reveal holds input for its entrance, also if destroyed, and announces only a new hero', async () => {
  const bot = await startTown(() => {});
  const announced: number[] = [];
  GConfig.onEvent(GD.OnMessage.GetNewHero, (id) => announced.push(id), announced);
  const reveal = async (id: number, isNew: boolean) => {
    GViewTop.loadView('ViewGetNewHero', null, (view) => view.initViewGetNewHero(sampleHero(id), isNew));
    await bot.waitFor('ViewGetNewHero');
    await bot.tapAt({ x: 360, y: 100 });
    expect(bot.screens).toEqual(['ViewGetNewHero']);
  };
  await reveal(WICK, true);
  await bot.closeAll();
  await reveal(FEN, false);
  await bot.closeAll();
  await reveal(AURORA, true);
  GViewTop.removeAllGameUI();
  await bot.wait(0.05);
  expect([announced, bot.canSteer]).toEqual([[WICK], true]);
});
