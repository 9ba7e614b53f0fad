// A look is a few layers of pictures and particles, as plain data; src/battle/effects/lookNodes.tsx builds its nodes.
// Unlike in drawings, y grows upward here and angles go counter-clockwise.
import type { EffectEmitterData } from '../../../src/battle/particles/EffectEmitterData.ts';
import type { battle } from '../../sound/battle.ts';
import type { EffectPicture } from '../effects/pictures.ts';
import type { Motion } from './motions.ts';

export interface Placement {
  x?: number;
  y?: number;
  angle?: number;
  scale?: number;
  /** Its height as a share of its width; below 1 it lies on the ground. */
  stretch?: number;
  tint?: number;
  /** 0 to 1. */
  opacity?: number;
  /** When it appears, and for how long; in a lasting look, when its motions run in each period. */
  delay?: number;
  seconds?: number;
  /** Turns it by a new random angle each time it shows. */
  tilts?: boolean;
}

/** One picture, or other layers, moved as a whole. */
export interface Figure extends Placement {
  kind: 'figure';
  content: EffectPicture | readonly Layer[];
  motions: readonly Motion[];
}

export interface Particles {
  kind: 'particles';
  picture: EffectPicture;
  data: EffectEmitterData;
  /** Until the last particle is gone. */
  seconds: number;
}

/** A ribbon, or afterimages, behind something that flies. */
export interface Trail {
  kind: 'ribbon' | 'afterimages';
  picture: EffectPicture;
  tint: number;
  /** The width of a ribbon; the scale of afterimages. */
  size: number;
  seconds: number;
}

export type Layer = Figure | Particles | Trail;
/** Later layers lie on top; lists in the list are spread out. */
export type Layers = readonly (Layer | readonly Layer[])[];

/** Another effect, fired at each place of one group after the other. */
export interface Barrage {
  effect: string;
  groups: readonly (readonly (readonly [x: number, y: number])[])[];
  interval: number;
  scatter: number;
}

export interface Look {
  layers: readonly Layer[];
  /** Its length, or the period of one that lasts. */
  seconds: number;
  lasts: boolean;
  barrage?: Barrage;
  sound?: keyof typeof battle;
}

export interface BulletLook {
  /** What flies. It is gone the moment the bullet is used up. */
  body?: Look;
  /** Plays to its end where the bullet appears, or where a thrown one lands: above the fighters, and below them. */
  burst?: Look;
  ground?: Look;
  /** Turns the burst in the direction of the attack. */
  aimed?: boolean;
}

/** Makes the look of a bullet that hits within `radius`; `colour` is that of a foe's world. */
export type BulletDesign = (radius: number, colour: number) => BulletLook;

/** Seconds that a figure shows unless it says otherwise. */
export const USUAL_SECONDS = 0.35;

export const show = (picture: EffectPicture, placement: Placement = {}, ...motions: Motion[]): Figure => ({
  kind: 'figure',
  content: picture,
  motions,
  ...placement,
});

export const together = (layers: Layers, placement: Placement = {}, ...motions: Motion[]): Figure => ({
  kind: 'figure',
  content: layers.flat(),
  motions,
  ...placement,
});

const endOf = (layer: Layer) =>
  layer.kind === 'figure' ? (layer.delay ?? 0) + (layer.seconds ?? USUAL_SECONDS) : layer.seconds;

/** A look that plays once. Each figure fades at the end of its time. */
export function once(...given: Layers): Look {
  const layers = given.flat();
  return { layers, seconds: Math.max(...layers.map(endOf)), lasts: false };
}

export const withSound = (sound: Look['sound'], look: Look): Look => ({ ...look, sound });

/** A look that repeats until its owner takes it away. */
export const lasting = (period: number, ...layers: Layers): Look => ({
  layers: layers.flat(),
  seconds: period,
  lasts: true,
});
