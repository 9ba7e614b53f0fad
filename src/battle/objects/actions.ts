// What using an object does.
import { GMusic } from '../../base/audio/GMusic.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { InteractData } from '../../base/tables/world.ts';
import type { Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { ChestGroup } from '../chests/chestRoll.ts';
import { ViewChest } from '../chests/ViewChest.ts';
import { FlagType } from '../hud/FlagType.ts';
import { game, MAIN_MAP_ID } from '../running.ts';
import { GameMap } from '../world/GameMap.ts';
import { openBuildingScreen } from './buildingScreens.ts';
import type { InteractObj } from './InteractObj.ts';
import { ObjectAction } from './ids.ts';

const TRAVELS: readonly number[] = [ObjectAction.Portal, ObjectAction.Maze, ObjectAction.Gate];

export function runAction({ iaId: action, iaParams: values }: InteractData, object: Node): void {
  GMusic.playSE(TRAVELS.includes(action) ? GD.SoundName.Portal : GD.SoundName.Click);
  switch (action) {
    case ObjectAction.Portal:
      usePortal(values, game.changeMap);
      break;
    case ObjectAction.Screen:
      if (values[0] === GD.View.ViewChest) openChest(object);
      else openBuildingScreen(values[0]);
      break;
    case ObjectAction.Maze:
      game.enterMazeMap(values[0]);
      break;
    case ObjectAction.Gate:
      if (!GViewTop.checkEqpLimit(true)) game.useGate();
      break;
    case ObjectAction.MiniMap:
      GViewTop.loadView(AD.CptName.ViewMiniMap, null, (view) => view.initView());
      break;
    case ObjectAction.WorldPortal:
      usePortal(values.slice(1), (mapId, start) => {
        if (GRecord.getDiffMax(0) === 0) game.changeMap(mapId, start);
        else GViewTop.loadView(AD.CptName.ViewWorldLevel);
      });
  }
}

/** `ends` is a map and its start point, then the other end. A full bag allows only the way to the town. */
function usePortal(ends: readonly number[], travel: (mapId: number, start: number) => void): void {
  const [mapId, start] = game.mapId === ends[0] ? ends.slice(2) : ends;
  if (mapId === MAIN_MAP_ID || !GViewTop.checkEqpLimit(true)) travel(mapId, start);
}

/** The chest stays on the map until its screen is there, and is used up when that is taken. */
function openChest(chest: Node): void {
  if (ViewChest.isShow) return;
  // Its button would lie in the picture of the world behind the screen.
  chest.getComponent<InteractObj>('InteractObj')?.info?.hide();
  GViewTop.loadView(AD.CptName.ViewChest, null, (view) => {
    const { curMap } = game;
    const isWorldChest = curMap.chestNode === chest;
    if (isWorldChest) curMap.chestNode = null;
    GConfig.emitEvent(GD.OnMessage.ChestFlag, chest, FlagType.TREASURE_CHEST, false);
    chest.destroy();
    ViewChest.isShow = true;
    view.initViewChest(ChestGroup.World);
    view.onTaken = () => {
      if (isWorldChest) GameMap.resetChestCD();
      if (!isWorldChest && GameMap.hasChestsLeftToday) return;
      GameMap.chestMap = -1;
      GameMap.chestPos = -1;
    };
  });
}
