import { type Easing, type EasingName, easings } from '../tween/easings.ts';

/** What a clip can move. Place and angle are added to those at rest, scales multiply them, opacity replaces it. */
export type Movement = 'x' | 'y' | 'angle' | 'scaleX' | 'scaleY' | 'opacity';

/** Second, value there, and how the value gets there from the one before; "sineInOut" unless told. */
export type Key = readonly [second: number, value: number, easing?: EasingName];

/** A picture of the node's sprite, shown from that second on. */
export type FrameKey = readonly [second: number, frame: string];

/** What a clip does to one node. */
export type Track = { readonly [movement in Movement]?: readonly Key[] } & { readonly frame?: readonly FrameKey[] };

/** Moves the nodes below its player; they are named by their path, the player's own node by "". */
export interface Clip {
  readonly seconds: number;
  readonly tracks: Readonly<Record<string, Track>>;
}

/** The values of one movement over time, ready to be read many times a second. */
export class Curve {
  private readonly seconds: number[];
  private readonly values: number[];
  private readonly ways: Easing[];
  private at = 0;

  constructor(keys: readonly Key[]) {
    this.seconds = keys.map(([second]) => second);
    this.values = keys.map(([, value]) => value);
    this.ways = keys.map(([, , easing = 'sineInOut']) => easings[easing]);
  }

  /** The value at a second; before the first key and after the last one theirs. */
  read(second: number): number {
    const { seconds, values } = this;
    const last = seconds.length - 1;
    if (second >= seconds[last]) return values[last];
    // Reading goes forward, so the next key is nearly always the same or the next one.
    let next = second < seconds[this.at] ? 0 : this.at;
    while (seconds[next] <= second) next++;
    this.at = Math.max(0, next - 1);
    if (next === 0) return values[0];
    const from = values[next - 1];
    const share = (second - seconds[next - 1]) / (seconds[next] - seconds[next - 1]);
    return from + (values[next] - from) * this.ways[next](share);
  }
}
