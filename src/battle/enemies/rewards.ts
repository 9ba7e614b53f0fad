// What the player gets for a beaten enemy, and when it comes back.
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { randomInt, randomPer } from '../../base/utils/tools/random.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { Run } from '../director/Run.ts';
import { DropManager, experienceRate } from '../drops/DropManager.ts';
import { playFightSound } from '../effects/playFightSound.ts';
import { ports } from '../ports.ts';
import { game } from '../running.ts';
import type { Enemy } from './Enemy.ts';
import { saveRefreshTime, setRefreshTime } from './respawn.ts';
import { levelBand } from './rules.ts';
import { settings } from './settings.ts';

const { ItemId, SoundName, TaskId } = GD;

export function payOut(enemy: Enemy): void {
  const { id, dbMdData: row, isBoss, isElite, mapId } = enemy;
  const drop = (table: number, offset = 0) => {
    if (table >= 0) DropManager.drop(table + offset, enemy.node.position, isBoss);
  };

  drop(row.drop0);
  drop(row.drop1, GRecord.getDifficulty());
  drop(row.drop2, levelBand(settings.levelBounds, enemy.lv));
  if (isBoss) GRecord.addTotalBoss();
  else if (isElite) GRecord.addTotalElite();
  else GRecord.addTotalMinion();
  if (randomPer(row.chest)) game.curMap.addBossChest(enemy.node.position);
  const { run } = game;
  if (run?.curChallenge === GD.ChallengeType.Abyss && id !== run.boss2) dropAbyssCoins(enemy, run);

  // The delay is meant in game time, the stamp is server time.
  setRefreshTime(mapId, enemy.mapIdx, Math.floor(ServerTool.secTimeStamp) + row.refreshCD / GConfig.gameSpeed);
  grantExperience(enemy.exp);
  GRecord.countTask(TaskId.KillMonByType, 1, row.type);
  GRecord.countTask(TaskId.KillMonById, 1, id);
  playDeath(enemy);
  drop(ports.MgrActivity.getActDrop());
  if (isBoss || isElite) {
    // The record first: a crash between the two may bring the foe back early, but never keep its drops from the player.
    GRecord.saveFights(false);
    saveRefreshTime();
  }
  if (isBoss && !game.isMaze) TDUtils.rankWin(mapId, id);
}

function grantExperience(amount: number): void {
  if (amount <= 0) return;
  GRecord.addResItem(ItemId.Exp, amount * experienceRate(), { save: false, toast: false });
  GConfig.emitEvent(GD.OnMessage.RefreshItem, ItemId.Exp);
}

function playDeath({ isBoss, isElite }: Enemy): void {
  // Their melodies stay in tune with the music.
  if (isBoss || isElite) GMusic.playSeWithProtect(isBoss ? SoundName.BossDeath : SoundName.EliteDeath);
  else playFightSound(SoundName.EmyDeath);
}

/** Only a run with the extra ticket brings exchange coins, and the treasure of its boss. */
function dropAbyssCoins({ isBoss, node: { position } }: Enemy, { curChId, curChRate }: Run): void {
  const floor = DBManager.getChAbyssData(curChId);
  if (!floor) return;
  const [least, most] = isBoss ? floor.bsCoin0 : floor.emyCoin0;
  DropManager.dropAbyssItem(ItemId.AbGachaCoin, randomInt(least, most) * curChRate, position, isBoss);
  if (curChRate !== 1) return;
  // Each full 100 percent is a coin for sure.
  for (let percent = isBoss ? floor.bsCoin1 : floor.emyCoin1; percent > 0; percent -= 100) {
    if (randomPer(percent)) DropManager.dropAbyssItem(ItemId.AbExchangeCoin, 1, position, isBoss);
  }
  if (isBoss) DropManager.drop(floor.bsDrop, position, true);
}
