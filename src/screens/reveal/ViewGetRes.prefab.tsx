import { JELLY } from '../../../content/art/palette.ts';
import {
  Align,
  Animation,
  at,
  Button,
  type Clip,
  handler,
  Label,
  Layout,
  Mask,
  type NodeProps,
  prefab,
  ScrollView,
  Shape,
  Sprite,
} from '../../engine/index.ts';
import {
  BRIGHT,
  CentredGrid,
  Confetti,
  colour,
  Fill,
  FullScreen,
  Heading,
  Rays,
  Text,
  TitleLabel,
  WELL,
} from '../kit/index.ts';
import { ViewGetRes } from './ViewGetRes.ts';

const close = handler(ViewGetRes, 'onClickClose');

/** A squash and stretch loop; the sign of `late` sets its phase. */
const cheer = (late: number): Clip => ({
  seconds: 0.7,
  tracks: {
    '': {
      scaleY: [
        [0, 1 - late],
        [0.35, 1 + late],
        [0.7, 1 - late],
      ],
    },
  },
});

const Cheering = ({ name, late, ...place }: NodeProps & { late: number }) => (
  <node {...place}>
    <Sprite frame={`texture/ui/room/${name}`} />
    <Animation clips={{ cheer: cheer(late) }} auto="cheer" />
  </node>
);

const LIGHT = colour(JELLY.violet[1]);

const Light = ({ width }: { width: number }) => (
  <node y={320} width={width} height={width} opacity={70}>
    <Shape color={LIGHT} round />
  </node>
);

const WIDTH = 640;
const HEIGHT = 516;
/** How far marks stick out of the boxes. */
const OVERHANG = 14;

export default prefab('game', 'prefab/ui/view/ViewGetRes', () => (
  <FullScreen tap={close}>
    <ViewGetRes
      m_lyContent={at('content', Layout)}
      m_lbTitle={at('lb_title', Label)}
      ndContinue={at('lb_continue')}
      ndMcBox={at('lb_mc_box')}
      ndStage={at('stage')}
    />
    <node name="night" opacity={190}>
      <Fill />
      <Shape color={WELL} />
    </node>
    <node name="middle">
      <Align middleX={0} middleY={0} />
      <node name="stage">
        <Rays y={320} />
        <Light width={380} />
        <Light width={270} />
        <node y={320} width={300} height={300} opacity={190} tint={BRIGHT}>
          <Sprite frame="texture/ui/room/burst" />
        </node>
        <Confetti y={850} />
        <node y={250}>
          <Sprite frame="texture/ui/room/treasure" />
        </node>
        <Cheering name="cheer_pip" late={0.05} x={-230} y={270} />
        <Cheering name="cheer_sprout" late={-0.05} x={230} y={270} />
        <TitleLabel y={166} />
        <node name="window" width={WIDTH} height={HEIGHT + 2 * OVERHANG} y={-169}>
          <Mask />
          <node name="sv" width={WIDTH} height={HEIGHT}>
            <ScrollView content={at('content')} />
            <node name="behind" width={WIDTH} height={HEIGHT}>
              <Button handlers={[close]} />
            </node>
            <node name="content" anchorY={1} y={HEIGHT / 2}>
              <CentredGrid type="grid" fit columns={4} spacingX={40} spacingY={38} />
            </node>
          </node>
        </node>
      </node>
      <Text name="lb_mc_box" text="lb_mc_box_tips" color={BRIGHT} maxWidth={WIDTH} y={-482} />
      <Heading name="lb_continue" text="fdg_hint_4" maxWidth={WIDTH} y={-545} />
    </node>
  </FullScreen>
));
