import { maps } from 'virtual:maps';
import { AssetType, assets, type PrefabModules } from '../../engine/index.ts';

/** Every map as the prefab that the game plays on. */
export default (): PrefabModules =>
  Object.fromEntries(
    maps.map((name) => {
      const path = `prefab/game/map/map${name}`;
      const load = async () => {
        const bundle = await assets.loadBundle('game');
        const [{ mapPrefab }, map] = await Promise.all([
          import('./mapPrefab.tsx'),
          bundle.load(`map/${name}`, AssetType.Map),
        ]);
        return { default: mapPrefab(path, map) };
      };
      return [`game/${path}`, load];
    }),
  );
