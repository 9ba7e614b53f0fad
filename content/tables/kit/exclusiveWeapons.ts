import { GD } from '../../../src/base/define/GD.ts';
import { GLOOBS } from '../../art/rigs.ts';
import heroes from '../HeroData.ts';
import type { HERO_SKILLS } from './heroSkills.ts';

type Model = keyof typeof HERO_SKILLS;

/** The heroes who have an exclusive weapon: the thing that they brought along. */
export const WEAPON_OWNERS = heroes.rows
  .filter(({ rare }) => rare >= GD.Rare.Purple)
  .map(({ id, type, rare, model }) => ({
    id,
    type,
    rare,
    model: model as Model,
    weapon: GLOOBS[model as Model].weapon,
  }));
export type WeaponOwner = (typeof WEAPON_OWNERS)[number];

export const weaponSkillId = (hero: number, place: number) => 10 * hero + place;
