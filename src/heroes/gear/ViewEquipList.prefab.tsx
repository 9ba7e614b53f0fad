import { at, Button, handler, Label, Layout, prefab, ScrollView, Shape, Sprite } from '../../engine/index.ts';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import {
  Action,
  CONTENT_WIDTH,
  Column,
  FitWidth,
  FullScreen,
  GAP,
  GOOD,
  Heading,
  Icon,
  INK,
  JellyButton,
  Panel,
  Picture,
  part,
  QUIET,
  RoundButton,
  Row,
  SafeArea,
  Small,
  Text,
  TOUCH,
  WELL,
  Well,
} from '../../screens/kit/index.ts';
import equipProp from './CptEquipProp.prefab.tsx';
import { CptEquipProp } from './CptEquipProp.ts';
import { GearDetail } from './GearDetail.ts';
import { GearSummary } from './GearSummary.ts';
import { BoxGridArea, Figure } from './layout.tsx';
import { ShownPiece } from './ShownPiece.tsx';
import { ViewEquipList } from './ViewEquipList.ts';

const STAGE_HEIGHT = 300;
const BUTTON_WIDTH = 200;

const Stage = () => (
  <HeroStage height={STAGE_HEIGHT}>
    <node name="kind" y={116} height={44}>
      <Shape color={WELL} radius={22} />
      <Layout fit paddingLeft={20} paddingRight={20} />
      <Text name="lb_kind" rich maxWidth={400} />
    </node>
    <Row gap={GAP.near} y={-26} height={220}>
      <node width={204} height={220}>
        <Picture of="room/stage" y={-66} scale={0.76} />
        <ShownPiece y={14} scale={1.2} />
      </node>
      <Column name="properties" gap={6} />
    </Row>
    <node name="btn_ss_tip" x={266} y={116} width={TOUCH} height={TOUCH}>
      <Button handlers={[handler(ViewEquipList, 'onClickSSTip')]} />
      <Picture of="round_honey" scale={0.58} />
      <Small text="lb_ss" color={INK} y={2} />
    </node>
  </HeroStage>
);

const MainValue = () => (
  <Well name="main" width={316} height={84}>
    <Icon name="main_icon" size={52} x={-120} />
    <node name="main_hero" x={-120} scale={0.54} />
    <Column align="left" gap={0} x={-80}>
      <Small name="lb_main_name" align="left" color={QUIET} maxWidth={228} />
      <Row gap={GAP.near} anchorX={0}>
        <FitWidth maxWidth={228} />
        <Heading name="lb_main_value" />
        <Text name="lb_main_bonus" color={GOOD} />
      </Row>
    </Column>
  </Well>
);

export default prefab('game', 'prefab/ui/view/ViewEquipList', () => (
  <FullScreen tap={handler(ViewEquipList, 'onClickBack')}>
    <ViewEquipList
      detail={at('detail', GearDetail)}
      listPanel={at('grid')}
      scrollView={at('sv', ScrollView)}
      content={at('content')}
      emptyNote={at('empty')}
      actions={at('actions')}
      wearButton={at('btn_equip', JellyButton)}
      takeOffButton={at('btn_unequip')}
      enhanceButton={at('btn_enhance')}
      decomposeButton={at('btn_decompose')}
      autoDecomposeButton={at('btn_auto_decompose')}
      ssTipButton={at('btn_ss_tip')}
    />
    <SafeArea>
      <Panel isName close={handler(ViewEquipList, 'onClickBack')} gap={GAP.near}>
        <Column name="detail" gap={12}>
          <GearDetail
            summary={at('summary', GearSummary)}
            properties={at('properties')}
            propertyRow={part(CptEquipProp, equipProp)}
            mainLine={at('main')}
            mainIcon={at('main_icon', Sprite)}
            mainName={at('lb_main_name', Label)}
            mainValue={at('lb_main_value', Label)}
            mainBonus={at('lb_main_bonus', Label)}
            heroHolder={at('main_hero')}
          />
          <node width={CONTENT_WIDTH} height={STAGE_HEIGHT}>
            <Stage />
            <RoundButton
              name="btn_auto_decompose"
              icon="recycle"
              caption="equip_btn_auto_decompose"
              colour="sky"
              x={-286}
              y={204}
              tap={handler(ViewEquipList, 'onClickAutoDecompose')}
            />
          </node>
          <Row gap={GAP.near}>
            <MainValue />
            <Figure caption="lb_level" value="lb_level" width={144} />
            <Figure caption="equip_score" value="lb_score" width={144} />
          </Row>
        </Column>
        <BoxGridArea height={420} emptyText="equip_no_equip" />
        <Row name="actions" width={CONTENT_WIDTH} gap={GAP.near}>
          <Action
            name="btn_decompose"
            text="equip_btn_decompose"
            colour="coral"
            width={BUTTON_WIDTH}
            tap={handler(ViewEquipList, 'onClickDecompose')}
          />
          <Action
            name="btn_enhance"
            text="equip_btn_enhance"
            colour="sky"
            width={BUTTON_WIDTH}
            tap={handler(ViewEquipList, 'onEnhanceBtnClicked')}
          />
          <Action
            name="btn_unequip"
            text="equip_btn_unequip"
            colour="sky"
            width={BUTTON_WIDTH}
            tap={handler(ViewEquipList, 'onClickUnequip')}
          />
          <Action
            name="btn_equip"
            text="equip_btn_equip"
            width={BUTTON_WIDTH}
            tap={handler(ViewEquipList, 'onClickEquip')}
          />
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
