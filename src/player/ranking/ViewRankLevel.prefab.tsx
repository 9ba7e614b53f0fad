import { prefab } from '../../engine/index.ts';
import { pageFields, RankPageLayout } from './RankPageLayout.tsx';
import { ViewRankLevel } from './ViewRankLevel.ts';

export default prefab('game', 'prefab/ui/view/ViewRankLevel', () => (
  <RankPageLayout title="lb_rank_level" icon="map">
    <ViewRankLevel {...pageFields()} />
  </RankPageLayout>
));
