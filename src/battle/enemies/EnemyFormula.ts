import { DBManager } from '../../base/data/DBManager.ts';

const [EXPONENTIAL, LINEAR] = [0, 1];

/** How the hp, attack and experience of enemies grow with their level. */
export class EnemyFormula {
  /** The value of an `EnemyFormulaData` row at a level; 0 without a row. */
  static calFormula(id: number, level: number): number {
    const row = DBManager.getEnemyFormulaData(id);
    if (row?.type === EXPONENTIAL) return EnemyFormula.calExp(row.base, row.co, row.diff, level, row.offset);
    if (row?.type === LINEAR) return EnemyFormula.calLinear(row.base, row.co, level, row.offset);
    return 0;
  }

  static calLinear(base: number, co: number, level: number, offset = 1): number {
    return Math.floor((base + level * co) * offset);
  }

  /** Grows by the factor `co` every `diff` levels, and in a straight line between. */
  static calExp(base: number, co: number, diff: number, level: number, offset = 1): number {
    const step = base * co ** Math.floor(level / diff);
    return Math.floor((step + ((level % diff) * (step * co - step)) / diff) * offset);
  }
}
