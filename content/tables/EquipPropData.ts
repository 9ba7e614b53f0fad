import { GD } from '../../src/base/define/GD.ts';
import { rounded } from './kit/rounded.ts';
import { GROUPS } from './kit/subProperties.ts';
import { table } from './kit/table.ts';

const { White, Blue, Purple, Orange } = GD.Rare;

const STEPS = [
  { rare: White, grade: 'N', times: 1, weight: 60, score: 4 },
  { rare: Blue, grade: 'N', times: 1.6, weight: 30, score: 8 },
  { rare: Purple, grade: 'N', times: 2.4, weight: 14, score: 14 },
  { rare: Purple, grade: 'S', times: 3, weight: 7, score: 20 },
  { rare: Orange, grade: 'S', times: 4, weight: 3, score: 30 },
  { rare: Orange, grade: 'SS', times: 5.5, weight: 1, score: 45 },
] as const;

export default table('EquipPropData', (row) => {
  for (const { group, propId, base } of GROUPS) {
    const isPlain = propId === GD.Prop.Attack || propId === GD.Prop.Hp;
    for (const [index, { times, ...step }] of STEPS.entries()) {
      const value = rounded(base * times, isPlain ? 0 : 2);
      row({ id: 10 * group + index, group, propId, value, ...step });
    }
  }
});
