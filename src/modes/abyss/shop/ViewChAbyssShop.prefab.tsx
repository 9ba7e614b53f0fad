import { JELLY } from '../../../../content/art/palette.ts';
import { Align, at, handler, Label, prefab, Sprite } from '../../../engine/index.ts';
import { exchangeCell } from '../../../screens/exchange/CptChShopRes.prefab.tsx';
import {
  CONTENT_WIDTH,
  colour,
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
} from '../../../screens/kit/index.ts';
import { listOf } from '../../../screens/lists/List.tsx';
import { Light, Picture, Shaft } from '../parts.tsx';
import { ViewChAbyssShop } from './ViewChAbyssShop.ts';

const LIST_HEIGHT = 760;
/** The upper edge of the panel, on which the clam lies. */
const COUNTER = LIST_HEIGHT + 95;

const goods = listOf(exchangeCell);

export default prefab('game', 'prefab/ui/view/ViewChAbyssShop', () => (
  <FullScreen behind="nothing">
    <ViewChAbyssShop
      list={goods.ref}
      restock={at('lb_restock', Label)}
      empty={at('empty')}
      emptyText={at('lb_empty', Label)}
    />
    <Shaft />
    <SafeArea>
      <node>
        <Align bottom={COUNTER} middleX={0} />
        <Light size={460} x={-214} y={110} tint={colour(JELLY.pink[2])} />
        <Picture of="clam" x={-206} y={22} scale={0.88} />
        <node x={134} y={160} width={400} height={130}>
          <Sprite frame="texture/ui/speech" type="sliced" />
          <Heading text="lb_abyss_shop_hello" color={INK} y={22} maxWidth={350} />
          <Small name="lb_restock" color={INK} y={-20} maxWidth={350} />
        </node>
      </node>
      <Panel title="title_abyss_shop" close={handler(ViewChAbyssShop, 'onClickBack')}>
        <node width={CONTENT_WIDTH} height={LIST_HEIGHT}>
          <goods.Area width={CONTENT_WIDTH} height={LIST_HEIGHT} across={3} gap={GAP.usual} />
          <node name="empty">
            <Icon of="deep_pearl" size={160} y={70} />
            <Text name="lb_empty" color={QUIET} y={-70} wrap={520} />
          </node>
        </node>
      </Panel>
    </SafeArea>
  </FullScreen>
));
