// A maze run lays one stage after another over the hidden field map. The rules of a stage are the map's.
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { MazeData } from '../../base/tables/world.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { reportError } from '../../engine/index.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { DmgStatics } from '../combat/DmgStatics.ts';
import { DropManager } from '../drops/DropManager.ts';
import { game, heroMgr } from '../running.ts';
import { GameMap } from '../world/GameMap.ts';
import {
  discardMap,
  initMap,
  type LoadedField,
  leaveMap,
  loadField,
  loadMap,
  placeTeam,
  refreshResources,
  showMap,
} from './maps.ts';
import { behindIris } from './transition.ts';
import { playFieldMusic } from './travel.ts';
import { FIRST_TUTORIAL_MAP, SECOND_TUTORIAL_MAP } from './tutorialMaps.ts';

const { ChallengeType, OnMessage } = GD;

/** The tutorial's maze; its support hero joins without an ad. */
const STORY_MAZE = 100;
/** Leaving a maze on this map offers the first-purchase pack. */
const PACK_OFFER_MAP = 3;

/**
 * Starts a run, from the field map or from the last stage of the run before. `refund` gives back what the player paid
 * for it; it is called if a stage fails to load.
 */
export function enterMazeMap(mazeId: number, refund?: () => void): void {
  game.refundRun = refund ?? null;
  if (!game.isMaze) game.heroMazePos = heroMgr.node.position;
  DropManager.startStatistics();
  DmgStatics.clear();
  GameMap.mazeTime = 0;
  changeMazeMap(mazeId, 0);
  GConfig.emitEvent(OnMessage.EnterMaze, mazeId);
  reportEntry(mazeId);
}

function reportEntry(mazeId: number): void {
  const { curChallenge, curChTower, curChId } = game;
  if (curChallenge === ChallengeType.Null) TDUtils.mazeEnter(mazeId);
  else if (curChallenge === ChallengeType.Tower) TDUtils.chTowerEnter(curChTower, curChId);
  else if (curChallenge === ChallengeType.Coin) TDUtils.chGoldEnter(curChId);
  else if (curChallenge === ChallengeType.Guard) TDUtils.chTreeEnter(curChId);
  else if (curChallenge === ChallengeType.Abyss) TDUtils.chAbyssEnter(curChId);
  else if (curChallenge === ChallengeType.Boss) TDUtils.chBossEnter(curChId);
}

/** Goes to a stage of the maze. If it does not load, the run ends and the team is back on the field map. */
export function changeMazeMap(mazeId: number, stageIndex = 0): void {
  const load = async () => (await loadStage(mazeId, stageIndex)) ?? 'failed';
  behindIris(load, (stage) => (stage === 'failed' ? abortRun() : initMazeMap(stage, stageIndex)))
    .then(() => stageIndex === 0 && offerSupportHero())
    .catch(reportError);
}

/** The stages in random order, but the last one always last. */
function stageOrder(count: number): number[] {
  const order = Array.from({ length: count }, (_, index) => index);
  for (let place = 0; place < count - 1; place++) {
    const other = JSTools.randomInt(0, count - 2);
    [order[place], order[other]] = [order[other], order[place]];
  }
  return order;
}

interface LoadedStage {
  map: GameMap;
  mapNumber: number;
  maze: MazeData;
}

async function loadStage(mazeId: number, stageIndex: number): Promise<LoadedStage | null> {
  const maze = DBManager.getMazeData(mazeId);
  if (!maze) {
    CCTools.error(`can not find maze data ${mazeId}`);
    return null;
  }
  if (stageIndex === 0) game.mazeIdxs = stageOrder(maze.maps.length);
  const mapNumber = maze.maps[game.mazeIdxs[stageIndex]];
  const map = await loadMap(`map${mapNumber}`, mazeId);
  return map && { map, mapNumber, maze };
}

function initMazeMap({ map, mapNumber, maze }: LoadedStage, stageIndex: number): void {
  GMusic.playBGM(GD.BgmName.Maze);
  leaveMap();
  game.map.node.active = false;
  discardMap(game.mazeMap);
  game.mazeMap = map;
  map.mazeIdx = stageIndex;
  map.mapCD = maze.time;
  map.mapCDMax = maze.time;
  showMap(map, mapNumber, maze.name);
  placeTeam(0);
  if (stageIndex === 0) heroMgr.reviveAll();
  refreshResources();
}

function offerSupportHero(): void {
  const maze = game?.mazeMap?.maze;
  if (!maze || maze.hero < 0 || game.continuousMaze >= 0) return;
  const [hero] = DropManager.genDrop(maze.hero);
  if (!hero) return;
  GConfig.emitEvent(OnMessage.GamePause);
  GViewTop.loadView(
    AD.CptName.ViewSupportHero,
    null,
    (view) => view.initViewSupportHero(hero.id, maze.heroLv, maze.id !== STORY_MAZE),
    () => GConfig.emitEvent(OnMessage.GameResume),
  );
}

function abortRun(): void {
  GViewTop.showDictToast('toast_request_fail');
  DropManager.stopStatistics();
  game.refundRun?.();
  game.continuousMaze = -1;
  heroMgr.autoMove = false;
  returnToField(null);
}

/** Ends the run. The first tutorial map is left for good by its maze. */
export function exitMazeMap(): void {
  const wasAbyss = game.curChallenge === ChallengeType.Abyss;
  const load = async () => ({ next: game.mapId === FIRST_TUTORIAL_MAP ? await loadField(SECOND_TUTORIAL_MAP) : null });
  behindIris(load, ({ next }) => returnToField(next))
    .then((hasLeft) => {
      if (!hasLeft) return;
      if (wasAbyss) GViewTop.loadView(AD.CptName.ViewChAbyss);
      else if (game.mapId === PACK_OFFER_MAP) GRecord.autoPopupPack();
    })
    .catch(reportError);
}

/** Shows the field map again, or `next` in its place. */
function returnToField(next: LoadedField | null): void {
  game.cameraZoom(1, 0);
  leaveMap();
  discardMap(game.mazeMap);
  game.mazeMap = null;
  if (next) {
    initMap(next);
    game.heroMazePos = next.map.startPos[0];
    GConfig.emitEvent(OnMessage.RefreshFunc);
  }
  game.map.node.active = true;
  game.map.layGrid();
  heroMgr.destroyTempHeros();
  MainHeroManager.curTeam = GD.TeamId.All;
  MainHeroManager.resetTempAllProp();
  playFieldMusic();
  game.changeHero();
  placeTeam(game.heroMazePos ?? 0);
  heroMgr.reviveAll();
  game.curChallenge = ChallengeType.Null;
  game.refundRun = null;
  GConfig.emitEvent(OnMessage.ExitMaze);
}

/** With the extra ticket, each damage threshold that a boss run passes adds one to its reward rate. */
export function onBossDmgChange(total: number): void {
  if (game.curChallenge !== ChallengeType.Boss || !game.curChEx) return;
  const firstMissed = game.chDmgs.findIndex((threshold) => total < threshold);
  game.curChRate = firstMissed < 0 ? game.chDmgs.length : firstMissed;
}
