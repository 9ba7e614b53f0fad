import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { Collection } from '../../battle/drops/Collection.ts';
import { Enemy } from '../../battle/enemies/Enemy.ts';
import { Hero } from '../../battle/heroes/Hero.ts';
import { game, MAIN_MAP_ID } from '../../battle/running.ts';
import { GameMap } from '../../battle/world/GameMap.ts';
import { AssetType } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';

export const LEVELS_PER_WORLD = 10;

export const levelRow = (world: number, level: number) => DBManager.getWorldLevelData(LEVELS_PER_WORLD * world + level);

export const isWorldOpen = (world: number): boolean => world === 0 || GRecord.getDiffMax(world - 1) > 0;

/** The portable gate and the world chest belong to the world and the difficulty that the player leaves. */
function forgetGateAndChest(): void {
  GRecord.setIaGate(-1);
  GameMap.chestMap = -1;
  GameMap.chestPos = -1;
}

/** Takes the team to the map where a world begins at this difficulty, which the world has from then on. */
export function travelToWorld(world: number, level: number): void {
  const mapId = levelRow(world, level)?.rank ?? -1;
  const leave = () => {
    if (level !== GRecord.getDifficulty(world)) changeDifficulty(world, level);
    if (mapId >= 0 && world !== GRecord.getWorld()) {
      forgetGateAndChest();
      GRecord.setWorld(world);
    }
    // The rows of world 0 hold the rate for all worlds.
    Hero.diffExpRate = levelRow(0, GRecord.getDifficulty())?.exp ?? 1;
  };
  // The islands come along, because the mini map can be opened as soon as the journey ends.
  if (world > 0) CCTools.loadRes(AD.BundleName.Game, `texture/ui/map/${mapId}`, AssetType.Frame, () => {});
  game.changeMap(mapId >= 0 ? mapId : MAIN_MAP_ID, 0, { leave });
}

/** Starts a world anew at another difficulty: its portals close, and its foes and trees are all back. */
function changeDifficulty(world: number, level: number): void {
  GRecord.savingOnce(() => {
    // First, since a finished main task may ask for an open portal.
    GRecord.setDifficulty(level, world, false);
    GRecord.setWorldStatus(world, 0);
    forgetGateAndChest();
    GRecord.clearDiffTask();
    GRecord.saveGameRecord();
  });
  Enemy.clearRefresh();
  Collection.clearRefresh();
}
