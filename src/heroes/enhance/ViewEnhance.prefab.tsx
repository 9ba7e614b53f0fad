import { CptArrow } from '../../battle/effects/CptArrow.ts';
import { at, type ComponentHandler, handler, Label, ProgressBar, prefab, Toggle } from '../../engine/index.ts';
import {
  Action,
  Bar,
  BRIGHT,
  Card,
  CheckBox,
  CONTENT_WIDTH,
  Column,
  Cost,
  FitWidth,
  FullScreen,
  GAP,
  Glow,
  Heading,
  JellyButton,
  type JellyColour,
  Panel,
  Picture,
  part,
  QUIET,
  RoundButton,
  Row,
  Small,
  Space,
  TabBar,
  Tabs,
  Text,
  Title,
  TOUCH,
  Well,
} from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { GearSummary } from '../gear/GearSummary.ts';
import { Figure, Indoors, SceneAbove } from '../gear/layout.tsx';
import { Onlooker } from '../gear/Onlooker.ts';
import { ShownPiece } from '../gear/ShownPiece.tsx';
import enhanceProp from './CptEnhanceProp.prefab.tsx';
import { CptEnhanceProp } from './CptEnhanceProp.ts';
import { PanelEnhance } from './PanelEnhance.ts';
import { PanelRefine } from './PanelRefine.ts';
import { ViewEnhance } from './ViewEnhance.ts';
import { Workbench } from './Workbench.ts';

const HALF = (CONTENT_WIDTH - GAP.usual) / 2;
const CHANGES = ['lb_enhance_lv', undefined, 'equip_score'];

const Scene = () => (
  <node name="workbench">
    <Workbench summary={at('summary', GearSummary)} smith={at('smith', Onlooker)} />
    <Indoors wall="bricks" />
    <Picture of="room/lamp_light" x={-76} y={470} scale={0.9} />
    <Picture of="room/lamp" x={-76} y={470} />
    <Picture of="room/anvil" x={-86} y={58} scale={1.9} />
    <ShownPiece x={-76} y={196} />
    <node name="smith" x={-270} y={52} scale={1.1}>
      <Onlooker />
    </node>
    <Column gap={GAP.near} x={186} y={160}>
      <Well width={296} height={56}>
        <Text name="lb_kind" rich maxWidth={272} />
      </Well>
      <Row gap={GAP.near}>
        <Figure caption="lb_level" value="lb_level" width={144} />
        <Figure caption="equip_score" value="lb_score" width={144} />
      </Row>
    </Column>
  </node>
);

interface PricedProps {
  name: string;
  text?: string;
  colour: JellyColour;
  isFinal?: boolean;
  tap: ComponentHandler;
}

/** A button with its price above it, on the node "cost_" + its name. */
const Priced = ({ name, ...action }: PricedProps) => (
  <node width={HALF} height={152}>
    <Row y={52}>
      <FitWidth maxWidth={HALF - GAP.far} />
      <Cost name={`cost_${name}`} />
    </Row>
    <Action name={`btn_${name}`} width={HALF} y={-28} {...action} />
  </node>
);

const Enhancing = () => (
  <Column name="PanelEnhance">
    <PanelEnhance
      workbench={at('workbench', Workbench)}
      controls={at('controls')}
      topLevelNote={at('top_level')}
      progress={at('bar', ProgressBar)}
      progressLabel={at('lb_bar', Label)}
      mainName={at('lb_change1', Label)}
      currentLabels={CHANGES.map((_, row) => at(`lb_current${row}`, Label))}
      nextLabels={CHANGES.map((_, row) => at(`lb_next${row}`, Label))}
      onceLabel={at('lb_once', Label)}
      onceCost={at('cost_once', CptCost)}
      fiveButton={at('btn_five', JellyButton)}
      fiveLabel={at('lb_five', Label)}
      fiveCost={at('cost_five', CptCost)}
    />
    <Bar colour="honey" />
    <Column name="controls" gap={GAP.near}>
      {CHANGES.map((text, row) => (
        <Well height={80}>
          <Text name={`lb_change${row}`} text={text} color={QUIET} align="left" x={-286} maxWidth={250} />
          <Heading name={`lb_current${row}`} align="right" x={100} maxWidth={120} />
          <Picture of="arrow" x={133}>
            <CptArrow x={6} time={1} toLeft={false} />
          </Picture>
          <Heading name={`lb_next${row}`} align="left" x={172} maxWidth={120} />
        </Well>
      ))}
      <Small text="lb_enhance_select" color={QUIET} maxWidth={CONTENT_WIDTH} />
      <Row>
        <Priced name="five" colour="sky" tap={handler(PanelEnhance, 'onEnhanceFiveClicked', '', 'PanelEnhance')} />
        <Priced name="once" colour="honey" tap={handler(PanelEnhance, 'onEnhanceOnceClicked', '', 'PanelEnhance')} />
      </Row>
    </Column>
    <Card name="top_level" height={452} active={false}>
      <Glow size={320} y={50} tint={BRIGHT} opacity={255} />
      <Picture of="room/cheer_sprout" y={-20} scale={1.3} />
      <Title text="lb_enhance_max" color={BRIGHT} y={-156} maxWidth={560} />
    </Card>
  </Column>
);

const Refining = () => (
  <Column name="PanelRefine" gap={GAP.near}>
    <PanelRefine
      workbench={at('workbench', Workbench)}
      rowHolder={at('rows')}
      rowPart={part(CptEnhanceProp, enhanceProp)}
      blessToggle={at('bless', Toggle)}
      normalCost={at('cost_refine', CptCost)}
      advancedCost={at('cost_refine_ex', CptCost)}
      advancedLabel={at('lb_refine_ex', Label)}
    />
    <Column name="rows" gap={GAP.near} />
    <Row width={CONTENT_WIDTH} height={TOUCH} gap={GAP.near}>
      <RoundButton
        name="btn_tip"
        icon="help"
        colour="sky"
        scale={0.88}
        tap={handler(PanelRefine, 'onTipBtnClicked', '', 'PanelRefine')}
      />
      <Small text="lb_refine_select" color={QUIET} align="left" wrap={150} />
      <Space />
      <CheckBox
        name="bless"
        text="lb_use_bless"
        width={HALF - GAP.far}
        tap={handler(PanelRefine, 'onUseBlessTgClicked', '', 'PanelRefine')}
      />
    </Row>
    <Row>
      <Priced
        name="refine"
        text="lb_refine"
        colour="sky"
        isFinal
        tap={handler(PanelRefine, 'onRefineBtnClicked', '', 'PanelRefine')}
      />
      <Priced
        name="refine_ex"
        colour="honey"
        isFinal
        tap={handler(PanelRefine, 'onRefineExBtnClicked', '', 'PanelRefine')}
      />
    </Row>
  </Column>
);

export default prefab('game', 'prefab/ui/view/ViewEnhance', () => (
  <FullScreen behind="wall">
    <ViewEnhance
      tabs={at('tabs', TabBar)}
      enhancePanel={at('PanelEnhance', PanelEnhance)}
      refinePanel={at('PanelRefine', PanelRefine)}
      enhanceCover={at('cover_enhance')}
      refineCover={at('cover_refine')}
    />
    <SceneAbove scene={<Scene />}>
      <Panel isName close={handler(ViewEnhance, 'onClickBack')} gap={12}>
        <node width={CONTENT_WIDTH} height={114}>
          <Tabs texts={['tab_enhance', 'tab_refine']} />
          <Picture name="cover_enhance" of="lock" x={-265} scale={0.7} />
          <Picture name="cover_refine" of="lock" x={49} scale={0.7} />
        </node>
        <Enhancing />
        <Refining />
      </Panel>
    </SceneAbove>
  </FullScreen>
));
