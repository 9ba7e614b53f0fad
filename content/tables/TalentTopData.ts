import { GD } from '../../src/base/define/GD.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

const { Prop } = GD;
/** The third talent of each level, in turn. */
const THIRD: [prop: number, value: number][] = [
  [Prop.AllAtkRate, 1],
  [Prop.AllHpRate, 1],
  [Prop.CritRate, 0.5],
  [Prop.CritDmg, 2],
  [Prop.SkillSpd, 0.5],
  [Prop.DmgReduction, 0.4],
];

export default table('TalentTopData', (row) => {
  for (const level of range(1, 90)) {
    const talents: [prop: number, value: number][] = [
      [Prop.AllAtk, 1 + Math.floor(level / 8)],
      [Prop.AllHp, 6 + Math.floor(level / 2)],
      THIRD[(level - 1) % THIRD.length],
    ];
    for (const [index, [proId, proValue]] of talents.entries()) {
      row({ id: 3 * (level - 1) + index, level, cost: 3 + 2 * level, proId, proValue });
    }
  }
});
