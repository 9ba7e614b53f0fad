import { beforeEach, expect, test } from 'vitest';
import { startEngine } from '../../../engine/index.ts';
import { createTestPlatform } from '../../../engine/platform/testPlatform.ts';
import { JSTools } from '../JSTools.ts';
import { LCGRandom } from '../LCGRandom.ts';

const platform = createTestPlatform();
const { random } = platform;

beforeEach(() => {
  platform.random = random;
  startEngine(platform);
});

/** How often each result comes when the draws are spread evenly over 0 to 1. */
function spread(draw: () => unknown, draws = 1000): Record<string, number> {
  const counts: Record<string, number> = {};
  for (let i = 0; i < draws; i++) {
    platform.random = () => (i + 0.5) / draws;
    const result = String(draw());
    counts[result] = (counts[result] ?? 0) + 1;
  }
  return counts;
}

test('draws come as often as asked', () => {
  expect(spread(() => JSTools.randomInt(3, 3))).toEqual({ 3: 1000 });
  expect(spread(() => JSTools.randomInt(-1, 2))).toEqual({ '-1': 250, 0: 250, 1: 250, 2: 250 });
  expect(spread(() => JSTools.randomInt(-3))).toEqual({ '-3': 250, '-2': 250, '-1': 250, 0: 250 });
  expect(spread(() => JSTools.randomIntWithout(0, 3, [1, 3]))).toEqual({ 0: 500, 2: 500 });
  expect(spread(() => JSTools.randomIntWithout(0, 1, [0, 1]))).toEqual({ 0: 500, 1: 500 });
  expect(spread(() => JSTools.canHappen(0))).toEqual({ false: 1000 });
  expect(spread(() => JSTools.canHappen(30))).toEqual({ true: 300, false: 700 });
  expect(spread(() => JSTools.canHappen(100))).toEqual({ true: 1000 });
  expect(spread(() => JSTools.randomPer(0.5))).toEqual({ true: 5, false: 995 });
  expect(spread(() => JSTools.getRandomSingle(['a', 'b']))).toEqual({ a: 500, b: 500 });
  expect(JSTools.getRandomSingle([])).toBeNull();
});

test.each([
  // weights, draws of randomByWeight, draws of randomIndexByWeight
  [[1, 0, 3], { 0: 250, 2: 750 }, { 0: 250, 2: 750 }],
  [[0, 5, 0], { 1: 1000 }, { 1: 1000 }],
  [[0, 0], { 0: 1000 }, { '-1': 1000 }],
  [[], { 0: 1000 }, { '-1': 1000 }],
])('the weights %j decide how often an index is drawn', (weights, walked, summed) => {
  expect(spread(() => JSTools.randomByWeight(weights))).toEqual(walked);
  expect(spread(() => JSTools.randomIndexByWeight(weights))).toEqual(summed);
});

test('weights may be fractions, and a negative one takes from those after it', () => {
  expect(spread(() => JSTools.randomByWeight([0.25, 0.75]))).toEqual({ 0: 250, 1: 750 });
  expect(spread(() => JSTools.randomByWeight([5, -2, 1, 3]), 700)).toEqual({ 0: 500, 3: 200 });
});

test('shuffles keep every element and reach every order', () => {
  const orders = new Set<string>();
  const parts = new Set<string>();
  for (let i = 0; i < 300; i++) {
    orders.add(JSTools.randomArray([1, 2, 3]).join(''));
    parts.add(JSTools.getRandomArray([1, 2, 3], 2).join(''));
  }
  expect([...orders].sort()).toEqual(['123', '132', '213', '231', '312', '321']);
  expect([...parts].sort()).toEqual(['12', '13', '21', '23', '31', '32']);

  const list = [1, 2, 3];
  expect(JSTools.getRandomArray(list, 5).sort()).toEqual([1, 2, 3]);
  expect(JSTools.getRandomArray(list, 0)).toEqual([]);
  expect(JSTools.getRandomArray(null, 2)).toEqual([]);
  expect(list).toEqual([1, 2, 3]);
});

test('a seed repeats its sequence to the last digit', () => {
  const source = new LCGRandom();
  source.seed = 12345.9;
  const seeds = Array.from({ length: 5 }, () => {
    source.getRandom();
    return source.seed;
  });
  expect(seeds).toEqual([96382, 3239, 82116, 51493, 61850]);

  // A time in milliseconds as the seed, whose product is too large for a plain number.
  source.seed = 1_767_614_400_123;
  source.getRandom();
  expect(source.seed).toBe(Number((9301n * 1_767_614_400_123n + 49297n) % 233280n));

  // The draws of seeds 96382, 3239, 82116, 51493: 0.413, 0.013, 0.352, 0.220.
  source.seed = 12345;
  expect([
    source.getRandomInt(1, 10),
    source.canHappen(0),
    source.getRandomInteger(0, 3),
    source.randomByWeight([2, 0, 3]),
  ]).toEqual([5, false, 1, 0]);
});

test('a seeded chance of nothing still succeeds once in 101 draws', () => {
  const source = new LCGRandom(1, 1, 101, 0);
  const lucky = Array.from({ length: 101 }, () => source.canHappen(0)).filter(Boolean);
  expect(lucky).toHaveLength(1);
});
