/*
 * Tests how drop tables become rewards, from the bare roll through crediting to the list of gains
 * and the arc of a thrown drop. `start` opens a record on a test platform with only the tables a
 * case needs, and it has to run before anything rolls or credits. Cases then fix the random draw
 * or replace single record methods, call `DropManager`, and compare either its return value or the
 * change in the record.
 */
import { describe, expect, it, vi } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { stub } from '../../base/testStubs.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../../record/GRecord.ts';
import { type SmallTables, startRecord } from '../../record/testKit.ts';
import { Hero } from '../heroes/Hero.ts';
import { DropManager } from './DropManager.ts';
import { pointOnArc } from './DropObject.ts';
import { DropKind } from './rolls.ts';

const { DropType, ItemId, ResType } = GD;
const { Coin, Wood, Exp, RedCrystal, RelicUpRes, AbGachaCoin } = ItemId;

type Table = NonNullable<SmallTables['DropData']>[number];

/**
 * Splits the pairs into two arrays that stay linked by index. The second number depends on the
 * type: a percent for Rate, a weight for Weight, the id of a growing chance for Probability, and
 * otherwise a plain count.
 */
const table = (id: number, type: Table['type'], resType: GD.ResType, entries: [id: number, per: number][]): Table => ({
  id,
  type,
  resType,
  resId: entries.map(([entry]) => entry),
  per: entries.map(([, per]) => per),
});

function start(DropData: Table[], more: SmallTables = {}) {
  const platform = createTestPlatform();
  const CurrencyData = [Coin, Wood, Exp, RedCrystal, RelicUpRes, AbGachaCoin].map((id) => ({
    id,
    max: -1,
    dropId: -1,
  }));
  // `more` is spread last, so a case that passes its own `CurrencyData` replaces the whole default
  // list, not single rows of it.
  const game = startRecord(platform, { DropData, CurrencyData, ...more });
  // Fixes the source of randomness itself, so every draw of a roll gets the same value.
  return { game, alwaysDraw: (value: number) => vi.spyOn(platform, 'random').mockReturnValue(value) };
}

/**
 * Sums counts instead of entries, because Rate tables give one entry per unit while other tables
 * give one entry with a count.
 */
const total = (dropId: number) => DropManager.genDrop(dropId).reduce((sum, { count }) => sum + count, 0);

/** How much of an item an action credits. */
function gained(item: number, action: () => void): number {
  const before = GRecord.getResItemCount(item);
  action();
  return GRecord.getResItemCount(item) - before;
}

describe('rolls', () => {
  // 250 percent gives two sure units and a 50 percent draw for a third: 0.49 hits and makes 3, 0.5
  // misses and leaves 2. The draw must therefore lie strictly below the chance.
  it.each([
    [0, 0, 0],
    [100, 0.99, 1],
    [250, 0.49, 3],
    [250, 0.5, 2],
  ])('a rate of %d with a draw of %d grants %d', (percent, draw, expected) => {
    start([table(1, DropType.Rate, ResType.Item, [[Wood, percent]])]).alwaysDraw(draw);
    expect(total(1)).toBe(expected);
  });

  // Weights 1, 1, 2 add up to 4, so a draw of 0.2 lands at 0.8 in the first entry, 0.3 at 1.2 in
  // the second and 0.6 at 2.4 in the third. That third entry has the id -1, which yields no
  // reward. With all weights at zero the first entry is expected.
  it.each([
    [[1, 1, 2], 0.2, [Coin]],
    [[1, 1, 2], 0.3, [Wood]],
    [[1, 1, 2], 0.6, []],
    [[0, 0, 0], 0.9, [Coin]],
  ])('weights %j with a draw of %d give %j', (weights, draw, expected) => {
    const entries = [Coin, Wood, -1].map((id, index): [number, number] => [id, weights[index]]);
    start([table(1, DropType.Weight, ResType.Item, entries)]).alwaysDraw(draw);
    expect(DropManager.genDrop(1).map(({ id }) => id)).toEqual(expected);
  });

  it('gives a growing chance its head start only in the first series', () => {
    const ProbabilityData = [{ id: 0 as const, offset: 3, guarantee: 10, count: 10, start: 0, end: 0 }];
    // The 0 beside Wood is the id of the row in `ProbabilityData`, not a percent.
    start([table(1, DropType.Probability, ResType.Item, [[Wood, 0]])], { ProbabilityData });
    // Each roll moves the stored count of misses, so the 27 rolls must run in order and once each.
    // The first hit comes at 10 - 3 = 7, the later ones a full 10 rolls apart.
    const hits = Array.from({ length: 27 }, (_, roll) => (total(1) > 0 ? [roll + 1] : [])).flat();
    expect(hits).toEqual([7, 17, 27]);
  });

  it('follows nested tables and drop items without crediting anything', () => {
    const DropItemData = [
      { id: 5, resType: DropKind.Item, resId: Wood, resNum: 4 },
      { id: 6, resType: DropKind.Gear, resId: 3 },
      { id: 7, resType: DropKind.GuardExperience, resNum: 9 },
    ];
    const heaps = [5, 6, 7].map((id): [number, number] => [id, 3]);
    start(
      [
        table(1, DropType.One, ResType.Drop, [[2, 2]]),
        table(2, DropType.One, ResType.GameDrop, heaps),
        table(3, DropType.One, ResType.Equip, [[77, 2]]),
      ],
      { DropItemData },
    );
    // Table 1 names table 2 twice, hence two equal rounds. In each, drop item 5 gives 4 × 3 = 12
    // wood, drop item 6 leads to the two pieces of table 3, and guard experience yields no entry.
    const piece = { type: ResType.Equip, id: 77, count: 1 };
    const round = [{ type: ResType.Item, id: Wood, count: 12 }, piece, piece];
    expect(gained(Wood, () => expect(DropManager.genDrop(1)).toEqual([...round, ...round]))).toBe(0);
  });

  it('grants nothing from a table whose heroes this build does not offer', () => {
    // Filtering removes the only entry before the weights are drawn, so the roll has to cope with
    // an empty list.
    start([table(100, DropType.Weight, ResType.Hero, [[999, 1]])]);
    expect(DropManager.genDrop(100)).toEqual([]);
  });
});

describe('drops', () => {
  it('adds the harvest talents to the tables of collections only, and only on the map', () => {
    // 2049 is the last table that gets the bonus. Two talents of 10 raise its 180 percent to 200,
    // which is two sure units; 2050 stays at 180, and the draw of 0.99 misses the remaining 80
    // percent. `genDrop` adds no bonus, so it gives 1 for the same table.
    start([2049, 2050].map((id) => table(id, DropType.Rate, ResType.Item, [[Wood, 180]]))).alwaysDraw(0.99);
    stub(GRecord, { getTalentAdvValue: (talent: number) => ([163, 1005].includes(talent) ? 10 : 0) });
    expect([2049, 2050].map((id) => gained(Wood, () => DropManager.drop(id)))).toEqual([2, 1]);
    expect(total(2049)).toBe(1);
  });

  // Rows 3 and 60 check their limit before the drop and then grant the full 5, so 94 goes to 99
  // and 104 before it stops. Relic material is cut to what is left instead: 20 - 18 = 2. Row 9
  // with coins has no limit.
  it.each([
    { row: 3, item: Coin, today: 2998, credited: [5, 0] },
    { row: 60, item: RedCrystal, today: 94, credited: [5, 5, 0] },
    { row: 9, item: RelicUpRes, today: 18, credited: [2, 0] },
    { row: 9, item: Coin, today: 5000, credited: [5, 5] },
  ])('row $row with $today of item $item today credits $credited', ({ row, item, today, credited }) => {
    start([], { DropItemData: [{ id: row, resType: DropKind.Item, resId: item, resNum: 5 }] });
    stub(GRecord, { getRelicUpMax: () => 20 });
    GRecord.addLimNum(item, today);
    // Makes as many drops as there are expected values; the order counts because each drop raises
    // today's number.
    expect(credited.map(() => gained(item, () => DropManager.addMapDrop(row, { x: 0, y: 0 })))).toEqual(credited);
  });

  it('multiplies experience in the field by both rates', () => {
    start([]);
    Hero.expRate = 2;
    Hero.diffExpRate = 1.25;
    DropManager.startStatistics();
    DropManager.addRes(ResType.Item, Exp, 3);
    // 3 × 2 × 1.25 = 7.5: the statistics keep the fraction.
    expect(DropManager.getDrops()).toEqual([{ type: ResType.Item, id: Exp, count: 7.5 }]);
  });

  it('lists only what found room', () => {
    const heap = { id: 5, resType: DropKind.Item, resId: Wood, resNum: 5 };
    start([], { CurrencyData: [{ id: Wood, max: 12, dropId: -1 }], DropItemData: [heap] });
    DropManager.startStatistics();
    const counts = [1, 2, 3, 4].map((heaps) => {
      // Alternates both ways of crediting, so each must report what the record took in and not
      // what was offered. With room for 12, the third heap of 5 adds only 2 and the fourth
      // nothing.
      if (heaps % 2 === 0) DropManager.addMapDrop(heap.id, { x: 0, y: 0 });
      else DropManager.addRes(ResType.Item, Wood, 5);
      return DropManager.getDrops().map(({ count }) => count);
    });
    expect(counts).toEqual([[5], [10], [12], [12]]);
  });

  it('sums items, lists each piece of gear, and only counts abyss coins', () => {
    start([], { EquipData: [{ id: 77 }] });
    DropManager.addRes(ResType.Item, Wood, 1);
    DropManager.startStatistics();
    // Only these two gains of 5 count for Wood; the single units before the start and after the
    // stop stay out of the list.
    for (const _ of [1, 2]) DropManager.addRes(ResType.Item, Wood, 5);
    DropManager.addRes(ResType.Equip, 77, 2);
    expect(gained(AbGachaCoin, () => DropManager.dropAbyssItem(AbGachaCoin, 4, { x: 0, y: 0 }))).toBe(0);
    DropManager.stopStatistics();
    DropManager.addRes(ResType.Item, Wood, 1);
    expect(DropManager.getDrops().map(({ id, count }) => [id, count])).toEqual([
      [Wood, 10],
      [77, 1],
      [77, 1],
      [AbGachaCoin, 4],
    ]);
  });
});

it('throws a drop in an arc from its source to its landing point', () => {
  // Halfway, the start and end points weigh 0.125 each and the raised middle 0.75, so y is 0.75 ×
  // 120 - 0.125 × 40 = 85.
  const points = [0, 0.5, 1].map((share) => pointOnArc({ x: 0, y: 0 }, { x: 80, y: -40 }, 120, share));
  expect(points).toEqual([
    { x: 0, y: 0 },
    { x: 40, y: 85 },
    { x: 80, y: -40 },
  ]);
});
