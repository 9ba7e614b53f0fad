import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, Label, prefab, RichText } from '../../engine/index.ts';
import {
  CONTENT_WIDTH,
  FullScreen,
  Heading,
  Panel,
  Picture,
  Row,
  SafeArea,
  Space,
  Text,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { CptCountdown } from '../../screens/offers/CptCountdown.ts';
import { Countdown } from '../../screens/offers/widgets.tsx';
import { Keeper } from '../../town/house/Keeper.ts';
import { Room } from '../../town/house/Room.tsx';
import { paybackRow } from './CptNewServerPayback.prefab.tsx';
import { ViewNewServerPayback } from './ViewNewServerPayback.ts';

const days = listOf(paybackRow);

export default prefab('game', 'prefab/ui/view/ViewNewServerPayback', () => (
  <FullScreen behind="wall">
    <ViewNewServerPayback
      description={at('lb_description', RichText)}
      claimedDays={at('lb_claimed', Label)}
      countdown={at('lb_time', CptCountdown)}
      list={days.ref}
    />
    <Room wall="room/planks" floor="room/floor" depth={120}>
      <Picture of="welcome/lamp_garland" y={290} />
      <Picture of="house/goods_coins" x={-240} y={-56} />
      <Picture of="welcome/piggy_bank" x={-20} y={-56} scale={1.15} />
      <node x={214} y={-66} scaleX={-1.2} scaleY={1.2}>
        <Keeper hero={GLOOBS.nan_ember.id} />
      </node>
    </Room>
    <SafeArea>
      <Panel title="ns_payback_title" close={handler(ViewNewServerPayback, 'onClickBack')}>
        <Text name="lb_description" rich wrap={CONTENT_WIDTH} />
        <Row width={CONTENT_WIDTH} height={44}>
          <Heading name="lb_claimed" maxWidth={280} />
          <Space />
          <Countdown name="lb_time" />
        </Row>
        <days.Area width={CONTENT_WIDTH} height={590} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
