import { expect, it, vi } from 'vitest';
import { RandomTool } from './RandomTool.ts';

it('tables the chance of each draw and the draws to expect', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  RandomTool.calcPer({ start: 10, end: 50, count: 1, count2: 3, guarantee: 3, formula: 1 });
  expect(log.mock.calls.slice(1).map(([, line]) => line)).toEqual([
    '1\t10.00%\t10.00%\t10.00%',
    '2\t20.00%\t18.00%\t28.00%',
    '3\t100.00%\t72.00%\t100.00%',
    '预期次数: 2.62',
    '预期概率: 38.17%',
  ]);
});
