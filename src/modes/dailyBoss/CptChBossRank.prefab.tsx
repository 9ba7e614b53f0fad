import { at, Button, handler, Label, prefab } from '../../engine/index.ts';
import { BRIGHT, CONTENT_WIDTH, Heading, part } from '../../screens/kit/index.ts';
import { RankLine } from '../../screens/ranking/RankLine.ts';
import { RANK_ROW_HEIGHT, RankRow } from '../../screens/ranking/rankParts.tsx';
import { CptChBossRank } from './CptChBossRank.ts';

const row = prefab('game', 'prefab/ui/part/CptChBossRank', () => (
  <RankRow name="CptChBossRank" width={CONTENT_WIDTH} height={RANK_ROW_HEIGHT}>
    <CptChBossRank line={at('CptChBossRank', RankLine)} damage={at('lb_damage', Label)} />
    <Button handlers={[handler(CptChBossRank, 'onCptClicked')]} />
    <Heading name="lb_damage" align="right" color={BRIGHT} x={290} maxWidth={210} />
  </RankRow>
));

export default row;
export const bossRankRow = part(CptChBossRank, row);
