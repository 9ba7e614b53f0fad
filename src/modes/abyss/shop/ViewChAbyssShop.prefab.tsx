import { JELLY } from '../../../../content/art/palette.ts';
import { Align, handler, prefab } from '../../../engine/index.ts';
import { COUNTER, Greeting, Shelves, weeklyShopFields } from '../../../screens/exchange/weeklyShopLayout.tsx';
import { colour, FullScreen, Panel, SafeArea } from '../../../screens/kit/index.ts';
import { Light, Picture, Shaft } from '../parts.tsx';
import { ViewChAbyssShop } from './ViewChAbyssShop.ts';

export default prefab('game', 'prefab/ui/view/ViewChAbyssShop', () => (
  <FullScreen behind="nothing">
    <ViewChAbyssShop {...weeklyShopFields()} />
    <Shaft />
    <SafeArea>
      <node>
        <Align bottom={COUNTER} middleX={0} />
        <Light size={460} x={-214} y={110} tint={colour(JELLY.pink[2])} />
        <Picture of="clam" x={-206} y={22} scale={0.88} />
        <Greeting text="lb_abyss_shop_hello" />
      </node>
      <Panel title="title_abyss_shop" close={handler(ViewChAbyssShop, 'onClickBack')}>
        <Shelves emptyIcon="deep_pearl" />
      </Panel>
    </SafeArea>
  </FullScreen>
));
