import { at, handler, prefab, Sprite } from '../../engine/index.ts';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import { Action, CONTENT_WIDTH, Column, FullScreen, GAP, Panel, SafeArea, Text } from '../../screens/kit/index.ts';
import { ViewEntranceGift } from './ViewEntranceGift.ts';

const close = handler(ViewEntranceGift, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewEntranceGift', () => (
  <FullScreen tap={close}>
    <ViewEntranceGift giftPlace={at('gift')} navigatePanel={at('navigate')} claimPanel={at('claim')} />
    <SafeArea>
      <Panel title="title_entrance_gift" position="middle" close={close}>
        <HeroStage>
          <node x={-110} y={-4}>
            <Sprite frame="texture/ui/shop/side_bar" />
          </node>
          <node name="gift" x={170} scale={1.25} />
        </HeroStage>
        <Column name="navigate" width={CONTENT_WIDTH} gap={GAP.far}>
          <Text text="lb_entrance_steps" wrap={560} />
          <Action
            name="btn_navigate"
            text="lb_navigate"
            width={420}
            tap={handler(ViewEntranceGift, 'onClickNavigate')}
          />
        </Column>
        <Column name="claim" width={CONTENT_WIDTH} gap={GAP.far}>
          <Text text="lb_entrance_welcome" wrap={560} />
          <Action name="btn_get" text="lb_get" width={420} tap={handler(ViewEntranceGift, 'onClickGet')} />
        </Column>
      </Panel>
    </SafeArea>
  </FullScreen>
));
