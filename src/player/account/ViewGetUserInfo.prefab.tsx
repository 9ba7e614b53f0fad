import { at, handler, Label, prefab } from '../../engine/index.ts';
import { Action, FullScreen, GAP, Icon, Panel, Row, SafeArea, Text } from '../../screens/kit/index.ts';
import { ViewGetUserInfo } from './ViewGetUserInfo.ts';

export default prefab('game', 'prefab/ui/view/ViewGetUserInfo', () => (
  <FullScreen>
    <ViewGetUserInfo tip={at('lb_tip', Label)} okButton={at('btn_ok')} />
    <SafeArea>
      <Panel title="title_user_info_consent" position="middle" gap={GAP.far}>
        <Icon of="account" size={120} />
        <Text name="lb_tip" wrap={570} />
        <Row>
          <Action name="btn_cancel" text="btn_cancel" colour="sky" tap={handler(ViewGetUserInfo, 'onClickClose')} />
          <Action name="btn_ok" text="btn_ok" tap={handler(ViewGetUserInfo, 'onClickConfirm')} />
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
