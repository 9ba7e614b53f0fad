import { GD } from '../../src/base/define/GD.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

const { ProbId } = GD;

/** The try that always succeeds, where it is not the twentieth. */
const GUARANTEE: Partial<Record<GD.ProbId, number>> = {
  [ProbId.HeroGacha]: 8,
  [ProbId.HeroGacha2]: 15,
  [ProbId.WeaponGacha]: 12,
  [ProbId.SSEquipProp]: 10,
};
/** The pubs weigh their offers with it; everything else reads percent. */
const WEIGHTS: readonly GD.ProbId[] = [ProbId.HeroGacha, ProbId.HeroGacha2, ProbId.WeaponGacha];

export default table('ProbabilityData', (row) => {
  for (const id of range(ProbId.HeroAppear, ProbId.HeroGacha2) as GD.ProbId[]) {
    const guarantee = GUARANTEE[id] ?? 20;
    const growth = WEIGHTS.includes(id) ? { start: 0.4, end: 3 } : { start: 2, end: 60 };
    row({ id, guarantee, count: guarantee, formula: 0, ...growth });
  }
});
