/*
 * Tests the life of gear in the bag through the public record: how uuids are given and reused,
 * what is announced, marked and stored, and how sub-properties are drawn. `start` puts a record
 * into the storage of a test platform before the game begins, so the held pieces come in by
 * loading. Restarts then show what was really saved, as opposed to what was only in memory.
 */
import { expect, test } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { GAME_KEY } from '../saving/save.ts';
import { type SmallTables, startRecord } from '../testKit.ts';

const { ResType, OnMessage, Prop } = GD;
const { Equip, TreeEquip, RemainsEquip } = ResType;
const [PLAIN, BLUE, RED, FIXED] = [1, 2, 3, 4];
const [LEAF, GOOD_LEAF] = [11, 12];
const RELIC_GEAR = 21;
const RELIC = 6;

/**
 * Properties 1 and 2 share a group, so a piece can have just one of them. Property 4 has the same
 * attribute as these but a group of its own, and 5 shares its attribute with 3.
 */
const tables: SmallTables = {
  EquipData: [
    { id: PLAIN, rare: GD.Rare.White, prop: [] },
    { id: BLUE, rare: GD.Rare.Blue, prop: [1, 2, 3] },
    { id: RED, rare: GD.Rare.Red, prop: [1, 2, 3] },
    { id: FIXED, rare: GD.Rare.Red, prop: [1, 2, 3], staticProp: [4], propNum: 2 },
  ],
  EquipPropData: [
    { id: 1, group: 1, weight: 10, propId: Prop.Hp },
    { id: 2, group: 1, weight: 30, propId: Prop.Hp },
    { id: 3, group: 2, weight: 20, propId: Prop.Attack },
    { id: 4, group: 3, weight: 40, propId: Prop.Hp },
    { id: 5, group: 4, weight: 1, propId: Prop.Attack },
  ],
  TreeEquipData: [
    { id: LEAF, typeId: 3, rare: 0, score: 5, scoreGrow: 1.5, prop: [] },
    { id: GOOD_LEAF, typeId: 3, rare: 0, score: 8, prop: [] },
  ],
  RemainsEquipData: [
    { id: RELIC_GEAR, remains: RELIC, typeId: 2, rare: 0, score: 5, prop: [], skiKey: ['shot', 'cd'] },
  ],
  RemainsData: [{ id: RELIC }],
  DbConstNumber: [{ key: 'EQUIP_LIMIT', value: 1 }],
};

/** A game whose record holds this. */
function start(record: object = {}) {
  const platform = createTestPlatform();
  platform.stored.set(GAME_KEY, JSON.stringify(record));
  return startRecord(platform, tables);
}

const uuids = () => GRecord.getResEqp().map(([uuid]) => uuid);
const gain = (id = PLAIN) => GRecord.addResEqp(id)[0].extra?.[0] ?? -1;

// Gaps found on loading are filled first, from the lowest up, then uuids freed since, in the order
// of their loss. Only then come new ones above the highest: with 0, 1, 3, 5 held and 5, 0 lost,
// the next are 2, 4, 5, 0 and 6.
test.each([
  ['an empty bag', [], [], [0, 1, 2]],
  ['a bag with gaps', [0, 1, 3, 5], [], [2, 4, 6]],
  ['a full bag', [0, 1, 2, 3, 4], [1, 0], [1, 0, 5]],
  ['a bag with gaps that loses more', [0, 1, 3, 5], [5, 0], [2, 4, 5, 0, 6]],
])('new pieces for %s', (_, held, removed, given) => {
  start({ resEqp: held.map((uuid) => [uuid, PLAIN]) });
  for (const uuid of removed) expect(GRecord.reduceResEqp(uuid)).toBe(true);
  expect(given.map(() => gain())).toEqual(given);
});

test('over gains, losses and restarts, no two pieces share a uuid, and uuids stay small', () => {
  const game = start();
  const { random } = createTestPlatform();
  const held = new Set<number>();
  let most = 0;
  for (let step = 0; step < 400; step++) {
    if (random() < 0.45 && held.size > 0) {
      const uuid = [...held][Math.floor(random() * held.size)];
      expect(GRecord.reduceResEqp(uuid)).toBe(true);
      held.delete(uuid);
    } else {
      held.add(gain());
      most = Math.max(most, held.size);
    }
    if (random() < 0.05) expect(game.restart()).toBe(true);
    expect(uuids()).toEqual([...held].sort((a, b) => a - b));
    // Reuse keeps each uuid below the largest number of pieces held at once. For an empty bag the
    // maximum is -Infinity, which passes as well.
    expect(Math.max(...held)).toBeLessThan(most);
  }
  expect(GRecord.reduceResEqp(999)).toBe(false);
});

test('a gain is added to a full bag, and is announced, marked and saved', () => {
  const game = start({ resEqp: [[0, PLAIN]] });
  // The limit is 1, and one piece does not exceed it. Two pieces do, until the limit is raised to
  // 2 further down.
  expect(GRecord.checkEqpMax()).toBe(false);
  // The 5 does not multiply gear: a single piece comes.
  expect(GRecord.addResByParam(Equip, PLAIN, 5)).toEqual([{ type: Equip, id: PLAIN, count: 1, extra: [1, PLAIN] }]);
  expect([GRecord.checkEqpMax(), GRecord.isEquipRed(0), GRecord.isEquipRed(1)]).toEqual([true, false, true]);
  expect(game.take(OnMessage.ShowGetResToast)).toEqual([[Equip, PLAIN, 1]]);
  expect(game.take(OnMessage.RefreshEquip)).toHaveLength(1);
  GRecord.addEqpCap(1);
  expect(GRecord.checkEqpMax()).toBe(false);
  game.restart();
  expect(GRecord.getResEqp()).toEqual([
    [0, PLAIN],
    [1, PLAIN],
  ]);
  for (const id of [-1, 0.5, Number.NaN]) expect(GRecord.addResEqp(id)).toEqual([]);
});

test('a mark is stored with its piece, and comes back only until it is cleared', async () => {
  const game = start();
  const marked = () => [0, 1].map(GRecord.isEquipRed);
  GRecord.addResEqp(PLAIN);
  // Lets the save of the first gain run before the second one, which asks for no save and so is
  // gone after the restart, mark included.
  await Promise.resolve();
  GRecord.addResEqp(PLAIN, { save: false });
  game.restart();
  expect(marked()).toEqual([true, false]);
  GRecord.setEquipRed(0, false);
  GRecord.saveGameRecord();
  await Promise.resolve();
  game.restart();
  expect(marked()).toEqual([false, false]);
});

test('what a piece was is known until its uuid is given again', () => {
  start();
  GRecord.addResTreeEqp(LEAF);
  GRecord.setTreeEquip(3, 0);
  GRecord.setEquipLock(TreeEquip, 0, true);
  GRecord.setEnhanceEqpLvE(TreeEquip, 0, 7);
  GRecord.reduceResTreeEqp(0);
  expect([GRecord.getEnhanceEqpLvE(TreeEquip, 0), GRecord.getTreeEquip(3)]).toEqual([7, [-1, -4]]);
  // Uuid 0 is given again here. Level and lock must be reset, or the new piece would inherit them
  // from the lost one.
  GRecord.addResTreeEqp(LEAF);
  expect([GRecord.getEnhanceEqpLvE(TreeEquip, 0), GRecord.checkEquipLock(TreeEquip, 0)]).toEqual([0, false]);
});

test('tree gear is marked when it beats what is worn, as it is enhanced', () => {
  start();
  GRecord.addResTreeEqp(LEAF);
  expect(GRecord.isTreeEquipRed(0)).toBe(true);
  GRecord.setTreeEquip(3, 0);
  GRecord.addResTreeEqp(LEAF);
  GRecord.addResTreeEqp(GOOD_LEAF);
  // Lifts the worn leaf from 5 to 5 + 1.5 * 2 = 8. The good leaf gained before this beat it with 8
  // against 5 and is marked; the one gained after only equals it and is not.
  GRecord.setEnhanceEqpLvE(TreeEquip, 0, 2);
  GRecord.addResTreeEqp(GOOD_LEAF);
  expect([0, 1, 2, 3].map(GRecord.isTreeEquipRed)).toEqual([false, false, true, false]);
});

test('the first gear of a relic brings it to light', () => {
  const game = start();
  const levels = () => [GRecord.getRemainsLv(RELIC - 1), GRecord.getRemainsLv(RELIC)];
  expect(levels()).toEqual([-1, -1]);
  // The third number of relic gear may be 0 or 1, so either is accepted. A second piece leaves the
  // relic at level 0, and its neighbour stays at -1.
  const [{ extra = [] }] = GRecord.addResByParam(RemainsEquip, RELIC_GEAR, 1);
  GRecord.addResByParam(RemainsEquip, RELIC_GEAR, 1);
  expect([extra.slice(0, 2), extra.length, [0, 1].includes(extra[2])]).toEqual([[0, RELIC_GEAR], 3, true]);
  game.restart();
  expect(levels()).toEqual([-1, 0]);
});

/** The sub-properties of new pieces, when the last draw is spread evenly over 60 pieces and those before are given. */
function drawn(id: number, ...first: number[]): Record<string, number> {
  const { platform } = start();
  const counts: Record<string, number> = {};
  for (let i = 0; i < 60; i++) {
    // The last draws are the middles of 60 equal parts, so none falls on a border between two
    // weights.
    const draws = [...first, (i + 0.5) / 60];
    platform.random = () => draws.shift() ?? 0;
    const properties = String(GRecord.createEqp(0, id, Equip).slice(2));
    counts[properties] = (counts[properties] ?? 0) + 1;
  }
  return counts;
}

test('sub-properties come by weight, and each group once', () => {
  expect(drawn(PLAIN)).toEqual({ '': 60 });
  // The weights add up to 100, and 0.2 lands at 20, within the 10 to 40 of property 2. That
  // removes group 1 and leaves weights 20 and 40, hence 20 and 40 of the 60 pieces.
  expect(drawn(BLUE, 0.2)).toEqual({ '2,3': 20, '2,4': 40 });
  expect(drawn(RED, 0.2, 0)).toEqual({ '2,3,4': 60 });
  // The fixed one takes its attribute away from the others.
  expect(drawn(FIXED, 0, 0)).toEqual({ '5,1,4': 60 });
});
