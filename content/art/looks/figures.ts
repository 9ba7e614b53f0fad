// Figures that many looks share.
import type { EffectPicture } from '../effects/pictures.ts';
import { WHITE } from './colours.ts';
import { type Figure, type Layer, type Placement, show, type Trail, together } from './look.ts';
import { flash, flicker, type Motion, narrow, pop, rise, spin, spread, sweep } from './motions.ts';

/** How far the feet are below the centre of a usual fighter, and the hat above it. */
export const FEET = -34;
export const HEAD = 68;

/** Circles on the ground are seen from slightly above. */
export const ON_GROUND = { y: FEET, stretch: 0.45 } as const;

/** The scale at which a picture of an area covers `radius`. */
export const covering = (radius: number): number => radius / 100;

/** A ring that spreads to `radius`. Small ones use a picture with a bolder line. */
export const ring = (radius: number, tint: number, more: Placement = {}): Figure =>
  radius < 80
    ? show('ring', { scale: radius / 48, tint, ...more }, spread)
    : show('shock', { scale: covering(radius), tint, ...more }, spread);

/** Rings, one after the other, in the given colours. */
export const ripples = (radius: number, tints: readonly number[], more: Placement = {}): Figure[] =>
  tints.map((tint, index) => ring(radius * (1 - index * 0.16), tint, { seconds: 0.4, delay: index * 0.08, ...more }));

/** A faint area of colour that spreads to `radius`. */
export const wash = (radius: number, tint: number, more: Placement = {}): Figure =>
  show('disc', { scale: covering(radius), tint, opacity: 0.3, ...more }, spread);

/** Something spilt on the ground. */
export const spill = (radius: number, tint: number, more: Placement = {}): Figure =>
  show('splat', { scale: covering(radius), tint, opacity: 0.85, seconds: 0.8, y: -16, stretch: 0.65, ...more }, pop);

export const crater = (radius: number, more: Placement = {}): Figure =>
  show('cracks', { scale: covering(radius), seconds: 0.7, y: -16, stretch: 0.65, ...more }, pop);

/** A white picture with a coloured heart: how all light is drawn. */
export const lit = (picture: EffectPicture, tint: number): Figure[] => [
  show(picture),
  show(picture, { scale: 0.62, tint }),
];

/** The star of an impact. */
export const bang = (radius: number, tint: number, more: Placement = {}): Figure =>
  together(lit('star', tint), { scale: radius / 50, seconds: 0.22, tilts: true, ...more }, flash);

export const sunburst = (radius: number, tint: number, more: Placement = {}): Figure =>
  show('rays', { scale: covering(radius), tint, seconds: 0.45, ...more }, spread, spin(30));

/** Copies of layers at equal angles around the centre; each is drawn as if it were at the right. */
export const circle = (count: number, ...layers: Layer[]): Figure[] =>
  Array.from({ length: count }, (_, index) => together(layers, { angle: (360 * index) / count }));

/** Blades of light that whirl around the centre, with whatever rides on them. */
export function whirl(radius: number, tint: number, blades: number, ...riders: Layer[]): Figure {
  const blade = together([show('swirl'), show('swirl_core', { tint })], { scale: covering(radius) });
  return together([together(circle(blades, blade, ...riders), { seconds: 0.4 }, sweep(560))], {
    stretch: 0.75,
    seconds: 0.4,
  });
}

/** A small sign above the head. */
export const emblem = (picture: EffectPicture, more: Placement = {}, ...motions: Motion[]): Figure =>
  show(picture, { y: HEAD, scale: 0.85, seconds: 0.75, ...more }, pop, rise(18), ...motions);

/** A column of light on the ground. */
export const column = (tint: number, more: Placement = {}): Figure =>
  show('column', { y: FEET, tint, seconds: 0.5, ...more }, narrow);

export const lightning = (more: Placement = {}): Figure => show('bolt', { seconds: 0.28, ...more }, flicker);

export const ribbon = (tint: number, width = 14, seconds = 0.16, picture: EffectPicture = 'ribbon'): Trail => ({
  kind: 'ribbon',
  picture,
  tint,
  size: width,
  seconds,
});

export const afterimages = (picture: EffectPicture, scale = 1, tint = WHITE): Trail => ({
  kind: 'afterimages',
  picture,
  tint,
  size: scale,
  seconds: 0.18,
});
