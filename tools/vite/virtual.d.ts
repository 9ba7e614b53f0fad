declare module 'virtual:prefabs' {
  /** All prefabs of the game; each is loaded when it is asked for. */
  export const prefabs: import('../../src/engine/index.ts').PrefabModules;
}

declare module 'virtual:maps' {
  /** The names of all maps, drawn and derived. */
  export const maps: readonly string[];
}
