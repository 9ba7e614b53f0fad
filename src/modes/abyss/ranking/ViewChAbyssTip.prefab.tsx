import { handler, prefab } from '../../../engine/index.ts';
import { Action, CONTENT_WIDTH, FullScreen, Panel, SafeArea, Text } from '../../../screens/kit/index.ts';
import { listOf } from '../../../screens/lists/List.tsx';
import { rankRewardRow } from './CptChAbyssReward.prefab.tsx';
import { ViewChAbyssTip } from './ViewChAbyssTip.ts';

const back = handler(ViewChAbyssTip, 'onClickBack');
const ranges = listOf(rankRewardRow);

export default prefab('game', 'prefab/ui/view/ViewChAbyssTip', () => (
  <FullScreen tap={back}>
    <ViewChAbyssTip list={ranges.ref} />
    <SafeArea>
      <Panel title="lb_abyss_rank_tip" close={back}>
        <Text text="lb_abyss_rank_tip_info" wrap={CONTENT_WIDTH} />
        <ranges.Area width={CONTENT_WIDTH} height={832} />
        <Action name="btn_ok" text="btn_i_know" width={CONTENT_WIDTH} tap={back} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
