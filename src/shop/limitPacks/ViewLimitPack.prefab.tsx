import { at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { CONTENT_WIDTH, FullScreen, INK, Panel, SafeArea, Small, Text, Title, Well } from '../../screens/kit/index.ts';
import { UIPopupAnim } from '../../screens/motion/UIPopupAnim.ts';
import { Goods } from '../../screens/offers/OfferRow.tsx';
import { Countdown, PriceButton, SoldOut } from '../../screens/offers/widgets.tsx';
import { PackPages } from './PackPages.ts';
import { Arrows, Pages } from './packParts.tsx';
import { ViewLimitPack } from './ViewLimitPack.ts';

const Stage = () => (
  <node name="stage" width={CONTENT_WIDTH} height={400}>
    <node name="doorstep">
      <Sprite frame="texture/ui/offer/doorstep" />
    </node>
    <node name="party">
      <Sprite frame="texture/ui/offer/party" />
    </node>
    <node name="picture" y={-168} scale={1.1}>
      <Sprite frame="texture/ui/main/shop/limit_luggage" />
    </node>
    <node name="model" x={-140} y={-170} scale={1.6} />
    <node width={440} height={92} x={-72} y={138}>
      <Sprite frame="texture/ui/speech" type="sliced" />
      <node x={-10} y={-43}>
        <Sprite frame="texture/ui/speech_tail" />
      </node>
      <Text name="lb_bubble" color={INK} wrap={400} y={2} />
    </node>
    <node x={232} y={118} angle={-10}>
      <Sprite frame="texture/ui/offer/seal" />
      <Title name="lb_discount" color={INK} y={12} maxWidth={100} />
      <Small text="lb_pack_off" color={INK} y={-24} />
    </node>
  </node>
);

export default prefab('game', 'prefab/ui/view/ViewLimitPack', () => (
  <FullScreen>
    <Pages />
    <ViewLimitPack
      pages={at('', PackPages)}
      bounce={at('panel', UIPopupAnim)}
      doorstep={at('doorstep')}
      party={at('party')}
      bubble={at('lb_bubble', Label)}
      discount={at('lb_discount', Label)}
      timeLine={at('lb_time_pill')}
      time={at('lb_time', Label)}
    />
    <SafeArea>
      <Panel position="middle" close={handler(ViewLimitPack, 'onClickClose')}>
        <Stage />
        <Well height={156}>
          <Goods maxWidth={580} />
        </Well>
        <Countdown name="lb_time" />
        <node width={CONTENT_WIDTH} height={128}>
          <PriceButton name="btn_buy" tap={handler(PackPages, 'onClickBuy')} width={340} y={-16} />
          <SoldOut scale={1.3} y={-10} />
          <Arrows y={-16} reach={260} />
        </node>
      </Panel>
    </SafeArea>
  </FullScreen>
));
