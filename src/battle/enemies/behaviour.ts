// What an enemy decides in each frame: to wait, chase, attack or go home.
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { engine, isValid, type Point } from '../../engine/index.ts';
import { isInReach, nearest } from '../combat/targets.ts';
import { angleTo, distance, raised } from '../fighters/geometry.ts';
import type { Role } from '../fighters/Role.ts';
import { probeOf, steer } from '../fighters/steering.ts';
import { visualRandomInt } from '../particles/visualRandom.ts';
import { game, heroMgr } from '../running.ts';
import type { Enemy } from './Enemy.ts';
import { aggroRadius, CAMP_FACTOR, FOOT_HEIGHT, getAvailableSkill, NO_SKILL } from './rules.ts';
import { settings } from './settings.ts';

const SCREEN_MARGIN = 25;
const WARNING_LINES = 5;
/**
 * While its cooldown runs, an enemy that has come into reach walks on until it is within this share of the range.
 * Stopping at the very rim would make it stutter behind a target that moves.
 */
const CLOSE_ENOUGH = 0.7;

export function runAI(enemy: Enemy): void {
  if (!enemy.isAlive() || enemy.isFreeze || enemy.isAttack || enemy.isRush) return;
  const fromHome = distance(enemy.node, enemy.startPos);
  if (enemy.isBack) {
    walkHome(enemy, fromHome);
    return;
  }
  if (!game.isMaze && fromHome > settings.leashRadius * (game.isCamp ? CAMP_FACTOR : 1)) {
    turnBack(enemy);
    return;
  }

  // The old target is kept beyond the aggro radius, so only the leash ends a chase.
  const previous = enemy.targetRole;
  enemy.targetRole = findHero(enemy) ?? (isValid(previous) && previous.isAlive() ? previous : null);
  if (enemy.targetRole) fight(enemy, enemy.targetRole);
  else if (enemy.isBoss && game.isCamp && heroMgr.aliveCount === 0) turnBack(enemy);
  else if (enemy.isMove) enemy.stopMove();
}

/** The nearest living fighter of the heroes' side that the enemy notices. */
function findHero(enemy: Enemy): Role | null {
  const radius = aggroRadius(settings.aggroRadius, enemy.range, {
    isCamp: game.isCamp,
    isMaze: game.isMaze,
    isSiege: game.curMap.isGuard || game.curChallenge === GD.ChallengeType.Abyss,
  });
  return nearest(heroMgr.getRoles(), enemy.node, (role) => role.hp > 0 && isInReach(role, enemy.node, radius));
}

/** Whether an enemy is in the picture, or just outside. */
export function isInScreen({ node, centerY }: Enemy): boolean {
  const { camera } = game;
  const { width, height } = engine.visibleSize;
  return (
    Math.abs(node.x - camera.node.x) <= (width / 2 + SCREEN_MARGIN) / camera.zoom &&
    Math.abs(node.y - camera.node.y - centerY) <= (height / 2 + SCREEN_MARGIN) / camera.zoom
  );
}

function fight(enemy: Enemy, target: Role): void {
  enemy.moveAngle = angleTo(enemy.node, target.node);
  const gap = distance(enemy.node, target.node) - target.hitR;
  const skill = getAvailableSkill(enemy.skills, enemy.skCDs, enemy.skCounts, gap);
  if (skill === NO_SKILL || enemy.isStealth) {
    walkTo(enemy, target.node, enemy.moveSpeed);
  } else if (enemy.skCDs[0] <= 0) {
    if (skill > 0) warnTeam();
    enemy.startAttack(skill, target);
  } else if (enemy.isMove && gap < enemy.skills[skill].range * CLOSE_ENOUGH) {
    enemy.stopMove();
  }
}

function turnBack(enemy: Enemy): void {
  enemy.isBack = true;
  enemy.hp = enemy.hpMax;
  enemy.hpBar?.hide();
  enemy.targetRole = null;
}

function walkHome(enemy: Enemy, fromHome: number): void {
  const { startPos } = enemy;
  if (fromHome < settings.homeRadius) {
    enemy.isBack = false;
    enemy.stopMove();
  } else if (isInScreen(enemy)) {
    walkTo(enemy, startPos, (enemy.moveSpeed * settings.returnSpeedPercent) / 100);
  } else {
    enemy.node.setPosition(startPos.x, startPos.y);
    enemy.stopMove();
  }
}

/** Walks around walls. With no way there, or no legs to walk on, the enemy waits. */
function walkTo(enemy: Enemy, goal: Point, speed: number): void {
  const from = raised(enemy.node, FOOT_HEIGHT);
  const probe = probeOf(enemy.feet.radius);
  if (speed > 0 && steer(enemy, game.curMap, from, raised(goal, FOOT_HEIGHT), probe)) enemy.startMove(speed);
  else if (enemy.isMove) enemy.stopMove();
}

/** The first living hero calls out that a special skill is coming. */
function warnTeam(): void {
  const hero = heroMgr.heros.find((member) => member.isAlive());
  if (hero && !hero.balloon)
    hero.speak(DictManager.getString(`lb_balloon_boss_${visualRandomInt(1, WARNING_LINES)}`), true);
}
