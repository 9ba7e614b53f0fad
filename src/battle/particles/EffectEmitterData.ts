// The data of a particle effect. Times are in milliseconds, angles in degrees, lengths in the emitter node's units.

interface RangeData {
  /** On unless it says otherwise. */
  active?: boolean;
  lowMin?: number;
  lowMax?: number;
}

/** A value that goes from a low to a high draw, by the shares in `scaling` at the moments (0 to 1) in `timeline`. */
export interface CurveData extends RangeData {
  highMin?: number;
  highMax?: number;
  /** The high value is added to the low one. */
  relative?: boolean;
  scaling?: readonly number[];
  timeline?: readonly number[];
  /** For `life` and `lifeOffset`: drawn for each particle instead of once in a cycle. */
  independent?: boolean;
}

export interface TintData {
  /** Red, green and blue (0 to 1) for each moment of the timeline. */
  colors?: readonly number[];
  timeline?: readonly number[];
}

interface SpawnShapeData {
  shape?: 'point' | 'line' | 'square' | 'ellipse';
  /** Particles start on the outline of an ellipse and fly outward. */
  edges?: boolean;
  side?: 'both' | 'top' | 'bottom';
}

type SpriteMode = 'single' | 'random' | 'animated';

interface EmitterOptions {
  /** Particles move with the effect's node. */
  attached?: boolean;
  /** A new cycle begins when one ends. */
  continuous?: boolean;
  /** Particles are turned in their direction of motion. */
  aligned?: boolean;
  additive?: boolean;
  spriteMode?: SpriteMode;
}

type CurveName =
  | 'delay'
  | 'duration'
  /** Particles per second. */
  | 'emission'
  | 'life'
  /** The part of its life that a particle skips at birth. */
  | 'lifeOffset'
  | 'xOffset'
  | 'yOffset'
  | 'spawnWidth'
  | 'spawnHeight'
  /** The drawn width and height; without `yScale` the picture keeps its proportions. */
  | 'xScale'
  | 'yScale'
  /** Without it nothing moves, not even by wind and gravity. */
  | 'velocity'
  | 'angle'
  | 'rotation'
  /** Units per second that are added on x and on y. */
  | 'wind'
  | 'gravity'
  /** Opacity, 0 to 1. */
  | 'transparency';

/** One emitter. A value that is left out is inactive. */
export interface EffectEmitterData extends Partial<Record<CurveName, CurveData>> {
  name?: string;
  /** How many particles are kept alive at least, and how many there can be. */
  count: { min: number; max: number };
  spawnShape?: SpawnShapeData;
  tint?: TintData;
  options?: EmitterOptions;
}
