import { Align, at, handler, Layout, prefab, Sprite } from '../../engine/index.ts';
import {
  BRIGHT,
  CONTENT_WIDTH,
  Fill,
  FullScreen,
  GAP,
  Glow,
  QUIET,
  ScrollArea,
  Text,
} from '../../screens/kit/index.ts';
import { TALL_PANEL_HEIGHT, TallPanel } from '../../screens/offers/Hub.tsx';
import { limitGiftCard } from './CptLimitGift.prefab.tsx';
import { ViewVIPShop } from './ViewVIPShop.ts';

const LIST = { top: 112, bottom: 30 };
const LIST_HEIGHT = TALL_PANEL_HEIGHT - LIST.top - LIST.bottom;

const Curtains = () => (
  <>
    <node>
      <Fill />
      <Sprite frame="texture/ui/offer/velvet" type="tiled" />
    </node>
    <node height={152}>
      <Align left={0} right={0} top={0} />
      <Sprite frame="texture/ui/offer/swag" type="tiled" />
    </node>
  </>
);

export default prefab('game', 'prefab/ui/view/ViewVIPShop', () => (
  <FullScreen behind="nothing">
    <ViewVIPShop card={limitGiftCard} content={at('content')} empty={at('empty')} />
    <Curtains />
    <TallPanel title="title_vip_shop" close={handler(ViewVIPShop, 'onClickBack')}>
      <node>
        <Align top={78} middleX={0} />
        <Text text="lb_vip_hello" color={BRIGHT} maxWidth={CONTENT_WIDTH} />
      </node>
      <ScrollArea width={CONTENT_WIDTH} height={LIST_HEIGHT} beside={<Align {...LIST} middleX={0} />}>
        <Layout type="vertical" fit spacingY={GAP.usual} />
      </ScrollArea>
      <node name="empty">
        <Glow size={440} y={90} tint={QUIET} opacity={70} />
        <node y={-30} scale={1.3}>
          <Sprite frame="texture/ui/main/shop/limit_vip_5" />
        </node>
        <Text text="lb_vip_empty" wrap={560} y={-190} />
      </node>
    </TallPanel>
  </FullScreen>
));
