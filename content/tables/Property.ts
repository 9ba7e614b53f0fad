import { GD } from '../../src/base/define/GD.ts';
import { DreamEffect, expeditionPlaces, expeditionYield, glowLimit } from './kit/dreamTree.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

const { Prop } = GD;

/** What every hero starts with. Without damage of its own a critical hit would deal nothing. */
const START: Partial<Record<number, number>> = {
  [Prop.CritRate]: 5,
  [Prop.CritDmg]: 150,
  [Prop.AbsorbRate]: 6,
  [Prop.SelectHeroMax]: 4,
};
/** Amounts that are no percentages, beside those of the expeditions. */
const PLAIN: readonly number[] = [
  ...[Prop.Attack, Prop.Hp, Prop.AllAtk, Prop.AllHp, Prop.SelectHeroMax, Prop.CureHp, Prop.ExLv],
  ...[Prop.Skill1Lv, Prop.Skill2Lv, Prop.Skill2ExLv, Prop.ClearSk2CD, Prop.BigNode],
  ...[Prop.Freeze, Prop.Invincible, Prop.ClearDebuff],
  ...range(0, 2).flatMap((camp) => [Prop.Camp0Atk + camp, Prop.Camp0Hp + camp]),
];

export default table('Property', (row) => {
  const ids = [...new Set<number>(Object.values(Prop))].sort((id, other) => id - other);
  for (const id of ids) {
    row({
      id,
      name: `pro_name_${id}`,
      desc: `pro_desc_${id}`,
      init: START[id] ?? 0,
      // The battle reads the level itself, not a sum.
      isSet: id === Prop.Skill1Lv || id === Prop.Skill2Lv,
      isAll: id >= Prop.AllAtk,
      isPer: !PLAIN.includes(id),
    });
  }

  const worlds = range(1, 10);
  const percentages = [...worlds.map(expeditionYield), ...worlds.map(glowLimit)];
  const effects = [...Object.values(DreamEffect), ...worlds.map(expeditionPlaces), ...percentages];
  for (const id of effects.sort((effect, other) => effect - other)) {
    row({ id, name: `pro_name_${id}`, desc: `pro_desc_${id}`, isPer: percentages.includes(id) });
  }
});
