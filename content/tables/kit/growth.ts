import { EnemyFormula } from '../../../src/battle/enemies/EnemyFormula.ts';
import formulas from '../EnemyFormulaData.ts';
import { formulaId, Role } from './roles.ts';

/** What an `EnemyFormulaData` row gives at a level. */
export function atLevel(id: number, level: number): number {
  const formula = formulas.rows.find((row) => row.id === id);
  if (!formula) throw new Error(`EnemyFormulaData has no row ${id}`);
  const { type, base, co, diff = 1, offset = 1 } = formula;
  if (type === 1) return EnemyFormula.calLinear(base, co, level, offset);
  return EnemyFormula.calExp(base, co, diff, level, offset);
}

/** Foes grow in a straight line up to level 25, where world 1 begins. */
const ordinary = (value: 1 | 2, level: number) => atLevel(formulaId(Role.Ordinary, value, level > 25 ? 1 : 0), level);
export const foeHp = (level: number) => ordinary(1, level);
export const foeAttack = (level: number) => ordinary(2, level);
