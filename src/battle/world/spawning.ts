// Fills a map's enemy slots. A slot's stamp is -1 while its enemy lives, else the server second from which it spawns.
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { Point } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { Run } from '../director/Run.ts';
import { Enemy } from '../enemies/Enemy.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { game } from '../running.ts';
import type { GameMap } from './GameMap.ts';

const ALIVE = -1;
/** The stamp of a slot that has no enemy; it counts as cleared. */
const EMPTY = 1;

/** In the enemy list of a maze, -1 and -2 stand for the bosses drawn for the abyss run. */
export function resolveEnemyId(id: number, run: Run | null): number {
  if (id === -1) return run?.boss1 ?? -1;
  return id === -2 ? (run?.boss2 ?? -1) : id;
}

function enemyLevels(map: GameMap): { emyLv: number; bossLv: number } {
  const { maze } = map;
  if (maze) {
    const { run } = game;
    const floor = run?.curChallenge === GD.ChallengeType.Abyss ? DBManager.getChAbyssData(run.curChId) : null;
    return floor ?? maze;
  }
  const { emyLv = 1, bossLv = 1 } = DBManager.getRankData(map.id) ?? {};
  const bonus = DBManager.getWorldLevelData(GRecord.getDifficulty())?.lv ?? 0;
  return { emyLv: emyLv + bonus, bossLv: bossLv + bonus };
}

/** Puts an enemy at the map's level on the map; its prefab must be loaded. Null for an id without an enemy. */
export function spawnEnemy(map: GameMap, id: number, position: Point, slot: number): Enemy | null {
  const enemy = id >= 0 ? EnemyManager.addEnemy(id) : null;
  if (!enemy) return null;
  const { emyLv, bossLv } = enemyLevels(map);
  enemy.mapId = map.id;
  enemy.mapIdx = slot;
  enemy.initStartPos(position);
  enemy.initProp(enemy.isBoss ? bossLv : emyLv);
  map.addFighter(enemy);
  return enemy;
}

/** Whether a beaten enemy is still to stay away. A stamp far beyond its time comes from a clock that was ahead. */
function isAway(id: number, stamp: number): boolean {
  const wait = stamp - ServerTool.timestamp / 1000;
  return wait > 0 && wait < 2 * (DBManager.getEnemyModuleData(id)?.refreshCD ?? 0);
}

export function refreshEnemy(map: GameMap, force: boolean): void {
  if (!force && game.isPause) return;
  for (const [slot, id] of map.enemyIds.entries()) {
    const stamp = Enemy.getRefreshTime(map.id, slot);
    if (isAway(id, stamp) || (stamp === ALIVE && !force)) continue;
    const enemy = spawnEnemy(map, resolveEnemyId(id, game.run), map.enemyPos[slot], slot);
    Enemy.setRefreshTime(map.id, slot, enemy ? ALIVE : EMPTY);
  }
}

/** Whether every slot's enemy is dead or absent. */
export const isCleared = (map: GameMap): boolean =>
  map.enemyIds.every((_, slot) => Enemy.getRefreshTime(map.id, slot) > 0);
