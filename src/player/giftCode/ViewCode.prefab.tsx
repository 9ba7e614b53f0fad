import { at, EditBox, handler, prefab } from '../../engine/index.ts';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import {
  Action,
  CONTENT_WIDTH,
  FullScreen,
  Icon,
  Panel,
  QUIET,
  SafeArea,
  Text,
  TextField,
} from '../../screens/kit/index.ts';
import { ViewCode } from './ViewCode.ts';

export default prefab('game', 'prefab/ui/view/ViewCode', () => (
  <FullScreen>
    <ViewCode m_ebCode={at('field', EditBox)} />
    <SafeArea>
      <Panel title="title_gift_code" position="middle" close={handler(ViewCode, 'onClickBack')}>
        <HeroStage height={200}>
          <Icon of="code" size={90} x={-130} y={-24} angle={16} />
          <Icon of="coins" size={90} x={130} y={-30} />
          <Icon of="benefits" size={140} y={-4} />
        </HeroStage>
        <Text text="lb_gift_code_tip" color={QUIET} maxWidth={CONTENT_WIDTH} />
        <TextField />
        <Action
          name="btn_exchange"
          text="btn_redeem_code"
          width={CONTENT_WIDTH}
          tap={handler(ViewCode, 'onClickExchange')}
        />
      </Panel>
    </SafeArea>
  </FullScreen>
));
