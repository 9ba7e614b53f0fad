// Plays the sample fights in the real game, to hold the estimates of fight.ts against them.
import { BulletManager } from '../../src/battle/combat/BulletManager.ts';
import { nearestFirst } from '../../src/battle/combat/targets.ts';
import { AREA_RADIUS } from '../../src/battle/enemies/AreaCircle.ts';
import { AreaRect } from '../../src/battle/enemies/AreaRect.ts';
import type { Enemy } from '../../src/battle/enemies/Enemy.ts';
import { angleTo, distance, polar } from '../../src/battle/fighters/geometry.ts';
import { type Mover, steer } from '../../src/battle/fighters/steering.ts';
import { game, heroMgr } from '../../src/battle/running.ts';
import type { Node, Point } from '../../src/engine/index.ts';
import { loadRecordData } from '../../src/record/saving/load.ts';
import { parseRecord } from '../../src/record/saving/storedRecord.ts';
import { type Fight, startFight } from '../fight.ts';
import type { Outcome } from './fight.ts';

/** How far from the team a group stands when the two notice each other, and how far its members are apart. */
const [GROUP_DISTANCE, GROUP_RADIUS] = [340, 70];
/** A player looks at the screen this often, and so reacts after half of it on average. */
export const GLANCE_SECONDS = 0.3;
const LONGEST_FIGHT = 300;
/** How far ahead a wall is noticed. */
const LOOK_AHEAD = 200;
/** The ways out of a warning that the player considers. */
const DIRECTIONS = Array.from({ length: 12 }, (_, index) => 30 * index);
const STEPS = [0, 60, 120, 200, 300];

/** Whether a circle touches a warning area. */
function touches(area: Node, centre: Point, radius: number): boolean {
  const lane = area.getComponent(AreaRect)?.nOut.rect;
  if (!lane) return distance(area, centre) < area.scale * AREA_RADIUS + radius;
  const { x, y } = polar({ x: 0, y: 0 }, angleTo(area, centre) - area.angle, distance(area, centre));
  return x > lane.x - radius && x < lane.x + lane.width + radius && Math.abs(y) < lane.height / 2 + radius;
}

type Sides = Pick<Fight, 'heroes' | 'foes'>;

/** How many heroes would stand in a warning if the team moved by `shift`. */
function endangered({ heroes, foes }: Sides, shift: Point): number {
  const areas = foes.flatMap(({ curAreas }) => curAreas).filter((area) => area.isValid);
  const marks = BulletManager.bullets.filter(({ node }) => node.name.startsWith('blt_mark'));
  return heroes.filter((hero) => {
    const centre = { x: hero.centerPos.x + shift.x, y: hero.centerPos.y + shift.y };
    const isMarked = marks.some(({ node }) => distance(node, centre) < Number(node.name.split('_')[2]) + hero.hitR);
    return hero.isAlive() && (isMarked || areas.some((area) => touches(area, centre, hero.hitR)));
  }).length;
}

/** The direction of the shortest way out of the warnings; null if there is none, or no need. */
export function wayOut(fight: Sides): number | null {
  if (endangered(fight, { x: 0, y: 0 }) === 0) return null;
  const ways = STEPS.flatMap((step) =>
    DIRECTIONS.map((angle) => ({ angle, step, danger: endangered(fight, polar({ x: 0, y: 0 }, angle, step)) })),
  );
  const best = ways.reduce((best, way) => (way.danger < best.danger ? way : best));
  return best.step > 0 ? best.angle : null;
}

/** Where the player steers: out of the warnings, else to the goal, or the nearest foe, if none is in reach. Null to stand. */
export function decide(fight: Fight, goal?: Enemy): number | null {
  const away = wayOut(fight);
  if (away !== null) return away;
  const [foe] = nearestFirst(fight.foes, heroMgr.node, 1);
  if (!foe || distance(heroMgr.node, foe.node) <= heroMgr.roamRadius + foe.hitR) return null;
  const route: Mover = { path: null, moveAngle: 0 };
  steer(route, game.curMap, heroMgr.node, (goal ?? foe).node, LOOK_AHEAD);
  return route.moveAngle;
}

interface RealFight {
  /** The player's record as it is stored. */
  record: string;
  foes: readonly number[];
  level: number;
  seed: number;
}

/** The selected team of a record against a group of foes. */
export async function realFight({ record, foes, level, seed }: RealFight): Promise<Outcome> {
  const fight = await startFight({ seed, prepare: () => loadRecordData(parseRecord(record)) });
  const group: Enemy[] = [];
  for (const [index, id] of foes.entries()) {
    const offset = polar({ x: GROUP_DISTANCE, y: 0 }, (360 * index) / foes.length, foes.length > 1 ? GROUP_RADIUS : 0);
    group.push(await fight.addFoe(id, { offset, level }));
  }

  let seconds = 0;
  while (group.some((foe) => foe.isAlive()) && heroMgr.aliveCount > 0 && seconds < LONGEST_FIGHT) {
    fight.steer(decide(fight));
    await fight.play(GLANCE_SECONDS);
    seconds += GLANCE_SECONDS;
  }
  const { heroes } = fight;
  const left = heroes.reduce((sum, { hp }) => sum + Math.max(0, hp), 0);
  return { seconds, lost: 1 - left / heroes.reduce((sum, { hpMax }) => sum + hpMax, 0) };
}
