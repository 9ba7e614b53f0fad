import { abilityDrawn } from '../../../../content/art/looks/screenEffects.ts';
import { JELLY } from '../../../../content/art/palette.ts';
import { screenEffect } from '../../../battle/effects/lookNodes.tsx';
import { Align, at, handler, Mask, prefab, Shape } from '../../../engine/index.ts';
import { bobbing } from '../../../screens/heroes/motions.ts';
import {
  Action,
  Card,
  CONTENT_WIDTH,
  colour,
  FullScreen,
  HONEY,
  Panel,
  part,
  QUIET,
  SafeArea,
  Section,
  Title,
} from '../../../screens/kit/index.ts';
import { CptCost } from '../../../screens/resources/CptCost.ts';
import { AbilityTotals } from '../AbilityTotals.ts';
import { Light, Picture, Shaft, Totals } from '../parts.tsx';
import { AbilityCard } from './AbilityCard.tsx';
import card from './CptChAbilityItem.prefab.tsx';
import { CptChAbilityItem } from './CptChAbilityItem.ts';
import { CARD_PITCH, REST_HEIGHT } from './Reel.ts';
import { ViewChAbyssGacha } from './ViewChAbyssGacha.ts';

const PANEL_HEIGHT = 800;
const REEL_HEIGHT = 3 * CARD_PITCH;

/** Three cards of the strip, of which the middle one is framed and the others are dimmed. */
const ReelWindow = () => (
  <Card height={REEL_HEIGHT}>
    <node width={CONTENT_WIDTH} height={REEL_HEIGHT - 8}>
      <Mask radius={22} />
      <node name="strip" y={REST_HEIGHT} />
      {[-1, 1].map((side) => (
        <node width={CONTENT_WIDTH} height={CARD_PITCH} y={side * CARD_PITCH} opacity={130}>
          <Shape color={colour(JELLY.violet[1])} />
        </node>
      ))}
    </node>
    <node width={552} height={CARD_PITCH + 2}>
      <Shape color={null} line={6} lineColor={HONEY} radius={26} />
    </node>
    <Picture of="pointer" x={-292} />
    <Picture of="pointer" x={292} scaleX={-1} />
    <node name="effect_place" />
  </Card>
);

export default prefab('game', 'prefab/ui/view/ViewChAbyssGacha', () => (
  <FullScreen behind="nothing">
    <ViewChAbyssGacha
      card={part(CptChAbilityItem, card)}
      strip={at('strip')}
      curAbility={at('card', CptChAbilityItem)}
      unknown={at('unknown')}
      totals={at('totals', AbilityTotals)}
      cost={at('cost', CptCost)}
      drawButton={at('btn_draw')}
      skipButton={at('btn_skip')}
      closeButton={at('btn_close')}
      pcEffect={screenEffect('EftAbilityDrawn', abilityDrawn)}
      effectPlace={at('effect_place')}
    />
    <Shaft />
    <SafeArea>
      <node>
        <Align bottom={PANEL_HEIGHT + 160} middleX={0} />
        <Light size={560} tint={colour(JELLY.teal[2])} />
        <Picture of="conch" x={-16} motion={bobbing(14, 2.6)} />
      </node>
      <Panel
        title="title_ch_ability_gacha"
        height={PANEL_HEIGHT}
        gap={12}
        close={handler(ViewChAbyssGacha, 'onClickClose')}
      >
        <Section text="lb_cur_ability" />
        <AbilityCard width={CONTENT_WIDTH}>
          <Title name="unknown" text="?" color={QUIET} />
        </AbilityCard>
        <Section text="lb_new_ability" />
        <ReelWindow />
        <Totals height={64} />
        <node height={96}>
          <Action
            name="btn_draw"
            text="btn_start_gacha"
            cost="cost"
            width={CONTENT_WIDTH}
            tap={handler(ViewChAbyssGacha, 'onClickGacha')}
          />
          <Action
            name="btn_skip"
            text="btn_skip"
            colour="sky"
            width={CONTENT_WIDTH}
            tap={handler(ViewChAbyssGacha, 'onClickSkip')}
          />
        </node>
      </Panel>
    </SafeArea>
  </FullScreen>
));
