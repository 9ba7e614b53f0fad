import { ButtonSlot } from '../../battle/hud/ButtonSlot.ts';
import { Align, at, Label, prefab, Sprite } from '../../engine/index.ts';
import { BRIGHT, CONTENT_WIDTH, FullScreen, OnMap } from '../../screens/kit/index.ts';
import { heroSlot } from './CptPubHero.prefab.tsx';
import { FLOOR, PubLayout, pubFields } from './pubLayout.tsx';
import { ViewPub } from './ViewPub.ts';

const Furniture = () => (
  <>
    <node y={1092} width={3600} height={108}>
      <Sprite frame="texture/ui/taproom/pennants" type="tiled" />
    </node>
    {[-1, 1].map((side) => (
      <>
        <node x={side * 236} y={966}>
          <Sprite frame="texture/ui/room/shelf" />
        </node>
        <node x={side * 380} y={FLOOR - 16} scale={1.3}>
          <Sprite frame="texture/ui/taproom/barrel" />
        </node>
      </>
    ))}
  </>
);

export default prefab('game', 'prefab/ui/view/ViewPub', () => (
  <FullScreen behind="nothing">
    <ViewPub {...pubFields()} slotPart={heroSlot} doubleNotice={at('lb_double', Label)} />
    <PubLayout screen={ViewPub} wall="planks" furniture={<Furniture />} recruit="pub_btn_recruit">
      <node name="fund" width={100} height={100}>
        <Align right={136} top={0} />
        <ButtonSlot prefabName="BtnFundRecruitPub" width={100} />
      </node>
      <OnMap name="lb_double" color={BRIGHT} maxWidth={CONTENT_WIDTH}>
        <Align bottom={904} middleX={0} />
      </OnMap>
    </PubLayout>
  </FullScreen>
));
