// Whom and what a hero finds. Ranges are measured from the leader, so that the team never strays.
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { Point } from '../../engine/index.ts';
import { isInReach, nearest } from '../combat/targets.ts';
import { pictureOn } from '../director/CameraRig.ts';
import type { Collection } from '../drops/Collection.ts';
import type { Enemy } from '../enemies/Enemy.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { distance, distanceSquared } from '../fighters/geometry.ts';
import { isHero } from '../fighters/kinds.ts';
import type { Role } from '../fighters/Role.ts';
import { isLineClear } from '../fighters/steering.ts';
import { game, heroMgr } from '../running.ts';
import { BODY_RADIUS } from './BodyTag.ts';
import type { Hero } from './Hero.ts';

/** So many heroes fit around a tree; the others look for the next one. */
const MAX_HARVESTERS = 4;
/** The middle of a cell is this near to everything in it. */
const CELL_RADIUS = 91;
/** Heroes can stand this far from the middle of a cell to any side, whatever walls are around it. */
const CELL_ROOM = 64 - BODY_RADIUS;

const isInRange = (enemy: Enemy, range: number): boolean =>
  enemy.isAlive() && enemy.mapId === game.curMap.id && isInReach(enemy, heroMgr.node, range);

/** The living enemies of the current map within range of the leader. A range below 0 is unlimited. */
export const enemiesInRange = (range: number): Enemy[] =>
  EnemyManager.enemys.filter((enemy) => isInRange(enemy, range));

export const nearestEnemy = (from: Point, range = -1): Enemy | null =>
  nearest(EnemyManager.enemys, from, (enemy) => isInRange(enemy, range));

/**
 * Whether a hero gets to a goal without being called back on the way. What lies behind a wall can be near the leader, and
 * yet the way around the wall lead too far from him.
 */
const canGetTo = ({ node }: Hero, goal: Point): boolean =>
  isLineClear(game.curMap, node, goal) || heroMgr.ground.some((place) => distance(place, goal) <= CELL_RADIUS);

/** Whether a hero can strike from a place; from where it stands unless given. */
export function canStrike({ node, skills }: Hero, enemy: Role, place: Point = node): boolean {
  const { hitOffset, hitR } = enemy;
  const hitPoint = { x: enemy.node.x + hitOffset.x, y: enemy.node.y + hitOffset.y };
  return distance(place, hitPoint) <= skills.skRange + hitR;
}

/** The place nearest to a foe where heroes can stand without being called back. */
function standNear({ node }: Role): Point {
  const middle = heroMgr.ground.reduce((best, place) =>
    distanceSquared(place, node) < distanceSquared(best, node) ? place : best,
  );
  const toward = (goal: number, from: number) => from + Math.max(-CELL_ROOM, Math.min(CELL_ROOM, goal - from));
  return { x: toward(node.x, middle.x), y: toward(node.y, middle.y) };
}

/**
 * Where a hero goes to attack, if anywhere. Over a wall that it can't get around it can still shoot. All heroes head for
 * the same place then, but stop as soon as they can strike, which leaves room for others.
 */
export function placeToStrike(hero: Hero, enemy: Role): Point | undefined {
  if (canStrike(hero, enemy)) return hero.node;
  if (canGetTo(hero, enemy.node)) return enemy.node;
  const place = standNear(enemy);
  return canStrike(hero, enemy, place) ? place : undefined;
}

/** Whom a hero attacks. */
export const nearestFoe = (hero: Hero, range: number): Enemy | null =>
  nearest(EnemyManager.enemys, hero.node, (enemy) => isInRange(enemy, range) && !!placeToStrike(hero, enemy));

/** Whether an enemy is too near a place for the team to use what is there. */
export function isThreatened(place: Point): boolean {
  const radius = DbHelper.getConstNumber('INTERACT_R');
  return EnemyManager.enemys.some(
    (enemy) => enemy.isAlive() && enemy.mapId === game.curMap.id && distance(place, enemy.node) < radius,
  );
}

/**
 * Whether an enemy that a phone would show attacks from where it stands. One that walks comes by itself. Neither a wide
 * window nor a picture that has moved to the fight makes the heroes go farther.
 */
function attacksFromAfar({ targetRole, isMove, node, centerY, hitR }: Enemy): boolean {
  if (!targetRole || isMove) return false;
  const { zoom } = game.camera;
  const phone = { width: GD.DesignSize.width / zoom, height: GD.DesignSize.height / zoom };
  const { x, y } = pictureOn(heroMgr.node, phone, game.curMap);
  const margin = hitR / zoom;
  return (
    Math.abs(node.x - x) <= phone.width / 2 + margin && Math.abs(node.y - y - centerY) <= phone.height / 2 + margin
  );
}

/**
 * The enemies that strike heroes near the leader from where they stand. One that cannot follow keeps its target, however
 * far that goes.
 */
export const strikers = (): Enemy[] =>
  enemiesInRange(-1).filter(
    ({ targetRole, isMove, node, range }) =>
      isHero(targetRole) && !targetRole.isReturning && !isMove && isInReach(targetRole, node, range),
  );

/** Against whom a hero defends the team farther out than it goes to start a fight. */
export const nearestAttacker = (hero: Hero, range: number): Enemy | null =>
  nearest(
    EnemyManager.enemys,
    hero.node,
    (enemy) =>
      isInRange(enemy, range) &&
      (isInReach(enemy, hero.node, hero.skills.skRange) || attacksFromAfar(enemy)) &&
      !!placeToStrike(hero, enemy),
  );

export const harvestersOf = (collection: Collection): Hero[] =>
  heroMgr.allHeros.filter(({ harvest }) => harvest.targetCollection === collection);

export const nearestCollection = (hero: Hero, range: number): Collection | null =>
  nearest(
    game.curMap.collections,
    hero.node,
    (collection) =>
      collection.isAlive() &&
      distanceSquared(collection.node, heroMgr.node) <= range ** 2 &&
      harvestersOf(collection).length < MAX_HARVESTERS &&
      canGetTo(hero, collection.node),
  );
