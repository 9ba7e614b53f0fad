import { handler, prefab } from '../../engine/index.ts';
import { Action, CONTENT_WIDTH, FullScreen, Panel, QUIET, SafeArea, Text } from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { rankRewardRow } from '../abyss/ranking/CptChAbyssReward.prefab.tsx';
import { ViewChBossRankTip } from './ViewChBossRankTip.ts';

const awards = listOf(rankRewardRow);
const back = handler(ViewChBossRankTip, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewChBossRankTip', () => (
  <FullScreen tap={back}>
    <ViewChBossRankTip list={awards.ref} />
    <SafeArea>
      <Panel title="lb_boss_rank_tip" position="middle">
        <Text text="lb_boss_rank_tip_info" color={QUIET} wrap={CONTENT_WIDTH} />
        <awards.Area width={CONTENT_WIDTH} height={472} />
        <Action name="btn_back" text="btn_i_know" width={360} tap={back} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
