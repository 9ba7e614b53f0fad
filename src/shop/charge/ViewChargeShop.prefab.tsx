import {
  at,
  Button,
  handler,
  Label,
  type NodeProps,
  ProgressBar,
  prefab,
  RichText,
  Sprite,
} from '../../engine/index.ts';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import {
  Bar,
  BRIGHT,
  ButtonText,
  CONTENT_WIDTH,
  Column,
  FullScreen,
  GAP,
  Icon,
  INK,
  OnMap,
  Small,
  Text,
  Title,
  TOUCH,
} from '../../screens/kit/index.ts';
import { CptCountdown } from '../../screens/offers/CptCountdown.ts';
import { CptHub } from '../../screens/offers/CptHub.ts';
import { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { Awning, Hub, ScrollPage } from '../../screens/offers/Hub.tsx';
import { Badge, Countdown, PriceButton } from '../../screens/offers/widgets.tsx';
import { CptChargeLadder } from './CptChargeLadder.ts';
import { tierRow } from './CptChargeTier.prefab.tsx';
import { dailyGiftCell } from './CptDailyGift.prefab.tsx';
import { dealCell } from './CptDailyPro.prefab.tsx';
import { weeklyGiftCell } from './CptWeeklyGift.prefab.tsx';
import { ViewChargeShop } from './ViewChargeShop.ts';

const TEXT_X = 120;

const Cells = ({ name }: { name: string }) => <Column name={name} width={CONTENT_WIDTH} gap={GAP.near + 4} />;

/** The head of a page, with the gloob who keeps that stall. */
const Stall = ({ keeper, height, children }: NodeProps & { keeper: string; height: number }) => (
  <HeroStage height={height}>
    <node x={-190} y={18 - height / 2}>
      <Sprite frame={`texture/ui/shop/keeper_${keeper}`} />
    </node>
    {children}
  </HeroStage>
);

const GiftPage = ({ period }: { period: 'daily' | 'weekly' }) => (
  <ScrollPage name={period}>
    <Stall keeper={period} height={190}>
      <ButtonText text={`lb_refresh_${period}`} color={BRIGHT} x={TEXT_X} y={36} maxWidth={340} />
      <Countdown name={`lb_${period}_time`} x={TEXT_X} y={-30} />
    </Stall>
    <Cells name={`${period}_gifts`} />
  </ScrollPage>
);

const DealPage = () => (
  <ScrollPage name="deals">
    <Stall keeper="deals" height={230}>
      <Countdown name="lb_deal_time" x={TEXT_X} y={76} />
      <PriceButton name="btn_buy_all" tap={handler(ViewChargeShop, 'onClickBuyAll')} x={TEXT_X} y={-52}>
        <Badge name="all_tag" text="lb_buy_all" x={-112} y={46} />
      </PriceButton>
      <Text name="deals_sold_out" text="lb_deals_tomorrow" x={TEXT_X} y={-20} wrap={320} />
    </Stall>
    <Cells name="deal_cells" />
  </ScrollPage>
);

const LadderPage = () => (
  <ScrollPage name="bonus">
    <HeroStage name="ladder" height={230}>
      <CptChargeLadder
        level={at('lb_reached', Label)}
        total={at('lb_total', Label)}
        date={at('lb_date', Label)}
        hint={at('lb_hint', RichText)}
        bar={at('score', ProgressBar)}
        score={at('lb_score', Label)}
        rows={at('tiers')}
        tierRow={tierRow}
      />
      <node x={-220} y={14} scale={1.15}>
        <Sprite frame="texture/ui/shop/rosette" />
      </node>
      <Title name="lb_reached" color={INK} x={-220} y={28} />
      <OnMap name="lb_total" x={-220} y={-84} maxWidth={160} />
      <Text name="lb_hint" rich x={50} y={50} wrap={330} />
      <Bar name="score" colour="honey" width={400} x={86} y={-26} />
      <Small name="lb_date" x={86} y={-80} maxWidth={380} />
      <node name="btn_help" width={TOUCH} height={TOUCH} x={262} y={66}>
        <Button handlers={[handler(CptChargeLadder, 'onClickHelp', '', 'ladder')]} />
        <Icon of="help" size={56} />
      </node>
    </HeroStage>
    <Cells name="tiers" />
  </ScrollPage>
);

export default prefab('game', 'prefab/ui/view/ViewChargeShop', () => (
  <FullScreen behind="wall">
    <ViewChargeShop
      hub={at('panel', CptHub)}
      deals={at('deal_cells')}
      dailyGifts={at('daily_gifts')}
      weeklyGifts={at('weekly_gifts')}
      ladder={at('ladder', CptChargeLadder)}
      buyAllButton={at('btn_buy_all', CptPriceButton)}
      buyAllTag={at('all_tag')}
      dealsSoldOut={at('deals_sold_out')}
      dealCountdown={at('lb_deal_time', CptCountdown)}
      dailyCountdown={at('lb_daily_time', CptCountdown)}
      weeklyCountdown={at('lb_weekly_time', CptCountdown)}
      dealCell={dealCell}
      dailyGiftCell={dailyGiftCell}
      weeklyGiftCell={weeklyGiftCell}
    />
    <Awning />
    <Hub
      title="title_charge_shop"
      tabs={['lb_tg_flashsale', 'lb_tg_daily', 'lb_tg_weekly', 'lb_tg_bonus']}
      close={handler(ViewChargeShop, 'onClickBack')}
    >
      <DealPage />
      <GiftPage period="daily" />
      <GiftPage period="weekly" />
      <LadderPage />
    </Hub>
  </FullScreen>
));
