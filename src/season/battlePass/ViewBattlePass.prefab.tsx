import { Align, at, handler, Label, ProgressBar, prefab } from '../../engine/index.ts';
import {
  Action,
  Bar,
  BRIGHT,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Heading,
  Icon,
  OnMap,
  Row,
  Small,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { TALL_PANEL_HEIGHT, TallPanel } from '../../screens/offers/Hub.tsx';
import { PriceButton } from '../../screens/offers/widgets.tsx';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { BANNER_HEIGHT, Banner, FromTop, Garland, HERO_PLACE, STRIP, Stretch } from '../tracks/Banner.tsx';
import { ReachedLine } from '../tracks/lanes.tsx';
import { LINE_WIDTH, LINES, passRow } from './CptBattlePass.prefab.tsx';
import { ViewBattlePass } from './ViewBattlePass.ts';

const levels = listOf(passRow, 'levels');
const EDGE = 29;
const BANNER_TOP = 62;
const HEADS_TOP = BANNER_TOP + BANNER_HEIGHT + GAP.near;
const LIST = { top: HEADS_TOP + 56 + GAP.near, bottom: EDGE + 96 + GAP.near };

export default prefab('game', 'prefab/ui/view/ViewBattlePass', () => (
  <FullScreen behind="wall">
    <ViewBattlePass
      list={levels.ref}
      reachedLine={at('reached_line')}
      heroSlot={at('prize')}
      dateLabel={at('lb_date', Label)}
      levelLabel={at('lb_pass_level', Label)}
      pointsBar={at('points', ProgressBar)}
      pointsLabel={at('lb_points', Label)}
      levelUpButton={at('btn_next_level')}
      summitLabel={at('lb_summit')}
      levelUpCost={at('cost', CptCost)}
      buyButton={at('btn_buy', CptPriceButton)}
    />
    <Garland />
    <ReachedLine width={CONTENT_WIDTH} active={false} />
    <TallPanel title="title_battle_pass" close={handler(ViewBattlePass, 'onClickBack')}>
      <Banner picture="summit">
        <FromTop distance={BANNER_TOP} />
        <node name="prize" {...HERO_PLACE} />
        <OnMap text="lb_pass_prize" align="left" x={STRIP.left} y={80} maxWidth={330} />
        <OnMap text="lb_pass_anew" align="left" x={STRIP.left} y={50} maxWidth={330} />
        <OnMap name="lb_date" color={BRIGHT} align="left" x={STRIP.left} y={20} maxWidth={260} />
        <Small name="lb_pass_level" color={BRIGHT} align="left" x={STRIP.left} y={STRIP.y} maxWidth={210} />
        <Bar name="points" width={360} x={112} y={STRIP.y} />
      </Banner>
      <node width={CONTENT_WIDTH} height={56}>
        <FromTop distance={HEADS_TOP} />
        <Heading text="battle_pass_free" x={LINES[0].x} maxWidth={LINE_WIDTH} />
        <Icon of="pass_star" size={56} />
        <Heading text="title_battle_pass" color={BRIGHT} x={LINES[1].x} maxWidth={LINE_WIDTH} />
      </node>
      <levels.Area
        width={CONTENT_WIDTH}
        height={TALL_PANEL_HEIGHT - LIST.top - LIST.bottom}
        gap={0}
        beside={<Stretch {...LIST} />}
      />
      <Row height={96}>
        <Align bottom={EDGE} middleX={0} />
        <Heading name="lb_summit" text="lb_pass_summit" color={BRIGHT} maxWidth={356} />
        <Action
          name="btn_next_level"
          text="btn_pass_level"
          cost="cost"
          colour="sky"
          width={356}
          tap={handler(ViewBattlePass, 'onClickNextLv')}
        />
        <PriceButton name="btn_buy" width={248} tap={handler(ViewBattlePass, 'onClickBuy')} />
      </Row>
    </TallPanel>
  </FullScreen>
));
