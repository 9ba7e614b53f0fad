import { at, prefab, Sprite } from '../../engine/index.ts';
import { AREA_RADIUS, AreaCircle } from './AreaCircle.ts';

const Sector = ({ name, frame, size }: { name: string; frame: string; size: number }) => (
  <node name={name} width={size} height={size}>
    <Sprite frame={frame} type="filled" fillType="radial" />
  </node>
);

export default prefab('game', 'prefab/game/shadow/area_circle', () => (
  <node>
    <AreaCircle spOut={at('outline', Sprite)} spIn={at('fill', Sprite)} />
    <Sector name="fill" frame="texture/effect/area_disc" size={2 * AREA_RADIUS} />
    <Sector name="outline" frame="texture/effect/area_zone" size={2 * AREA_RADIUS + 2} />
  </node>
));
