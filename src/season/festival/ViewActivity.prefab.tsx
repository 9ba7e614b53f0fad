import { JELLY } from '../../../content/art/palette.ts';
import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, type Clip, handler, type Key, Label, type NodeProps, prefab } from '../../engine/index.ts';
import { AdMark } from '../../screens/ads/AdMark.tsx';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import {
  Action,
  BRIGHT,
  ButtonText,
  Card,
  CONTENT_WIDTH,
  colour,
  FullScreen,
  GAP,
  JellyButton,
  Panel,
  Picture,
  QUIET,
  RedDot,
  RoundButton,
  Row,
  SafeArea,
  Small,
  Space,
  TabBar,
  Tabs,
  Text,
} from '../../screens/kit/index.ts';
import { Goods } from '../../screens/offers/OfferRow.tsx';
import { Keeper } from '../../town/house/Keeper.ts';
import { Room } from '../../town/house/Room.tsx';
import { BingoPage } from './BingoPage.tsx';
import { CptActGift } from './CptActGift.ts';
import { CptGameBingo } from './CptGameBingo.ts';
import { ViewActivity } from './ViewActivity.ts';

const PAGE = { width: CONTENT_WIDTH, height: 812 };

function bursting(delay: number): Clip {
  const size: Key[] = [
    [delay, 0.2],
    [delay + 1.2, 1, 'quadOut'],
  ];
  const opacity: Key[] = [
    [delay, 0],
    [delay + 0.1, 255],
    [delay + 1.6, 0, 'quadIn'],
  ];
  return { seconds: 3.2, tracks: { '': { scaleX: size, scaleY: size, opacity } } };
}

/** The higher ones show only on tall screens. */
const FIREWORKS = [
  { x: 250, y: 90, jelly: JELLY.honey },
  { x: -120, y: 330, jelly: JELLY.pink },
  { x: 110, y: 130, jelly: JELLY.teal },
  { x: 200, y: 400, jelly: JELLY.sky },
];

const Night = () => (
  <Room wall="festival/night" floor="board/dusk_grass" depth={90}>
    {FIREWORKS.map(({ x, y, jelly }, index) => (
      <Picture of="festival/firework" x={x} y={y} tint={colour(jelly[0])} opacity={0} motion={bursting(0.5 * index)} />
    ))}
    <Picture of="festival/lanterns" y={170} />
  </Room>
);

const GiftPage = (place: NodeProps) => (
  <node name="gift" {...place}>
    <CptActGift
      goods={at('goods')}
      info={at('lb_gifts_left', Label)}
      button={at('btn_free', JellyButton)}
      dot={at('gift_red')}
    />
    <HeroStage height={410} y={198}>
      <Picture of="festival/stall" x={40} y={-150} scale={1.05} />
      <node x={-208} y={-166} scale={1.2}>
        <Keeper hero={GLOOBS.fuse.id} />
      </node>
    </HeroStage>
    <Card height={272} y={-158}>
      <ButtonText text="lb_act0_gift_tag_0" color={BRIGHT} y={94} maxWidth={560} />
      <Goods maxWidth={560} />
      <Text name="lb_gifts_left" y={-96} />
    </Card>
    <Action
      name="btn_free"
      text="btn_act0_free"
      y={-356}
      width={340}
      tap={handler(CptActGift, 'onClickBtnFree', '', 'gift')}
    >
      <AdMark x={-148} y={20} />
      <RedDot name="gift_red" x={156} y={38} />
    </Action>
  </node>
);

export default prefab('game', 'prefab/ui/view/ViewActivity', () => (
  <FullScreen behind="wall">
    <ViewActivity
      tabs={at('tabs', TabBar)}
      pages={[at('bingo'), at('gift')]}
      dateLabel={at('lb_date', Label)}
      dropLabel={at('lb_drops', Label)}
      bingo={at('bingo', CptGameBingo)}
      gift={at('gift', CptActGift)}
    />
    <Night />
    <SafeArea>
      <Panel title="title_activity_0" gap={GAP.near} close={handler(ViewActivity, 'onClickBack')}>
        <node width={CONTENT_WIDTH} height={104}>
          <Tabs texts={['lb_act0_game', 'lb_act0_gift']} y={5} />
          <RoundButton
            name="btn_tip"
            icon="help"
            colour="sky"
            x={-299}
            y={118}
            scale={0.9}
            tap={handler(ViewActivity, 'onClickTip')}
          />
        </node>
        <Row width={CONTENT_WIDTH - GAP.usual} height={28}>
          <Small name="lb_drops" color={QUIET} />
          <Space />
          <Small name="lb_date" color={QUIET} />
        </Row>
        <node {...PAGE}>
          <BingoPage {...PAGE} active={false} />
          <GiftPage {...PAGE} active={false} />
        </node>
      </Panel>
    </SafeArea>
  </FullScreen>
));
