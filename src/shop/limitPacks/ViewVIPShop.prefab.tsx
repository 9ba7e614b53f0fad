import { Align, at, handler, Layout, prefab, Sprite } from '../../engine/index.ts';
import {
  BRIGHT,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Glow,
  Panel,
  SafeArea,
  ScrollArea,
  Text,
} from '../../screens/kit/index.ts';
import { limitGiftCard } from './CptLimitGift.prefab.tsx';
import { ViewVIPShop } from './ViewVIPShop.ts';

const LIST_HEIGHT = 880;

const Curtains = () => (
  <>
    <node>
      <Align left={0} right={0} top={0} bottom={0} />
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
    <SafeArea>
      <Panel title="title_vip_shop" close={handler(ViewVIPShop, 'onClickBack')}>
        <Text text="lb_vip_hello" color={BRIGHT} maxWidth={CONTENT_WIDTH} />
        <node width={CONTENT_WIDTH} height={LIST_HEIGHT}>
          <ScrollArea width={CONTENT_WIDTH} height={LIST_HEIGHT}>
            <Layout type="vertical" fit spacingY={GAP.usual} />
          </ScrollArea>
          <node name="empty">
            <Glow size={440} y={90} tint={BRIGHT} opacity={70} />
            <node y={-30} scale={1.3}>
              <Sprite frame="texture/ui/main/shop/limit_vip_5" />
            </node>
            <Text text="lb_vip_empty" wrap={560} y={-190} />
          </node>
        </node>
      </Panel>
    </SafeArea>
  </FullScreen>
));
