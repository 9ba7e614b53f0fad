import { EFFECT_NAMES } from '../../../content/art/looks/names.ts';
import { bulletModels } from '../../../content/tables/kit/bulletModels.ts';
import type { Prefab, PrefabModules } from '../../engine/index.ts';

type Models = typeof import('./effectModels.tsx');

const entry = (name: string, make: (models: Models) => Prefab) =>
  [`game/prefab/game/effect/${name}`, async () => ({ default: make(await import('./effectModels.tsx')) })] as const;

/** Every effect, and every bullet that a skill fires. */
export default (): PrefabModules =>
  Object.fromEntries([
    ...EFFECT_NAMES.map((name) => entry(name, ({ namedEffect }) => namedEffect(name))),
    ...bulletModels().map((model) => entry(model, ({ namedBullet }) => namedBullet(model))),
  ]);
