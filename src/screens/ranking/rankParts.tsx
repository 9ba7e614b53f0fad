import { at, Label, Mask, type NodeProps, Shape, Sprite } from '../../engine/index.ts';
import { CONTENT_WIDTH, FRAME, Heading, Icon, QUIET, Text, WELL } from '../kit/index.ts';
import { Avatar } from './Avatar.ts';
import { RankLine } from './RankLine.ts';

/** A round picture of a player, 80 wide. The node carries an `Avatar`; several in one prefab need different names. */
export const AvatarFrame = ({ name = 'avatar', ...place }: NodeProps) => (
  <node name={name} width={80} height={80} {...place}>
    <Avatar standIn={at(`${name}_hero`, Sprite)} photo={at(`${name}_photo`)} />
    <Shape color={WELL} round line={4} lineColor={FRAME} />
    <Icon name={`${name}_hero`} size={68} y={2} />
    <node name={`${name}_photo`} width={72} height={72}>
      <Mask radius={36} />
    </node>
  </node>
);

export const RANK_ROW_HEIGHT = 104;

interface RankRowProps extends NodeProps {
  /** Moves the name up and lets it reach to x 174, for rows that write their score below it. */
  hasSecondLine?: boolean;
}

/** A row of a ranking. The node carries a `RankLine`; children stand between x 70 and 294. One for each prefab. */
export const RankRow = ({ hasSecondLine = false, children, ...place }: RankRowProps) => (
  <node width={CONTENT_WIDTH} height={RANK_ROW_HEIGHT} {...place}>
    <RankLine
      background={at('rank_background', Sprite)}
      medal={at('medal', Sprite)}
      place={at('lb_place', Label)}
      avatar={at('avatar', Avatar)}
      playerName={at('lb_player', Label)}
      dash={at('dash')}
    />
    <node name="rank_background" width={CONTENT_WIDTH} height={RANK_ROW_HEIGHT}>
      <Sprite frame="texture/ui/ranking/row0" type="sliced" />
    </node>
    <node name="medal" x={-258} y={-8} active={false}>
      <Sprite frame="texture/ui/ranking/medal1" />
    </node>
    <Heading name="lb_place" x={-258} maxWidth={80} />
    <node name="dash" x={-258} width={28} height={6}>
      <Shape color={QUIET} radius={3} />
    </node>
    <AvatarFrame x={-168} />
    <Text name="lb_player" align="left" x={-116} y={hasSecondLine ? 20 : 0} maxWidth={hasSecondLine ? 290 : 184} />
    {children}
  </node>
);
