import { prefab, Sprite } from '../../engine/index.ts';

/** A ring around a heart that fills while a fallen hero waits. */
export default prefab('game', 'prefab/game/ui/hero_revive', () => (
  <node active={false} scale={0.7}>
    <Sprite frame="texture/role/revive_dial" />
    <node name="fill">
      <Sprite frame="texture/role/revive_ring" type="filled" fillType="radial" fillStart={0.25} fillRange={0} />
    </node>
  </node>
));
