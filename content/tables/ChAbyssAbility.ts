import { GD } from '../../src/base/define/GD.ts';
import { table } from './kit/table.ts';

const { Prop } = GD;
const [ATTACK, HEALTH] = [0, 1] as const;
const RARITIES = [0, 1, 2, 3] as const;
const WEIGHTS = [40, 24, 12, 4];

/** By rarity. Row 0 is what everybody draws first. Only these attributes last when other effects come and go. */
const ABILITIES = [
  { type: ATTACK, prop: Prop.AllAtkRate, values: [5, 8, 12, 18] },
  { type: HEALTH, prop: Prop.AllHpRate, values: [5, 8, 12, 18] },
  { type: ATTACK, prop: Prop.AllAtk, values: [8, 14, 24, 40] },
  { type: HEALTH, prop: Prop.AllHp, values: [80, 140, 240, 400] },
] as const;

export default table('ChAbyssAbility', (row) => {
  for (const rare of RARITIES) {
    for (const [index, { type, prop, values }] of ABILITIES.entries()) {
      row({ id: 4 * rare + index, weight: WEIGHTS[rare], rare, type, prop, value: values[rare] });
    }
  }
});
