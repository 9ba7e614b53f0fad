/** How an object moves. */
export type ObjectKind = 'house' | 'site' | 'lit' | 'dark' | 'jar' | 'chest';

export interface ObjectLook {
  kind: ObjectKind;
  /** Below "texture/game/interact". Houses and what has a light also have a picture of that light gone out. */
  picture: string;
  /** The panel stands on top of this. Tall houses are given less, so that it stays on the screen. */
  height: number;
  scale?: number;
  /** The light that it casts. */
  glow?: { x?: number; y: number; size: number; tint: number };
  hasSwirl?: boolean;
  /** Where its red dot is, if it can have one. */
  tip?: { x: number; y: number };
}

const WARM = 0xffe08a;
const VIOLET = 0xc9a4ff;

const portal = { picture: 'portal', height: 176, hasSwirl: true, glow: { y: 86, size: 2.1, tint: VIOLET } };
const homeGate = { picture: 'home_gate', height: 200, glow: { y: 50, size: 1.9, tint: WARM } };
const lantern = { picture: 'lantern', height: 164, scale: 1.35, glow: { x: 30, y: 70, size: 1.1, tint: WARM } };

const HOUSES = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 15, 16];
/** Those that are lower than the rest. */
const HOUSE_HEIGHTS: Readonly<Record<number, number | undefined>> = { 4: 170, 15: 130 };

function house(number: number): ObjectLook {
  const height = HOUSE_HEIGHTS[number] ?? 200;
  return { kind: 'house', picture: `build${number}`, height, tip: { x: 118, y: height - 24 } };
}

/** The looks of interactive objects, by the names that `InteractData` uses. */
export const OBJECT_LOOKS: Readonly<Record<string, ObjectLook>> = {
  enter_0: { kind: 'dark', ...portal },
  enter_1: { kind: 'lit', ...portal },
  portal_0: { kind: 'lit', ...portal, height: 128, scale: 0.72 },
  home_gate_dark: { kind: 'dark', ...homeGate },
  home_gate: { kind: 'lit', ...homeGate },
  lantern_dark: { kind: 'dark', ...lantern },
  lantern: { kind: 'lit', ...lantern },
  burrow: { kind: 'lit', picture: 'burrow', height: 116, scale: 1.2, glow: { y: 46, size: 0.7, tint: WARM } },
  post: { kind: 'lit', picture: 'post', height: 168, tip: { x: 76, y: 140 } },
  jam_jar: { kind: 'jar', picture: 'jam_jar', height: 134 },
  chest_0: { kind: 'chest', picture: 'chest', height: 100, glow: { y: 40, size: 1.4, tint: WARM } },
  build_lock: { kind: 'site', picture: 'build_lock', height: 166 },
  tree_lock: { kind: 'site', picture: 'tree_lock', height: 136, scale: 1.3 },
  ...Object.fromEntries(HOUSES.map((number) => [`build${number}`, house(number)])),
};
