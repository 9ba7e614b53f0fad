import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { opening, pretend } from '../../screens/samples.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { inTown } from '../common/inTown.ts';

const holdMaps = () => {
  pretend(GRecord, { getResMapCount: (id) => (id < 20 ? id % 4 : 0), reduceResMap: () => true });
  pretend(GViewTop, { forceCheckCheat: (goOn) => goOn() });
  pretend(VeskScript, { getEventTag: () => 1 });
};

export default inTown({
  ViewMaze: opening('ViewMaze', (view) => {
    holdMaps();
    view.initMaze(11);
  }),
  'ViewMaze-unpicked': opening('ViewMaze'),
  ViewMazeSelect: opening('ViewMazeSelect', holdMaps),
});
