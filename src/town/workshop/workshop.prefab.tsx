import { Align, at, handler, Label, Layout, prefab, ScrollView, Sprite } from '../../engine/index.ts';
import {
  Action,
  BackButton,
  ButtonText,
  CONTENT_WIDTH,
  Fill,
  GAP,
  Heading,
  Icon,
  NextButton,
  Panel,
  part,
  QUIET,
  Row,
  SafeArea,
  Small,
  Well,
} from '../../screens/kit/index.ts';
import CptPostmanPrefab from './CptPostman.prefab.tsx';
import { CptPostman } from './CptPostman.ts';
import CptWorkPlacePrefab from './CptWorkPlace.prefab.tsx';
import { CptWorkPlace } from './CptWorkPlace.ts';
import { CptWorkshop } from './CptWorkshop.ts';
import { HALLS } from './halls.tsx';
import { FACTORY_PANEL, LINE_LOCK, PLACE_LOCK } from './locks.tsx';
import { Piece } from './pieces.tsx';

/** The hall's front edge lies so high on the screen, so that its belt runs above the panel. */
const HALL_BOTTOM = 150;
/** From the middle of the panel's row to its title. */
const TITLE_Y = 114;
const COLLECT_WIDTH = 250;

const Pill = ({ icon, label }: { icon?: string; label: string }) => (
  <node height={56}>
    <Sprite frame="texture/ui/pill" type="sliced" />
    <Layout fit spacingX={GAP.near} paddingLeft={icon ? -9 : 20} paddingRight={20} />
    {icon !== undefined && <Icon name={`${label}_icon`} of={icon} size={66} />}
    <Heading name={label} />
  </node>
);

const Controls = () => (
  <Panel close={handler(CptWorkshop, 'onClickQuit')}>
    <node width={CONTENT_WIDTH} height={96}>
      <BackButton name="btn_left" x={-196} y={TITLE_Y} tap={handler(CptWorkshop, 'onClickleft')} />
      <NextButton name="btn_right" x={196} y={TITLE_Y} tap={handler(CptWorkshop, 'onClickright')} />
      <Well width={CONTENT_WIDTH - COLLECT_WIDTH - GAP.usual} height={96} x={-(COLLECT_WIDTH + GAP.usual) / 2}>
        <Piece of="chest" x={-116} y={-28} scale={0.6} />
        <Small text="lb_workshop_box" color={QUIET} align="left" x={-56} y={22} maxWidth={216} />
        <ButtonText name="lb_box" align="left" x={-56} y={-14} maxWidth={216} />
      </Well>
      <Action
        name="btn_collect"
        text="lb_collect"
        width={COLLECT_WIDTH}
        x={(CONTENT_WIDTH - COLLECT_WIDTH) / 2}
        tap={handler(CptWorkshop, 'onClickCollect')}
      />
    </node>
  </Panel>
);

export default prefab('workshop', 'scene/workshop', () => (
  <node name="workshop">
    <CptWorkshop
      box={at('lb_box', Label)}
      showGlooCoin={at('lb_wallet', Label)}
      showCoinPerSec={at('lb_income', Label)}
      workHouseName={at('lb_title', Label)}
      workHouseLv={at('lb_factory_level', Label)}
      btLeft={at('btn_left')}
      btRight={at('btn_right')}
      walletIcon={at('lb_wallet_icon')}
      scrollView={at('background', ScrollView)}
      workhouse={HALLS}
      workplace={part(CptWorkPlace, CptWorkPlacePrefab)}
      poster={part(CptPostman, CptPostmanPrefab)}
      workpalcelock={PLACE_LOCK}
      workline={LINE_LOCK}
      upfactory={FACTORY_PANEL}
    />
    <node name="background">
      <Fill />
      <ScrollView view={at('view')} />
      <node name="view">
        <Align left={0} right={0} top={0} bottom={HALL_BOTTOM} safe />
      </node>
    </node>
    <SafeArea>
      <Row name="purse" gap={GAP.far} height={92}>
        <Align left={GAP.near} top={0} />
        <Pill label="lb_factory_level" />
        <Pill icon="gloo_coin" label="lb_wallet" />
        <Pill icon="time" label="lb_income" />
      </Row>
      <Controls />
    </SafeArea>
  </node>
));
