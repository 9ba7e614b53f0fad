import { Align, at, handler, Label, Layout, prefab, ScrollView } from '../../engine/index.ts';
import { CptUid } from '../../screens/display/CptUid.ts';
import { heroBox } from '../../screens/heroes/CptHeroBox.prefab.tsx';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import {
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Heading,
  Panel,
  QUIET,
  SafeArea,
  ScrollArea,
  Section,
  Small,
  TabBar,
  Tabs,
  Text,
  Well,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { relicCard } from '../relics/CptRemains.prefab.tsx';
import { ViewHeroList } from './ViewHeroList.ts';

const relics = listOf(relicCard, 'relics');
const GROUPS = [0, 1, 2];
const PAGE_HEIGHT = 846;
const STAGE_HEIGHT = 170;

const Group = ({ index }: { index: number }) => (
  <>
    <node width={CONTENT_WIDTH} height={44}>
      <Section text={`hero_list_title_${index}`} width={CONTENT_WIDTH - 116} x={-50} />
      <Heading name={`lb_count${index}`} color={QUIET} align="right" x={CONTENT_WIDTH / 2 - 8} />
    </node>
    <node name={`group${index}`} width={CONTENT_WIDTH}>
      <Layout type="grid" fit columns={4} spacingX={GAP.near} />
    </node>
    <Well name={`empty${index}`} height={64}>
      <Text text={`hero_list_empty_${index}`} color={QUIET} maxWidth={580} />
    </Well>
  </>
);

export default prefab('game', 'prefab/ui/view/ViewHeroList', () => (
  <FullScreen behind="wall">
    <ViewHeroList
      tabs={at('tabs', TabBar)}
      pages={[at('heroes'), at('relics')]}
      lineUp={at('line_up')}
      heroList={at('sv', ScrollView)}
      box={heroBox}
      grids={GROUPS.map((index) => at(`group${index}`))}
      counters={GROUPS.map((index) => at(`lb_count${index}`, Label))}
      emptyNotes={GROUPS.map((index) => at(`empty${index}`))}
      relicList={relics.ref}
    />
    <SafeArea>
      <Panel title="title_hero_list" close={handler(ViewHeroList, 'onClickBack')} gap={GAP.near}>
        <Tabs texts={['hero_info_page_hero', 'hero_info_page_remains']} />
        <node name="heroes" width={CONTENT_WIDTH} height={PAGE_HEIGHT}>
          <Layout type="vertical" spacingY={GAP.near} />
          <HeroStage height={STAGE_HEIGHT}>
            <node name="line_up" x={-16} y={-62} scale={0.9} />
          </HeroStage>
          <ScrollArea width={CONTENT_WIDTH} height={PAGE_HEIGHT - STAGE_HEIGHT - GAP.near}>
            <Layout type="vertical" fit spacingY={GAP.near} />
            {GROUPS.map((index) => (
              <Group index={index} />
            ))}
          </ScrollArea>
        </node>
        <relics.Area width={CONTENT_WIDTH} height={PAGE_HEIGHT} active={false} />
      </Panel>
      <Small name="uid" opacity={150}>
        <Align right={0} bottom={-24} />
        <CptUid />
      </Small>
    </SafeArea>
  </FullScreen>
));
