import { GD } from '../../src/base/define/GD.ts';
import { RELICS } from './kit/relics.ts';
import { relicSkill } from './kit/skillIds.ts';
import { table } from './kit/table.ts';

const MAIN = { attack: { baseAtk: 18, atkGrow: 6 }, hp: { baseHp: 140, hpGrow: 45 } };

export default table('RemainsData', (row) => {
  for (const [id, { gives }] of RELICS.entries()) {
    row({
      id,
      name: `relic_name_${id}`,
      ...MAIN[gives],
      skill: relicSkill(id),
      // There are ten of these materials, one for each world; the last two relics share one.
      costResId: GD.ItemId.RelicUpRes + Math.min(id, 9),
    });
  }
});
