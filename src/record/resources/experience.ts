import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { getUserLv, setUserLv } from '../progress/level.ts';

/** Raises the player by as many levels as the experience covers. Returns the remainder, which is 0 at the top level. */
export function gainLevels(experience: number): number {
  let left = experience;
  for (;;) {
    const level = getUserLv();
    const row = DBManager.getLevelData(level);
    if (!row) return left;
    if (row.exp === 0) return 0;
    if (left < row.exp) return left;
    left -= row.exp;
    setUserLv(level + 1, false);
  }
}

/** Announces a level-up to the game and the native host. */
export function announceLevel(before: number): void {
  const level = getUserLv();
  ServerTool.userLv = level;
  if (level <= before) return;
  GConfig.emitEvent(GD.OnMessage.TeamLevelUp, level);
  VeskJsb.callFunction('jsTapSetLevel', level);
}
