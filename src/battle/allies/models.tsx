import { bellClips, relicClips, turretClips, wickClips } from '../../../content/art/clips/allies.ts';
import { Animation, at, type Child, CircleCollider, Prefab, RigidBody, Sprite } from '../../engine/index.ts';
import { HeroBuilding } from './HeroBuilding.ts';
import { Relic } from './Relic.ts';

const WARM_LIGHT = 0xffd76a;

const Building = ({ radius, children }: { radius: number; children?: Child }) => (
  <node group="hero_building">
    <RigidBody type="static" />
    <CircleCollider radius={radius} offset={{ x: 0, y: radius / 3 }} />
    {children}
  </node>
);

export const tinTurret = (path: string): Prefab =>
  new Prefab('game', path, () => (
    <Building radius={32}>
      <HeroBuilding centerY={52} barHeight={100} barrel={at('barrel')} />
      <node name="drawNode" scale={0.8}>
        <Animation clips={turretClips} />
        <node name="foot">
          <Sprite frame="texture/role/tin_turret/foot" />
        </node>
        <node name="barrel" y={64}>
          <node name="head">
            <Sprite frame="texture/role/tin_turret/head" />
          </node>
        </node>
      </node>
    </Building>
  ));

export const bellPost = (path: string): Prefab =>
  new Prefab('game', path, () => (
    <Building radius={28}>
      <HeroBuilding centerY={40} barHeight={116} />
      <node name="drawNode">
        <Animation clips={bellClips} />
        <node name="foot">
          <Sprite frame="texture/role/bell_post/foot" />
        </node>
        <node name="head" y={86} scale={0.85}>
          <Sprite frame="texture/role/bell_post/head" />
        </node>
      </node>
    </Building>
  ));

export const greatWick = (path: string, stage: number): Prefab =>
  new Prefab('game', path, () => (
    <Building radius={96}>
      <HeroBuilding centerY={60} barHeight={310} />
      <node name="drawNode">
        <Animation clips={wickClips} auto="idle" />
        <Sprite frame={`texture/game/interact/great_wick_${stage}`} />
        <node name="halo" y={150} scale={2} tint={WARM_LIGHT}>
          <Sprite frame="texture/effect/soft_light" glow />
        </node>
      </node>
    </Building>
  ));

/** Drawn at twice the size that it has beside a hero, which suits the relic screen. */
export const relic = (path: string, id: number): Prefab =>
  new Prefab('game', path, () => (
    <node>
      <Relic />
      <node name="drawNode">
        <Animation clips={relicClips} auto="idle" />
        <node name="figure" y={40}>
          <node name="halo" scale={1.1} tint={WARM_LIGHT}>
            <Sprite frame="texture/effect/soft_light" />
          </node>
          <node name="picture" scale={0.72}>
            <Sprite frame={`texture/game/relic/relic_${id}`} />
          </node>
        </node>
      </node>
    </node>
  ));
