/*
 * Runs a group of emitters as one effect. Loading pairs each emitter with its data and leaves it
 * stopped; enabling can restart them all, and each update steps them until every one is complete.
 * Moves of the node are passed on as opposite shifts, so particles that are not attached stay
 * behind.
 */
import { Component, NodeEvent } from '../../engine/index.ts';
import type { EffectEmitterData } from './EffectEmitterData.ts';
import { ParticleEmitter } from './ParticleEmitter.ts';

/** Plays the emitters on its node and below it, each by the entry of `data` with its index. */
export class ParticleEffect extends Component {
  data: readonly EffectEmitterData[] = [];
  /** Plays from the beginning each time it is enabled. */
  playOnLoad = true;
  destroyOnFinished = false;
  completeCallback: (() => void) | null = null;

  emitters: readonly ParticleEmitter[] = [];
  isPlay = false;

  private lastX = 0;
  private lastY = 0;

  startRun(): void {
    this.isPlay = true;
    for (const emitter of this.emitters) emitter.startRun();
  }

  stop(): void {
    for (const emitter of this.emitters) emitter.stop();
    this.isPlay = false;
  }

  protected override onLoad(): void {
    const { node } = this;
    node.on(NodeEvent.Moved, this.onPositionChanged, this);
    this.lastX = node.x;
    this.lastY = node.y;
    this.emitters = node.getComponentsInChildren(ParticleEmitter);
    for (const [index, emitter] of this.emitters.entries()) emitter.initFromData(this.data[index]);
    this.stop();
  }

  protected override onEnable(): void {
    if (!this.playOnLoad) return;
    // Stopping first clears live particles and fills the emitters' timers, so that the next cycle
    // begins at 0.
    this.stop();
    this.startRun();
  }

  protected override update(seconds: number): void {
    if (!this.isPlay) return;
    let isComplete = true;
    for (const emitter of this.emitters) {
      emitter.updateEmitter(seconds);
      isComplete &&= emitter.isComplete;
    }
    if (!isComplete) return;
    // Cleared before the callback, so that a `startRun` called from there is not undone.
    this.isPlay = false;
    this.completeCallback?.();
    if (this.destroyOnFinished) this.node.destroy();
  }

  /** Keeps free particles where they are in the parent's space. */
  private onPositionChanged(): void {
    const { x, y, scaleX, scaleY } = this.node;
    if (scaleX !== 0 && scaleY !== 0) {
      // At scale 2 a move from 0 to 50 shifts particles by (0 - 50) / 2 = -25.
      const dx = (this.lastX - x) / scaleX;
      const dy = (this.lastY - y) / scaleY;
      for (const emitter of this.emitters) emitter.translateParticle(dx, dy);
    }
    this.lastX = x;
    this.lastY = y;
  }
}
