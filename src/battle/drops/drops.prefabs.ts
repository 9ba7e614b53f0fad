/*
 * Maps the path of each drop object and collection to a loader that imports the model code only
 * when called.
 */
import { AD } from '../../base/define/AD.ts';
import type { PrefabModules } from '../../engine/index.ts';
import { COLLECTION_LOOKS, DROP_LOOKS } from './looks.ts';

/** The prefabs of all drop objects and collections. */
export default (): PrefabModules => {
  const prefabs: Record<string, PrefabModules[string]> = {};
  for (const [name, look] of Object.entries(DROP_LOOKS)) {
    const path = AD.Path.PrefabDrop + name;
    // The key carries the prefix `game/`, while the model gets the bare path and names the bundle
    // itself.
    prefabs[`game/${path}`] = async () => ({ default: (await import('./dropModel.tsx')).dropModel(path, look) });
  }
  for (const [name, look] of Object.entries(COLLECTION_LOOKS)) {
    const path = AD.Path.PrefabCollection + name;
    prefabs[`game/${path}`] = async () => ({
      default: (await import('./collectionModel.tsx')).collectionModel(path, name, look),
    });
  }
  return prefabs;
};
