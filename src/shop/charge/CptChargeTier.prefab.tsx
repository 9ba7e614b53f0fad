import { at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { Action, Card, Heading, INK, part, QUIET, RedDot, Small } from '../../screens/kit/index.ts';
import { Goods } from '../../screens/offers/OfferRow.tsx';
import { CptChargeTier } from './CptChargeTier.ts';

const BUTTON = { x: 208, width: 172, tap: handler(CptChargeTier, 'onClick') };

const row = prefab('game', 'prefab/ui/part/CptChargeTier', () => (
  <Card height={136}>
    <CptChargeTier
      level={at('lb_level', Label)}
      threshold={at('lb_threshold', Label)}
      goods={at('goods')}
      claimButton={at('btn_claim')}
      goButton={at('btn_go')}
      claimedMark={at('claimed')}
    />
    <node x={-236} y={14} scale={0.66}>
      <Sprite frame="texture/ui/shop/rosette" />
    </node>
    <Heading name="lb_level" color={INK} x={-236} y={22} />
    <Small name="lb_threshold" x={-236} y={-46} />
    <node x={-156} scale={0.85}>
      <Goods anchorX={0} maxWidth={310} />
    </node>
    <Action name="btn_claim" text="lb_get" {...BUTTON}>
      <RedDot active x={74} y={38} />
    </Action>
    <Action name="btn_go" text="btn_go" colour="sky" {...BUTTON} />
    <Heading name="claimed" text="lb_got" color={QUIET} x={BUTTON.x} maxWidth={BUTTON.width} />
  </Card>
));

export const tierRow = part(CptChargeTier, row);
export default row;
