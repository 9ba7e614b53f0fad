/*
 * Checks the coin arithmetic first against exact BigInt results on 3000 rounds of random amounts,
 * then against fixed tables of edge cases. The random generator starts from constants, so a
 * failure comes back on the next run.
 */
import { describe, expect, it } from 'vitest';
import { LCGRandom } from '../../base/utils/LCGRandom.ts';
import {
  type Coins,
  glooCoinAdd,
  glooCoinCheck,
  glooCoinCompare,
  glooCoinDiv,
  glooCoinMulti,
  glooCoinPower,
  glooCoinPower2,
  glooCoinSub,
  glooCointoString,
} from './glooCoin.ts';

/** Exact amounts count in units of 10^-40 coins. */
const DECIMALS = 40;

/**
 * Example: [2, 1] is 2000 coins and becomes 2 * 10^43 units.
 */
const exact = ([mantissa, exponent]: Coins): bigint => {
  // Gives one digit before the point and 20 after it. Dropping the point multiplies by 10^20,
  // which the -20 in the next line takes back.
  const [digits, power] = mantissa.toExponential(20).split('e');
  return BigInt(digits.replace('.', '')) * 10n ** BigInt(DECIMALS - 20 + Number(power) + 3 * exponent);
};
const abs = (value: bigint): bigint => (value < 0n ? -value : value);

describe('workshop coins', () => {
  it('agree with BigInt to 14 digits on random amounts, come out normalised and leave their operands alone', () => {
    const random = new LCGRandom(48271, 0, 2147483647, 5);
    // The operands are frozen, so an operation that wrote to one would throw and fail the test.
    const amountNear = (exponent: number): Coins =>
      Object.freeze([1 + 999 * random.getRandom(), Math.max(0, exponent + random.getRandomInt(-3, 3))] as const);
    const faults: string[] = [];
    for (let round = 0; round < 3000; round++) {
      const a = amountNear(random.getRandomInt(0, 50));
      // Odd rounds draw `b` close to `a`, otherwise the smaller operand would often vanish in the
      // rounding.
      const b = amountNear(round % 2 ? a[1] : random.getRandomInt(0, 50));
      const [x, y] = [exact(a), exact(b)];
      // `multi` passes half less than `count`, so 3 goes in as 2.5 and has to be rounded up to 3
      // again.
      const [count, tenths, power] = [2e9, 99, 35].map((most) => random.getRandomInt(1, most));
      const cases = {
        add: [glooCoinAdd(a, b), x + y],
        sub: [glooCoinSub(a, b), x - y],
        multi: [glooCoinMulti(a, count - 0.5), x * BigInt(count)],
        div: [glooCoinDiv(a, tenths / 10), (x * 10n) / BigInt(tenths)],
        power: [glooCoinPower(a, power), x * 1000n ** BigInt(power)],
        power2: [glooCoinPower2(a, power), x * 10n ** BigInt(power)],
      } as const;
      for (const [name, [result, wanted]] of Object.entries(cases)) {
        // A difference is only as precise as its operands.
        const scale = name === 'sub' ? x + y : wanted;
        const isNormal = result[0] < 1000 && (result[1] === 0 || result[0] >= 1);
        // The error must stay within 10^-14 of the scale.
        if (!isNormal || abs(exact(result) - wanted) * 10n ** 14n > scale) faults.push(`${name} ${a} ${b}: ${result}`);
      }
      if (glooCoinCompare(a, b) !== x >= y) faults.push(`compare ${a} ${b}`);
    }
    // Collecting the faults shows all the failing cases of a run at once.
    expect(faults).toEqual([]);
  });

  it.each<[string, Coins, Coins]>([
    ['1000 moves up', glooCoinCheck([1000, 0]), [1, 1]],
    ['a fraction moves down', glooCoinCheck([0.5, 2]), [500, 1]],
    ['a fraction of one coin stays', glooCoinCheck([0.4, 0]), [0.4, 0]],
    ['zero sinks to the bottom', glooCoinPower([0, 0], 9), [0, 0]],
    ['a debt sinks to the bottom', glooCoinSub([1, 1], [2, 1]), [-1000, 0]],
    ['a negative count gives nothing', glooCoinMulti([2, 0], -1), [0, 0]],
    ['a count that is no number gives nothing', glooCoinMulti([2, 0], Number.NaN), [0, 0]],
  ])('%s', (_, result, wanted) => {
    expect(result).toEqual(wanted);
  });

  // Comparing is "at least", so only both orders together prove equality.
  it('compare as equal in different forms', () => {
    expect([glooCoinCompare([1, 1], [1000, 0]), glooCoinCompare([1000, 0], [1, 1])]).toEqual([true, true]);
  });

  // Rounding comes after normalising, hence "1000.0K" and not "1.0" with the next suffix.
  // Exponents beyond the unit table print as a power of ten: 3 * 700 gives e2100.
  it.each<[Coins, string]>([
    [[7.2727, 0], '7'],
    [[0.5, 0], '1'],
    [[-2.5, 0], '-3'],
    [[561.14, 1], '561.1K'],
    [[999.96, 1], '1000.0K'],
    [[100, 22], '100.0ar'],
    [[2, 700], '2.0e2100'],
  ])('%j reads %s', (amount, text) => {
    expect(glooCointoString(amount)).toBe(text);
  });
});
