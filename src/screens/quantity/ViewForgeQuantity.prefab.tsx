import {
  at,
  Button,
  type Child,
  type ComponentHandler,
  handler,
  Label,
  Layout,
  ProgressBar,
  prefab,
  Shape,
  Sprite,
} from '../../engine/index.ts';
import { Action, Bar, Cost, FullScreen, GAP, INK, Panel, Row, SafeArea, Title, Well } from '../kit/index.ts';
import { CptCost } from '../resources/CptCost.ts';
import { ViewForgeQuantity } from './ViewForgeQuantity.ts';

const Stroke = ({ angle = 0 }) => (
  <node width={38} height={10} y={4} angle={angle}>
    <Shape color={INK} radius={5} />
  </node>
);

const Step = ({ name, tap, children }: { name: string; tap: ComponentHandler; children?: Child }) => (
  <node name={name} width={96} height={92}>
    <Sprite frame="texture/ui/square_sky" />
    <Button handlers={[tap]} />
    {children}
  </node>
);

/** The root of a quantity dialog. */
export const QuantityDialog = ({ of: Screen }: { of: new () => ViewForgeQuantity }) => (
  <FullScreen tap={handler(ViewForgeQuantity, 'onClickBlank')}>
    <Screen
      cptCost={at('cost', CptCost)}
      m_ndBtnCancel={at('btn_cancel')}
      m_lbTitle={at('lb_title', Label)}
      m_lbNum={at('lb_num', Label)}
      m_lbConfirm={at('lb_confirm', Label)}
      m_lbCancel={at('lb_cancel', Label)}
      m_lyButton={at('buttons', Layout)}
      m_btnBlank={at('blank', Button)}
      bar={at('bar', ProgressBar)}
      barText={at('lb_bar', Label)}
    />
    <SafeArea>
      <Panel position="middle" gap={GAP.far}>
        <Row>
          <Step name="btn_sub" tap={handler(ViewForgeQuantity, 'onClickSub')}>
            <Stroke />
          </Step>
          <Well width={180} height={92}>
            <Title name="lb_num" />
          </Well>
          <Step name="btn_add" tap={handler(ViewForgeQuantity, 'onClickAdd')}>
            <Stroke />
            <Stroke angle={90} />
          </Step>
          <Action
            name="btn_max"
            text="btn_quantity_max"
            colour="sky"
            width={156}
            tap={handler(ViewForgeQuantity, 'onClickMax')}
          />
        </Row>
        <Bar width={576} />
        <Cost />
        <Row name="buttons">
          <Action name="btn_cancel" colour="sky" tap={handler(ViewForgeQuantity, 'onClickCancel')} />
          <Action name="btn_confirm" isFinal tap={handler(ViewForgeQuantity, 'onClickConfirm')} />
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
);

export default prefab('game', 'prefab/ui/view/ViewForgeQuantity', () => <QuantityDialog of={ViewForgeQuantity} />);
