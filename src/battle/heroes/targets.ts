// Whom and what a hero finds. Ranges are measured from the leader, so that the team never strays.
import type { Point } from '../../engine/index.ts';
import { isInReach, nearest } from '../combat/targets.ts';
import type { Collection } from '../drops/Collection.ts';
import type { Enemy } from '../enemies/Enemy.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { distanceSquared } from '../fighters/geometry.ts';
import { game, heroMgr } from '../running.ts';
import type { Hero } from './Hero.ts';

/** So many heroes fit around a tree; the others look for the next one. */
const MAX_HARVESTERS = 4;

/** The living enemies of the current map within range of the leader. A range below 0 is unlimited. */
export const enemiesInRange = (range: number): Enemy[] =>
  EnemyManager.enemys.filter(
    (enemy) => enemy.isAlive() && enemy.mapId === game.curMap.id && isInReach(enemy, heroMgr.node, range),
  );

export const nearestEnemy = (from: Point, range = -1): Enemy | null => nearest(enemiesInRange(range), from);

export const harvestersOf = (collection: Collection): Hero[] =>
  heroMgr.allHeros.filter(({ harvest }) => harvest.targetCollection === collection);

export function nearestCollection(from: Point, range: number): Collection | null {
  const standing = game.curMap.collections.filter(
    (collection) =>
      collection.isAlive() &&
      distanceSquared(collection.node, heroMgr.node) <= range ** 2 &&
      harvestersOf(collection).length < MAX_HARVESTERS,
  );
  return nearest(standing, from);
}
