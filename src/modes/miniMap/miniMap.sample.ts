import { DBManager } from '../../base/data/DBManager.ts';
import { game } from '../../battle/running.ts';
import { GameMap } from '../../battle/world/GameMap.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend } from '../../screens/samples.ts';
import { inTown } from '../common/inTown.ts';

/** By world. The last one is for another world, whose name it shows. */
const BOUNTIES: readonly (number | undefined)[] = [1, undefined, 27];

/** The team stands on `here`, with these objects open. */
const miniMap = (world: number, here: number, open: readonly number[]) =>
  opening('ViewMiniMap', (view) => {
    for (const id of open) GRecord.setIaOpen(id, 1);
    pretend(game, { rankData: DBManager.getRankData(here) });
    pretend(GameMap, { chestMap: here - 1 });
    pretend(GRecord, {
      getWorld: () => world,
      getIaGateMap: () => here - 1,
      getBountyTask: () => BOUNTIES[world] ?? -1,
    });
    view.initView([here + 1]);
  });

export default inTown({
  ViewMiniMap: miniMap(0, 1, [990, 0, 1]),
  'ViewMiniMap-throne': miniMap(0, 12, [990, 12, 4, 5]),
  'ViewMiniMap-coast': miniMap(1, 211, [990, 8]),
  'ViewMiniMap-kiln': miniMap(2, 221, [990, 16, 17, 18]),
  'ViewMiniMap-star': miniMap(10, 301, [990, 80, 81, 82]),
});
