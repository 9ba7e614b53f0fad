/*
 * Builds the developer panel: a full screen with a titled panel, a scrolling column for the rows
 * and a workshop button below it. The column starts empty. ViewGM gets it as `rows`, together with
 * the row and statistics prefabs as parts, and creates their copies at run time.
 */
import { at, handler, Layout, prefab } from '../../engine/index.ts';
import { Action, CONTENT_WIDTH, FullScreen, GAP, Panel, part, SafeArea, ScrollArea } from '../../screens/kit/index.ts';
import statistics from './CptFrameStatistics.prefab.tsx';
import { CptFrameStatistics } from './CptFrameStatistics.ts';
import row from './CptGMOption.prefab.tsx';
import { CptGMOption } from './CptGMOption.ts';
import { ViewGM } from './ViewGM.ts';

export default prefab('game', 'prefab/ui/view/ViewGM', () => (
  <FullScreen>
    <ViewGM rows={at('rows')} row={part(CptGMOption, row)} statistics={part(CptFrameStatistics, statistics)} />
    <SafeArea>
      <Panel title="gm_title" close={handler(ViewGM, 'onClickBack')}>
        <ScrollArea content="rows" width={CONTENT_WIDTH} height={720}>
          <Layout type="vertical" fit spacingY={GAP.near} />
        </ScrollArea>
        <Action name="btn_workshop" text="gm_workshop" width={400} tap={handler(ViewGM, 'onClickWorkshop')} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
