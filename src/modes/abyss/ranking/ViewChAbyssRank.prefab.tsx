import { Align, at, handler, Label, prefab, Sprite } from '../../../engine/index.ts';
import {
  Action,
  CONTENT_WIDTH,
  Column,
  GAP,
  Heading,
  part,
  QUIET,
  TabBar,
  Tabs,
  Text,
} from '../../../screens/kit/index.ts';
import { listOf } from '../../../screens/lists/List.tsx';
import { RANK_ROW_HEIGHT } from '../../../screens/ranking/rankParts.tsx';
import { Picture } from '../parts.tsx';
import rowPrefab from './CptChAbyssRank.prefab.tsx';
import { CptChAbyssRank } from './CptChAbyssRank.ts';
import { ViewChAbyssRank } from './ViewChAbyssRank.ts';

const LIST_HEIGHT = 510;

const row = part(CptChAbyssRank, rowPrefab);
const players = listOf(row);

export default prefab('game', 'prefab/ui/view/ViewChAbyssRank', () => (
  <Column width={CONTENT_WIDTH} gap={GAP.near}>
    <Align middleX={0} middleY={0} />
    <ViewChAbyssRank
      tabs={at('weeks', TabBar)}
      list={players.ref}
      row={row}
      ownPlace={at('own')}
      empty={at('empty')}
      emptyText={at('lb_empty', Label)}
    />
    <node width={CONTENT_WIDTH} height={96}>
      <Picture of="clam" x={-256} y={-38} scale={0.38} />
      <Heading text="lb_abyss_rank" align="left" x={-188} maxWidth={270} />
      <Action
        name="btn_rewards"
        text="btn_abyss_rank_tip"
        colour="sky"
        width={210}
        x={205}
        tap={handler(ViewChAbyssRank, 'onTipBtnClicked')}
      />
    </node>
    <Tabs name="weeks" texts={['tab_new', 'tab_last_week']} />
    <node width={CONTENT_WIDTH} height={LIST_HEIGHT}>
      <players.Area width={CONTENT_WIDTH} height={LIST_HEIGHT} />
      <node name="empty">
        <Picture of="conch" x={-14} y={50} scale={0.85} />
        <Text name="lb_empty" color={QUIET} y={-100} wrap={520} />
      </node>
    </node>
    <node width={CONTENT_WIDTH} height={4}>
      <Sprite frame="texture/ui/divider" type="sliced" />
    </node>
    <node name="own" width={CONTENT_WIDTH} height={RANK_ROW_HEIGHT} />
  </Column>
));
