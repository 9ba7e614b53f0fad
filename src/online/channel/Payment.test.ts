import { beforeEach, describe, expect, it, vi } from 'vitest';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { stub } from '../../base/testStubs.ts';
import { startEngine } from '../../engine/index.ts';
import { createTestPlatform, type TestPlatform } from '../../engine/platform/testPlatform.ts';
import { type Payment, Payments } from './Payment.ts';
import { ChannelTopOnGoogle } from './stores/ChannelTopOnGoogle.ts';

let platform: TestPlatform;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  platform = createTestPlatform({ host: {} });
  startEngine(platform);
});

describe('a payment', () => {
  const sale = { productId: 'pack', subId: 0, price: 1, sandbox: false };

  it.each<[answers: (keyof Payment)[], heard: string[]]>([
    [['paid', 'paid'], ['paid']],
    [['failed', 'failed'], ['7']],
    [['paid', 'failed'], ['paid']],
    [
      ['failed', 'paid', 'failed', 'paid'],
      ['7', 'paid'],
    ],
    [['abandoned', 'paid'], ['paid']],
  ])('that is answered with %j is heard as %j', (answers, expected) => {
    const heard: unknown[] = [];
    const payment = new Payments().begin(
      sale,
      () => heard.push('paid'),
      (code) => heard.push(code),
    )!;
    const answer = { ...payment, paid: () => payment.paid(), failed: () => payment.failed('7') };
    for (const name of answers) (answer[name] as () => void)();
    expect(heard).toEqual(expected);
  });

  it('blocks the next one for two minutes, even if the clock is set back meanwhile', () => {
    const payments = new Payments();
    const canBegin = (minutesLater: number) => {
      platform.time += minutesLater * 60_000;
      return payments.begin(sale) !== null;
    };
    expect([0, 1, 1, 1, -60].map(canBegin)).toEqual([true, false, true, false, true]);
  });
});

describe('the Google store, which does not say what was paid', () => {
  type Step = [cents: number] | [answer: 'paid' | 'failed', purchase?: string] | [pause: 'a day later'];

  it.each<[what: string, steps: Step[], outcomes: unknown[]]>([
    [
      'one at a time, however long it takes',
      [[99], ['a day later'], [1], ['paid', 'a'], [1], ['paid', 'b']],
      ['-5', 99, 1],
    ],
    ['a pending one', [[99], ['failed'], ['paid', 'a']], ['7', 99]],
    ['the open one before a pending one', [[1], ['failed'], [99], ['paid', 'a'], ['paid', 'b']], ['7', 99, 1]],
    ['the latest of two pending ones', [[1], ['failed'], [99], ['failed'], ['paid', 'a']], ['7', '7', 99]],
    ['none that was cancelled', [[99], ['failed'], [1], ['failed', '1'], ['paid', 'a'], ['paid', 'b']], ['7', '1', 99]],
    ['a repeated answer', [[1], ['failed'], [99], ['paid', 'a'], ['paid', 'a']], ['7', 99]],
  ])('pays %s', (_, steps, expected) => {
    const outcomes: unknown[] = [];
    const answers = { paid: (_purchase?: string) => {}, failed: (_code?: string) => {} };
    stub(VeskJsb, { payGoogle: (_product, paid, failed) => void Object.assign(answers, { paid, failed }) });
    const channel = new ChannelTopOnGoogle();
    for (const [step, purchase] of steps) {
      if (typeof step === 'number') {
        channel.pay(
          'pack',
          0,
          step,
          false,
          () => outcomes.push(step),
          (code) => outcomes.push(code),
        );
      } else if (step === 'a day later') platform.time += 86_400_000;
      else answers[step](purchase ?? '7');
    }
    expect(outcomes).toEqual(expected);
  });
});
