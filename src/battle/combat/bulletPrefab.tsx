import { AD } from '../../base/define/AD.ts';
import { BoxCollider, type Child, CircleCollider, Prefab, RigidBody } from '../../engine/index.ts';
import { Bullet } from './Bullet.ts';

/** Where a bullet hits: a circle around it, or a box whose width lies along its flight. */
type HitShape = { radius: number } | { width: number; height: number };

/** The prefab of a bullet model. `look` holds the children and components of its "drawNode", facing right. */
export const bulletPrefab = (model: string, shape: HitShape, look: () => Child): Prefab =>
  new Prefab('game', AD.Path.PrefabBullet + model, () => (
    <node group="bullet">
      <Bullet />
      <RigidBody type="kinematic" />
      {'radius' in shape ? <CircleCollider sensor {...shape} /> : <BoxCollider sensor {...shape} />}
      <node name="drawNode">{look()}</node>
    </node>
  ));
