// A guard stage: its script sends waves against a building, and guard experience earns allies.
import { DbHelper } from '../../base/data/DbHelper.ts';
import { AD } from '../../base/define/AD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { game, heroMgr } from '../running.ts';
import { SuspendTag } from '../scripting/GScriptDefine.ts';
import type { GameMap } from './GameMap.ts';
import { standAt } from './population.ts';
import { spawnEnemy } from './spawning.ts';

const ZOOM = 0.8;
const HEROES_PER_OFFER = 3;
/** How many of one hero can stand on the stage, the one in the team included. */
const COPIES_PER_HERO = 3;
/** Enemies of one spawn point are up to this far apart, so that their bodies can push each other away. */
const SCATTER = 5;

export const experienceToNextLevel = (level: number): number => 30 + 5 * (level - 1);

export function initGuard(map: GameMap): void {
  game.cameraZoom(ZOOM, 0);
  map.maxWave = DbHelper.getConstNumber('MAZE_GUARD_WAVE');
  for (const id of GRecord.getAllOwnHeroId()) {
    map.guardHeros.push(id);
    map.guardHeroCounts.push(COPIES_PER_HERO - (MainHeroManager.heroIsSelected(id) ? 1 : 0));
  }
  initHeroBuilding(map);
}

function initHeroBuilding(map: GameMap): void {
  for (const { name, position } of map.placeholders('hero_building')) {
    const building = heroMgr.addHeroBuilding(Number(name));
    if (!building) continue;
    standAt(building.node, position);
    map.addFighter(building);
    if (building.isGuard) map.guardBuilding = building;
  }
  map.removePlaceholders('hero_building');
}

// --- waves

export function createWaveEnemies(map: GameMap, enemyIndex: number, count: number, pointIndex: number): void {
  const id = map.maze?.enemies[enemyIndex] ?? -1;
  const point = map.placeholders('refresh_pos')[pointIndex];
  const scatter = () => JSTools.randomInt(-SCATTER, SCATTER);
  if (point && map.node.child('enemy')) {
    for (let slot = 0; slot < count; slot++)
      spawnEnemy(map, id, { x: point.x + scatter(), y: point.y + scatter() }, slot);
  }
  map.waveInited = true;
}

/** Lets the stage's script go on to the next wave. */
export function releaseWaveHold(): void {
  VeskScript.endSuspend(SuspendTag.RankClear);
}

export function runWaveCD(map: GameMap, seconds: number): void {
  if (map.waveCD === 0) return;
  map.waveCD = Math.max(map.waveCD - seconds, 0);
  if (map.waveCD === 0 && map.curWave < map.maxWave) releaseWaveHold();
}

/** Whether the last wave has come and nobody of it is left. */
export const isLastWaveBeaten = (map: GameMap): boolean =>
  map.curWave === map.maxWave &&
  map.waveInited &&
  !EnemyManager.enemys.some((enemy) => enemy.mapId === map.id && enemy.isAlive());

export function checkWaveWin(map: GameMap): void {
  if (!map.isOver && isLastWaveBeaten(map)) map.win();
}

// --- allies

/** Raises the guard level by one at most. */
export function addGuardExp(map: GameMap, experience: number): void {
  map.guardExp += experience;
  if (map.guardExp < map.guardExpNext) return;
  map.guardExp -= map.guardExpNext;
  map.guardLv++;
  const offer = JSTools.getRandomArray(map.guardHeros, HEROES_PER_OFFER);
  if (offer.length > 0 && !map.isOver) GViewTop.loadView(AD.CptName.ViewMazeHero, null, (view) => view.initView(offer));
}

export function reduceGuardHero({ guardHeros, guardHeroCounts }: GameMap, heroId: number): void {
  const index = guardHeros.indexOf(heroId);
  if (index < 0 || --guardHeroCounts[index] > 0) return;
  guardHeros.splice(index, 1);
  guardHeroCounts.splice(index, 1);
}
