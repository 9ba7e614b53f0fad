import type { BulletLookName } from './bullets.ts';

/** The effects below "prefab/game/effect/" that have a look in effects.ts. */
export const EFFECT_NAMES = [
  'eft_hit_0',
  'eft_hit_1',
  'eft_hit_2',
  'eft_hit_3',
  'eft_pop',
  'eft_pop_boss',
  'eft_alarm',
  'eft_cast',

  'eft_summon',
  'eft_level_up',
  'eft_revive',
  'eft_dust',
  'eft_smoke',
  'eft_teleport',
  'eft_building',
  'eft_sparkle',
  'eft_confetti',
  'eft_chips_wood',
  'eft_chips_stone',
  'eft_chips_leaf',
  'eft_chips_crystal',
  'eft_camp_fire',
  'eft_magic_0',
  'eft_magic_1',
  'eft_magic_2',
  'eft_thunder',
  'bfl_fire',
  'bfl_poison',
  'bfl_blood',
  'bfl_freeze',
  'bfl_stun',
  'bfl_chill',
  'bfl_weak',
  'bfl_cracked',
  'bfl_shield',
  'bfl_mend',
  'bfl_rally',
  'bfl_hurry',
] as const;
export type EffectName = (typeof EFFECT_NAMES)[number];

/** The prefab of a bullet: its look, and the radius in px of the circle in which it hits. */
export const bulletModel = (look: BulletLookName, radius: number): string => `blt_${look}_${radius}`;

/** The same bullet in the colour of a world. */
export const inWorld = (model: string, world: number): string => model.replace('blt_', `blt_w${world}_`);

export function parseBulletModel(model: string): { look: string; radius: number; world: number } {
  const [, world = 0, look = '', radius] = /^blt_(?:w(\d+)_)?(\w+)_(\d+)$/.exec(model) ?? [];
  return { look, radius: Number(radius), world: Number(world) };
}
