import { CircleCollider, Prefab, prefab, RigidBody } from '../../engine/index.ts';
import { BODY_RADIUS, BodyTag } from './BodyTag.ts';
import { balloonTree } from './balloonTree.tsx';
import { Hero } from './Hero.ts';

/** From the hero's feet to the balloon, above the hat and the hp bar. */
const BALLOON_HEIGHT = 118;

const balloon = new Prefab('game', 'balloon', () => balloonTree(BALLOON_HEIGHT));

// A fallen hero is in nobody's way. One at work is heavy, so that those who come after it go around instead of shoving.
export default prefab('game', 'prefab/game/hero/hero', () => (
  <node group="hero">
    <Hero Balloons={balloon} redBalloons="texture/role/balloon_alarm" />
    <RigidBody />
    <CircleCollider tag={BodyTag.Fallen} radius={32} sensor enabled={false} />
    <CircleCollider tag={BodyTag.Working} radius={BODY_RADIUS - 2} density={3} />
    <CircleCollider tag={BodyTag.Following} radius={BODY_RADIUS} enabled={false} />
    <CircleCollider tag={BodyTag.HitSurface} radius={32} offset={{ x: 0, y: 30 }} density={0} sensor />
  </node>
));
