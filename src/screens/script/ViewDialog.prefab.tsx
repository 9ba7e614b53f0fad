import { bossIcon } from '../../../content/art/names.ts';
import {
  Align,
  Animation,
  at,
  Button,
  type Clip,
  DESIGN_SIZE,
  handler,
  Label,
  Layout,
  prefab,
  RichText,
  Shape,
  Sprite,
} from '../../engine/index.ts';
import { Fill, FRAME, Heading, Icon, INK, Text, WELL } from '../kit/index.ts';
import { CptVeskLabel } from '../language/CptVeskLabel.ts';
import { ViewDialog } from './ViewDialog.ts';

const WIDTH = 500;
const PADDING = 34;
/** How far to the right of the speaker the words stand. */
const BESIDE = 90;
const SPEAKER_X = -266;

const nod: Clip = {
  seconds: 0.8,
  tracks: {
    '': {
      y: [
        [0, 0],
        [0.4, -8],
        [0.8, 0],
      ],
    },
  },
};

const ARROW = [
  { x: -13, y: 8 },
  { x: 0, y: -8 },
  { x: 13, y: 8 },
];

/** Lines are placed on a stage at the bottom of the screen, like the panels that they talk about. */
export default prefab('game', 'prefab/ui/view/ViewDialog', () => (
  <node>
    <Fill />
    <ViewDialog
      m_ndPanel={at('panel')}
      m_ndMod={at('mod')}
      m_ndHead={at('head_boss')}
      m_lbName={at('lb_name', Label)}
      m_rtContent={at('rt_content', RichText)}
      m_btnClick={at('click', Button)}
      speakerText={at('lb_name', CptVeskLabel)}
      lineText={at('rt_content', CptVeskLabel)}
      ndMore={at('more')}
    />
    <node name="click">
      <Fill />
      <Button handlers={[handler(ViewDialog, 'onClick')]} />
    </node>
    <node name="stage" height={DESIGN_SIZE.height}>
      <Align middleX={0} bottom={0} safe />
      <node name="panel">
        <node name="bubble" width={WIDTH} x={BESIDE}>
          <Sprite frame="texture/ui/speech" type="sliced" />
          <Layout type="vertical" fit paddingTop={PADDING} paddingBottom={PADDING} />
          <node name="edge">
            <node name="name" height={52} x={24 - WIDTH / 2} y={PADDING + 6} anchorX={0}>
              <Shape color={WELL} radius={22} line={5} />
              <Layout fit paddingLeft={22} paddingRight={22} />
              <Heading name="lb_name" maxWidth={WIDTH - 100} y={1} />
            </node>
          </node>
          <Text name="rt_content" rich align="left" color={INK} wrap={WIDTH - 2 * PADDING} x={PADDING - WIDTH / 2} />
          <node name="more" x={WIDTH / 2 - 34}>
            <node name="arrow" y={24 - PADDING}>
              <Shape color={INK} points={ARROW} />
              <Animation clips={{ nod }} auto="nod" />
            </node>
          </node>
        </node>
        <node name="tail" x={BESIDE - WIDTH / 2 + 4} angle={-90}>
          <Sprite frame="texture/ui/speech_tail" />
        </node>
        <node name="medallion" width={164} height={164} x={SPEAKER_X}>
          <Shape color={FRAME} radius={82} line={5} />
          <node width={140} height={140}>
            <Shape color={WELL} radius={70} />
          </node>
        </node>
        <node name="mod" x={SPEAKER_X} y={-52} />
        <Icon name="head_boss" of={bossIcon('gloomcap')} size={140} x={SPEAKER_X} active={false} />
      </node>
    </node>
  </node>
));
