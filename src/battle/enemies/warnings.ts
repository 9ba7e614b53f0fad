// Where an enemy puts the areas that warn of its running attack.
import type { Component, Point, Size } from '../../engine/index.ts';
import { angleTo } from '../fighters/geometry.ts';
import { game } from '../running.ts';
import { AreaCircle } from './AreaCircle.ts';
import { AreaManager } from './AreaManager.ts';
import { AreaRect } from './AreaRect.ts';
import type { Enemy } from './Enemy.ts';

const aimOf = (enemy: Enemy): Point => enemy.aimPos ?? enemy.centerPos;

function place(enemy: Enemy, area: Component | null, { x, y }: Point, angle: number): void {
  if (!area) return;
  area.node.setPosition(x, y);
  area.node.angle = angle;
  game.curMap.addShadow(area.node);
  enemy.curAreas.push(area.node);
}

/** A sector at the shoot point, turned toward the aim, or else at the aim. */
export function showCircle(enemy: Enemy, seconds: number, radius: number, angle: number, fromShooter: boolean): void {
  const area = AreaManager.addCircleArea(radius, angle, seconds);
  const shootPoint = enemy.getShootPos(enemy.skH);
  if (fromShooter) place(enemy, area, shootPoint, angleTo(shootPoint, aimOf(enemy)));
  else place(enemy, area, aimOf(enemy), 0);
}

/** A rectangle from the feet or the centre toward the aim, turned by `turn` degrees. The enemy turns to face the aim. */
export function showLane(
  enemy: Enemy,
  seconds: number,
  { width, height }: Size,
  turn: number,
  fromFeet: boolean,
): void {
  const origin = fromFeet ? enemy.node.position : enemy.centerPos;
  const angle = angleTo(origin, aimOf(enemy));
  if (!enemy.isMove) enemy.moveAngle = angle;
  place(enemy, AreaManager.addRectArea(width, height, seconds), origin, angle + turn);
}

/** A rectangle at the aim, across the line of fire. */
export function showBand(enemy: Enemy, seconds: number, { width, height }: Size): void {
  const aim = aimOf(enemy);
  place(enemy, AreaManager.addRectArea2(width, height, seconds), aim, angleTo(enemy.node, aim) + 90);
}

/** Stops the areas from filling, or lets them go on. */
export function haltWarnings(enemy: Enemy, isHalted: boolean): void {
  for (const area of enemy.curAreas) {
    const timer = area.getComponent(AreaCircle) ?? area.getComponent(AreaRect);
    if (timer) timer.enabled = !isHalted;
  }
}

export function clearWarnings(enemy: Enemy): void {
  for (const area of enemy.curAreas) area.destroy();
  enemy.curAreas = [];
}
