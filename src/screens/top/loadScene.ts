import { AD } from '../../base/define/AD.ts';
import { error } from '../../base/utils/log.ts';
import { AssetType, assets, engine, instantiate, type Node } from '../../engine/index.ts';

/** What does not load is tried so many times in all, with a pause of so many milliseconds between. */
const TRIES = 3;
const PAUSE = 1000;

const rest = () => new Promise<void>((resolve) => engine.platform.setTimer(resolve, PAUSE));

async function tryToLoad<T>(load: () => Promise<T>): Promise<T | null> {
  for (let left = TRIES; left > 0; left--) {
    try {
      return await load();
    } catch (failure) {
      error('scene asset does not load', failure);
    }
    if (left > 1) await rest();
  }
  return null;
}

export interface LoadedScene {
  /** Null when it did not load. */
  scene: Node | null;
  /** Folders of which something is missing. */
  missing: string[];
}

/** Makes the scene, which is the prefab "scene/NAME" of the bundle NAME, after the folders that it needs are loaded. */
export async function loadScene(name: AD.SceneName): Promise<LoadedScene> {
  const folders = AD.MapScenePfPath[name];
  const loadFolder = async (folder: string) =>
    (await assets.loadBundle(AD.BundleName.Game)).loadDir(folder, AssetType.Prefab);
  const make = async () => instantiate(await (await assets.loadBundle(name)).load(`scene/${name}`, AssetType.Prefab));
  const loaded = await Promise.all(folders.map((folder) => tryToLoad(() => loadFolder(folder))));
  return { scene: await tryToLoad(make), missing: folders.filter((_, index) => !loaded[index]) };
}
