import type { BulletLookName } from '../../art/looks/bullets.ts';
import { bulletModel } from '../../art/looks/names.ts';
import { rounded } from './rounded.ts';
import type { RowOf } from './table.ts';

type BulletRow = RowOf<'BulletData'>;

/** A bullet with the one that it drops on its way. */
export type Bullet = Omit<BulletRow, 'id' | 'subId'> & { readonly drops?: Bullet };
type More = Partial<Omit<Bullet, 'through'>> & {
  /** How many fighters it can hit; none for one that only carries or marks something. */
  hits?: number;
};

/** What is shown on who is hit. */
export const [BLOW, PRICK, MAGIC, HEAL] = ['eft_hit_0', 'eft_hit_1', 'eft_hit_2', 'eft_hit_3'];

const bullet = (
  moveType: BulletRow['moveType'],
  look: BulletLookName,
  radius: number,
  life: number,
  more: More,
): Bullet => {
  const { hits = 1, ...rest } = more;
  return { model: bulletModel(look, radius), moveType, life, through: hits - 1, ...rest };
};

/** Flies straight as far as it reaches. */
export const straight = (look: BulletLookName, radius: number, speed: number, reach: number, more: More = {}) =>
  bullet(0, look, radius, rounded(reach / speed), { speed, rotate: true, ...more });

/** Is thrown high and hits where it lands. */
export const lob = (look: BulletLookName, radius: number, seconds: number, height: number, more: More = {}) =>
  bullet(1, look, radius, seconds, { speed: height, ...more });

/** Appears at the aim. */
export const strike = (look: BulletLookName, radius: number, more: More = {}) => bullet(2, look, radius, 0.25, more);

/** Is thrown high and bounces, mostly on the same one. */
export const skip = (look: BulletLookName, radius: number, seconds: number, height: number, more: More = {}) =>
  bullet(3, look, radius, seconds, { speed: height, ...more });

/** Surrounds its owner. */
export const around = (look: BulletLookName, radius: number, more: More = {}) => bullet(4, look, radius, 0.3, more);

/** Flies out and comes back. */
export const boomerang = (look: BulletLookName, radius: number, seconds: number, reach: number, more: More = {}) =>
  bullet(5, look, radius, seconds, { speed: rounded((4 * reach) / seconds), ...more });

/** Appears on each of its targets. */
export const onEach = (look: BulletLookName, radius: number, more: More = {}) => bullet(6, look, radius, 0.25, more);

/** Appears on each opponent in reach. For heroes, who would find those of `onEach` on the whole map. */
export const onNear = (look: BulletLookName, radius: number, more: More = {}) => bullet(8, look, radius, 0.05, more);

/** Follows its target. */
export const homing = (look: BulletLookName, radius: number, speed: number, aSpeed: number, more: More = {}) =>
  bullet(7, look, radius, 2, { speed, aSpeed, rotate: true, ...more });

/** Flies to each of its targets and hits there. */
export const beam = (look: BulletLookName, radius: number, seconds: number, more: More = {}) =>
  bullet(8, look, radius, seconds, { rotate: true, ...more });

/** Circles its owner. */
export const orbit = (look: BulletLookName, radius: number, seconds: number, distance: number, more: More = {}) =>
  bullet(9, look, radius, seconds, { speed: distance, aSpeed: 240, ...more });

/** Reaches the team, its giver included, and heals by the damage of the skill. */
export const toTeam = (look: BulletLookName, more: More = {}) =>
  onEach(look, 30, { aimType: 7, hitEff: HEAL, ...more });
/** Reaches those of the team who are hurt most. */
export const toHurt = (look: BulletLookName, more: More = {}) =>
  onEach(look, 30, { aimType: 1, hitEff: HEAL, ...more });
