import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { log } from '../../base/utils/log.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { NO_DAY } from '../fieldKinds.ts';
import { getter } from '../fields.ts';
import { gameRecord, run } from '../live.ts';
import { getDiffTotal } from '../progress/difficulty.ts';
import { getUserLv } from '../progress/level.ts';
import { checkResItem, setResItem } from '../resources/items.ts';

/** The game version that last migrated the record. */
export const getGameVersion = getter('version');

/** What older records need, in this order: a step is for those of version `upTo` and below. */
export const migrations: readonly { upTo: number; migrate: () => void }[] = [
  {
    upTo: 115,
    migrate() {
      gameRecord.tagBpr = checkResItem(GD.ItemId.VipBattlePass, 1);
    },
  },
  { upTo: 121, migrate: repairLevelAndTeams },
  { upTo: 2105, migrate: submitScores },
];

/** Migrates a record to the running game version. */
export function versionUpdate(): void {
  const { gameVer } = ChannelConfig;
  const { version } = gameRecord;
  log('~~~ check version :  ', version, ' ==> ', gameVer);
  gameRecord.heroActEx ??= [gameRecord.heroAct];
  if (version >= gameVer) return;
  for (const { upTo, migrate } of migrations) if (version <= upTo) migrate();
  run.s_bVersionUpdate = true;
  gameRecord.version = gameVer;
  if (gameRecord.firstLogin > NO_DAY) log('~~~ need upgrade ');
}

function repairLevelAndTeams(): void {
  if (DBManager.getLevelData(getUserLv())?.exp === 0) setResItem(GD.ItemId.Exp, 0, false, false);
  // `heroAct` may be the same object as preset 0, which then loses these teams too.
  for (let team = 1; team < gameRecord.heroAct.length; team++) gameRecord.heroAct[team] = [];
}

/** Records this old were never ranked. */
function submitScores(): void {
  ServerTool.submitPower(gameRecord.powerMax);
  const difficulties = getDiffTotal();
  if (difficulties > 0) ServerTool.submitLevel(difficulties);
}
