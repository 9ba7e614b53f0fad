import { CptBreath } from '../../battle/effects/CptBreath.ts';
import { at, Button, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { BRIGHT, Column, Icon, INK, OnMap, part, Small, Tag, Title } from '../../screens/kit/index.ts';
import { PricePill } from '../../screens/offers/PricePill.tsx';
import { Badge } from '../../screens/offers/widgets.tsx';
import { CptShopDiamond } from './CptShopDiamond.ts';

const cell = prefab('game', 'prefab/ui/part/CptShopDiamond', () => (
  <node width={302} height={260}>
    <Sprite frame="texture/ui/main/shop/shop_box_0" type="sliced" />
    <CptShopDiamond
      background={at('', Sprite)}
      icon={at('heap', Sprite)}
      count={at('lb_count', Label)}
      bonus={at('lb_bonus', Label)}
      price={at('lb_price', Label)}
      firstTag={at('first')}
      proportion={at('lb_proportion', Label)}
      discountTag={at('discount')}
      discount={at('lb_discount', Label)}
    />
    <Button handlers={[handler(CptShopDiamond, 'onClick')]} />
    <Icon name="heap" size={136} x={-68} y={6} />
    <Column gap={2} width={130} x={70} y={8}>
      <Title name="lb_count" color={INK} maxWidth={130} />
      <OnMap name="lb_bonus" color={BRIGHT} />
      <Small name="lb_proportion" color={INK} maxWidth={134} />
    </Column>
    <Tag name="first" text="lb_charge_double" x={-76} y={104} angle={6}>
      <CptBreath scale={1.1} time={0.5} />
    </Tag>
    <Badge name="discount" x={82} y={104} angle={-6} />
    <PricePill label="lb_price" y={-86} />
  </node>
));

export const diamondCell = part(CptShopDiamond, cell);
export default cell;
