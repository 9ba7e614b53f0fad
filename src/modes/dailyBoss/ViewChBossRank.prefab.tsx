import { at, handler, Label, prefab } from '../../engine/index.ts';
import { Action, CONTENT_WIDTH, Heading, Icon, QUIET, Text, Well } from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { bossRankRow } from './CptChBossRank.prefab.tsx';
import { ViewChBossRank } from './ViewChBossRank.ts';

const ranks = listOf(bossRankRow);

export default prefab('game', 'prefab/ui/view/ViewChBossRank', () => (
  <node width={CONTENT_WIDTH} height={860}>
    <ViewChBossRank list={ranks.ref} empty={at('empty')} emptyText={at('lb_empty', Label)} ownPlace={at('own')} />
    <Heading text="lb_boss_rank" align="left" x={-306} y={382} maxWidth={360} />
    <Action
      name="btn_rewards"
      text="lb_ch_boss_rank_tip"
      colour="sky"
      width={230}
      x={195}
      y={382}
      tap={handler(ViewChBossRank, 'onTipBtnClicked')}
    />
    <ranks.Area width={CONTENT_WIDTH} height={624} y={14} />
    <node name="empty" active={false}>
      <Icon of="ranking" size={160} y={80} />
      <Text name="lb_empty" text="lb_boss_rank_empty" color={QUIET} y={-60} wrap={520} />
    </node>
    <Well name="own" width={CONTENT_WIDTH + 16} height={120} y={-370} />
  </node>
));
