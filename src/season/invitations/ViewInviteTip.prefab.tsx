import { handler, prefab } from '../../engine/index.ts';
import { Action, FullScreen, GAP, Panel, Picture, SafeArea, Text } from '../../screens/kit/index.ts';
import { ViewInviteTip } from './ViewInviteTip.ts';

const close = handler(ViewInviteTip, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewInviteTip', () => (
  <FullScreen tap={close}>
    <ViewInviteTip />
    <SafeArea>
      <Panel title="invite_title" position="middle" gap={GAP.far}>
        <Picture of="welcome/envelope" angle={6} />
        <Text text="invite_rules" align="left" x={-290} wrap={580} />
        <Action name="btn_close" text="btn_i_know" tap={close} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
