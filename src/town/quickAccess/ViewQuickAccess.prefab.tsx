import { at, handler, Layout, prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, FullScreen, GAP, Panel, SafeArea, ScrollArea } from '../../screens/kit/index.ts';
import { shortcutEntry } from './CptQuickAccess.prefab.tsx';
import { ViewQuickAccess } from './ViewQuickAccess.ts';

const close = () => handler(ViewQuickAccess, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewQuickAccess', () => (
  <FullScreen tap={close()}>
    <ViewQuickAccess cptParent={at('content')} entryPart={shortcutEntry} />
    <SafeArea>
      <Panel title="title_quick_access" close={close()}>
        <ScrollArea width={CONTENT_WIDTH} height={800}>
          <Layout type="grid" fit columns={4} spacingX={GAP.near} spacingY={GAP.near} />
        </ScrollArea>
      </Panel>
    </SafeArea>
  </FullScreen>
));
