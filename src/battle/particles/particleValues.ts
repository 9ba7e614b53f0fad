import type { CurveData, EffectEmitterData, TintData } from './EffectEmitterData.ts';
import { visualRandom } from './visualRandom.ts';

const between = (min: number, max: number) => (min === max ? min : min + (max - min) * visualRandom());

/** The index of the first point after `percent`; the length of the timeline when there is none. */
function nextPoint(timeline: readonly number[], percent: number): number {
  let index = 1;
  while (index < timeline.length && timeline[index] <= percent) index++;
  return index;
}

/** One draw of a curve: its value is `start + span * getScale(percent)`. */
export class DrawnValue {
  start = 0;
  span = 0;
}

/** A random range, and a curve that leads from it to a second one. */
export class ParticleCurve {
  readonly active: boolean;
  /** Whether the value differs from moment to moment. */
  readonly changes: boolean;
  readonly independent: boolean;
  private readonly data: Required<Omit<CurveData, 'active' | 'independent'>>;

  constructor({ active = true, independent = false, ...given }: CurveData = { active: false }) {
    const { lowMin = 0, lowMax = 0, highMin = 0, highMax = 0, relative = false, scaling = [1], timeline = [0] } = given;
    this.data = { lowMin, lowMax, highMin, highMax, relative, scaling, timeline };
    this.active = active;
    this.independent = independent;
    this.changes = active && timeline.length > 1;
  }

  newLowValue(): number {
    return between(this.data.lowMin, this.data.lowMax);
  }

  newHighValue(): number {
    return between(this.data.highMin, this.data.highMax);
  }

  getScale(percent: number): number {
    const { scaling, timeline } = this.data;
    const next = nextPoint(timeline, percent);
    if (next >= timeline.length) return scaling[scaling.length - 1];
    const share = (percent - timeline[next - 1]) / (timeline[next] - timeline[next - 1]);
    return scaling[next - 1] + (scaling[next] - scaling[next - 1]) * share;
  }

  draw(into: DrawnValue): void {
    into.start = this.newLowValue();
    into.span = this.newHighValue() - (this.data.relative ? 0 : into.start);
  }

  /** Draws whole numbers. */
  drawWhole(into: DrawnValue, start = Math.floor(this.newLowValue())): void {
    into.start = start;
    into.span = Math.floor(this.newHighValue()) - (this.data.relative ? 0 : start);
  }

  read({ start, span }: DrawnValue, percent: number): number {
    return start + span * this.getScale(percent);
  }
}

/** A share from 0 to 1 as a byte. */
export const toByte = (share: number): number => Math.max(0, Math.min(255, Math.floor(255 * share)));

/** A colour gradient. */
export class ParticleTint {
  readonly changes: boolean;
  private readonly colors: readonly number[];
  private readonly timeline: readonly number[];

  constructor({ colors = [1, 1, 1], timeline = [0] }: TintData = {}) {
    this.colors = colors;
    this.timeline = timeline;
    this.changes = timeline.length > 1;
  }

  /** The colour as meshes keep it: red in the lowest byte, blue in the third. */
  getColor(percent: number): number {
    const { colors, timeline } = this;
    const next = nextPoint(timeline, percent);
    const from = next - 1;
    const to = Math.min(next, timeline.length - 1);
    const share = to === from ? 0 : (percent - timeline[from]) / (timeline[to] - timeline[from]);
    let packed = 0;
    for (let channel = 0; channel < 3; channel++) {
      const start = colors[from * 3 + channel];
      packed |= toByte(start + (colors[to * 3 + channel] - start) * share) << (channel * 8);
    }
    return packed;
  }
}

function readSettings(data: EffectEmitterData) {
  const { shape = 'point', edges = false, side = 'both' } = data.spawnShape ?? {};
  const { options = { additive: true } } = data;
  const { attached = false, continuous = false, aligned = false, additive = false, spriteMode = 'single' } = options;
  return {
    minParticleCount: data.count.min,
    maxParticleCount: data.count.max,
    delay: new ParticleCurve(data.delay),
    duration: new ParticleCurve(data.duration),
    emission: new ParticleCurve(data.emission),
    life: new ParticleCurve(data.life),
    lifeOffset: new ParticleCurve(data.lifeOffset),
    xOffset: new ParticleCurve(data.xOffset),
    yOffset: new ParticleCurve(data.yOffset),
    spawnShape: { shape, edges, side },
    spawnWidth: new ParticleCurve(data.spawnWidth),
    spawnHeight: new ParticleCurve(data.spawnHeight),
    xScale: new ParticleCurve(data.xScale),
    yScale: new ParticleCurve(data.yScale),
    velocity: new ParticleCurve(data.velocity),
    angle: new ParticleCurve(data.angle),
    rotation: new ParticleCurve(data.rotation),
    wind: new ParticleCurve(data.wind),
    gravity: new ParticleCurve(data.gravity),
    tint: new ParticleTint(data.tint),
    // Its high value is never relative.
    transparency: new ParticleCurve({ ...data.transparency, relative: false }),
    attached,
    continuous,
    aligned,
    additive,
    spriteMode,
  };
}

/** An emitter's data with all defaults filled in. It never changes, so all instances of an effect share it. */
export type EmitterSettings = Readonly<ReturnType<typeof readSettings>>;

const settingsByData = new WeakMap<EffectEmitterData, EmitterSettings>();

export function settingsOf(data: EffectEmitterData): EmitterSettings {
  const settings = settingsByData.get(data) ?? readSettings(data);
  settingsByData.set(data, settings);
  return settings;
}
