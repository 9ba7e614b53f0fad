import { handler, prefab, Sprite } from '../../engine/index.ts';
import { Action, CONTENT_WIDTH, FullScreen, Icon, Panel, QUIET, SafeArea, Well } from '../kit/index.ts';
import { ServiceText } from '../language/ServiceText.tsx';
import { ViewPaySelect } from './ViewPaySelect.ts';

const back = handler(ViewPaySelect, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewPaySelect', () => (
  <FullScreen tap={back}>
    <ViewPaySelect />
    <SafeArea>
      <Panel title="title_pay_select" close={back} position="middle">
        <Well height={200}>
          <node x={-170} y={-76}>
            <Sprite frame="texture/ui/room/cheer_pip" />
          </node>
          <Icon of="shop" size={140} />
          <node x={170} y={-76}>
            <Sprite frame="texture/ui/room/cheer_sprout" />
          </node>
        </Well>
        <Action
          name="btn_alipay"
          text="lb_alipay"
          colour="sky"
          width={CONTENT_WIDTH}
          tap={handler(ViewPaySelect, 'onClickAliPay')}
        />
        <Action
          name="btn_wechat"
          text="lb_wechat"
          colour="teal"
          width={CONTENT_WIDTH}
          tap={handler(ViewPaySelect, 'onClickWechatPay')}
        />
        <ServiceText rich text="lb_pay_help" color={QUIET} wrap={CONTENT_WIDTH} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
