import { at, handler, Label, ProgressBar, prefab } from '../../engine/index.ts';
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
  Panel,
  Row,
  SafeArea,
  Small,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { PriceButton } from '../../screens/offers/widgets.tsx';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { Banner, Garland, HERO_PLACE, STRIP } from '../tracks/Banner.tsx';
import { ReachedLine } from '../tracks/lanes.tsx';
import { LINE_WIDTH, LINES, passRow } from './CptBattlePass.prefab.tsx';
import { ViewBattlePass } from './ViewBattlePass.ts';

const levels = listOf(passRow, 'levels');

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
      levelUpCost={at('cost', CptCost)}
      buyButton={at('btn_buy', CptPriceButton)}
    />
    <Garland />
    <ReachedLine width={CONTENT_WIDTH} active={false} />
    <SafeArea>
      <Panel title="title_battle_pass" close={handler(ViewBattlePass, 'onClickBack')} gap={GAP.near}>
        <Banner picture="summit">
          <node name="prize" {...HERO_PLACE} />
          <OnMap text="lb_pass_prize" align="left" x={STRIP.left} y={74} maxWidth={330} />
          <OnMap name="lb_date" color={BRIGHT} align="left" x={STRIP.left} y={40} maxWidth={260} />
          <Small name="lb_pass_level" color={BRIGHT} align="left" x={STRIP.left} y={STRIP.y} maxWidth={210} />
          <Bar name="points" width={360} x={112} y={STRIP.y} />
        </Banner>
        <node width={CONTENT_WIDTH} height={56}>
          <Heading text="battle_pass_free" x={LINES[0].x} maxWidth={LINE_WIDTH} />
          <Icon of="pass_star" size={56} />
          <Heading text="title_battle_pass" color={BRIGHT} x={LINES[1].x} maxWidth={LINE_WIDTH} />
        </node>
        <levels.Area width={CONTENT_WIDTH} height={560} gap={0} />
        <Row height={96}>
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
      </Panel>
    </SafeArea>
  </FullScreen>
));
