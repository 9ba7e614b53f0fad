import { RELICS } from '../../../content/tables/kit/relics.ts';
import type { Prefab, PrefabModules } from '../../engine/index.ts';

type Models = typeof import('./models.tsx');

const WICK_STAGES = [1, 2, 3, 4, 5];

function entry(path: string, model: (models: Models, path: string) => Prefab) {
  return [`game/${path}`, async () => ({ default: model(await import('./models.tsx'), path) })] as const;
}

/** The prefabs of all hero buildings and relics. */
export default (): PrefabModules =>
  Object.fromEntries([
    entry('prefab/game/hero/building/tin_turret', (models, path) => models.tinTurret(path)),
    entry('prefab/game/hero/building/bell_post', (models, path) => models.bellPost(path)),
    ...WICK_STAGES.map((stage) =>
      entry(`prefab/game/hero/building/great_wick_${stage}`, (models, path) => models.greatWick(path, stage)),
    ),
    ...RELICS.map((_, id) => entry(`prefab/game/relic/relic_${id}`, (models, path) => models.relic(path, id))),
  ]);
