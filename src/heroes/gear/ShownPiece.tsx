import { at, Label, type NodeProps, RichText } from '../../engine/index.ts';
import { BRIGHT, Glow, OnMap } from '../../screens/kit/index.ts';
import { GearSummary } from './GearSummary.ts';

/** The piece in a wheel of light. The screen has the other labels of the `GearSummary` on its node "summary". */
export const ShownPiece = (place: NodeProps) => (
  <node name="summary" {...place}>
    <GearSummary
      boxHolder={at('piece')}
      nameLabel={at('lb_title', Label)}
      kindText={at('lb_kind', RichText)}
      levelLabel={at('lb_level', Label)}
      enhanceLabel={at('lb_enhanced', Label)}
      scoreLabel={at('lb_score', Label)}
    />
    <Glow size={176} tint={BRIGHT} />
    <node name="piece" />
    <OnMap name="lb_enhanced" color={BRIGHT} align="right" x={54} y={-38} scale={1.2} />
  </node>
);
