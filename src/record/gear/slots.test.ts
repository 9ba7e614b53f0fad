/*
 * Tests wearing, repair, "new" marks, locks, offers and scores of gear through GRecord and
 * EquipManager, on a few small design tables. The record is shared module state, so each test that
 * touches it calls start first, which stores a record as JSON and then loads it. Pieces get their
 * uuids in the order they are added, from 0 in an empty bag, and the expectations rely on these
 * numbers.
 */
import { expect, test } from 'vitest';
import { RELICS } from '../../../content/tables/kit/relics.ts';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { GAME_KEY } from '../saving/save.ts';
import { type SmallTables, startRecord } from '../testKit.ts';
import { EquipManager } from './EquipManager.ts';

const { Equip, TreeEquip, RemainsEquip } = GD.ResType;
const [MAGE, NOBODY] = [20, 99];

const gear = (id: number, job: number, typeId: number, score = 1) => ({ id, job, typeId, score, level: 1, prop: [] });
/**
 * The red mark test shows how the gear rows are read: job is a class index, with 9 for every
 * class, and typeId is a slot, with 9 for all three.
 */
const tables: SmallTables = {
  HeroData: [{ id: MAGE, type: 2 }],
  EquipData: [gear(1, 2, 0), gear(2, 0, 0), gear(3, 9, 1), gear(4, 2, 0), gear(5, 1, 9)],
  EquipPropData: [{ id: 0, score: 100 }],
  RemainsEquipData: [{ id: 1, remains: 10, typeId: 2, score: 7, prop: [], skiKey: [] }],
  DbConstNumber: [{ key: 'DEFAULT_MAGE_WEAPON', value: 1 }],
};

function start(record: object = {}) {
  const platform = createTestPlatform();
  platform.stored.set(GAME_KEY, JSON.stringify(record));
  return startRecord(platform, tables);
}

test('empty slots read as what stands in for a piece', () => {
  start();
  // The mage gets weapon 1 from the constant for his class, while hero 99 has no design row and so
  // gets -1. Tree slot 5 gives -(5 + 1) = -6.
  expect([
    GRecord.getHeroEquip0(MAGE),
    GRecord.getHeroEquip0(NOBODY),
    GRecord.getHeroEquip1(MAGE),
    GRecord.getTreeEquip(5),
    GRecord.getRemainsEquip(10, 3),
  ]).toEqual([
    [-1, 1],
    [-1, -1],
    [-1, -10],
    [-1, -6],
    [-10, -1],
  ]);
});

test('a record whose slots name pieces that are not there is repaired, also for heroes that nobody sees', () => {
  // Just one piece of each kind exists: 0, 4 and 2. The 7 and the null in heroEqp0 both become -1,
  // and the null in remainsEqp becomes an empty list. The heroes at indexes 0 to 2 have no row in
  // HeroData, yet their slots are repaired too.
  start({
    ...{ resEqp: [[0, 1]], resTreeEqp: [[4, 1]], resRemainsEqp: [[2, 1]] },
    ...{ heroEqp0: [7, null, 0], heroEqp1: [-1, 0, 3], treeEqp: [4, 0], remainsEqp: [null, [2, 9, -1]] },
  });
  const { heroEqp0, heroEqp1, treeEqp, remainsEqp } = GRecord.gameRecord;
  expect([heroEqp0, heroEqp1, treeEqp, remainsEqp]).toEqual([
    [-1, -1, 0],
    [-1, 0, -1],
    [4, -1],
    [[], [2, -1, -1]],
  ]);
});

test('pieces are worn, seen and taken away', () => {
  start();
  for (const id of [1, 2, 3]) GRecord.addResEqp(id);
  // The ids 1, 2 and 3 became the uuids 0, 1 and 2. The last call is refused because -1 is no
  // index in the slot list.
  expect([GRecord.setHeroEquip0(3, 1), GRecord.setHeroEquip1(0, 2), GRecord.setHeroEquip0(-1, 0)]).toEqual([
    ...[true, true, false],
  ]);
  // Setting index 3 of an empty list fills the indexes before it with -1.
  expect([GRecord.gameRecord.heroEqp0, GRecord.getHeroEquip0(3)]).toEqual([
    [-1, -1, -1, 1],
    [1, 2],
  ]);
  expect([0, 1, 2].map(GRecord.isEquipped)).toEqual([false, true, true]);
  // Wearing cleared the marks of 1 and 2. Piece 0 keeps its mark because the refused call stops
  // before clearing it.
  expect([0, 1, 2].map(GRecord.isEquipRed)).toEqual([true, false, false]);
  GRecord.reduceResEqp(1);
  expect(GRecord.gameRecord.heroEqp0).toEqual([-1, -1, -1, -1]);
  GRecord.clearHeroEquip1();
  expect(GRecord.isEquipped(2)).toBe(false);
});

test('a relic is full with four pieces, and there is none beyond the last', () => {
  start();
  for (let uuid = 0; uuid < 4; uuid++) {
    expect(GRecord.checkRemainsEquipFull(10)).toBe(false);
    GRecord.addResEquip(RemainsEquip, 1);
    expect(GRecord.setRemainsEquip(10, uuid, uuid)).toBe(true);
  }
  // Relic 10 needs index 10, so the outer list has grown to 11 entries.
  expect([GRecord.checkRemainsEquipFull(10), GRecord.gameRecord.remainsEqp.length]).toEqual([true, 11]);
  GRecord.setRemainsEquip(10, 1, -1);
  expect([GRecord.checkRemainsEquipFull(10), GRecord.getRemainsAllActiveEquip(10).length]).toEqual([false, 3]);
  // The first relic beyond the table is refused, and so is 1e9, which would otherwise grow the
  // list to a billion entries.
  expect([GRecord.setRemainsEquip(RELICS.length, 0, 0), GRecord.setRemainsEquip(1e9, 0, 0)]).toEqual([false, false]);
  expect(GRecord.getRemainsRedArray()).toEqual(RELICS.map(() => []));
  GRecord.setRemainsEquipRed(1, true);
  // The design row has remains 10 and typeId 2, so the mark shows up under relic 10 at index 2.
  expect(GRecord.getRemainsRedArray()[10]).toEqual([false, false, true]);
});

test('red marks tell which class has something new, until the piece is gone', () => {
  start();
  // Gives one string per class with one digit per slot, so '010' means something new in the middle
  // slot.
  const classes = () => GRecord.getEquipRedArray().map((slots) => slots.map(Number).join(''));
  expect(classes()).toEqual(['000', '000', '000']);
  GRecord.addResEqp(3);
  expect(classes()).toEqual(['010', '010', '010']);
  GRecord.addResEqp(5);
  expect(classes()).toEqual(['010', '111', '010']);
  // Piece 0 was the one for every class, so what remains is the mark of piece 1, which fits all
  // slots of class 1.
  GRecord.reduceResEqp(0);
  expect([classes(), GRecord.checkSomeEquipRed()]).toEqual([['000', '111', '000'], true]);
  GRecord.setEquipRed(1, false);
  // 700 would fit into the set, but no piece has this uuid, and it must read as unmarked.
  GRecord.setEquipRed(700, true);
  expect([GRecord.checkSomeEquipRed(), GRecord.isEquipRed(700)]).toEqual([false, false]);
});

test('a piece beyond the 1024th is neither marked nor locked, nor is another in its place', () => {
  start();
  // In 10 bits 1024 would turn into 0, 1025 into 1 and -1 into 1023, so the checks below also look
  // at those places.
  for (const uuid of [1024, 1025, -1]) {
    GRecord.setEquipRed(uuid, true);
    GRecord.setEquipLock(TreeEquip, uuid, true);
  }
  // 1023 is the highest uuid that fits, which proves that the limit itself is still usable.
  GRecord.setEquipLock(TreeEquip, 1023, true);
  const locked = Array.from({ length: 1030 }, (_, uuid) => uuid).filter((uuid) =>
    GRecord.checkEquipLock(TreeEquip, uuid),
  );
  expect([locked, [0, 1, 1023, 1024].some(GRecord.isEquipRed)]).toEqual([[1023], false]);
});

test('a hero is offered what is worn first, and then what is free for the class', () => {
  start();
  for (const id of [1, 2, 3, 4, 1]) GRecord.addResEqp(id);
  GRecord.setHeroEquip0(NOBODY, 4);
  const offered = (slot: number) => EquipManager.getAllEquipByHero(MAGE, slot).map(([uuid]) => uuid);
  // The class weapon with uuid -1 leads while the mage wears no other. Piece 4 has the same id as
  // piece 0 but is left out, because another hero wears it.
  expect([offered(0), offered(1)]).toEqual([[-1, 0, 3], []]);
  GRecord.setHeroEquip0(MAGE, 3);
  // Now the worn piece 3 leads and the class weapon is gone. A hero without a design row is
  // offered nothing.
  expect([offered(0), EquipManager.getAllEquipByHero(NOBODY, 0)]).toEqual([[3, 0], []]);
});

test('a score adds up design and sub-properties; the skill of relic gear is none', () => {
  start();
  // The design score 1 plus two sub-properties of 100 each gives 201. For relic gear just one of
  // the two zeros counts, which gives 7 + 100 = 107.
  expect(EquipManager.getEquipScore([0, 1, 0, 0], Equip)).toBe(201);
  expect(EquipManager.getEquipScore([0, 1, 0, 0], RemainsEquip)).toBe(107);
  expect(EquipManager.getEquipScore([-1, -6], TreeEquip)).toBe(0);
});
