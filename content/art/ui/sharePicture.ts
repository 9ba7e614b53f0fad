/*
 * Composes one wide picture for shared links out of drawings made for the game: town buildings,
 * trees, clouds, gloobs and the logo. Everything is added from back to front, so the place of a
 * line in the sum decides what covers what, and the logo lies above all.
 */
import { groundShadow } from '../draw/materials.ts';
import type { Box } from '../draw/picture.ts';
import { at, oval, type Svg, shape } from '../draw/svg.ts';
import { bust } from '../heroes/pictures.ts';
import { oldTree, pine } from '../town/nature.ts';
import { taproom } from '../town/places.ts';
import { forge } from '../town/workshops.ts';
import { cloud } from './islands.ts';
import { logo } from './logo.ts';

/** The size that chat apps and social sites show uncut. */
export const SHARE_BOX: Box = [0, 0, 1200, 630];

/**
 * Both ends lie at the same y, and the filling goes down to 630, the height of SHARE_BOX. Drawn at
 * 480 and again at 488 in a lighter green, it leaves a dark rim of 8.
 */
const hill = (y: number, colour: string): Svg =>
  shape(`M0,${y}C260,${y - 70} 420,${y + 10} 640,${y - 20}C860,${y - 60} 1020,${y - 50} 1200,${y}V630H0Z`, colour);

/**
 * Drawn in this order, so the last one, larger and lower, stands in front. The middle square runs
 * from x 285 to 915 and holds all three positions.
 */
const FRIENDS = [
  { name: 'marrow', x: 390, y: 574, size: 1.7 },
  { name: 'sprout', x: 810, y: 574, size: 1.7 },
  { name: 'pip', x: 600, y: 596, size: 2.1 },
] as const;

/** The picture that goes with a shared invitation. Its middle also works as a square thumbnail. */
export const sharePicture = (): Svg =>
  shape('M0,0H1200V630H0Z', '#8FD6FF') +
  oval(600, 330, 520, 360, '#B4E6FF') +
  oval(600, 330, 360, 260, '#D8F3FF') +
  at(150, 110, cloud, 0, 1.1) +
  at(1050, 80, cloud, 0, 0.85) +
  hill(420, '#86CFC0') +
  at(330, 440, pine(), 0, 1.1) +
  at(880, 430, pine()) +
  hill(480, '#62A94C') +
  hill(488, '#95D561') +
  at(170, 510, forge().svg, 0, 0.95) +
  at(1030, 510, taproom().svg, 0, 0.95) +
  at(20, 620, oldTree(), 0, 1.3) +
  at(1184, 626, oldTree(), 0, 1.2) +
  FRIENDS.map(({ name, x, y, size }) => at(x, y, groundShadow(46, 12) + bust(name, 'happy'), 0, size)).join('') +
  at(600, 150, logo(), 0, 1.45);
