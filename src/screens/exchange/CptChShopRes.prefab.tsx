import { at, Button, handler, Label, prefab, Shape, Sprite } from '../../engine/index.ts';
import { Cost, OnMap, part, Tag, WELL } from '../kit/index.ts';
import { CptCost } from '../resources/CptCost.ts';
import { CptChShopRes } from './CptChShopRes.ts';

/** Three of them and two usual gaps fill a panel. */
const WIDTH = 196;
const HEIGHT = 284;
const BOX_Y = 30;

const cell = prefab('game', 'prefab/ui/part/CptChShopRes', () => (
  <node width={WIDTH} height={HEIGHT}>
    <Sprite frame="texture/ui/main/shop/shop_box_0" type="sliced" />
    <CptChShopRes
      background={at('', Sprite)}
      goodsName={at('lb_name', Label)}
      boxPlace={at('box')}
      limit={at('lb_limit', Label)}
      cptCost={at('cost', CptCost)}
      mask={at('mask')}
      soldOut={at('sold_out')}
      lock={at('lock')}
      lockLevel={at('lb_lock', Label)}
    />
    <Button handlers={[handler(CptChShopRes, 'onClick')]} />
    <OnMap name="lb_name" y={108} maxWidth={WIDTH - 20} />
    <node name="box" y={BOX_Y} scale={0.9} />
    <OnMap name="lb_limit" y={-46} maxWidth={WIDTH - 20} />
    <node name="buy" width={WIDTH} height={88} y={-94}>
      <Button handlers={[handler(CptChShopRes, 'onClick')]} />
      <Cost />
    </node>
    <node name="mask" width={WIDTH} height={HEIGHT} opacity={140} active={false}>
      <Shape color={WELL} radius={32} />
    </node>
    <Tag name="sold_out" text="lb_sell_out" y={-94} angle={5} active={false} />
    <node name="lock" y={BOX_Y} active={false}>
      <Sprite frame="texture/ui/lock" />
      <OnMap name="lb_lock" y={-36} />
    </node>
  </node>
));

export const exchangeCell = part(CptChShopRes, cell);
export default cell;
