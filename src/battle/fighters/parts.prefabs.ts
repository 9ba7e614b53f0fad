import type { Prefab, PrefabModules } from '../../engine/index.ts';

type Parts = typeof import('./parts.tsx');

const entry = (path: string, make: (parts: Parts, path: string) => Prefab): PrefabModules => ({
  [`game/${path}`]: async () => ({ default: make(await import('./parts.tsx'), path) }),
});

/** The health bars and ground shadows of all fighters. */
export default (): PrefabModules => ({
  ...entry('prefab/game/ui/hp_hero', (parts, path) => parts.healthBar(path, 'teal', 76)),
  ...entry('prefab/game/ui/hp_enemy', (parts, path) => parts.healthBar(path, 'coral', 60)),
  ...entry('prefab/game/ui/hp_boss', (parts, path) => parts.healthBar(path, 'coral', 220)),
  ...entry('prefab/game/shadow/s', (parts, path) => parts.shadow(path, 76)),
  ...entry('prefab/game/shadow/s_elite', (parts, path) => parts.shadow(path, 124)),
  ...entry('prefab/game/shadow/s_boss', (parts, path) => parts.shadow(path, 240)),
});
