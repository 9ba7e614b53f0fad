import { Align, at, handler, prefab, Sprite } from '../../engine/index.ts';
import { COUNTER, Greeting, Shelves, weeklyShopFields } from '../../screens/exchange/weeklyShopLayout.tsx';
import { Fill, FullScreen, Panel, SafeArea } from '../../screens/kit/index.ts';
import { ViewPubShop } from './ViewPubShop.ts';

export default prefab('game', 'prefab/ui/view/ViewPubShop', () => (
  <FullScreen behind="nothing">
    <ViewPubShop {...weeklyShopFields()} keeperPlace={at('keeper')} />
    <node name="wall">
      <Fill />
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
        <Greeting text="lb_pub_shop_hello" />
      </node>
      <Panel title="title_pub_shop" close={handler(ViewPubShop, 'onClickBack')}>
        <Shelves emptyIcon="cheers" />
      </Panel>
    </SafeArea>
  </FullScreen>
));
