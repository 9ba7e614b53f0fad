import { type Child, CircleCollider, RigidBody } from '../../engine/index.ts';
import { BodyTag } from '../heroes/BodyTag.ts';
import { Enemy } from './Enemy.ts';
import { FOOT_HEIGHT, LINEAR_DAMPING } from './rules.ts';

export interface BodySize {
  /** The circle that bullets hit: its radius, and its height above the feet. */
  hit: number;
  hitHeight: number;
  /**
   * The radius of the circle that walls and other fighters stop. About half the figure's width, so that a crowd does not
   * overlap; but the foe must still reach a hero that it touches, and even a boss fits through a gap of one tile.
   */
  feet: number;
}

export const BODY_SIZES = {
  small: { hit: 32, hitHeight: 32, feet: 35 },
  ordinary: { hit: 40, hitHeight: 34, feet: 43 },
  broad: { hit: 40, hitHeight: 34, feet: 50 },
  elite: { hit: 58, hitHeight: 44, feet: 58 },
  boss: { hit: 100, hitHeight: 62, feet: 62 },
} as const satisfies Record<string, BodySize>;

/** Bullets pass through the feet, as through the bodies of heroes. */
const NO_HIT_SURFACE = BodyTag.Working;

/** The root of every enemy prefab. */
export const EnemyBody = ({ size, children }: { size: BodySize; children?: Child }) => (
  <node group="enemy">
    <Enemy />
    <RigidBody linearDamping={LINEAR_DAMPING} />
    <CircleCollider sensor radius={size.hit} offset={{ x: 0, y: size.hitHeight }} />
    <CircleCollider tag={NO_HIT_SURFACE} radius={size.feet} offset={{ x: 0, y: FOOT_HEIGHT }} />
    {children}
  </node>
);
