import { Path } from './paths.ts';

export const BundleName = {
  /** The load scene and the code of the game. */
  Load: 'load',
  /** The design database and the event scripts. */
  Data: 'data',
  Sound: 'sound',
  /** Textures, prefabs and the game scene. */
  Game: 'game',
  Activity: 'activity',
} as const;
export type BundleName = (typeof BundleName)[keyof typeof BundleName];

export const SceneName = { Load: 'load', Game: 'game', Workshop: 'workshop' } as const;
export type SceneName = (typeof SceneName)[keyof typeof SceneName];

/** The prefab folders that are loaded in full before a scene starts, so that their prefabs can be created at once. */
export const MapScenePfPath: Readonly<Record<SceneName, readonly string[]>> = {
  load: [],
  game: [
    Path.PrefabCpt,
    Path.PrefabHero,
    Path.PrefabRelic,
    Path.PrefabPf,
    Path.PrefabGameUI,
    Path.PrefabShadow,
    Path.PrefabDrop,
    Path.PrefabGameEft,
  ],
  workshop: [Path.PrefabHeroModule],
};
