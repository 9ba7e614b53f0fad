import { at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import { Action, CentredGrid, FullScreen, GAP, OnMap, Panel, SafeArea, Section } from '../../screens/kit/index.ts';
import { ViewOptionalGift } from './ViewOptionalGift.ts';

export default prefab('game', 'prefab/ui/view/ViewOptionalGift', () => (
  <FullScreen tap={handler(ViewOptionalGift, 'onClickBack')}>
    <ViewOptionalGift
      title={at('lb_title', Label)}
      model={at('model')}
      choiceName={at('lb_choice', Label)}
      grid={at('choices')}
      useButton={at('btn_use')}
    />
    <SafeArea>
      <Panel position="middle" close={handler(ViewOptionalGift, 'onClickBack')}>
        <HeroStage height={320}>
          <node name="model" y={-72} scale={1.4} />
          <node y={-146} scaleX={1.2} scaleY={0.85}>
            <Sprite frame="texture/ui/offer/hat_box" />
          </node>
          <OnMap name="lb_choice" y={-116} scale={1.2} maxWidth={300} />
        </HeroStage>
        <Section text="lb_optional_pick" />
        <node name="choices">
          <CentredGrid type="grid" fit columns={4} spacingX={GAP.far} spacingY={GAP.far} />
        </node>
        <Action name="btn_use" text="btn_optional_use" tap={handler(ViewOptionalGift, 'onClickUse')} width={340} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
