// The rules of a maze stage: its script, its clock, and how it ends.
import { GMusic } from '../../base/audio/GMusic.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { CptVeskScript } from '../../scripts/CptVeskScript.ts';
import { holdInputFor } from '../director/holds.ts';
import { Enemy } from '../enemies/Enemy.ts';
import { game } from '../running.ts';
import type { GameMap } from './GameMap.ts';
import { isLastWaveBeaten } from './guardStage.ts';
import { openResult } from './openResult.ts';
import { isCleared } from './spawning.ts';

/** Seconds between clearing a stage and leaving it. */
const NEXT_STAGE_DELAY = 1;

/** Spawns the stage's enemies, once, and watches for the last of them to fall. */
export function startStage(map: GameMap): void {
  Enemy.clearRefreshTime(map.id);
  map.refreshEnemy(true);
  const checkEnemyClear = () => {
    if (map.isOver || !isCleared(map)) return;
    map.unschedule(checkEnemyClear);
    if (isLastStage(map)) map.win();
    else goToNextStage(map);
  };
  map.schedule(checkEnemyClear, 1);
}

const isLastStage = ({ maze, mazeIdx }: GameMap): boolean => maze?.maps.length === mazeIdx + 1;

/** Whether there is nobody left to beat on the stage. */
export const isBeaten = (map: GameMap): boolean => (map.isGuard ? isLastWaveBeaten(map) : isCleared(map));

function goToNextStage(map: GameMap): void {
  const release = holdInputFor(map.node);
  GViewTop.showDictToast('toast_next_stage');
  map.scheduleOnce(() => {
    release();
    if (map.isLose) return;
    GMusic.playSE(GD.SoundName.Portal);
    game.changeMazeMap(map.mazeId, map.mazeIdx + 1);
  }, NEXT_STAGE_DELAY);
}

export function initScript(map: GameMap): void {
  const { maze } = map;
  if (!maze) return;
  const name = maze.scripts[map.mazeIdx];
  if (JSTools.isNullStr(name)) {
    CCTools.warn('this map has no script', maze);
    return;
  }
  map.veskScript = CptVeskScript.attach(map.node, name);
  map.veskScript.callEvent('start');
}

export function runMapCD(map: GameMap, seconds: number): void {
  if (map.mapCD <= 0) return;
  map.mapCD = Math.max(map.mapCD - seconds, 0);
  if (map.mapCD === 0) giveUpStage(map);
}

/** The team cannot go on. A boss run is scored by its damage, so it ends as won even then. */
export function giveUpStage(map: GameMap): void {
  if (game.curChallenge === GD.ChallengeType.Boss) map.win();
  else map.lose();
}

/** A maze that is cleared is won, even if the team falls or gives up before the next look at its foes. */
export function endStage(map: GameMap, outcome: 'win' | 'lose'): void {
  if (map.isOver) return;
  if (outcome === 'win' || (isLastStage(map) && isBeaten(map))) {
    map.isWin = true;
    openResult(map, AD.CptName.ViewMazeWin, (view) => view.initViewMazeWin());
  } else {
    map.isLose = true;
    openResult(map, AD.CptName.ViewMazeLose, (view) => view.initViewMazeLose());
  }
}
