import { handler, prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, FullScreen, Panel, part, SafeArea } from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import row from './CptMazeBox.prefab.tsx';
import { CptMazeBox } from './CptMazeBox.ts';
import { ViewMazeSelect } from './ViewMazeSelect.ts';

const back = handler(ViewMazeSelect, 'onClickBack');
const mazes = listOf(part(CptMazeBox, row));

export default prefab('game', 'prefab/ui/view/ViewMazeSelect', () => (
  <FullScreen tap={back}>
    <ViewMazeSelect list={mazes.ref} />
    <SafeArea>
      <Panel title="lb_title_maze_select" close={back}>
        <mazes.Area width={CONTENT_WIDTH} height={690} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
