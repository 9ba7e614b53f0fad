import { prefab } from '../../engine/index.ts';
import { pageFields, RankPageLayout } from './RankPageLayout.tsx';
import { ViewRankPower } from './ViewRankPower.ts';

export default prefab('game', 'prefab/ui/view/ViewRankPower', () => (
  <RankPageLayout title="lb_rank_power" icon="ranking">
    <ViewRankPower {...pageFields()} />
  </RankPageLayout>
));
