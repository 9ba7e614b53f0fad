import { CircleCollider, prefab, RigidBody } from '../../engine/index.ts';
import { HeroManager, LEADER_RADIUS } from './HeroManager.ts';

export default prefab('game', 'prefab/game/hero/hero_mgr', () => (
  <node group="hero_mgr">
    <HeroManager />
    <RigidBody />
    <CircleCollider radius={LEADER_RADIUS} />
  </node>
));
