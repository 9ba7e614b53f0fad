import { expect, test } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { GAME_KEY } from '../saving/save.ts';
import { type SmallTables, startRecord } from '../testKit.ts';
import { MainRemainsManager } from './MainRemainsManager.ts';

const { RemainsEquip } = GD.ResType;
const { RelicUpRes } = GD.ItemId;
const RELIC = 4;
const [KEEN, WIDE] = [1, 2];
const row = { id: RELIC, costResId: RelicUpRes };

const tables: SmallTables = {
  HeroData: [{ id: 10 }, { id: 11 }],
  CurrencyData: [{ id: RelicUpRes }],
  UpgradeData: [{ id: 1, countM: 30 }, { id: 2 }],
  RemainsData: [{ ...row, skill: 7 }],
  SkillData: [{ id: 7, shot: 2 }],
  RemainsEquipData: [
    { id: KEEN, remains: RELIC, skiKey: ['shot', 'per'], skiVal: [1, 25] },
    { id: WIDE, remains: RELIC, skiKey: ['countCD'], skiVal: [4] },
  ],
  WorldLevelData: [
    { id: 29, dayMax: 100 },
    { id: 40, dayMax: 50 },
  ],
  TalentAdvData: [
    { id: 3, proId: 173, proValue: 13 },
    { id: 4, proId: 173, proValue: 16 },
    { id: 5, proId: 178, proValue: 30 },
    { id: 6, proId: 170, proValue: 50 },
    { id: 7, proId: 170, proValue: 50 },
    { id: 8, proId: 1002 },
    { id: 9, proId: 175, proValue: 1 },
  ],
};

const start = () => startRecord(createTestPlatform(), tables);

test('a relic is found, wakes with all its gear, and grows until its last level', () => {
  const game = start();
  const state = () => [GRecord.getRemainsLv(RELIC), GRecord.hasRemains(RELIC), MainRemainsManager.levelUp(row)];
  expect(state()).toEqual([-1, false, false]);
  for (let slot = 0; slot < 4; slot++) {
    GRecord.addResEquip(RemainsEquip, KEEN);
    expect(state()).toEqual([0, false, false]);
    GRecord.setRemainsEquip(RELIC, slot, slot);
  }
  expect(game.asked('GViewTop.showDictToast')).toEqual(Array(4).fill(['toast_remains_active']));
  expect([state(), state()]).toEqual([
    [0, false, true],
    [1, true, false],
  ]);
  expect(game.asked('GViewTop.itemNotEnough')).toEqual([[RelicUpRes, 30]]);
  GRecord.setResItem(RelicUpRes, 31);
  expect([state(), state(), GRecord.getResItemCount(RelicUpRes)]).toEqual([[1, true, true], [2, true, false], 1]);
  expect([game.restart(), GRecord.getRemainsLv(RELIC)]).toEqual([true, 2]);
});

test('a hero wears one relic, and a relic has one hero', () => {
  start();
  for (const hero of [10, 11]) GRecord.addHeroExp(hero, 1);
  expect(MainRemainsManager.changeHero(RELIC, 10)).toBe(false);
  for (const relic of [2, RELIC]) GRecord.setRemainsLv(relic, 1);
  const given = [
    [RELIC, 10],
    [RELIC, 10],
    [2, 10],
    [2, 12],
    [RELIC, 11],
    [2, 10],
    [2, -1],
  ].map(([relic, hero]) => MainRemainsManager.changeHero(relic, hero));
  expect(given).toEqual([true, false, false, false, true, true, true]);
  expect([2, RELIC].map(GRecord.getRemainsHero)).toEqual([-1, 11]);
  expect([10, 11].map(GRecord.getHeroRemains)).toEqual([-1, RELIC]);
});

test('gear adds to the columns of the skill that it names', () => {
  const platform = createTestPlatform();
  // The third place of a piece tells which column.
  const resRemainsEqp = [
    [0, KEEN, 0],
    [1, KEEN, 1],
    [2, WIDE, 0],
  ];
  platform.stored.set(GAME_KEY, JSON.stringify({ resRemainsEqp, remainsEqp: [[], [], [], [], [0, 1, 2]] }));
  startRecord(platform, tables);
  const values = (relic: number) =>
    (['shot', 'per', 'countCD', 'cd'] as const).map((column) => MainRemainsManager.getSkillValue(relic, column));
  expect(values(RELIC)).toEqual([3, 125, 4, 0]);
  expect(values(3)).toEqual(Array(4).fill(undefined));

  MainRemainsManager.refreshRemains(RELIC);
  const failingStep = () => {
    GRecord.setRemainsEquip(RELIC, 0, -1);
    MainRemainsManager.refreshRemains(RELIC);
    throw new Error('The step fails');
  };
  expect(values(RELIC)).toEqual([3, 125, 4, 0]);
  expect(() => GRecord.savingOnce(failingStep)).toThrow();
  expect(values(RELIC)).toEqual([3, 125, 4, 0]);
});

test('a day brings more of a relic’s material with the difficulty and with talents', () => {
  start();
  GRecord.gameRecord.diffMaxs = [0, 0, 12];
  const [second, fourth] = [RelicUpRes + 1, RelicUpRes + 3];
  expect([GRecord.getRelicUpMax(second), GRecord.getRelicUpMax(fourth), GRecord.getRelicUpMax(RelicUpRes)]).toEqual([
    ...[100, 50, 0],
  ]);
  for (const id of [3, 4, 5, 6]) GRecord.unlockTalAdv(id);
  expect([GRecord.getRelicUpMax(second), GRecord.getRelicUpMax(fourth), GRecord.getRelicUpEff(second)]).toEqual([
    ...[129, 65, 1],
  ]);
  GRecord.unlockTalAdv(7);
  expect([GRecord.getRelicUpEff(second), GRecord.getRelicUpEff(fourth)]).toEqual([2, 1]);
});

test('talents unlock what comes with them', () => {
  const game = start();
  const unlocked = () => game.take(GD.OnMessage.UnlockFunc).flat();
  const steps = [1, 2, 3, 4].map(() => {
    GRecord.addBomTal();
    return unlocked();
  });
  expect([steps, GRecord.getCurBomTal()]).toEqual([[[GD.FuncId.Tp], [], [GD.FuncId.Camp], []], 4]);
  GRecord.addTopTal();
  GRecord.unlockTalAdv(8);
  expect([unlocked(), game.restart()]).toEqual([[GD.FuncId.Expedite], true]);
  expect([GRecord.getCurTopTal(), GRecord.isTalAdvUnlocked(8), GRecord.isTalAdvUnlocked(9)]).toEqual([1, true, false]);
  expect([GRecord.getPresetTeamNum(), GRecord.getTalentAdvValue(175, 1)]).toEqual([0, 1]);
  GRecord.unlockTalAdv(9);
  expect([GRecord.getPresetTeamNum(), GRecord.getTalentAdvValue(175, 1)]).toEqual([1, 2]);
});
