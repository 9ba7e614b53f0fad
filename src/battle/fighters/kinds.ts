// Type guards for code that the fighters' classes import, and that therefore cannot import them for `instanceof`.
import type { Enemy } from '../enemies/Enemy.ts';
import type { Hero } from '../heroes/Hero.ts';
import type { Role } from './Role.ts';

export const isHero = (role: Role | null): role is Hero => role?.kind === 'hero';

export const isEnemy = (role: Role | null): role is Enemy => role?.kind === 'enemy';
