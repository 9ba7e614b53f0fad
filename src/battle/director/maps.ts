// Maps are loaded first and swapped in one step, so the battle is never without one and a failed load changes nothing.
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { RankData } from '../../base/tables/world.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { AssetType, assets, instantiate, type Point } from '../../engine/index.ts';
import { BulletManager } from '../combat/BulletManager.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { game, heroMgr } from '../running.ts';
import { closeDialogue } from '../scripting/screenOrders.ts';
import { GameMap } from '../world/GameMap.ts';
import { preloadMap } from '../world/preloadMap.ts';
import type { Run } from './Run.ts';

/** A field map that is ready to be shown. */
export interface LoadedField {
  map: GameMap;
  row: RankData;
}

/**
 * Creates a map outside the scene and loads all that it needs: a field map, or a stage of the given run. Null, with the
 * reason logged, if that fails.
 */
export async function loadMap(prefabName: string, run: Run | null = null): Promise<GameMap | null> {
  let map: GameMap | null = null;
  try {
    const bundle = await assets.loadBundle(AD.BundleName.Game);
    map = instantiate(await bundle.load(AD.Path.PrefabMap + prefabName, AssetType.Prefab)).getComponent(GameMap)!;
    map.mazeId = run?.mazeId ?? -1;
    await preloadMap(map, run);
    return map;
  } catch (failure) {
    CCTools.error(`can not load ${prefabName}`, failure);
    map?.node.destroy();
    return null;
  }
}

export async function loadField(mapId: number): Promise<LoadedField | null> {
  const row = DBManager.getRankData(mapId);
  if (!row) {
    CCTools.error(`can not find rank data ${mapId}`);
    return null;
  }
  const map = await loadMap(row.map);
  return map && { map, row };
}

/** Builds a loaded map in the scene and announces its name. */
export function showMap(map: GameMap, id: number, nameKey: string): void {
  game.node.child('map')!.addChild(map.node);
  map.init(id);
  GConfig.emitEvent(GD.OnMessage.ShowMapName, DictManager.getString(nameKey));
}

/** Makes a loaded map the field map, in place of the last one. */
export function initMap({ map, row }: LoadedField): void {
  EnemyManager.clear();
  discardMap(game.map);
  game.map = map;
  game.rankData = row;
  showMap(map, row.id, row.name);
}

export function discardMap(map: GameMap | null | undefined): void {
  if (!map) return;
  // A destroyed node lives until the frame ends; its walls and enemies must not meet those of the next map.
  map.node.active = false;
  map.node.destroy();
}

/** Takes the team, all bullets and what a script is saying off the current map. */
export function leaveMap(): void {
  heroMgr.changeMap(null);
  BulletManager.clear();
  closeDialogue();
}

/** Puts the team on the current map: at a start point by its index, or at a position. */
export function placeTeam(start: number | Point): void {
  const { curMap } = game;
  heroMgr.changeMap(curMap);
  if (typeof start === 'number') {
    const index = curMap.startPos[start] ? start : 0;
    heroMgr.initStartPos(curMap.startPos[index], curMap.startFace[index]);
  } else {
    heroMgr.initStartPos(start, true);
  }
  game.resetCamera();
}

/** Has the resource bars show the record's counts; drops that were still flying are gone with their map. */
export function refreshResources(): void {
  const { Coin, Meat, Wood, Crystal } = GD.ItemId;
  for (const item of [Coin, Meat, Wood, Crystal]) GConfig.emitEvent(GD.OnMessage.RefreshItem, item);
}
