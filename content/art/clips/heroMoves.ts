/*
 * Assigns each hero three attack moves by name. The order is fixed: `gloobClips` reads the entries
 * as attack, skill1 and skill2. The record type demands a row for every hero name, and heroes are
 * grouped by their plain attack: swing, shoot or cast.
 */
import type { GloobName } from '../rigs.ts';
import type { MOVES } from './gloobMoves.ts';

/**
 * Only the literal keys of MOVES are allowed, so renaming a move there makes the rows that still
 * use the old name fail to compile. The import is for types alone and loads nothing at run time.
 */
export type MoveName = keyof typeof MOVES;

/** How each hero performs its plain attack and its two skills. Its clips and its script are both made from this. */
export const HERO_MOVES: Record<GloobName, readonly [attack: MoveName, skill1: MoveName, skill2: MoveName]> = {
  marrow: ['swing', 'toss', 'cheer'],
  pip: ['swing', 'spin', 'cheer'],
  burdock: ['swing', 'flurry', 'spin'],
  mossy: ['swing', 'toss', 'cheer'],
  tinker: ['swing', 'toss', 'build'],
  boltbun: ['swing', 'dash', 'spin'],
  captain_cork: ['swing', 'snipe', 'conjure'],
  sir_crumb: ['swing', 'dash', 'cheer'],
  thistle_rex: ['swing', 'spin', 'slam'],

  tilly: ['shoot', 'snipe', 'toss'],
  wick: ['shoot', 'snipe', 'barrage'],
  old_bell: ['shoot', 'snipe', 'slam'],
  fen: ['shoot', 'barrage', 'snipe'],
  plover: ['shoot', 'toss', 'conjure'],
  heron: ['shoot', 'snipe', 'conjure'],
  popper: ['shoot', 'barrage', 'toss'],
  fuse: ['shoot', 'toss', 'barrage'],
  pockets: ['shoot', 'snipe', 'build'],

  dewey: ['cast', 'conjure', 'cheer'],
  nan_ember: ['cast', 'cheer', 'conjure'],
  lullaby: ['cast', 'conjure', 'cheer'],
  sprout: ['cast', 'slam', 'cheer'],
  tansy: ['cast', 'spin', 'conjure'],
  mirelle: ['cast', 'slam', 'conjure'],
  static: ['cast', 'conjure', 'spin'],
  prism: ['cast', 'snipe', 'conjure'],
  professor_hum: ['cast', 'conjure', 'slam'],
  aurora: ['cast', 'conjure', 'cheer'],
  drip: ['cast', 'slam', 'conjure'],
};
