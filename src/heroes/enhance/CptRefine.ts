import type { EquipPropData } from '../../base/tables/gear.ts';
import type { Toggle } from '../../engine/index.ts';
import { RolledProperty } from './RolledProperty.ts';

/** A candidate of the blessed refine, with a box to tick. */
export class CptRefine extends RolledProperty {
  toggle!: Toggle;

  private row!: EquipPropData;
  private isTickAllowed = (): boolean => true;

  override initCpt(row: EquipPropData, withEffects: boolean): void {
    super.initCpt(row, withEffects);
    this.row = row;
    this.toggle.isChecked = false;
  }

  get isChecked(): boolean {
    return this.toggle.isChecked;
  }

  getPropData(): EquipPropData {
    return this.row;
  }

  showToggle(): void {
    this.toggle.node.active = true;
  }

  hideToggle(): void {
    this.toggle.node.active = false;
  }

  /** The test runs after each tap; a tap that fails it is undone. */
  bindCanClickFunc(test: () => boolean): void {
    this.isTickAllowed = test;
  }

  onToggleClicked(): void {
    if (!this.isTickAllowed()) this.toggle.isChecked = !this.toggle.isChecked;
  }
}
