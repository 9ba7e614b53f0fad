import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isSpareJar } from '../director/tutorialMaps.ts';
import type { InteractObj } from './InteractObj.ts';
import { AfterOpening } from './ids.ts';

/** Creates interactive objects: portals, buildings, chests. */
export class InteractManager {
  /** The object as it looks now, opened or not. Null if it is not there any more, or its prefab is not loaded. */
  static createObj(id: number): InteractObj | null {
    const row = DBManager.getInteractData(id);
    if (!row) {
      CCTools.error(`can not find interact data ${id}`);
      return null;
    }
    const isOpen = GRecord.isIaOpen(id) === 1;
    if (isOpen && row.type === 0 && row.iaStatus === AfterOpening.Vanishes) return null;
    if (isSpareJar(id)) return null;
    const node = VeskAssetManager.getAndCreatePf(AD.Path.PrefabInteract + (isOpen ? row.iaPf : row.prefab));
    // By name: objects use the map, which imports this module.
    const object = node?.getComponent<InteractObj>('InteractObj') ?? null;
    object?.init(id);
    return object;
  }
}
