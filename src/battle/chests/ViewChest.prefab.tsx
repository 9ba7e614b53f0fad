import { Animation, at, Button, type Clip, handler, Label, Layout, prefab, Sprite } from '../../engine/index.ts';
import { AdMark } from '../../screens/ads/AdMark.tsx';
import { AdTag } from '../../screens/ads/AdTag.tsx';
import {
  Action,
  BRIGHT,
  ButtonText,
  CONTENT_WIDTH,
  Confetti,
  FullScreen,
  GAP,
  Glow,
  Icon,
  INK,
  Panel,
  QUIET,
  Row,
  SafeArea,
  Small,
  Well,
} from '../../screens/kit/index.ts';
import { PricePill } from '../../screens/offers/PricePill.tsx';
import { ViewChest } from './ViewChest.ts';

const burstOpen: Clip = {
  seconds: 0.6,
  tracks: {
    '': {
      scaleX: [
        [0, 1.3],
        [0.2, 0.85],
        [0.4, 1.08],
        [0.6, 1],
      ],
      scaleY: [
        [0, 0.5],
        [0.2, 1.25],
        [0.4, 0.92],
        [0.6, 1],
      ],
    },
  },
};

export default prefab('game', 'prefab/ui/view/ViewChest', () => (
  <FullScreen>
    <ViewChest
      ndRes2={at('rewards')}
      spRes1Icon={at('ad_icon', Sprite)}
      lbRes1Num={at('lb_ad_count', Label)}
      lbLimit={at('lb_limit', Label)}
      lbResMax={at('lb_full', Label)}
      ndAdBtn={at('btn_ad')}
      ndGetBtn={at('btn_get')}
      ndDrop={at('possible')}
      ndPop={at('pop')}
      ndAdTag={at('offer')}
      chest={at('chest', Animation)}
    />
    <Confetti y={850} />
    <SafeArea>
      <Panel title="title_chest">
        <node name="scene" width={CONTENT_WIDTH}>
          <node y={128}>
            <Glow size={290} tint={BRIGHT} y={118} opacity={200} />
            <node name="chest" scale={1.3}>
              <Sprite frame="texture/ui/room/treasure" />
              <Animation clips={{ open: burstOpen }} />
            </node>
            <node x={-225} y={-44} scale={1.1}>
              <Sprite frame="texture/ui/room/cheer_pip" />
            </node>
            <node x={225} y={-44} scale={1.1}>
              <Sprite frame="texture/ui/room/cheer_sprout" />
            </node>
          </node>
        </node>
        <Well height={160}>
          <Row name="rewards" gap={GAP.far} height={120} />
        </Well>
        <Small name="lb_full" color={BRIGHT} wrap={CONTENT_WIDTH} active={false} />
        <Small name="lb_limit" color={QUIET} wrap={CONTENT_WIDTH} />
        <node name="hint" width={CONTENT_WIDTH} height={76}>
          <Small text="lb_chest_drop" color={QUIET} align="left" x={-CONTENT_WIDTH / 2} maxWidth={140} />
          <Row name="possible" gap={GAP.near} height={120} anchorX={1} x={CONTENT_WIDTH / 2} scale={0.6} />
        </node>
        <node name="offer" width={CONTENT_WIDTH}>
          <Layout type="vertical" fit />
          <AdTag />
        </node>
        <Row height={104}>
          <Action
            name="btn_get"
            text="btn_get_reward"
            colour="sky"
            width={250}
            isFinal
            tap={handler(ViewChest, 'onClickGet')}
          />
          <node name="btn_ad" width={354} height={96}>
            <Sprite frame="texture/ui/button_honey" type="sliced" />
            <Button handlers={[handler(ViewChest, 'onClickRate5')]} />
            <Row gap={GAP.near} height={60} y={4}>
              <ButtonText text="btn_chest_ad" color={INK} maxWidth={150} />
              <PricePill label="lb_ad_count" maxWidth={110}>
                <Icon name="ad_icon" size={40} />
              </PricePill>
            </Row>
            <node name="pop" x={158}>
              <AdMark />
            </node>
          </node>
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
