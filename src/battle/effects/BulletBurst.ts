import { Component, type Node, type Prefab } from '../../engine/index.ts';
import { BULLET_LANDED, Bullet } from '../combat/Bullet.ts';
import { isPointToPoint, MoveType } from '../combat/kinds.ts';
import { facingAt } from '../fighters/geometry.ts';
import { game } from '../running.ts';
import { EffectManager } from './EffectManager.ts';

/**
 * Plays effects where its bullet appears or, if it is thrown, where it lands. They are pooled nodes of their own,
 * because a bullet is often used up in its very first frame.
 */
export class BulletBurst extends Component {
  /** Above the fighters, and below them. */
  burst: Prefab | null = null;
  ground: Prefab | null = null;
  /** Turns the burst in the direction of the attack. */
  aimed = false;

  protected override onLoad(): void {
    const bullet = this.node.getComponentAbove(Bullet);
    if (!bullet) return;
    if (!isPointToPoint(bullet.moveType)) {
      this.play(bullet);
      return;
    }
    bullet.node.on(BULLET_LANDED, () => {
      this.play(bullet);
      // The burst takes the place of the thrown thing, unless that bounces on.
      if (bullet.moveType !== MoveType.Bounce) this.node.opacity = 0;
    });
  }

  private play({ node, moveAngle }: Bullet): void {
    if (this.ground) game.curMap.addShadow(instanceAt(this.ground, node));
    if (!this.burst) return;
    const burst = instanceAt(this.burst, node);
    if (this.aimed) {
      burst.angle = moveAngle;
      // A blow to the left also comes from above.
      burst.scaleY = facingAt(moveAngle) || 1;
    }
    game.curMap.addBullet(burst);
  }
}

function instanceAt(prefab: Prefab, { x, y }: Node): Node {
  const node = EffectManager.takeInstance(prefab);
  node.setPosition(x, y);
  return node;
}
