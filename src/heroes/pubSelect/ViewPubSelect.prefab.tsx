import {
  at,
  type Child,
  type ComponentHandler,
  handler,
  Label,
  Mask,
  prefab,
  Shape,
  Sprite,
} from '../../engine/index.ts';
import { HeroStage, Saucer } from '../../screens/heroes/HeroStage.tsx';
import {
  Action,
  BRIGHT,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  OnMap,
  Panel,
  Picture,
  Row,
  SafeArea,
} from '../../screens/kit/index.ts';
import { ViewPubSelect } from './ViewPubSelect.ts';

const LEFT = -CONTENT_WIDTH / 2 + GAP.far;
const HEIGHT = 236;
const FEATURED_HEIGHT = 452;
/** Resource boxes are laid out at their full size and drawn smaller. */
const BOX_GAP = -22;

/** A look into a room of the pub; `furniture` is cut at its edges. */
const RoomCard = ({ wall, furniture, children }: { wall: string; furniture: Child; children?: Child }) => (
  <node width={CONTENT_WIDTH} height={HEIGHT}>
    <node width={CONTENT_WIDTH} height={HEIGHT}>
      <Mask radius={26} />
      <node width={CONTENT_WIDTH} height={HEIGHT}>
        <Sprite frame={`texture/ui/room/${wall}`} type="tiled" />
      </node>
      <node width={CONTENT_WIDTH} height={50} y={25 - HEIGHT / 2}>
        <Sprite frame="texture/ui/room/floor" type="tiled" />
      </node>
      {furniture}
    </node>
    <node width={CONTENT_WIDTH + 2} height={HEIGHT + 2}>
      <Shape color={null} line={5} radius={26} />
    </node>
    {children}
  </node>
);

const Caption = ({ pool, top }: { pool: string; top: number }) => (
  <>
    <OnMap text={`lb_pub_${pool}`} align="left" color={BRIGHT} scale={1.5} x={LEFT} y={top - 42} maxWidth={240} />
    <OnMap text={`lb_pub_${pool}_info`} align="left" x={LEFT} y={top - 86} maxWidth={CONTENT_WIDTH - 2 * GAP.far} />
  </>
);

const Enter = ({ pool, bottom, tap }: { pool: string; bottom: number; tap: ComponentHandler }) => (
  <Action name={`btn_${pool}`} text="btn_pub_enter" width={190} x={-LEFT - 87} y={bottom + 64} tap={tap} />
);

export default prefab('game', 'prefab/ui/view/ViewPubSelect', () => (
  <FullScreen tap={handler(ViewPubSelect, 'onClickBack')}>
    <ViewPubSelect
      upCard={at('featured')}
      endDate={at('lb_end', Label)}
      redLine={at('lb_red')}
      heroRow={at('heroes')}
      weaponRow={at('weapons')}
      modelPlaces={[at('model0'), at('model1'), at('model2')]}
    />
    <SafeArea>
      <Panel title="title_pub_select" close={handler(ViewPubSelect, 'onClickBack')}>
        <HeroStage name="featured" height={FEATURED_HEIGHT}>
          <Saucer model="model1" x={-190} y={-56} />
          <Saucer model="model2" x={190} y={-56} />
          <Saucer model="model0" y={-72} scale={1.15} />
          <Caption pool="up" top={FEATURED_HEIGHT / 2} />
          <OnMap name="lb_end" align="right" x={-LEFT} y={184} maxWidth={200} />
          <OnMap name="lb_red" text="lb_pubup_info_red" align="left" color={BRIGHT} x={LEFT} y={108} maxWidth={560} />
          <node x={LEFT - 20} y={-162} scale={0.8}>
            <Row name="heroes" anchorX={0} gap={BOX_GAP} height={90} />
          </node>
          <Enter pool="up" bottom={-FEATURED_HEIGHT / 2} tap={handler(ViewPubSelect, 'onUpBtnClicked')} />
        </HeroStage>
        <RoomCard wall="bricks" furniture={<Picture of="room/anvil" x={44} y={-90} scale={0.9} />}>
          <Caption pool="weapon" top={HEIGHT / 2} />
          <Row name="weapons" anchorX={0} gap={BOX_GAP} height={90} x={LEFT - 15} y={-54} />
          <Enter pool="weapon" bottom={-HEIGHT / 2} tap={handler(ViewPubSelect, 'onWeaponBtnClicked')} />
        </RoomCard>
        <RoomCard
          wall="planks"
          furniture={
            <>
              <Picture of="room/shelf" x={200} y={62} scale={0.75} />
              <Picture of="taproom/barrel" x={-250} y={-96} scale={0.75} />
              <Picture of="room/cheer_pip" x={-130} y={-102} scale={0.85} />
              <Picture of="room/cheer_sprout" x={0} y={-102} scale={0.85} />
            </>
          }
        >
          <Caption pool="normal" top={HEIGHT / 2} />
          <Enter pool="normal" bottom={-HEIGHT / 2} tap={handler(ViewPubSelect, 'onNormalBtnClicked')} />
        </RoomCard>
      </Panel>
    </SafeArea>
  </FullScreen>
));
