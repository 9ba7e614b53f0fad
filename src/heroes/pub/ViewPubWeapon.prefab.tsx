import { at, handler, prefab, Sprite } from '../../engine/index.ts';
import { Action, FullScreen, GAP, Panel, SafeArea, Text } from '../../screens/kit/index.ts';
import { weaponSlot } from './CptPubWeapon.prefab.tsx';
import { FLOOR, PubLayout, pubFields } from './pubLayout.tsx';
import { ViewPubWeapon } from './ViewPubWeapon.ts';

const Furniture = () => (
  <>
    {[-1, 1].map((side) => (
      <node x={side * 380} y={FLOOR - 16} scale={1.3}>
        <Sprite frame="texture/ui/taproom/barrel" />
      </node>
    ))}
    <node x={-236} y={950} scale={0.9}>
      <Sprite frame="texture/ui/room/shelf" />
    </node>
    <node x={236} y={916} scale={0.8}>
      <Sprite frame="texture/ui/room/bench" />
      <node y={50} scale={1.5}>
        <Sprite frame="texture/ui/room/anvil" />
      </node>
    </node>
  </>
);

export default prefab('game', 'prefab/ui/view/ViewPubWeapon', () => (
  <FullScreen behind="nothing">
    <ViewPubWeapon {...pubFields()} slotPart={weaponSlot} rates={at('rates')} />
    <PubLayout screen={ViewPubWeapon} wall="bricks" furniture={<Furniture />} recruit="pub_btn_draw" alwaysRefreshes />
    <FullScreen name="rates" active={false} tap={handler(ViewPubWeapon, 'onClickHidePbRate')}>
      <SafeArea>
        <Panel name="rates_panel" title="title_pub_rate" position="middle" gap={GAP.far}>
          <Text text="pub_rate" rich wrap={570} />
          <Action name="btn_know" text="btn_i_know" tap={handler(ViewPubWeapon, 'onClickHidePbRate')} />
        </Panel>
      </SafeArea>
    </FullScreen>
  </FullScreen>
));
