import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { AFUtils } from '../../online/AFUtils.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { Enemy } from '../enemies/Enemy.ts';
import { Role } from '../fighters/Role.ts';
import { Hero } from '../heroes/Hero.ts';
import { InteractObj } from '../objects/InteractObj.ts';
import { ports } from '../ports.ts';
import { game, MAIN_MAP_ID } from '../running.ts';
import { GameMap } from '../world/GameMap.ts';
import type { GameManager } from './GameManager.ts';
import { initMap, type LoadedField, loadField } from './maps.ts';
import { loadScreen } from './mazeRun.ts';
import { initHero } from './team.ts';
import { loadTransition, showThroughIris } from './transition.ts';
import { firstMapId } from './tutorialMaps.ts';
import { announceWorldClear, unlockReachedWorlds } from './unlocks.ts';

const RETRY_DELAY = 3;
/**
 * The screens that come by themselves. They must not need a connection: a lesson is given only once, and after a defeat
 * nobody can go on without them.
 */
const UNASKED_SCREENS = [
  AD.CptName.ViewDialog,
  AD.CptName.ViewTouchArea,
  AD.CptName.ViewRevive,
  AD.CptName.ViewResultLose,
  AD.CptName.ViewCampWin,
];

/** Builds the first map, the team and the display behind the transition's cover, then starts play. */
export async function initGame(): Promise<void> {
  const director = game;
  const cover = await loadTransition();
  cover?.showBlack();
  cover?.showTip();
  await showThroughIris(cover, () => buildGame(director));
  if (!director.isValid) return;
  GConfig.emitEvent(GD.OnMessage.EnterGame);
  Channel.instance.reportEnterGame();
  for (const name of UNASKED_SCREENS) void loadScreen(name);
}

async function buildGame(director: GameManager): Promise<void> {
  director.tryShowNotice();
  ports.RestoreManager.restore();
  Role.initBuffTypes();
  Enemy.initConst();
  Enemy.loadRefreshTime();
  GameMap.initConst();
  InteractObj.initConst();

  const mapId = director.startMapId ?? firstMapId();
  AFUtils.enterGame();
  director.scheduleOnce(() => GRecord.unlockFunc(GD.FuncId.MainTask, true, false));
  VeskAssetManager.getAndCreateCpt(AD.CptName.CptMainUI, director.ndGameUI);
  GViewTop.initResBar();
  const field = await loadFirstField(mapId);
  if (!director.isValid) return;
  initMap(field);
  initHero();

  // Also when the game starts on a tutorial map.
  GConfig.emitEvent(GD.OnMessage.MapChange, MAIN_MAP_ID);
  GMusic.playBGM(GD.BgmName.Town);
  Hero.diffExpRate = DBManager.getWorldLevelData(GRecord.getDifficulty())?.exp ?? 1;
  director.subscribe(GD.OnMessage.WorldClear, announceWorldClear);
  director.scheduleOnce(unlockReachedWorlds);
}

/**
 * There is no map to go back to yet, so it keeps trying: another one would skip what the player has not seen. Only a map
 * that does not exist gives way to the town.
 */
async function loadFirstField(wanted: number): Promise<LoadedField> {
  const director = game;
  const mapId = DBManager.getRankData(wanted) ? wanted : MAIN_MAP_ID;
  for (;;) {
    const field = await loadField(mapId);
    if (field) return field;
    GViewTop.showDictToast('toast_request_fail');
    await new Promise<void>((resolve) => director.scheduleOnce(resolve, RETRY_DELAY));
  }
}
