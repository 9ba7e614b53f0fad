/*
 * Checks the particle components by their visible results. Each test starts the engine on a test
 * platform, builds components into its scene and steps it in frames of 1/60 second. Results are
 * read as counts of live particles, their positions, or rounded mesh corners. Ranges with equal
 * ends keep chance out of the expected numbers, so these can be worked out by hand.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { SpriteFrame } from '../../engine/assets/SpriteFrame.ts';
import { at, type Child, engine, instantiate, type Node, startEngine } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { MESH_WORDS } from '../../engine/render/Mesh.ts';
import { Texture } from '../../engine/render/Texture.ts';
import type { CurveData, EffectEmitterData } from './EffectEmitterData.ts';
import { GMotionStreak } from './GMotionStreak.ts';
import { ParticleEffect } from './ParticleEffect.ts';
import { ParticleEmitter } from './ParticleEmitter.ts';
import type { ParticleSprite } from './ParticleSprite.ts';
import { ParticleCurve, ParticleTint } from './particleValues.ts';
import { ShadowEffect } from './ShadowEffect.ts';

const FRAME = new SpriteFrame('spark', new Texture(20, 10).whole, 20, 10);

const add = (tree: Child): Node => engine.scene.addChild(instantiate(tree));
const STEP = 1 / 60;
/**
 * Rounds to whole steps: 0.11 seconds are 6.6 steps, so 7 are run.
 */
const play = (seconds: number): void => {
  for (let left = Math.round(seconds / STEP); left > 0; left--) engine.step(STEP);
};
/**
 * With equal ends no random number is drawn and the span is 0, so the curve reads the same value
 * throughout.
 */
const fixed = (value: number): CurveData => ({ lowMin: value, lowMax: value, highMin: value, highMax: value });

/** The corners that a component draws now, as x, y, x, y, … */
function corners({ picture, mesh }: ParticleSprite): number[] {
  if (!picture.refresh()) return [];
  // Each corner takes `MESH_WORDS` entries and begins with its place. Adding 0 after rounding
  // turns -0 into 0, which `toEqual` tells apart.
  return Array.from({ length: mesh.used }, (_, corner) => corner * MESH_WORDS)
    .flatMap((at) => [mesh.floats[at], mesh.floats[at + 1]])
    .map((value) => Math.round(value) + 0);
}

/**
 * Unless `data` says otherwise, particles live 500 ms and are 20 wide, and without a duration just
 * one is emitted.
 */
function emit(data: Partial<EffectEmitterData>, options: { destroyOnFinished?: boolean } = {}) {
  const node = add(
    <node>
      <ParticleEffect
        data={[{ count: { min: 0, max: 20 }, life: fixed(500), xScale: fixed(20), ...data }]}
        {...options}
      />
      <node>
        <ParticleEmitter spriteFrame={FRAME} />
      </node>
    </node>,
  );
  const emitter = node.getComponentInChildren(ParticleEmitter)!;
  return { node, emitter, live: () => emitter.particles.filter(({ active }) => active) };
}

beforeEach(() => {
  startEngine(createTestPlatform());
});

// At 0.65 the percent is halfway from 0.5 to 0.8, so the value is halfway from 4 to 1. After the
// last point its value stays.
it.each([
  [0, 0],
  [0.25, 2],
  [0.5, 4],
  [0.65, 2.5],
  [1, 1],
])('a curve at %f reads %f', (percent, value) => {
  expect(new ParticleCurve({ timeline: [0, 0.5, 0.8], scaling: [0, 4, 1] }).getScale(percent)).toBeCloseTo(value);
});

it('blends a gradient channel by channel and keeps its last colour', () => {
  const tint = new ParticleTint({ timeline: [0, 0.5], colors: [1, 0, 0, 0, 0, 1] });
  expect([0, 0.25, 0.9].map((percent) => tint.getColor(percent))).toEqual([0x0000ff, 0x7f007f, 0xff0000]);
});

describe('an emitter', () => {
  // At a rate of 5 the first update gives one particle, and 200 and 400 ms give one more each,
  // hence 3 at 0.45 seconds. An offset of 900 is cut to 499 of the 500 ms of life, so the particle
  // ends in the next step.
  it.each<[string, Partial<EffectEmitterData>, seconds: number, alive: number]>([
    ['emits one particle when it has no duration', { emission: fixed(100) }, 0.2, 1],
    ['waits for its delay', { delay: fixed(300) }, 0.25, 0],
    ['emits after its delay, also without a duration', { delay: fixed(300) }, 0.35, 1],
    ['ignores an inactive delay', { delay: { ...fixed(300), active: false } }, STEP, 1],
    ['emits at its rate', { duration: fixed(1000), emission: fixed(5) }, 0.45, 3],
    ['keeps its minimum alive', { duration: fixed(2000), count: { min: 2, max: 5 } }, 1.3, 2],
    ['stops at its maximum', { duration: fixed(1000), emission: fixed(200), count: { min: 2, max: 5 } }, 0.3, 5],
    ['leaves a particle that skips its whole life one step', { lifeOffset: fixed(900) }, STEP, 1],
    ['ends that particle in the next step', { lifeOffset: fixed(900) }, 2 * STEP, 0],
  ])('%s', (_, data, seconds, alive) => {
    const { emitter, live } = emit(data);
    play(seconds);
    expect([emitter.activeCount, live().length]).toEqual([alive, alive]);
  });

  it('waits while the clock of the game stands still', () => {
    const { emitter } = emit({});
    engine.step(0);
    expect(emitter.activeCount).toBe(0);
    engine.step(STEP);
    expect(emitter.activeCount).toBe(1);
  });

  // The particle is born in the first of 7 steps and moves in the other 6, for 0.1 seconds: x is
  // 50 * 0.1 = 5 and y is (100 - 20) * 0.1 = 8.
  it.each([
    ['moves by velocity, wind and gravity', fixed(100), [5, 8]],
    ['stands still without a velocity', undefined, [0, 0]],
  ])('%s', (_, velocity, place) => {
    const { live } = emit({ velocity, angle: fixed(90), wind: fixed(50), gravity: fixed(-20) });
    play(0.11);
    expect([live()[0].x, live()[0].y].map(Math.round)).toEqual(place);
  });

  it('sends particles outward from the outline of an ellipse', () => {
    const size = {
      spawnWidth: fixed(40),
      spawnHeight: fixed(40),
      spawnShape: { shape: 'ellipse', edges: true },
    } as const;
    // A duration of 1 ms lets the first step get as far as filling up the minimum of 6. Each
    // particle starts 20 from the centre and flies 100 * 0.1 = 10 further.
    const { live } = emit({ ...size, duration: fixed(1), count: { min: 6, max: 6 }, velocity: fixed(100) });
    play(0.11);
    expect(live().map(({ x, y }) => Math.round(Math.hypot(x, y)))).toEqual([30, 30, 30, 30, 30, 30]);
  });

  it('draws a turned particle in the proportions of its picture', () => {
    const { emitter } = emit({ rotation: fixed(90) });
    expect(corners(emitter)).toEqual([]);
    play(STEP);
    expect(corners(emitter)).toEqual([5, -10, 5, 10, -5, -10, -5, 10]);
    play(0.6);
    expect(corners(emitter)).toEqual([]);
  });
});

describe('a particle effect', () => {
  it.each([
    [false, -25],
    [true, 0],
  ])('with attached = %s has its particle at %i after it moved', (attached, x) => {
    const { node, live } = emit({ options: { attached } });
    play(STEP);
    // The scale is set first because the shift divides by it at the time of the move.
    node.scale = 2;
    node.x = 50;
    expect(live()[0].x).toBe(x);
  });

  it.each([
    [false, false],
    [true, true],
  ])('with continuous = %s is still there after its particles: %s', (continuous, isThere) => {
    const { node } = emit(
      { duration: fixed(100), emission: fixed(10), options: { continuous } },
      { destroyOnFinished: true },
    );
    play(0.4);
    expect(node.isValid).toBe(true);
    play(1);
    expect(node.isValid).toBe(isThere);
  });

  it('plays again when its node is used again', () => {
    const { node, emitter } = emit({ duration: fixed(1), count: { min: 3, max: 3 } });
    play(1);
    expect(emitter.activeCount).toBe(0);
    node.active = false;
    node.active = true;
    play(STEP);
    expect(emitter.activeCount).toBe(3);
  });
});

describe('afterimages', () => {
  const trail = () => {
    const node = add(
      <node x={100} scaleX={-1}>
        <node x={10}>
          <ShadowEffect spriteFrame={FRAME} maxSprite={4} playOnLoad={false} originNode={at('')} />
        </node>
      </node>,
    );
    return { node, shadow: node.getComponentInChildren(ShadowEffect)! };
  };

  it('are stamped evenly for the given time and then fade out', () => {
    const { shadow } = trail();
    shadow.startEff(2);
    // Four images over a fade of 1 second are stamped 0.25 seconds apart. One step after 1.75
    // seconds the newest is fresh and the oldest is 0.75 old: floor(255 * 0.25) = 63.
    play(1.75 + STEP);
    expect(shadow.datas.map(({ color }) => color >>> 24)).toEqual([63, 127, 191, 255]);
    play(0.9);
    expect([shadow.isRun, shadow.curSprite]).toEqual([false, 1]);
    play(0.15);
    expect(corners(shadow)).toEqual([]);
  });

  it('stay where they were stamped, mirrored like their origin, until they are cleared', () => {
    const { node, shadow } = trail();
    shadow.startEff();
    play(STEP);
    node.x = 500;
    play(STEP);
    // The image was stamped at 100 - 10 = 90 and is 20 wide; mirrored, its left corners come out
    // at 100.
    expect(corners(shadow)).toEqual([100, -5, 80, -5, 100, 5, 80, 5]);
    shadow.stopAndClear();
    expect(corners(shadow)).toEqual([]);
  });
});

it('a ribbon narrows behind its node and does not reach back to an earlier use', () => {
  const node = add(
    <node>
      <GMotionStreak spriteFrame={FRAME} stroke={20} fadeTime={0.1} />
    </node>,
  );
  const streak = node.getComponent(GMotionStreak)!;
  const flyTo = (x: number) => {
    node.x = x;
    engine.step(STEP);
  };
  flyTo(0);
  expect(corners(streak)).toEqual([]);
  flyTo(10);
  // Half the stroke is 10 at the node. The point behind has spent a sixth of its 0.1 seconds,
  // which leaves 10 * 5 / 6 = 8.3.
  expect(corners(streak)).toEqual([10, 10, 10, -10, 0, 8, 0, -8]);
  for (let x = 20; x <= 300; x += 10) flyTo(x);
  // Points die after 0.1 seconds, or 6 steps of 10 units, so the tail lies at most 50 behind 300.
  expect(corners(streak).at(-2)).toBeGreaterThanOrEqual(250);
  node.active = false;
  node.active = true;
  // Disabling dropped the old points, and a single new one draws nothing.
  flyTo(900);
  expect(corners(streak)).toEqual([]);
});
