import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, FullScreen, GAP, Panel, Picture, SafeArea } from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { CptCountdown } from '../../screens/offers/CptCountdown.ts';
import { Countdown } from '../../screens/offers/widgets.tsx';
import { Keeper } from '../../town/house/Keeper.ts';
import { Room } from '../../town/house/Room.tsx';
import { giftCell } from './CptNewServerGift.prefab.tsx';
import { ViewNewServerGift } from './ViewNewServerGift.ts';

const gifts = listOf(giftCell);

export default prefab('game', 'prefab/ui/view/ViewNewServerGift', () => (
  <FullScreen behind="wall">
    <ViewNewServerGift countdown={at('lb_time', CptCountdown)} list={gifts.ref} />
    <Room wall="room/wallpaper" floor="room/floor" depth={110}>
      <Picture of="board/bunting" y={230} />
      <Picture of="house/rug" y={-52} />
      <Picture of="welcome/presents" x={80} y={-52} scale={0.92} />
      <node x={-190} y={-68} scale={1.2}>
        <Keeper hero={GLOOBS.pockets.id} />
      </node>
    </Room>
    <SafeArea>
      <Panel title="title_new_gift" close={handler(ViewNewServerGift, 'onClickBack')}>
        <Countdown name="lb_time" />
        <gifts.Area width={CONTENT_WIDTH} height={690} gap={GAP.usual} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
