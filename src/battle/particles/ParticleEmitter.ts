/*
 * Turns frame time into whole milliseconds and spends them on ageing a pool of particles, waiting
 * out a delay and emitting by rate. `startRun` opens the first cycle; each `updateEmitter` then
 * ages the live particles before it emits new ones, and a continuous emitter begins another cycle
 * when one is over. Curves are drawn per cycle or, where independent, per particle, and are read
 * at the share of the cycle that has passed. The active particles are painted as one mesh.
 */
import { engine, type Picture, type SpriteFrame } from '../../engine/index.ts';
import type { EffectEmitterData } from './EffectEmitterData.ts';
import { EmitterParticle } from './EmitterParticle.ts';
import { type FrameSource, frameOf, ParticleSprite, type Quad } from './ParticleSprite.ts';
import { DrawnValue, settingsOf } from './particleValues.ts';

const NO_DATA: EffectEmitterData = { count: { min: 0, max: 4 } };

/** Filled anew for every particle that is drawn. */
const quad: Quad = { x: 0, y: 0, scaleX: 1, scaleY: 1, angle: 0, color: 0 };

/** Emits, moves and draws one kind of particle. The `ParticleEffect` on its node or above gives it data and time. */
export class ParticleEmitter extends ParticleSprite {
  /** The pictures of its particles, all on the page of `spriteFrame`; without any they show that. */
  sprites: readonly FrameSource[] = [];

  settings = settingsOf(NO_DATA);
  /** Made when they are first needed, and then used again. */
  particles: EmitterParticle[] = [];
  activeCount = 0;

  private frames: readonly SpriteFrame[] = [];
  /**
   * Slots that `addParticles` may fill. At 0, when the engine is not watched, nothing is emitted
   * but the timers still run to completion.
   */
  private capacity = 0;
  private spriteCount = 1;
  private delay = 0;
  private delayTimer = 0;
  private duration = 1;
  private durationTimer = 0;
  /** Milliseconds of emission that are not spent yet. */
  private emissionDelta = 0;
  /** The fraction of a millisecond that is carried to the next frame. */
  private accumulator = 0;
  /**
   * Set from `startRun` to the first `emit`. It grants one particle whatever the duration, and
   * keeps the emitter from counting as spent before that.
   */
  private firstUpdate = false;
  private readonly emission = new DrawnValue();
  private readonly life = new DrawnValue();
  private readonly lifeOffset = new DrawnValue();
  private readonly spawnWidth = new DrawnValue();
  private readonly spawnHeight = new DrawnValue();

  /** Takes its behaviour. */
  initFromData(data: EffectEmitterData = NO_DATA): void {
    const settings = settingsOf(data);
    const sources = this.sprites.length > 0 ? this.sprites : [this.spriteFrame];
    if (data.name) this.node.name = data.name;
    this.settings = settings;
    this.glow = settings.additive;
    this.frames = sources.flatMap((source) => frameOf(source) ?? []);
    this.spriteCount = sources.length;
    this.capacity = engine.isWatched ? data.count.max : 0;
    // The old particles were built with the former settings, so the pool starts empty.
    this.particles = [];
    this.activeCount = 0;
  }

  get isComplete(): boolean {
    return !this.settings.continuous && this.isSpent;
  }

  get isLoopEnd(): boolean {
    return this.settings.continuous && this.isSpent;
  }

  startRun(): void {
    this.firstUpdate = true;
    this.restart();
  }

  stop(): void {
    this.emissionDelta = 0;
    // `restart` subtracts the duration from this timer, so a full timer makes the next cycle begin
    // at exactly 0.
    this.durationTimer = this.duration;
    for (const particle of this.particles) particle.active = false;
    this.activeCount = 0;
    this.change();
  }

  updateEmitter(seconds: number): void {
    // Remembered so that the step in which the last particle dies still redraws, now without it.
    const hadParticles = this.activeCount > 0;
    this.advance(seconds);
    if (this.isLoopEnd) this.restart();
    if (hadParticles || this.activeCount > 0) this.change();
  }

  /** Shifts the live particles, unless they are attached to the effect. */
  translateParticle(dx: number, dy: number): void {
    if (this.settings.attached) return;
    for (const particle of this.particles) {
      particle.x += dx;
      particle.y += dy;
    }
  }

  protected override paint(picture: Picture): void {
    const { mesh, frames, particles } = this;
    if (frames.length === 0 || this.activeCount === 0) return;
    mesh.beginRectangles(this.capacity);
    for (const particle of particles) {
      if (!particle.active) continue;
      // `frames` leaves out sources without a picture while `spriteCount` counts them, so an index
      // can lie past the end.
      const frame = frames[particle.frame] ?? frames[0];
      quad.x = particle.x;
      quad.y = particle.y;
      quad.scaleX = particle.width / frame.width;
      // Without an active `yScale` the height follows the width: a width of 20 on a 20 by 10
      // picture gives scale 1 both ways.
      quad.scaleY = this.settings.yScale.active ? particle.height / frame.height : quad.scaleX;
      quad.angle = particle.curRotation;
      quad.color = particle.color;
      this.addQuad(frame, quad);
    }
    picture.setMesh(frames[0].texture, mesh);
  }

  private get isSpent(): boolean {
    const isOver = this.delayTimer >= this.delay && this.durationTimer >= this.duration;
    return isOver && !this.firstUpdate && this.activeCount === 0;
  }

  /** How much of the cycle has passed. */
  private get cyclePercent(): number {
    return this.duration > 0 ? this.durationTimer / this.duration : 1;
  }

  /** Begins a cycle. */
  private restart(): void {
    const { delay, duration, emission, life, lifeOffset, spawnWidth, spawnHeight } = this.settings;
    this.delay = delay.active ? delay.newLowValue() : 0;
    this.delayTimer = 0;
    // Carries the overshoot into the new cycle, so it must come before the new duration is drawn:
    // 116 ms of a 100 ms cycle leave 16.
    this.durationTimer = Math.max(0, this.durationTimer - this.duration);
    this.duration = duration.newLowValue();
    emission.drawWhole(this.emission);
    if (!life.independent) life.drawWhole(this.life);
    if (!lifeOffset.independent) this.drawLifeOffset();
    spawnWidth.draw(this.spawnWidth);
    spawnHeight.draw(this.spawnHeight);
  }

  private drawLifeOffset(): void {
    const { lifeOffset } = this.settings;
    // An inactive offset starts from 0; `undefined` lets `drawWhole` draw the low value itself.
    lifeOffset.drawWhole(this.lifeOffset, lifeOffset.active ? undefined : 0);
  }

  private advance(seconds: number): void {
    this.accumulator += 1000 * seconds;
    if (this.accumulator < 1) return;
    // At 60 frames a second, 16.67 ms give 16 and carry 0.67, so the next frame gives 17.
    const milliseconds = Math.floor(this.accumulator);
    this.accumulator -= milliseconds;
    for (const particle of this.particles) {
      if (!particle.active || particle.update(seconds, milliseconds)) continue;
      particle.active = false;
      this.activeCount--;
    }
    if (this.delayTimer < this.delay) this.delayTimer += milliseconds;
    else this.emit(milliseconds);
  }

  private emit(milliseconds: number): void {
    const { emission, continuous, minParticleCount } = this.settings;
    if (this.firstUpdate) this.addParticles(1);
    this.firstUpdate = false;
    // Past its duration an emitter that is not continuous returns here, so it no longer keeps its
    // minimum alive either.
    if (this.durationTimer < this.duration) this.durationTimer += milliseconds;
    else if (continuous) this.restart();
    else return;

    this.emissionDelta += milliseconds;
    const rate = emission.read(this.emission, this.cyclePercent);
    if (rate > 0) {
      // A rate of 5 gives an interval of 200 ms: 450 unspent ms make 2 particles and leave 50.
      // Particles that find no free slot are not made up for later.
      const interval = 1000 / rate;
      this.addParticles(Math.floor(this.emissionDelta / interval));
      this.emissionDelta %= interval;
    }
    this.addParticles(minParticleCount - this.activeCount);
  }

  /** Activates that many particles, or as many as are free. */
  private addParticles(count: number): void {
    let left = count;
    for (let slot = 0; left > 0 && slot < this.capacity; slot++) {
      this.particles[slot] ??= new EmitterParticle(this.settings, this.spriteCount);
      if (this.particles[slot].active) continue;
      this.activateParticle(this.particles[slot]);
      left--;
    }
  }

  private activateParticle(particle: EmitterParticle): void {
    const { life, lifeOffset, spawnWidth, spawnHeight } = this.settings;
    const percent = this.cyclePercent;
    if (life.independent) life.drawWhole(this.life);
    if (lifeOffset.independent) this.drawLifeOffset();
    const lifetime = Math.floor(life.read(this.life, percent));
    particle.activate(lifetime, spawnWidth.read(this.spawnWidth, percent), spawnHeight.read(this.spawnHeight, percent));
    // At least 1 ms of life remains: an offset of 900 on a life of 500 skips 499. The outer bound
    // covers a lifetime of 0.
    const skipped = Math.max(0, Math.min(Math.floor(lifeOffset.read(this.lifeOffset, percent)), lifetime - 1));
    particle.update(skipped / 1000, skipped);
    particle.active = true;
    this.activeCount++;
  }
}
