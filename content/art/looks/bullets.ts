import { ALLY_BULLETS } from './allyBullets.ts';
import { FOE_BULLETS } from './foeBullets.ts';
import { HERO_BULLETS } from './heroBullets.ts';

/** Every look that a row of `BulletData` can name. */
export const BULLET_DESIGNS = { ...HERO_BULLETS, ...ALLY_BULLETS, ...FOE_BULLETS };
export type BulletLookName = keyof typeof BULLET_DESIGNS;
