import { Component } from '../core/Component.ts';
import { physics } from './Physics.ts';

/**
 * How a body moves. Static ones stand, dynamic ones move and are pushed, kinematic ones move and are never pushed.
 * Sensors report their overlaps unless both bodies are static.
 */
export type BodyType = 'static' | 'kinematic' | 'dynamic';

/**
 * Moves its node through the physics world by a velocity, and reports what its colliders touch to all components of
 * the node (`ContactListener`). Placing, turning or scaling the node does the same to the body before the next step.
 */
export class RigidBody extends Component {
  /** May change at any time; what it touches goes on being touched. */
  type: BodyType = 'dynamic';

  /** Units per second; keeps until it is set again, or until something stops the body. */
  velocityX = 0;
  velocityY = 0;

  /** The part of the velocity that is lost per second: v becomes v / (1 + damping / 60) at each step. */
  linearDamping = 0;

  /** @internal Set when a collider of the node changed. */
  reshaped = true;

  setVelocity(x: number, y: number): void {
    this.velocityX = x;
    this.velocityY = y;
  }

  protected override onEnable(): void {
    physics().add(this);
  }

  // With a node above it switched off it only pauses; if it goes alone, as into a pool, it comes back as a new one.
  protected override onDisable(): void {
    if (this.node.parent?.activeInHierarchy) physics().remove(this);
  }
}
