import { at, Label, Sprite } from '../../engine/index.ts';
import { CONTENT_WIDTH, GAP, Heading, Icon, INK, QUIET, Small, Text } from '../kit/index.ts';
import { listOf } from '../lists/List.tsx';
import { exchangeCell } from './CptChShopRes.prefab.tsx';

const LIST_HEIGHT = 760;
/** The upper edge of the panel, behind which the keeper stands. */
export const COUNTER = LIST_HEIGHT + 95;

const goods = listOf(exchangeCell);

/** Binds the fields of a `WeeklyShop` to `Greeting` and `Shelves`. */
export const weeklyShopFields = () => ({
  list: goods.ref,
  restock: at('lb_restock', Label),
  empty: at('empty'),
  emptyText: at('lb_empty', Label),
});

export const Greeting = ({ text }: { text: string }) => (
  <node x={130} y={160} width={410} height={130}>
    <Sprite frame="texture/ui/speech" type="sliced" />
    <Heading text={text} color={INK} y={22} maxWidth={360} />
    <Small name="lb_restock" color={INK} y={-20} maxWidth={360} />
  </node>
);

export const Shelves = ({ emptyIcon }: { emptyIcon: Parameters<typeof Icon>[0]['of'] }) => (
  <node width={CONTENT_WIDTH} height={LIST_HEIGHT}>
    <goods.Area width={CONTENT_WIDTH} height={LIST_HEIGHT} across={3} gap={GAP.usual} />
    <node name="empty">
      <Icon of={emptyIcon} size={160} y={70} />
      <Text name="lb_empty" color={QUIET} y={-70} wrap={520} />
    </node>
  </node>
);
