// What a hero does in each frame. The player steers only the leader; heroes run back, follow, fight, harvest or wait.
import { DbHelper } from '../../base/data/DbHelper.ts';
import type { Point } from '../../engine/index.ts';
import type { Collection } from '../drops/Collection.ts';
import { angleTo, distance, raised } from '../fighters/geometry.ts';
import type { Role } from '../fighters/Role.ts';
import { groundAround, probeOf, steer } from '../fighters/steering.ts';
import { game, heroMgr } from '../running.ts';
import { BODY_RADIUS, BodyTag } from './BodyTag.ts';
import type { Hero } from './Hero.ts';
import { canStrike, harvestersOf, nearestAttacker, nearestCollection, nearestFoe, placeToStrike } from './targets.ts';

/** Beyond this many times the roaming radius a hero runs back, unless it has something to do farther out. */
const RETURN_FACTOR = 1.5;
/** The team meets foes that attack it this much farther out than it harvests: they are struck from a few steps away. */
const DEFENCE_STEP = 120;
/** Heroes may go this much farther than the foes that they meet: they stand all around them, and go around corners. */
const ELBOW_ROOM = 90;
const PROBE = probeOf(BODY_RADIUS);
const HARVEST_REACH = 50;
/** The reach of a hero that a harvesting mate keeps from getting nearer. */
const CROWDED_HARVEST_REACH = 110;
/** A hero heads for a point this far below a collection, and so ends up in front of it. */
const HARVEST_LIFT = 25;

/** Two heroes this near stand shoulder to shoulder. */
const TOUCHING = 2 * BODY_RADIUS + 4;
/** A standing hero puts up with this much more distance before it walks again, so that a nudge does not set it off. */
const STANDING_SLACK = 24;
/** After so many seconds behind mates who leave no way past them, as in a narrow place, a hero waits for them. */
const PATIENCE = 2;

/** The speed at which a following hero is drawn to the leader. */
export const pullSpeed = (moveSpeed: number, away: number, stopRadius: number): number =>
  moveSpeed * Math.min((away / stopRadius) ** 2 / 8, 2);

export function decide(hero: Hero, seconds: number): void {
  hero.isReturning = distance(hero.centerPos, heroMgr.node) > returnLimit(hero);
  hero.node.group = hero.isReturning ? 'returning_hero' : 'hero';
  if (hero.isReturning) runMoveBack(hero);
  else if (heroMgr.isMove) moveFollow(hero, heroMgr.moveAngle);
  else runAI(hero, seconds);
}

/** How far from the leader the team harvests. */
const harvestRadius = (): number => heroMgr.roamRadius + DbHelper.getConstNumber('HERO_COLLECT_R');
const defenceRadius = (): number => harvestRadius() + DEFENCE_STEP;

/** How far the heroes may go from a leader who stands. */
const standingLimit = (): number => Math.max(heroMgr.roamRadius * RETURN_FACTOR, defenceRadius() + ELBOW_ROOM);

export const findGround = (): Point[] =>
  groundAround(game.curMap, raised(heroMgr.node, -heroMgr.centerY), standingLimit());

/** The distance from the leader beyond which a hero runs back. */
function returnLimit(hero: Hero): number {
  const { roamRadius, isMove } = heroMgr;
  if (isMove) return roamRadius * RETURN_FACTOR;
  // A returning hero comes well inside the limit. Otherwise one whose way to a foe crosses it would tremble there.
  return hero.isReturning ? roamRadius : standingLimit();
}

/** Where a hero's feet are when its centre is on the leader. */
const besideLeader = ({ centerY }: Hero): Point => raised(heroMgr.node, -centerY);

/**
 * Walks toward a goal, around walls. Where there is no way the hero stands instead of walking against the wall. The way
 * is that of its feet, which are what walls stop.
 */
function walk(hero: Hero, goal: Point, speed: number): void {
  if (steer(hero, game.curMap, hero.node, goal, PROBE)) {
    hero.startMove();
    hero.curSpeed = speed;
    hero.gravitySpeed = 0;
  } else {
    hero.stopMove();
  }
  hero.updateFace(hero.isMove ? hero.moveAngle : angleTo(hero.node, goal));
}

/** Drops what the hero was doing to go with the leader. Returns false when it is frozen. */
function breakOff(hero: Hero): boolean {
  hero.targetRole = null;
  hero.heldUp = 0;
  if (hero.isFreeze) return false;
  hero.harvest.stop();
  hero.attacks.stop();
  return true;
}

function runMoveBack(hero: Hero): void {
  if (!breakOff(hero)) return;
  walk(hero, besideLeader(hero), (hero.moveSpeed * DbHelper.getConstNumber('CHASE_SPEED_PER')) / 100);
}

function moveFollow(hero: Hero, leaderAngle: number): void {
  if (!breakOff(hero)) return;
  hero.changeCollider(BodyTag.Following);
  const centre = hero.centerPos;
  const away = distance(centre, heroMgr.node);
  const pull = pullSpeed(hero.moveSpeed, away, heroMgr.stopRadius);
  hero.startMove();
  steer(hero, game.curMap, hero.node, besideLeader(hero), PROBE);
  if (hero.path) {
    // A wall lies between the two: keeping the leader's direction would only press the hero against it.
    hero.curSpeed = hero.moveSpeed + pull / 2;
    hero.gravitySpeed = 0;
  } else {
    hero.moveAngle = leaderAngle;
    hero.curSpeed = hero.moveSpeed;
    hero.gravityAngle = angleTo(centre, heroMgr.node);
    hero.gravitySpeed = pull;
  }
  hero.updateFace(hero.moveAngle);
}

function runAI(hero: Hero, seconds: number): void {
  if (hero.attacks.isSkill || hero.isRush || hero.isFreeze) return;
  const isBusy = fight(hero) || harvest(hero, seconds);
  if (isBusy) hero.heldUp = 0;
  else runMoveIdle(hero);
  hero.changeCollider(isBusy ? BodyTag.Working : BodyTag.Following);
}

/** Returns whether there is a fight to attend to. */
function fight(hero: Hero): boolean {
  const range = heroMgr.roamRadius + hero.skills.skRange + hero.dbData.exRange;
  const enemy = nearestFoe(hero, range) ?? nearestAttacker(hero, defenceRadius());
  hero.targetRole = enemy;
  if (!enemy) return hero.attacks.isAttack;
  hero.harvest.stop();
  if (!hero.attacks.isAttack) moveToEnemy(hero, enemy);
  return true;
}

function moveToEnemy(hero: Hero, enemy: Role): void {
  if (!canStrike(hero, enemy)) {
    walk(hero, placeToStrike(hero, enemy)!, hero.moveSpeed);
    return;
  }
  hero.path = null;
  hero.stopMove();
  if (hero.skills.skCDs[0] <= 0) hero.callScriptAttack();
}

/** Returns whether there is something to harvest. */
function harvest(hero: Hero, seconds: number): boolean {
  if (hero.harvest.isCollect) {
    hero.harvest.runCollect(seconds);
    return true;
  }
  const collection = nearestCollection(hero, harvestRadius());
  if (!collection) return false;
  if (canReach(hero, collection)) {
    hero.path = null;
    hero.stopMove();
    hero.harvest.start(collection);
  } else {
    walk(hero, raised(collection.node, -HARVEST_LIFT), hero.moveSpeed);
  }
  return true;
}

function canReach(hero: Hero, collection: Collection): boolean {
  const away = distance(hero.node, collection.node);
  if (away < HARVEST_REACH) return true;
  return (
    away < CROWDED_HARVEST_REACH && harvestersOf(collection).some(({ node }) => distance(node, hero.node) <= TOUCHING)
  );
}

function runMoveIdle(hero: Hero): void {
  if (hasArrived(hero)) hero.stopMove();
  else walk(hero, besideLeader(hero), hero.moveSpeed);
}

/**
 * Whether a waiting hero is as near to the leader as it needs to be. A large team does not fit into the stop radius, so
 * the last ones stop behind their mates instead of shoving them for ever.
 */
function hasArrived(hero: Hero): boolean {
  const slack = hero.isMove ? 0 : STANDING_SLACK;
  const away = distance(hero.centerPos, heroMgr.node);
  if (away <= heroMgr.stopRadius + slack) return true;
  const isHeldUp = hero.heldUp >= PATIENCE;
  if (away > heroMgr.stopRadius + 2 * BODY_RADIUS + slack && !isHeldUp) return false;
  return heroMgr.allHeros.some(
    (mate) =>
      mate.isAlive() &&
      (isHeldUp || !mate.isMove) &&
      distance(mate.centerPos, heroMgr.node) < away &&
      distance(mate.node, hero.node) <= TOUCHING + slack,
  );
}
