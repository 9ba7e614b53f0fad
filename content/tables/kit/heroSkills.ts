import type { GloobName } from '../../art/rigs.ts';
import { Buff } from './buffs.ts';
import {
  around,
  BLOW,
  beam,
  boomerang,
  HEAL,
  homing,
  lob,
  MAGIC,
  onEach,
  onNear,
  orbit,
  PRICK,
  skip,
  straight,
  strike,
  toHurt,
  toTeam,
} from './bullets.ts';
import { FROM_HAND, type Skill } from './skills.ts';

/** One of the two skills of a hero at its first level. */
export interface HeroSkill extends Partial<Skill> {
  readonly icon: string;
  /** Percent of the attack for each hit; none for a skill that helps in another way. */
  readonly per?: number;
  /** What is fired beside it, at every level alike. */
  readonly also?: Partial<Skill>;
}

/** How far most shots fly. */
const REACH = 480;
const thrown = { shootH: FROM_HAND };

/** The first and the second skill of each hero. */
export const HERO_SKILLS: Record<Exclude<GloobName, 'drip'>, readonly [HeroSkill, HeroSkill]> = {
  marrow: [
    {
      icon: 'baguette-bread',
      per: 150,
      bullets: [straight('dough_roll', 34, 420, REACH, { hits: 4, buff: [Buff.Stun], hitEff: BLOW })],
    },
    { icon: 'hugging-face', bltNum: 4, bullets: [toTeam('group_hug', { per: 0, buff: [Buff.Shield] })] },
  ],
  pip: [
    { icon: 'spoon', per: 130, bullets: [around('ladle_spin', 110, { hits: 4, hitEff: BLOW })] },
    { icon: 'steaming-bowl', per: 150, bltNum: 3, bullets: [toHurt('warm_soup')] },
  ],
  burdock: [
    {
      icon: 'boxing-glove',
      per: 65,
      shot: 3,
      shotCD: 0.15,
      bullets: [strike('burr_jab', 60, { hits: 2, buff: [Buff.Poison], hitEff: BLOW })],
    },
    {
      icon: 'hedgehog',
      per: 70,
      bltNum: 3,
      bltAngle: 120,
      bullets: [orbit('bramble_coat', 26, 5, 95, { hits: 6, hitEff: BLOW })],
    },
  ],
  mossy: [
    { icon: 'wood', per: 190, bullets: [lob('log_drop', 80, 0.6, 140, { hits: 4, buff: [Buff.Stun], hitEff: BLOW })] },
    { icon: 'zzz', bltNum: 4, buff: [Buff.Sturdy], bullets: [toTeam('moss_nap', { per: 0, buff: [Buff.Mend] })] },
  ],
  tinker: [
    { icon: 'nut-and-bolt', per: 115, bullets: [boomerang('loose_bolt', 30, 1.2, 260, { hits: 6, hitEff: BLOW })] },
    { icon: 'robot', summons: [1] },
  ],
  boltbun: [
    {
      icon: 'running-shoe',
      per: 220,
      bullets: [strike('spring_kick', 80, { hits: 3, buff: [Buff.Lift], func: [1, Buff.WoundUp], hitEff: BLOW })],
    },
    {
      icon: 'gear',
      per: 160,
      buff: [Buff.Hurry, Buff.Big],
      bullets: [around('overwind', 120, { hits: 5, hitEff: BLOW })],
    },
  ],
  captain_cork: [
    {
      icon: 'bottle-with-popping-cork',
      per: 80,
      bltNum: 5,
      bltAngle: 10,
      ...thrown,
      bullets: [straight('cork_volley', 16, 680, REACH, { hits: 2, hitEff: PRICK })],
    },
    {
      icon: 'pirate-flag',
      per: 250,
      bltNum: 5,
      bullets: [beam('broadside', 40, 0.35, { buff: [Buff.Lift], hitEff: BLOW })],
    },
  ],
  sir_crumb: [
    {
      icon: 'bread',
      per: 190,
      bullets: [straight('toast_charge', 44, 560, 320, { hits: 5, buff: [Buff.Cracked], hitEff: BLOW })],
    },
    { icon: 'shield', bltNum: 6, bullets: [toTeam('crust_oath', { per: 0, buff: [Buff.Shield, Buff.Sturdy] })] },
  ],
  thistle_rex: [
    // Replaces the plain attack.
    {
      icon: 'cyclone',
      per: 95,
      type: 1,
      range: 100,
      countCD: 0,
      cd: 1.2,
      bullets: [around('weed_whirl', 110, { hits: 5, hitEff: BLOW })],
    },
    {
      icon: 'crown',
      per: 380,
      bullets: [strike('coronation', 160, { hits: 8, buff: [Buff.Stun], hitEff: BLOW })],
      also: { bltNum: 10, bullets: [toTeam('royal_cheer', { per: 0, buff: [Buff.Rally] })] },
    },
  ],

  tilly: [
    {
      icon: 'incoming-envelope',
      per: 180,
      bltNum: 2,
      bltAngle: 30,
      ...thrown,
      bullets: [homing('express_mail', 20, 520, 300, { hitEff: PRICK })],
    },
    { icon: 'package', per: 260, bullets: [lob('heavy_parcel', 90, 0.7, 180, { hits: 5, hitEff: BLOW })] },
  ],
  wick: [
    {
      icon: 'fire',
      per: 190,
      ...thrown,
      bullets: [straight('fire_arrow', 18, 780, REACH, { hits: 3, buff: [Buff.Burn], hitEff: PRICK })],
    },
    {
      icon: 'candle',
      per: 70,
      shot: 6,
      shotCD: 0.15,
      bullets: [strike('wax_rain', 80, { hits: 4, buff: [Buff.Burn], hitEff: MAGIC })],
    },
  ],
  old_bell: [
    {
      icon: 'bell',
      per: 140,
      bltNum: 3,
      bltAngle: 35,
      ...thrown,
      bullets: [homing('ding', 24, 460, 260, { rotate: false, buff: [Buff.Cracked], hitEff: MAGIC })],
    },
    { icon: 'loudspeaker', per: 300, bullets: [around('dong', 220, { hits: 12, buff: [Buff.Stun], hitEff: MAGIC })] },
  ],
  fen: [
    {
      icon: 'sheaf-of-rice',
      per: 115,
      bltNum: 3,
      bltAngle: 12,
      ...thrown,
      bullets: [straight('triple_reed', 14, 760, REACH, { hitEff: PRICK })],
    },
    {
      icon: 'frog',
      per: 240,
      ...thrown,
      bullets: [straight('marsh_dart', 18, 820, REACH, { hits: 3, buff: [Buff.Poison], hitEff: PRICK })],
    },
  ],
  plover: [
    { icon: 'rock', per: 170, bullets: [skip('skipping_stone', 30, 0.5, 90, { hits: 4, hitEff: BLOW })] },
    {
      icon: 'water-wave',
      per: 230,
      bltNum: 3,
      buff: [Buff.Keen],
      bullets: [onNear('tide_count', 40, { hitEff: MAGIC })],
    },
  ],
  heron: [
    { icon: 'eye', per: 230, ...thrown, bullets: [straight('long_look', 18, 900, 620, { hits: 6, hitEff: PRICK })] },
    { icon: 'ice', per: 240, bltNum: 4, bullets: [onNear('still_water', 40, { buff: [Buff.Freeze], hitEff: MAGIC })] },
  ],
  popper: [
    {
      icon: 'popcorn',
      per: 85,
      shot: 4,
      shotCD: 0.12,
      ...thrown,
      bullets: [straight('pop_pop_pop', 14, 760, REACH, { hitEff: PRICK })],
    },
    { icon: 'butter', per: 230, bullets: [lob('butter_bomb', 90, 0.7, 160, { hits: 5, hitEff: BLOW })] },
  ],
  fuse: [
    {
      icon: 'sparkler',
      per: 110,
      ...thrown,
      bullets: [boomerang('sparkler', 30, 1.2, 320, { hits: 6, buff: [Buff.Burn], hitEff: MAGIC })],
    },
    {
      icon: 'firecracker',
      per: 120,
      shot: 3,
      shotCD: 0.25,
      bullets: [lob('three_one', 80, 0.6, 200, { rotate: true, hits: 4, buff: [Buff.Burn], hitEff: MAGIC })],
    },
  ],
  pockets: [
    {
      icon: 'magnet',
      per: 95,
      bltNum: 4,
      bltAngle: 25,
      ...thrown,
      bullets: [homing('seeker_bees', 16, 480, 320, { rotate: false, hitEff: PRICK })],
    },
    { icon: 'bellhop-bell', summons: [2] },
  ],

  dewey: [
    {
      icon: 'teapot',
      per: 75,
      shot: 2,
      shotCD: 0.4,
      bullets: [strike('kettle_cloud', 80, { hits: 4, hitEff: MAGIC })],
    },
    { icon: 'hot-beverage', per: 130, bltNum: 4, bullets: [toHurt('warm_front')] },
  ],
  nan_ember: [
    { icon: 'teacup-without-handle', per: 140, bltNum: 3, bullets: [toHurt('tea_round')] },
    {
      icon: 'heart-on-fire',
      per: 200,
      cd: 25,
      aimType: 3,
      bullets: [onEach('up_you_get', 30, { aimType: 3, hitEff: HEAL })],
    },
  ],
  lullaby: [
    {
      icon: 'musical-notes',
      per: 130,
      bltNum: 3,
      bullets: [onNear('hush_a_bye', 36, { buff: [Buff.Stun], hitEff: MAGIC })],
    },
    { icon: 'bed', bltNum: 5, bullets: [toTeam('big_blanket', { per: 0, buff: [Buff.Shield] })] },
  ],
  sprout: [
    {
      icon: 'seedling',
      per: 130,
      bullets: [strike('root_tickle', 80, { hits: 4, buff: [Buff.Poison], hitEff: MAGIC })],
    },
    { icon: 'leafy-green', bltNum: 5, bullets: [toTeam('green_gulp', { per: 0, buff: [Buff.Mend] })] },
  ],
  tansy: [
    {
      icon: 'honeybee',
      per: 55,
      bltNum: 4,
      bltAngle: 90,
      bullets: [orbit('bee_line', 24, 5, 120, { hits: 5, buff: [Buff.Sting], hitEff: PRICK })],
    },
    {
      icon: 'honey-pot',
      per: 130,
      bltNum: 6,
      bltAngle: 30,
      ...thrown,
      bullets: [homing('polite_swarm', 16, 440, 300, { rotate: false, buff: [Buff.Poison], hitEff: PRICK })],
    },
  ],
  mirelle: [
    { icon: 'droplet', per: 140, bullets: [around('ripple', 130, { hits: 6, buff: [Buff.Chill], hitEff: MAGIC })] },
    { icon: 'mirror', summons: [3] },
  ],
  static: [
    { icon: 'high-voltage', per: 150, bltNum: 3, bullets: [onNear('zap', 36, { hitEff: MAGIC })] },
    {
      icon: 'cloud-with-lightning',
      per: 70,
      shot: 4,
      shotCD: 0.2,
      bullets: [strike('carpet_storm', 80, { hits: 4, hitEff: MAGIC })],
    },
  ],
  prism: [
    {
      icon: 'sparkles',
      per: 75,
      bltNum: 5,
      bltAngle: 9,
      ...thrown,
      bullets: [straight('split_light', 14, 720, REACH, { hits: 2, hitEff: MAGIC })],
    },
    {
      icon: 'rainbow',
      per: 210,
      bltNum: 6,
      bullets: [beam('full_spectrum', 40, 0.25, { buff: [Buff.Cracked], hitEff: MAGIC })],
    },
  ],
  professor_hum: [
    {
      icon: 'musical-note',
      per: 140,
      bltNum: 4,
      bltAngle: 30,
      ...thrown,
      bullets: [homing('resonance', 24, 460, 280, { hitEff: MAGIC })],
    },
    {
      icon: 'graduation-cap',
      per: 150,
      shot: 3,
      shotCD: 0.3,
      bullets: [strike('grand_theory', 130, { hits: 8, buff: [Buff.Weak, Buff.Cracked], hitEff: MAGIC })],
    },
  ],
  aurora: [
    { icon: 'sunrise', per: 150, bltNum: 5, bullets: [onNear('daybreak', 40, { buff: [Buff.Burn], hitEff: MAGIC })] },
    { icon: 'sun', per: 120, bltNum: 9, bullets: [toTeam('new_morning', { buff: [Buff.Clean, Buff.Rally] })] },
  ],
};
