import { RATE } from '../../../content/sound/kit/tones.ts';
import type { Stereo } from './mix.ts';

/** Ways of the sound between the walls, in seconds; none is a multiple of another, so that no pitch stands out. */
const WALLS = [0.0297, 0.0371, 0.0411, 0.0437, 0.0533, 0.0617, 0.0677, 0.0731];
/** Short detours that blur each sound before it enters. */
const CORNERS = [0.0053, 0.0081, 0.0127];
/** How much of the high notes the curtains leave at each pass. */
const CURTAINS = 0.55;

/** Gives back what was put in some time ago. */
class Delay {
  private readonly line: Float32Array;
  private at = 0;

  constructor(seconds: number) {
    this.line = new Float32Array(Math.round(seconds * RATE));
  }

  get last(): number {
    return this.line[this.at];
  }

  put(value: number): void {
    this.line[this.at] = value;
    this.at = this.at + 1 === this.line.length ? 0 : this.at + 1;
  }
}

/** The way into the room for one ear: no rumble, and no sharp edges. */
class Door {
  private rumble = 0;
  private readonly corners = CORNERS.map((way) => new Delay(way));

  pass(value: number): number {
    this.rumble += 0.04 * (value - this.rumble);
    let now = value - this.rumble;
    for (const corner of this.corners) {
      const before = corner.last;
      const kept = now + 0.6 * before;
      corner.put(kept);
      now = before - 0.6 * kept;
    }
    return now;
  }
}

/** The echo of a small room, silent after the given time. Going round, the end of the clip is still heard at its start. */
export function room([left, right]: Stereo, seconds: number, round: boolean): Stereo {
  const length = left.length;
  const heard: Stereo = [new Float32Array(length), new Float32Array(length)];
  const doors = [new Door(), new Door()];
  const walls = WALLS.map((way) => new Delay(way));
  const kept = WALLS.map((way) => 10 ** ((-3 * way) / seconds));
  const soft = new Float64Array(walls.length);
  const back = new Float64Array(walls.length);

  // What came before the start of a tune is its end.
  const before = round ? Math.min(length, Math.round(2 * seconds * RATE)) : 0;
  for (let i = -before; i < length; i++) {
    const at = i < 0 ? i + length : i;
    const first = doors[0].pass(left[at]);
    const second = doors[1].pass(right[at]);
    let sum = 0;
    for (let k = 0; k < walls.length; k++) {
      soft[k] += CURTAINS * (walls[k].last - soft[k]);
      back[k] = soft[k] * kept[k];
      sum += back[k];
    }
    // Each wall sends a little of everything to all others, and nothing is lost but what the curtains keep.
    const shared = (2 * sum) / walls.length;
    for (let k = 0; k < walls.length; k++) walls[k].put((k % 2 ? second : first) + back[k] - shared);
    if (i >= 0) {
      heard[0][at] = 0.5 * (back[0] - back[2] + back[4] - back[6]);
      heard[1][at] = 0.5 * (back[1] - back[3] + back[5] - back[7]);
    }
  }
  return heard;
}
