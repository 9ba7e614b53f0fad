// A maze run lays one stage after another over the hidden field map. The rules of a stage are the map's.
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { pauseWorld } from '../../base/events/worldPause.ts';
import type { MazeData } from '../../base/tables/world.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { AssetType, reportError } from '../../engine/index.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { DmgStatics } from '../combat/DmgStatics.ts';
import { DropManager } from '../drops/DropManager.ts';
import { Enemy } from '../enemies/Enemy.ts';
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
import { Run, type RunContext } from './Run.ts';
import { behindIris } from './transition.ts';
import { playFieldMusic } from './travel.ts';
import { FIRST_TUTORIAL_MAP, SECOND_TUTORIAL_MAP } from './tutorialMaps.ts';

const { ChallengeType, OnMessage } = GD;

/** The tutorial's maze; its support hero joins without an ad. */
const STORY_MAZE = 100;
/** Leaving a maze on this map offers the first-purchase pack. */
const PACK_OFFER_MAP = 3;
/** The screens that a run needs on its way: the offers of allies, and its results. */
const RUN_SCREENS = [
  AD.CptName.ViewSupportHero,
  AD.CptName.ViewMazeHero,
  AD.CptName.ViewMazeWin,
  AD.CptName.ViewMazeLose,
];

/**
 * Starts a run: from a screen, from an object of the field map, or from the settlement of the run before. Nothing
 * happens without a ticket, after the team has fallen, or during another run or map change.
 */
export function enterMazeMap(mazeId: number, context?: RunContext): void {
  if (canSetOff()) prepare(new Run(mazeId, context)).catch(reportError);
}

/** Stops the world until the run can begin. If it cannot, all stays as it was. */
async function prepare(run: Run): Promise<void> {
  const director = game;
  const resume = pauseWorld();
  try {
    const isReady = await getReady(run);
    if (isReady && director.isValid && canSetOff()) setOff(run);
    else GRecord.returnTicket();
  } finally {
    resume();
  }
}

async function getReady(run: Run): Promise<boolean> {
  const director = game;
  director.isTravelling = true;
  try {
    return (await preload(run)) && (await payEntry(run));
  } finally {
    director.isTravelling = false;
  }
}

/** Loads the whole run before it costs anything, so that a lost connection can neither end it nor make it free. */
async function preload(run: Run): Promise<boolean> {
  const release = GViewTop.holdInputAndWait();
  try {
    const stages = run.mazeIdxs.map(async (_, index) => {
      const stage = await loadStage(run.mazeId, index, run);
      // It is made anew when its turn comes; what it needs stays loaded.
      stage?.map.node.destroy();
      return stage !== null;
    });
    const hasLoaded = await Promise.all([...stages, ...RUN_SCREENS.map(loadScreen)]);
    if (!hasLoaded.includes(false)) return true;
  } finally {
    release();
  }
  GViewTop.showDictToast('toast_request_fail');
  return false;
}

/** Loads a screen that has to open later, also without a connection. Resolves to whether it did. */
export const loadScreen = (name: AD.CptName): Promise<boolean> =>
  new Promise((resolve) => {
    const path = AD.Path.PrefabView + name;
    CCTools.loadRes(
      AD.BundleName.Game,
      path,
      AssetType.Prefab,
      () => resolve(true),
      () => resolve(false),
    );
  });

async function payEntry(run: Run): Promise<boolean> {
  if (!run.ticket?.isForVictory && !run.takeTicket()) return false;
  if (run.waitsForServer) await new Promise<void>((accepted) => GViewTop.forceCheckCheat(accepted));
  return true;
}

/** A run follows on another one only when that is settled. */
const canSetOff = (): boolean => !game.isTravelling && (game.run ? game.curMap.isOver : !game.curMap.isLose);

function setOff(run: Run): void {
  run.heroMazePos = game.run?.heroMazePos ?? heroMgr.node.position;
  game.run = run;
  heroMgr.autoMove = run.continuousMaze >= 0;
  GViewTop.removeAllGameUI();
  DropManager.startStatistics();
  DmgStatics.clear();
  GameMap.mazeTime = 0;
  Enemy.bossDmg = 0;
  changeMazeMap(run.mazeId);
  reportEntry(run);
}

function reportEntry({ mazeId, curChallenge, curChTower, curChId }: Run): void {
  if (curChallenge === ChallengeType.Null) TDUtils.mazeEnter(mazeId);
  else if (curChallenge === ChallengeType.Tower) TDUtils.chTowerEnter(curChTower, curChId);
  else if (curChallenge === ChallengeType.Coin) TDUtils.chGoldEnter(curChId);
  else if (curChallenge === ChallengeType.Guard) TDUtils.chTreeEnter(curChId);
  else if (curChallenge === ChallengeType.Abyss) TDUtils.chAbyssEnter(curChId);
  else if (curChallenge === ChallengeType.Boss) TDUtils.chBossEnter(curChId);
}

/** Goes to a stage of the maze. If it does not load, the run ends and the team is back on the field map. */
export function changeMazeMap(mazeId: number, stageIndex = 0): void {
  const load = async () => {
    // The toast that sends the team on would lie over the loading screen.
    if (stageIndex > 0) GViewTop.instance?.clearToast();
    return (await loadStage(mazeId, stageIndex)) ?? 'failed';
  };
  behindIris(load, (stage) => (stage === 'failed' ? abortRun() : initMazeMap(stage, stageIndex)))
    .then(() => stageIndex === 0 && offerSupportHero())
    .catch(reportError);
}

interface LoadedStage {
  map: GameMap;
  mapNumber: number;
  maze: MazeData;
}

async function loadStage(mazeId: number, stageIndex: number, run = game.run!): Promise<LoadedStage | null> {
  const maze = DBManager.getMazeData(mazeId);
  if (!maze) {
    CCTools.error(`can not find maze data ${mazeId}`);
    return null;
  }
  const mapNumber = maze.maps[run.mazeIdxs[stageIndex]];
  const map = await loadMap(`map${mapNumber}`, run);
  return map && { map, mapNumber, maze };
}

function initMazeMap({ map, mapNumber, maze }: LoadedStage, stageIndex: number): void {
  GMusic.playBGM(GD.BgmName.Maze);
  // Behind the iris, so that the display of the run never lies over the field.
  if (stageIndex === 0) GConfig.emitEvent(OnMessage.EnterMaze, maze.id);
  leaveMap();
  if (stageIndex === 0) prepareTeam();
  game.map.node.active = false;
  discardMap(game.mazeMap);
  game.mazeMap = map;
  map.mazeIdx = stageIndex;
  map.mapCD = maze.time;
  map.mapCDMax = maze.time;
  showMap(map, mapNumber, maze.name);
  if (stageIndex === 0) game.changeHero();
  placeTeam(0);
  if (stageIndex === 0) heroMgr.reviveAll();
  refreshResources();
  GRecord.spendTicket();
}

/** Guests of the field come along into a run, but not from one run into the next. */
function prepareTeam(): void {
  const { curTeam, bonuses } = game.run!;
  if (game.isMaze) heroMgr.destroyTempHeros();
  MainHeroManager.resetTempAllProp();
  for (const [property, value] of bonuses) MainHeroManager.changeTempAllProp(property, value);
  MainHeroManager.curTeam = curTeam;
}

function offerSupportHero(): void {
  const maze = game?.mazeMap?.maze;
  if (!maze || maze.hero < 0 || (game.run?.continuousMaze ?? -1) >= 0) return;
  const [hero] = DropManager.genDrop(maze.hero);
  if (!hero) return;
  GViewTop.loadView(AD.CptName.ViewSupportHero, null, (view) =>
    view.initViewSupportHero(hero.id, maze.heroLv, maze.id !== STORY_MAZE),
  );
}

function abortRun(): void {
  GViewTop.showDictToast('toast_request_fail');
  DropManager.stopStatistics();
  GRecord.returnTicket();
  returnToField(null);
}

/** Ends the run. The first tutorial map is left for good by its maze. */
export function exitMazeMap(): void {
  const wasAbyss = game.curChallenge === ChallengeType.Abyss;
  const load = async () => ({ next: game.mapId === FIRST_TUTORIAL_MAP ? await loadField(SECOND_TUTORIAL_MAP) : null });
  behindIris(load, ({ next }) => returnToField(next))
    .then((hasLeft) => {
      if (!hasLeft) return;
      if (wasAbyss) reopenAbyss();
      else if (game.mapId === PACK_OFFER_MAP) GRecord.autoPopupPack();
    })
    .catch(reportError);
}

/** The team waits until the player is back from there. */
function reopenAbyss(): void {
  GViewTop.loadView(AD.CptName.ViewChAbyss);
  GViewTop.afterAllScreens(pauseWorld());
}

/** Shows the field map again, or `next` in its place. */
function returnToField(next: LoadedField | null): void {
  const { heroMazePos } = game.run!;
  game.run = null;
  game.cameraZoom(1, 0);
  leaveMap();
  discardMap(game.mazeMap);
  game.mazeMap = null;
  if (next) {
    initMap(next);
    GConfig.emitEvent(OnMessage.RefreshFunc);
  }
  game.map.node.active = true;
  game.map.layGrid();
  heroMgr.destroyTempHeros();
  MainHeroManager.curTeam = GD.TeamId.All;
  MainHeroManager.resetTempAllProp();
  playFieldMusic();
  game.changeHero();
  placeTeam(next ? 0 : heroMazePos);
  heroMgr.reviveAll();
  heroMgr.autoMove = false;
  GConfig.emitEvent(OnMessage.ExitMaze);
}

/** With the extra ticket, each damage threshold that a boss run passes adds one to its reward rate. */
export function onBossDmgChange(total: number): void {
  const { run } = game;
  if (run?.curChallenge !== ChallengeType.Boss || !run.curChEx) return;
  const firstMissed = run.chDmgs.findIndex((threshold) => total < threshold);
  run.curChRate = firstMissed < 0 ? run.chDmgs.length : firstMissed;
}
