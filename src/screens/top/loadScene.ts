import { AD } from '../../base/define/AD.ts';
import { error } from '../../base/utils/log.ts';
import { AssetType, assets, engine, instantiate, type Node } from '../../engine/index.ts';

/** The number of tries for each load, and the pause between them in milliseconds. */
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

interface LoadedScene {
  /** Null when it did not load. */
  scene: Node | null;
  /** The folders that failed to load. */
  missing: string[];
}

/** Loads the folders that a scene needs, then instantiates the prefab "scene/NAME" of the bundle NAME. */
export async function loadScene(name: AD.SceneName): Promise<LoadedScene> {
  const folders = AD.MapScenePfPath[name];
  const loadFolder = async (folder: string) =>
    (await assets.loadBundle(AD.BundleName.Game)).loadDir(folder, AssetType.Prefab);
  const make = async () => instantiate(await (await assets.loadBundle(name)).load(`scene/${name}`, AssetType.Prefab));
  const loaded = await Promise.all(folders.map((folder) => tryToLoad(() => loadFolder(folder))));
  return { scene: await tryToLoad(make), missing: folders.filter((_, index) => !loaded[index]) };
}
