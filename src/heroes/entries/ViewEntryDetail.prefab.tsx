import { at, handler, Label, Layout, prefab, Sprite } from '../../engine/index.ts';
import { HeroStage, Saucer } from '../../screens/heroes/HeroStage.tsx';
import {
  CONTENT_WIDTH,
  FullScreen,
  Icon,
  Panel,
  QUIET,
  SafeArea,
  ScrollArea,
  Text,
  Well,
} from '../../screens/kit/index.ts';
import { entryRow } from './CptEntryDetail.prefab.tsx';
import { ViewEntryDetail } from './ViewEntryDetail.ts';

const close = handler(ViewEntryDetail, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewEntryDetail', () => (
  <FullScreen tap={close}>
    <ViewEntryDetail
      title={at('lb_title', Label)}
      model={at('model')}
      emblem={at('emblem', Sprite)}
      list={at('sv')}
      content={at('content')}
      row={entryRow}
      empty={at('empty')}
    />
    <SafeArea>
      <Panel close={close}>
        <HeroStage height={210}>
          <Saucer y={-72} />
          <Icon name="emblem" size={130} y={2} />
        </HeroStage>
        <ScrollArea width={CONTENT_WIDTH} height={724}>
          <Layout type="vertical" fit spacingY={4} />
        </ScrollArea>
        <Well name="empty" height={140}>
          <Text text="entry_detail_empty" color={QUIET} wrap={540} />
        </Well>
      </Panel>
    </SafeArea>
  </FullScreen>
));
