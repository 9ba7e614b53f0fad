import { at, handler, prefab, Sprite } from '../../engine/index.ts';
import { Action, FullScreen, Panel, Row, SafeArea, Well } from '../../screens/kit/index.ts';
import { Goods } from '../../screens/offers/OfferRow.tsx';
import { ViewDailyOptionalConfirm } from './ViewDailyOptionalConfirm.ts';

const cancel = handler(ViewDailyOptionalConfirm, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewDailyOptionalConfirm', () => (
  <FullScreen tap={cancel}>
    <ViewDailyOptionalConfirm goods={at('goods')} />
    <SafeArea>
      <Panel title="lb_optional_title" position="middle">
        <Well height={184}>
          <node x={-208} y={-68} scale={0.8}>
            <Sprite frame="texture/ui/offer/basket" />
          </node>
          <Goods x={92} maxWidth={390} />
        </Well>
        <Row>
          <Action name="btn_cancel" text="btn_cancel" colour="sky" tap={cancel} />
          <Action name="btn_confirm" text="btn_ok" isFinal tap={handler(ViewDailyOptionalConfirm, 'onGetBtnClicked')} />
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
