import { Align, at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { exchangeCell } from '../../screens/exchange/CptChShopRes.prefab.tsx';
import {
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Heading,
  Icon,
  INK,
  Panel,
  QUIET,
  SafeArea,
  Small,
  Text,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { ViewPubShop } from './ViewPubShop.ts';

const LIST_HEIGHT = 760;
/** The upper edge of the panel, which is the keeper's counter. */
const COUNTER = LIST_HEIGHT + 95;

const goods = listOf(exchangeCell);

export default prefab('game', 'prefab/ui/view/ViewPubShop', () => (
  <FullScreen behind="nothing">
    <ViewPubShop
      list={goods.ref}
      restock={at('lb_restock', Label)}
      keeperPlace={at('keeper')}
      empty={at('empty')}
      emptyText={at('lb_empty', Label)}
    />
    <node name="wall">
      <Align left={0} right={0} top={0} bottom={0} />
      <Sprite frame="texture/ui/room/planks" type="tiled" />
    </node>
    <node height={128}>
      <Align left={0} right={0} top={0} />
      <Sprite frame="texture/ui/room/awning" type="tiled" />
    </node>
    <SafeArea>
      <node>
        <Align bottom={COUNTER} middleX={0} />
        <node name="keeper" x={-250} y={-6} scale={1.5} />
        <node x={124} y={160} width={410} height={130}>
          <Sprite frame="texture/ui/speech" type="sliced" />
          <Heading text="lb_pub_shop_hello" color={INK} y={22} maxWidth={360} />
          <Small name="lb_restock" color={INK} y={-20} maxWidth={360} />
        </node>
      </node>
      <Panel title="title_pub_shop" close={handler(ViewPubShop, 'onClickBack')}>
        <node width={CONTENT_WIDTH} height={LIST_HEIGHT}>
          <goods.Area width={CONTENT_WIDTH} height={LIST_HEIGHT} across={3} gap={GAP.usual} />
          <node name="empty">
            <Icon of="cheers" size={160} y={70} />
            <Text name="lb_empty" color={QUIET} y={-70} wrap={520} />
          </node>
        </node>
      </Panel>
    </SafeArea>
  </FullScreen>
));
