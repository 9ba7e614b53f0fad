import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { AssetType, type Component, instantiate, type Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';

/** What a map needs of the component on an interactive object. */
export interface InteractObj extends Component {
  readonly id: number;
  readonly lbName: { readonly node: Node } | null;
  init(id: number): void;
  initInfo(): void;
  initNameLabel(): void;
}

/** Creates interactive objects: portals, buildings, chests. */
export class InteractManager {
  /** The object as it looks now, opened or not. Null if it vanished when it was opened, or its prefab is not loaded. */
  static createObj(id: number): InteractObj | null {
    const row = DBManager.getInteractData(id);
    if (!row) {
      CCTools.error(`can not find interact data ${id}`);
      return null;
    }
    const isOpen = GRecord.isIaOpen(id) === 1;
    if (isOpen && row.type === 0 && row.iaStatus === 1) return null;
    const path = AD.Path.PrefabInteract + (isOpen ? row.iaPf : row.prefab);
    const prefab = CCTools.getRes(AD.BundleName.Game, path, AssetType.Prefab);
    // By name: objects use the map, which imports this module.
    const object = prefab && instantiate(prefab).getComponent<InteractObj>('InteractObj');
    object?.init(id);
    return object;
  }
}
