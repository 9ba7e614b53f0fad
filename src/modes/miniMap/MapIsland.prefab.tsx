import { Animation, at, Button, type Clip, handler, Label, prefab, Shape, Sprite } from '../../engine/index.ts';
import { BRIGHT, Icon, OnMap, WHITE } from '../../screens/kit/index.ts';
import { MapIsland } from './MapIsland.ts';

type Keys = [second: number, value: number][];

const steady = (value: number): Keys => [[0, value]];
const swing = (from: number, to: number): Keys => [
  [0, from],
  [0.5, to],
  [1, from],
];

const portal = (lit: number, halo: Keys): Clip => ({
  seconds: 1,
  tracks: { lit: { opacity: steady(lit) }, halo: { opacity: halo } },
});

const PORTAL_CLIPS = { show: portal(255, swing(190, 255)), idle: portal(255, steady(0)), close: portal(0, steady(0)) };
const hop: Clip = { seconds: 1, tracks: { '': { y: swing(0, 12) } } };

export default prefab('game', 'prefab/ui/part/MapIsland', () => (
  <node width={200} height={170}>
    <MapIsland
      picture={at('tile', Sprite)}
      title={at('lb_name', Label)}
      button={at('', Button)}
      portal={at('portal', Animation)}
      lock={at('lock')}
      maze={at('maze')}
      heroTag={at('tag_hero')}
      leader={at('leader', Sprite)}
      gateTag={at('tag_gate')}
      chestTag={at('tag_box')}
      taskTag={at('tag_task')}
      bountyTag={at('tag_bounty')}
    />
    <Button silent handlers={[handler(MapIsland, 'onClick')]} />
    <node name="tile">
      <Sprite frame="texture/ui/map/0" />
    </node>
    <node name="maze" x={72} y={-26}>
      <Sprite frame="texture/ui/map/burrow" />
    </node>
    <node name="portal" x={-74} y={-34}>
      <Animation clips={PORTAL_CLIPS} />
      <node name="halo" width={92} height={92} y={28}>
        <Shape color={BRIGHT} line={4} lineColor={WHITE} round />
      </node>
      <node>
        <Sprite frame="texture/ui/map/portal_closed" />
      </node>
      <node name="lit">
        <Sprite frame="texture/ui/map/portal_open" />
      </node>
    </node>
    <node name="lock" y={-6}>
      <Sprite frame="texture/ui/lock" />
    </node>
    <OnMap name="lb_name" y={-68} maxWidth={226} />
    <Icon name="tag_box" of="chest" size={50} x={-22} y={-25} />
    <Icon name="tag_gate" of="gate" size={46} x={28} y={-25} />
    <Icon name="tag_task" of="goal" size={60} x={-66} y={62} />
    <Icon name="tag_bounty" of="bounty" size={54} x={76} y={58} />
    <node name="tag_hero" x={14} y={34}>
      <node>
        <Sprite frame="texture/ui/map/pin" />
        <Icon name="leader" size={58} y={44} />
        <Animation clips={{ hop }} auto="hop" />
      </node>
    </node>
  </node>
));
