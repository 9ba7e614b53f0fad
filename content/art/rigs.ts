/**
 * Characters as parts: which pictures a character is made of, where their joints lie and what carries them.
 * Only data, so that the game can read it without the drawings. Lengths are units from the feet point, y up; every
 * character faces right. The joint of a part is the anchor of its picture.
 */

export interface RigPart {
  /** Name of the part's node. */
  name: string;
  /** Picture in the bundle "game". */
  frame: string;
  x: number;
  y: number;
  /** How far the part is turned at rest, counter-clockwise in degrees. */
  angle: number;
  /** The part that this one moves, turns and squashes with. */
  on?: string;
  scale?: number;
}

/** Parts in the order they are drawn, the farthest first. */
export type Rig = readonly RigPart[];

/** Faces of a gloob: frames "texture/role/gloob/eyes_" + mood. */
export const MOODS = ['open', 'blink', 'fight', 'hurt', 'happy'] as const;
export type Mood = (typeof MOODS)[number];
export const faceFrame = (mood: Mood) => `texture/role/gloob/eyes_${mood}`;

/** The picture of anything a gloob can hold, by the name that gear rows give it. */
export const weaponFrame = (weapon: string) => `texture/game/hero/${weapon}`;

interface GloobLook {
  /** Number of the hero in the design tables. */
  id: number;
  /** Colour of the jelly. */
  jelly: 'honey' | 'sky' | 'coral' | 'teal' | 'violet' | 'leaf' | 'pink' | 'dawn';
  /** What the hero brought along; the exclusive weapon where there is one. */
  weapon: string;
  /** How far the weapon leans forward, in degrees. */
  lean?: number;
  /** Where the right hand is held. */
  hand?: readonly [x: number, y: number];
}

/** Every hero by the name of its model. */
export const GLOOBS = {
  marrow: { id: 0, jelly: 'honey', weapon: 'rolling_pin', lean: 16, hand: [46, 21] },
  pip: { id: 10, jelly: 'coral', weapon: 'soup_ladle', lean: 14, hand: [47, 22] },
  burdock: { id: 20, jelly: 'pink', weapon: 'burr_mitts', lean: 30, hand: [46, 22] },
  mossy: { id: 30, jelly: 'teal', weapon: 'log_shield', lean: 6, hand: [57, 20] },
  tinker: { id: 40, jelly: 'sky', weapon: 'wrench', lean: 18, hand: [46, 22] },
  boltbun: { id: 50, jelly: 'violet', weapon: 'spring_boots', lean: 22, hand: [47, 22] },
  captain_cork: { id: 60, jelly: 'teal', weapon: 'cork_sabre', lean: 14, hand: [47, 22] },
  tilly: { id: 70, jelly: 'teal', weapon: 'letter_sling', lean: 14, hand: [50, 20] },
  wick: { id: 80, jelly: 'violet', weapon: 'taper_bow', lean: 4, hand: [50, 32] },
  old_bell: { id: 90, jelly: 'sky', weapon: 'bell_cannon', lean: 0, hand: [51, 24] },
  fen: { id: 100, jelly: 'leaf', weapon: 'reed_pipe', lean: 0, hand: [44, 26] },
  plover: { id: 110, jelly: 'sky', weapon: 'skipping_stones', lean: 14, hand: [48, 20] },
  heron: { id: 120, jelly: 'pink', weapon: 'long_bow', lean: 4, hand: [50, 34] },
  sir_crumb: { id: 130, jelly: 'coral', weapon: 'butter_lance', lean: 12, hand: [48, 22] },
  popper: { id: 140, jelly: 'honey', weapon: 'popcorn_pan', lean: 18, hand: [48, 20] },
  fuse: { id: 150, jelly: 'coral', weapon: 'firework_tube', lean: 0, hand: [49, 25] },
  pockets: { id: 160, jelly: 'leaf', weapon: 'seeker_box', lean: 4, hand: [50, 22] },
  dewey: { id: 170, jelly: 'sky', weapon: 'kettle_wand', lean: 10, hand: [47, 20] },
  nan_ember: { id: 180, jelly: 'honey', weapon: 'knitting_needles', lean: 8, hand: [50, 20] },
  lullaby: { id: 190, jelly: 'pink', weapon: 'night_cap_wand', lean: 26, hand: [54, 18] },
  sprout: { id: 200, jelly: 'leaf', weapon: 'twig_staff', lean: 8, hand: [47, 22] },
  tansy: { id: 210, jelly: 'pink', weapon: 'honey_dipper', lean: 8, hand: [49, 22] },
  mirelle: { id: 220, jelly: 'violet', weapon: 'mirror_shard', lean: 10, hand: [48, 22] },
  thistle_rex: { id: 230, jelly: 'leaf', weapon: 'thistle_mace', lean: 32, hand: [52, 20] },
  static: { id: 240, jelly: 'honey', weapon: 'wool_rod', lean: 10, hand: [49, 22] },
  prism: { id: 250, jelly: 'teal', weapon: 'glass_top', lean: 10, hand: [48, 22] },
  professor_hum: { id: 260, jelly: 'violet', weapon: 'tuning_fork', lean: 16, hand: [54, 20] },
  aurora: { id: 830, jelly: 'dawn', weapon: 'dawn_ribbon', lean: 6, hand: [48, 22] },
  drip: { id: 300, jelly: 'sky', weapon: 'mirror_shard', lean: 10, hand: [48, 22] },
} as const satisfies Record<string, GloobLook>;
export type GloobName = keyof typeof GLOOBS;

/** Every gloob has this body; only colour, hat and weapon change. */
export function gloobRig(name: GloobName): Rig {
  const { jelly, weapon, lean = 12, hand = [45, 22] }: GloobLook = GLOOBS[name];
  const [handX, handY] = hand;
  const part = (part: string, frame: string, x: number, y: number, on?: string, angle = 0): RigPart => ({
    name: part,
    frame,
    x,
    y,
    angle,
    on,
  });
  return [
    part('shadow', 'texture/role/gloob/shadow', 0, 0),
    part('hand_l', `texture/role/gloob/hand_${jelly}`, -43, 21),
    part('body', `texture/role/gloob/body_${jelly}`, 0, 0),
    part('eyes', faceFrame('open'), 6, 33, 'body'),
    part('hat', `texture/role/${name}/hat`, 0, 59, 'body'),
    part('weapon', weaponFrame(weapon), handX, handY, 'hand_r', -lean),
    part('hand_r', `texture/role/gloob/hand_${jelly}`, handX, handY),
  ];
}
