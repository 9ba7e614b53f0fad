import { at, handler, prefab } from '../../engine/index.ts';
import { Action, Column, FullScreen, GAP, Panel, part, Row, SafeArea, Text } from '../../screens/kit/index.ts';
import candidate from './CptRefine.prefab.tsx';
import { CptRefine } from './CptRefine.ts';
import { ViewRefineConfirm } from './ViewRefineConfirm.ts';

const cancel = handler(ViewRefineConfirm, 'onCancelBtnClicked');

export default prefab('game', 'prefab/ui/view/ViewRefineConfirm', () => (
  <FullScreen tap={cancel}>
    <ViewRefineConfirm rowHolder={at('rows')} rowPart={part(CptRefine, candidate)} />
    <SafeArea>
      <Panel title="lb_refine_confirm" position="middle">
        <Text text="lb_refine_replace" wrap={570} />
        <Column name="rows" gap={GAP.near} />
        <Row>
          <Action name="btn_cancel" text="btn_cancel" colour="sky" tap={cancel} />
          <Action name="btn_confirm" text="btn_ok" isFinal tap={handler(ViewRefineConfirm, 'onConfirmBtnClicked')} />
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
