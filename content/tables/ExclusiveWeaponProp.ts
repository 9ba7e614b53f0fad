import { GD } from '../../src/base/define/GD.ts';
import { table } from './kit/table.ts';

const { Prop } = GD;

const GROWTH: [prop: number, grow: number, icon: string][] = [
  [Prop.AtkRate, 1.5, 'crossed-swords'],
  [Prop.HpRate, 1.5, 'red-heart'],
  [Prop.CritRate, 0.8, 'bullseye'],
  [Prop.CritDmg, 3, 'collision'],
  [Prop.SkillSpd, 1, 'stopwatch'],
  [Prop.BossDmg, 2, 'crown'],
  [Prop.DmgReduction, 0.6, 'shield'],
  [Prop.AbsorbRate, 0.4, 'cup-with-straw'],
];

export default table('ExclusiveWeaponProp', (row) => {
  for (const [id, [prop, grow, icon]] of GROWTH.entries()) row({ id, name: `ex_prop_${id}`, icon, prop, grow });
});
