import { GD } from '../../base/define/GD.ts';
import { getTimeDateIntTag } from '../../base/utils/tools/dates.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { FIRST_HERO } from '../defaultGameRecord.ts';
import { NO_DAY } from '../fieldKinds.ts';
import { addHeroExp } from '../heroes/roster.ts';
import { isTalAdvUnlocked } from '../heroes/talents.ts';
import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';
import { getUserLv } from '../progress/level.ts';
import { checkAdFree } from '../resources/timeItems.ts';
import { funcIsUnlock, unlockFunc } from '../tasks/functions.ts';
import { fixMainTask } from '../tasks/mainQuest.ts';
import { freeUnsentHeroes } from '../world/expeditions.ts';
import { isIaOpen } from '../world/objects.ts';

const WAREHOUSE = 2405;

/** On the first start, stores the date and grants the first hero. */
export function initStartData(): void {
  if (gameRecord.firstLogin > NO_DAY) return;
  gameRecord.firstLogin = getTimeDateIntTag(ServerTool.timestamp);
  addHeroExp(FIRST_HERO, 1, { save: false, toast: false });
}

/** Hands the loaded record to the rest of the game, and unlocks functions that older records have already earned. */
export function initData(): void {
  ports.VeskScript.s_arrEventsTag = gameRecord.events;
  fixMainTask();
  if (!funcIsUnlock(GD.FuncId.QuickAccess) && isIaOpen(WAREHOUSE)) unlockFunc(GD.FuncId.QuickAccess, false, false);
  if (isTalAdvUnlocked(0)) unlockFunc(GD.FuncId.Expedite);
  freeUnsentHeroes();
  ServerTool.userLv = getUserLv();
  ChannelConfig.skipAd = checkAdFree();
}
