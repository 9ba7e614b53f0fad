import { TURRETS } from './kit/buildings.ts';
import { foeAttack } from './kit/growth.ts';
import { range } from './kit/range.ts';
import { buildingSkill } from './kit/skillIds.ts';
import { table } from './kit/table.ts';

export default table('HeroBuildingData', (row) => {
  // The Great Wick, which a night watch defends: it bears 70 hits of the foes that come.
  for (const watch of range(1, 5)) {
    row({ id: watch, model: `great_wick_${watch}`, hp: 70 * foeAttack(28 + 16 * watch), isGuard: true });
  }
  for (const [key, { model, hp }] of Object.entries(TURRETS)) {
    const id = Number(key);
    row({ id, model, hp, skId: buildingSkill(id) });
  }
});
