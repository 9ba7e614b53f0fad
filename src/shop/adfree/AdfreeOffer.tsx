import { RotationAnim } from '../../battle/effects/RotationAnim.ts';
import { at, handler, Label, type NodeProps, Sprite } from '../../engine/index.ts';
import { Action, CONTENT_WIDTH, Column, Heading, QUIET, Row, Text } from '../../screens/kit/index.ts';
import { CptCountdown } from '../../screens/offers/CptCountdown.ts';
import { Countdown } from '../../screens/offers/widgets.tsx';
import { ViewAdfreePop } from './ViewAdfreePop.ts';

const HALF = 302;
const MOONLIGHT = 0x9fb4ff;

/** A gloob asleep under the moon. */
export const QuietNight = ({ children }: NodeProps) => (
  <node width={CONTENT_WIDTH} height={320}>
    <Sprite frame="texture/ui/shop/quiet_night" />
    <node x={-186} y={68}>
      <node width={176} height={176} tint={MOONLIGHT} opacity={90}>
        <RotationAnim speed={6} />
        <Sprite frame="texture/ui/room/burst" sizeMode="custom" />
      </node>
      <node>
        <Sprite frame="texture/ui/shop/moon" />
      </node>
    </node>
    {children}
  </node>
);

/** The component for the root of a prefab that holds an `AdfreeOffer`. */
export const AdfreeController = ({ isPageMode }: { isPageMode: boolean }) => (
  <ViewAdfreePop
    isPageMode={isPageMode}
    offers={at('offers')}
    lbMonth={at('lb_month', Label)}
    lbLifelong={at('lb_lifelong', Label)}
    btnTry={at('btn_try')}
    btnBundle={at('btn_super_bundle')}
    ndTime={at('lb_time_pill')}
    countdown={at('lb_time', CptCountdown)}
  />
);

/** What the dialog and the shop's page have in common. */
export const AdfreeOffer = () => (
  <Column width={CONTENT_WIDTH}>
    <QuietNight>
      <Countdown name="lb_time" y={-126} />
    </QuietNight>
    <Heading text="card_free_info" maxWidth={CONTENT_WIDTH} />
    <Text text="lb_ad_free_perks" color={QUIET} maxWidth={580} height={44} />
    <Row>
      <Action
        name="btn_try"
        text="btn_ad_try"
        colour="teal"
        width={HALF}
        isFinal
        tap={handler(ViewAdfreePop, 'onClickTry')}
      />
      <Action
        name="btn_super_bundle"
        text="lb_super_bundle"
        colour="violet"
        width={HALF}
        tap={handler(ViewAdfreePop, 'onClickSuperbundle')}
      />
    </Row>
    <Column name="offers" width={CONTENT_WIDTH}>
      <Action name="btn_month" colour="sky" width={CONTENT_WIDTH} tap={handler(ViewAdfreePop, 'onClickMonth')} />
      <Action name="btn_lifelong" width={CONTENT_WIDTH} tap={handler(ViewAdfreePop, 'onClickLifelong')} />
    </Column>
  </Column>
);
