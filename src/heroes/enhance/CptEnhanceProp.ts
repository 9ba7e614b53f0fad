import { GD } from '../../base/define/GD.ts';
import type { EquipPropData } from '../../base/tables/gear.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { Node } from '../../engine/index.ts';
import { RolledProperty } from './RolledProperty.ts';

/** A sub-property in the refine panel, with a lock that keeps it from being rolled again. */
export class CptEnhanceProp extends RolledProperty {
  lockButton!: Node;
  lockedMark!: Node;
  unlockedMark!: Node;
  /** Shown in place of the lock on the sub-property that always stays. */
  fixedMark!: Node;

  /** The rarity that was shown last. */
  rare: number = GD.Rare.White;

  private locked = false;
  private onLock: () => void = JSTools.nullFunction;

  override initCpt(row: EquipPropData, withEffects: boolean): void {
    super.initCpt(row, withEffects);
    this.rare = row.rare;
    this.refreshLock();
  }

  get isLocked(): boolean {
    return this.locked;
  }

  set isLocked(isLocked: boolean) {
    this.locked = isLocked;
    this.refreshLock();
  }

  refreshLock(): void {
    this.lockedMark.active = this.locked;
    this.unlockedMark.active = !this.locked;
  }

  showLock(): void {
    this.lockButton.active = true;
    this.fixedMark.active = false;
  }

  hideLock(): void {
    this.lockButton.active = false;
    this.fixedMark.active = true;
  }

  bindLockBtnClickFunc(action: () => void): void {
    this.onLock = action;
  }

  onLockBtnClicked(): void {
    this.onLock();
  }
}
