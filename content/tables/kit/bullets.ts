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

/** Everything that is drawn for bullets. */
type Picture =
  | 'slash'
  | 'spin'
  | 'slam'
  | 'pebble'
  | 'arrow'
  | 'drop'
  | 'splash'
  | 'glow'
  | 'flame'
  | 'steam'
  | 'wave'
  | 'ice'
  | 'spark'
  | 'note'
  | 'ring'
  | 'root'
  | 'burr'
  | 'bee'
  | 'light'
  | 'dough'
  | 'crumb'
  | 'cork'
  | 'letter'
  | 'parcel'
  | 'wax'
  | 'reed'
  | 'stone'
  | 'kernel'
  | 'butter'
  | 'rocket'
  | 'cog'
  | 'log'
  | 'soup'
  // Those of foes: the light in them is stolen.
  | 'bite'
  | 'spit'
  | 'quake'
  | 'puddle'
  | 'rock'
  | 'mark'
  | 'moss'
  | 'blade';

/** The prefab of a bullet: its picture, and the radius in px of the circle in which it hits. */
const look = (picture: Picture, radius: number) => `blt_${picture}_${radius}`;

const bullet = (
  moveType: BulletRow['moveType'],
  picture: Picture,
  radius: number,
  life: number,
  more: More,
): Bullet => {
  const { hits = 1, ...rest } = more;
  return { model: look(picture, radius), moveType, life, through: hits - 1, ...rest };
};

/** Flies straight as far as it reaches. */
export const straight = (picture: Picture, radius: number, speed: number, reach: number, more: More = {}) =>
  bullet(0, picture, radius, rounded(reach / speed), { speed, rotate: true, ...more });

/** Is thrown high and hits where it lands. */
export const lob = (picture: Picture, radius: number, seconds: number, height: number, more: More = {}) =>
  bullet(1, picture, radius, seconds, { speed: height, ...more });

/** Appears at the aim. */
export const strike = (picture: Picture, radius: number, more: More = {}) => bullet(2, picture, radius, 0.25, more);

/** Is thrown high and bounces on to the next. */
export const skip = (picture: Picture, radius: number, seconds: number, height: number, more: More = {}) =>
  bullet(3, picture, radius, seconds, { speed: height, ...more });

/** Surrounds its owner. */
export const around = (picture: Picture, radius: number, more: More = {}) => bullet(4, picture, radius, 0.3, more);

/** Flies out and comes back. */
export const boomerang = (picture: Picture, radius: number, seconds: number, reach: number, more: More = {}) =>
  bullet(5, picture, radius, seconds, { speed: rounded((4 * reach) / seconds), ...more });

/** Appears on each of its targets. */
export const onEach = (picture: Picture, radius: number, more: More = {}) => bullet(6, picture, radius, 0.25, more);

/** Appears on each opponent in reach. For heroes, who would find those of `onEach` on the whole map. */
export const onNear = (picture: Picture, radius: number, more: More = {}) => bullet(8, picture, radius, 0.05, more);

/** Follows its target. */
export const homing = (picture: Picture, radius: number, speed: number, aSpeed: number, more: More = {}) =>
  bullet(7, picture, radius, 2, { speed, aSpeed, rotate: true, ...more });

/** Flies to each of its targets and hits there. */
export const beam = (picture: Picture, radius: number, seconds: number, more: More = {}) =>
  bullet(8, picture, radius, seconds, { rotate: true, ...more });

/** Circles its owner. */
export const orbit = (picture: Picture, radius: number, seconds: number, distance: number, more: More = {}) =>
  bullet(9, picture, radius, seconds, { speed: distance, aSpeed: 240, ...more });

/** Reaches the team, its giver included, and heals by the damage of the skill. */
export const toTeam = (more: More = {}) => onEach('glow', 30, { aimType: 7, hitEff: HEAL, ...more });
/** Reaches those of the team who are hurt most. */
export const toHurt = (picture: Picture, more: More = {}) => onEach(picture, 30, { aimType: 1, hitEff: HEAL, ...more });
