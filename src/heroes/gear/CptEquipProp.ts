import { GD } from '../../base/define/GD.ts';
import type { EquipPropData } from '../../base/tables/gear.ts';
import { PropertyLine } from './PropertyLine.tsx';

/** One sub-property in the detail of the gear screen. */
export class CptEquipProp extends PropertyLine {
  initCptEquipProp(row: EquipPropData): void {
    this.showProperty(row, row.grade === 'N' ? '' : row.grade);
  }

  /** Shows a sub-property that has not been rolled yet. */
  initCptUD(): void {
    this.write({ name: '???', value: '???', grade: '', rare: GD.Rare.White });
  }
}
