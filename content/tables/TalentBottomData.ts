import { GD } from '../../src/base/define/GD.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

const { Prop } = GD;
type Talent = readonly [prop: number, value: number];

const LEVELS = [
  1,
  2,
  3,
  5,
  7,
  9,
  10,
  ...range(6, 25).map((half) => 2 * half),
  ...range(11, 18).map((fifth) => 5 * fifth),
];
/** At these levels the team takes one more hero. */
const TEAM_LEVELS = [5, 10, 20, 30, 40, 50];
const START: readonly Talent[] = [
  [Prop.AllMoveRate, 5],
  [Prop.AllAtkRate, 3],
  [Prop.RecoverRate, 5],
];
const OTHERS: readonly Talent[] = [
  [Prop.AllAtkRate, 3],
  [Prop.AllHpRate, 3],
  [Prop.CritRate, 1],
  [Prop.CritDmg, 5],
  [Prop.BossDmg, 4],
  [Prop.AbsorbRate, 0.5],
];

export default table('TalentBottomData', (row) => {
  let others = 0;
  for (const [id, level] of LEVELS.entries()) {
    const team: Talent | undefined = TEAM_LEVELS.includes(level) ? [Prop.SelectHeroMax, 1] : undefined;
    const [proId, proValue] = START[id] ?? team ?? OTHERS[others++ % OTHERS.length];
    row({ id, level, cost: 2 + Math.floor(0.9 * id), proId, proValue });
  }
});
