import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import type { EquipPropData } from '../../base/tables/gear.ts';
import { stopTweens, tween } from '../../engine/index.ts';
import { PropertyLine } from '../gear/PropertyLine.tsx';

const EFFECTS = { N: null, S: 'EftRefine2', SS: 'EftRefine3' } as const;

/** Base class of the rows that show the result of a refine. */
export abstract class RolledProperty extends PropertyLine {
  /** With effects the row flips open, and sparkles if its grade is high. */
  initCpt(row: EquipPropData, withEffects: boolean): void {
    this.showProperty(row, row.grade);
    if (!withEffects) return;
    const { node } = this;
    stopTweens(node);
    node.scaleY = 0.3;
    tween(node).to(0.12, { scaleY: 1.08 }).to(0.08, { scaleY: 1 }).start();
    const effect = EFFECTS[row.grade];
    if (effect) VeskAssetManager.loadAndCreateUiEft(effect, node);
  }
}
