import { at, Button, handler, Label, type NodeProps, prefab, Sprite } from '../../engine/index.ts';
import { BRIGHT, Heading, Icon, INK, part, Small, TOUCH } from '../../screens/kit/index.ts';
import { RankLine } from '../../screens/ranking/RankLine.ts';
import { RankRow } from '../../screens/ranking/rankParts.tsx';
import { CptRank } from './CptRank.ts';

const Mark = ({ frame, ...place }: NodeProps & { frame: string }) => (
  <node width={40} height={40} {...place}>
    <Sprite frame={`texture/ui/${frame}`} sizeMode="custom" />
  </node>
);

const row = prefab('game', 'prefab/ui/part/CptRank', () => (
  <RankRow name="CptRank" hasSecondLine>
    <CptRank
      line={at('CptRank', RankLine)}
      score={at('lb_score', Label)}
      powerIcon={at('power')}
      levelIcon={at('level')}
      heart={at('heart')}
      likes={at('lb_likes', Label)}
    />
    <Mark name="power" frame="power" x={-102} y={-20} scale={0.8} />
    <Icon name="level" of="goal" size={32} x={-102} y={-20} />
    <Heading name="lb_score" color={BRIGHT} align="left" x={-80} y={-20} maxWidth={250} />
    <node name="btn_like" width={112} height={TOUCH} x={244}>
      <Sprite frame="texture/ui/button_sky" type="sliced" />
      <Button handlers={[handler(CptRank, 'onLikeClicked')]} />
      <Mark name="heart" frame="social/heart" y={17} />
      <Small name="lb_likes" color={INK} y={-15} maxWidth={96} />
    </node>
  </RankRow>
));

export default row;
export const rankRow = part(CptRank, row);
