import { GD } from '../../base/define/GD.ts';
import { at, Button, type ComponentHandler, handler, Label, prefab, Toggle } from '../../engine/index.ts';
import {
  Action,
  Card,
  CheckBox,
  FullScreen,
  GAP,
  Grid,
  Heading,
  Panel,
  Picture,
  QUIET,
  SafeArea,
  Section,
  Small,
  Title,
  Well,
} from '../../screens/kit/index.ts';
import { ViewAutoDecompose } from './ViewAutoDecompose.ts';

const RARITIES = [GD.Rare.White, GD.Rare.Blue, GD.Rare.Purple, GD.Rare.Orange];
const close = handler(ViewAutoDecompose, 'onClickBack');

const StepButton = ({ sign, x, tap }: { sign: 'plus' | 'minus'; x: number; tap: ComponentHandler }) => (
  <node name={`btn_${sign}`} x={x} width={92} height={92}>
    <Button handlers={[tap]} />
    <Picture of="round_sky" scale={0.88} />
    <Picture of={sign} y={2} scale={1.3} />
  </node>
);

export default prefab('game', 'prefab/ui/view/ViewAutoDecompose', () => (
  <FullScreen tap={close}>
    <ViewAutoDecompose
      titleLabel={at('lb_title', Label)}
      levelRow={at('level')}
      levelLabel={at('lb_threshold', Label)}
      ticks={RARITIES.map((rare) => at(`rare${rare}`, Toggle))}
    />
    <SafeArea>
      <Panel position="middle" close={close}>
        <Section text="auto_decompose_all" />
        <Grid columns={2} gap={GAP.near}>
          {RARITIES.map((rare) => (
            <Card width={306} height={100}>
              <Picture of={`public/box/board-grade-${rare}`} x={106} y={-2} scale={0.54} />
              <CheckBox name={`rare${rare}`} text={`lb_rare_${rare}`} width={274} isChecked={rare <= GD.Rare.Blue} />
            </Card>
          ))}
        </Grid>
        <Card name="level" height={112}>
          <Heading text="auto_decompose_lv" align="left" x={-286} maxWidth={250} />
          <StepButton sign="minus" x={26} tap={handler(ViewAutoDecompose, 'onClickReduceLv')} />
          <Well width={120} height={72} x={138}>
            <Title name="lb_threshold" />
          </Well>
          <StepButton sign="plus" x={250} tap={handler(ViewAutoDecompose, 'onClickAddLv')} />
        </Card>
        <Small text="auto_decompose_safe" color={QUIET} wrap={580} />
        <Action
          name="btn_confirm"
          isFinal
          text="equip_btn_auto_decompose"
          icon="recycle"
          width={420}
          tap={handler(ViewAutoDecompose, 'onClickAutoDecompose')}
        />
      </Panel>
    </SafeArea>
  </FullScreen>
));
