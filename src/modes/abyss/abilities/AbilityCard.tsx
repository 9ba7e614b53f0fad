import { at, Label, type NodeProps, Sprite } from '../../../engine/index.ts';
import { Heading, Well } from '../../../screens/kit/index.ts';
import { AbilityBadge } from '../parts.tsx';
import { CptChAbilityItem } from './CptChAbilityItem.ts';

/** The node "card" carries a `CptChAbilityItem`. One for each prefab. */
export const AbilityCard = ({ width, children, ...place }: NodeProps & { width: number }) => (
  <Well name="card" width={width} height={92} {...place}>
    <CptChAbilityItem
      frame={at('ability_frame', Sprite)}
      icon={at('ability_icon', Sprite)}
      description={at('lb_ability', Label)}
    />
    <AbilityBadge x={52 - width / 2} y={-2} scale={0.6} />
    <Heading name="lb_ability" align="left" x={104 - width / 2} maxWidth={width - 120} />
    {children}
  </Well>
);
