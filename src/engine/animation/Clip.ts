import { type Easing, type EasingName, easings } from '../tween/easings.ts';

/** What a clip can move. Place and angle are added to those at rest, scales multiply them, opacity replaces it. */
export type Movement = 'x' | 'y' | 'angle' | 'scaleX' | 'scaleY' | 'opacity';

/** Second, value there, and how the value gets there from the one before; "sineInOut" unless told. */
export type Key = readonly [second: number, value: number, easing?: EasingName];

/** A picture of the node's sprite, shown from that second on. */
export type FrameKey = readonly [second: number, frame: string];

/** What a clip does to one node. */
type Track = { readonly [movement in Movement]?: readonly Key[] } & { readonly frame?: readonly FrameKey[] };

/** Moves the nodes below its player; they are named by their path, the player's own node by "". */
export interface Clip {
  readonly seconds: number;
  readonly tracks: Readonly<Record<string, Track>>;
}

/** One movement of one node over time, ready to be read many times a second. */
export class Curve {
  /** Second and value of each key, side by side. */
  private readonly keys: number[];
  private readonly ways: Easing[];

  constructor(
    readonly path: string,
    readonly movement: Movement,
    keys: readonly Key[],
  ) {
    this.keys = keys.flatMap((key) => [key[0], key[1]]);
    this.ways = keys.map(([, , easing = 'sineInOut']) => easings[easing]);
  }

  /** The value at a second; before the first key and after the last one theirs. */
  read(second: number): number {
    const { keys } = this;
    let next = 0;
    while (next < keys.length && keys[next] <= second) next += 2;
    if (next === 0) return keys[1];
    const from = keys[next - 1];
    if (next === keys.length || keys[next + 1] === from) return from;
    const share = (second - keys[next - 2]) / (keys[next] - keys[next - 2]);
    return from + (keys[next + 1] - from) * this.ways[next / 2](share);
  }
}

const knownCurves = new WeakMap<Clip, readonly Curve[]>();

/** The movements of a clip. All who play it share them, which keeps a crowd's within the processor's cache. */
export function curvesOf(clip: Clip): readonly Curve[] {
  let curves = knownCurves.get(clip);
  if (!curves) {
    curves = Object.entries(clip.tracks).flatMap(([path, { frame: _, ...movements }]) =>
      Object.entries(movements).map(([movement, keys]) => new Curve(path, movement as Movement, keys)),
    );
    knownCurves.set(clip, curves);
  }
  return curves;
}
