import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { log } from '../../base/utils/log.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { NO_DAY } from '../defaultGameRecord.ts';
import { getter } from '../fields.ts';
import { gameRecord, run } from '../live.ts';
import { getDiffTotal } from '../progress/difficulty.ts';
import { getUserLv } from '../progress/level.ts';
import { checkResItem, setResItem } from '../resources/items.ts';

/** The game that last brought the record up to date. */
export const getGameVersion = getter('version');

/** Brings a record of an older game up to this one. */
export function versionUpdate(): void {
  const { gameVer } = ChannelConfig;
  const { version } = gameRecord;
  log('~~~ check version :  ', version, ' ==> ', gameVer);
  gameRecord.heroActEx ??= [gameRecord.heroAct];
  if (version >= gameVer) return;
  if (version <= 115) gameRecord.tagBpr = checkResItem(GD.ItemId.VipBattlePass, 1);
  if (version <= 121) {
    if (DBManager.getLevelData(getUserLv())?.exp === 0) setResItem(GD.ItemId.Exp, 0, false, false);
    // The same list may be the first preset: it is emptied there, too.
    for (let team = 1; team < gameRecord.heroAct.length; team++) gameRecord.heroAct[team] = [];
  }
  if (version <= 2105) submitScores();
  run.s_bVersionUpdate = true;
  gameRecord.version = gameVer;
  if (gameRecord.firstLogin > NO_DAY) log('~~~ need upgrade ');
}

/** Records this old were never ranked. */
function submitScores(): void {
  ServerTool.submitPower(gameRecord.powerMax);
  const difficulties = getDiffTotal();
  if (difficulties > 0) ServerTool.submitLevel(difficulties);
}
