import { at, type Child } from '../../engine/index.ts';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import { BRIGHT, CONTENT_WIDTH, Heading, Icon, QUIET, Small, Text, Well } from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { RANK_ROW_HEIGHT } from '../../screens/ranking/rankParts.tsx';
import { rankRow } from './CptRank.prefab.tsx';

/** The size of every page of the rankings. */
export const PAGE = { width: CONTENT_WIDTH, height: 860 } as const;

const BANNER_HEIGHT = 150;
const LIST_HEIGHT = 578;
const TEXT = { align: 'left', x: -150, maxWidth: 440 } as const;

const ranks = listOf(rankRow);

/** The fields of a `RankPage` in this layout. */
export const pageFields = () => ({
  list: ranks.ref,
  ownRow: at('own_row'),
  rowPart: rankRow,
  nobody: at('nobody'),
  noConnection: at('no_connection'),
});

/** Stands in the place of the rows. */
const Notice = ({ name, icon, text }: { name: string; icon: string; text: string }) => (
  <node name={name} active={false}>
    <Icon of={icon} size={128} y={56} />
    <Text text={text} color={QUIET} y={-50} maxWidth={560} />
  </node>
);

/** `title` is a text key; the description has the same key with "_desc". */
export const RankPageLayout = ({ title, icon, children }: { title: string; icon: string; children?: Child }) => (
  <node {...PAGE}>
    {children}
    <HeroStage height={BANNER_HEIGHT} y={(PAGE.height - BANNER_HEIGHT) / 2}>
      <Icon of={icon} size={116} x={-230} />
      <Heading text={title} {...TEXT} y={40} />
      <Small text={`${title}_desc`} {...TEXT} y={0} />
      <Small text="lb_rank_zan" color={BRIGHT} {...TEXT} y={-38} />
    </HeroStage>
    <Well height={LIST_HEIGHT} y={-21}>
      <ranks.Area width={CONTENT_WIDTH} height={LIST_HEIGHT} />
      <Notice name="nobody" icon="search" text="lb_rank_nobody" />
      <Notice name="no_connection" icon="warning" text="toast_request_fail" />
    </Well>
    <node name="own_row" y={(RANK_ROW_HEIGHT - PAGE.height) / 2} />
  </node>
);
