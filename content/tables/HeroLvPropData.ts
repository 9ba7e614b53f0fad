import { GD } from '../../src/base/define/GD.ts';
import heroes from './HeroData.ts';
import { table } from './kit/table.ts';

const { Prop } = GD;
type Gain = [level: number, prop: number, value: number];

/** What only the hero gains, by class. */
const PERSONAL: readonly Gain[][] = [
  [
    [15, Prop.HpRate, 6],
    [25, Prop.DmgReduction, 4],
    [70, Prop.HpRate, 8],
    [90, Prop.AtkRate, 10],
  ],
  [
    [15, Prop.CritRate, 4],
    [25, Prop.AtkRate, 6],
    [70, Prop.CritDmg, 20],
    [90, Prop.AtkRate, 10],
  ],
  [
    [15, Prop.SkillSpd, 4],
    [25, Prop.AtkRate, 6],
    [70, Prop.SkillSpd, 5],
    [90, Prop.AtkRate, 10],
  ],
];
/** New levels of the two skills. The third of the second skill only comes from fruits: a fourth would empty it. */
const SKILLS: readonly Gain[] = [
  [1, Prop.Skill1Lv, 1],
  [10, Prop.Skill2Lv, 1],
  [20, Prop.Skill1Lv, 2],
  [40, Prop.Skill2Lv, 2],
  [50, Prop.Skill1Lv, 3],
];
/** Each hero at these levels helps all heroes of the same camp, fielded or not. */
const CAMP_LEVELS = [30, 60, 80, 100];

const isSkill = (prop: number) => prop === Prop.Skill1Lv || prop === Prop.Skill2Lv;

export default table('HeroLvPropData', (row) => {
  for (const { id, type, camp } of heroes.rows) {
    const forCamp = CAMP_LEVELS.map((level): Gain => [level, Prop.Camp0AtkHp + camp, 1]);
    const gains = [...SKILLS, ...PERSONAL[type], ...forCamp].sort(([level], [other]) => level - other);
    row({
      id,
      lv: gains.map(([level]) => level),
      prop: gains.map(([, prop]) => prop),
      value: gains.map(([, , value]) => value),
      desc: gains.map(([, prop, value]) => (isSkill(prop) ? `hero_lv_skill_${value}` : `pro_desc_${prop}`)),
    });
  }
});
