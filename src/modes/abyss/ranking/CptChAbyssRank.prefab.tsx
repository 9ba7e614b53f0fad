import { at, Label, prefab } from '../../../engine/index.ts';
import { BRIGHT, CONTENT_WIDTH, Heading, Small } from '../../../screens/kit/index.ts';
import { RankLine } from '../../../screens/ranking/RankLine.ts';
import { RANK_ROW_HEIGHT, RankRow } from '../../../screens/ranking/rankParts.tsx';
import { CptChAbyssRank } from './CptChAbyssRank.ts';

export default prefab('game', 'prefab/ui/part/CptChAbyssRank', () => (
  <node width={CONTENT_WIDTH} height={RANK_ROW_HEIGHT}>
    <CptChAbyssRank line={at('line', RankLine)} floor={at('lb_floor', Label)} time={at('lb_time', Label)} />
    <RankRow name="line">
      <Heading name="lb_floor" color={BRIGHT} align="right" x={286} y={16} maxWidth={200} />
      <Small name="lb_time" align="right" x={286} y={-20} />
    </RankRow>
  </node>
));
