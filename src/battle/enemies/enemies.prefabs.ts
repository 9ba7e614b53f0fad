import { FOES, type FoeName } from '../../../content/art/foeRigs.ts';
import type { PrefabModules } from '../../engine/index.ts';

/** The prefabs of all foe models. */
export default (): PrefabModules =>
  Object.fromEntries(
    (Object.keys(FOES) as FoeName[]).map((name) => {
      const path = `prefab/game/enemy/${FOES[name].model}`;
      return [`game/${path}`, async () => ({ default: (await import('./foeModel.tsx')).foeModel(path, name) })];
    }),
  );
