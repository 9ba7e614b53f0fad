// Changes between field maps, and the portable gate.
import { GMusic } from '../../base/audio/GMusic.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { type Point, reportError } from '../../engine/index.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { Enemy } from '../enemies/Enemy.ts';
import { game, heroMgr, MAIN_MAP_ID } from '../running.ts';
import { greetMap } from './greeting.ts';
import { initMap, type LoadedField, leaveMap, loadField, placeTeam, refreshResources } from './maps.ts';
import { behindIris } from './transition.ts';

interface Journey {
  /** Called when the map has loaded. What the journey costs or changes belongs here. */
  leave?: () => void;
  /** Called when the iris has opened on the new map. */
  arrived?: () => void;
}

/**
 * Takes the team to a field map: to a start point by its index, or to a position. All screens are closed. If the map
 * does not load, the team stays where it is.
 */
export function changeMap(mapId: number, start: number | Point = 0, { leave, arrived }: Journey = {}): void {
  // A run ends in its result, never on another field map.
  if (game.run || game.isTravelling) return;
  GViewTop.removeAllGameUI();
  const enter = (field: LoadedField) => {
    leave?.();
    enterField(field, start);
  };
  behindIris(() => loadField(mapId), enter)
    .then((hasMoved) => {
      if (!hasMoved) return;
      arrived?.();
      greetMap();
    })
    .catch(reportError);
}

export function backMainMap(): void {
  changeMap(MAIN_MAP_ID);
}

function enterField(field: LoadedField, start: number | Point): void {
  leaveMap();
  initMap(field);
  placeTeam(start);
  playFieldMusic();
  if (game.isTown) enterTown();
  GRecord.saveFights();
  Enemy.saveRefreshTime();
  GConfig.emitEvent(GD.OnMessage.MapChange, game.mapId);
  refreshResources();
  TDUtils.rankEnter(game.mapId);
}

export function playFieldMusic(): void {
  GMusic.playBGM(game.isTown ? GD.BgmName.Town : GD.BgmName.Stage);
}

function enterTown(): void {
  game._reviveCount = 1;
  heroMgr.reviveAll();
  heroMgr.destroyTempHeros();
  if (GRecord.checkAdCardTips()) GViewTop.loadView('ViewAdCardTips');
  else tryShowNotice();
}

/** Counts a town entry, and opens the notice board on those that the channel lists. */
export function tryShowNotice(): void {
  if (!GRecord.funcIsUnlock(GD.FuncId.Shop)) return;
  game.enterMainMapNum++;
  const entries = ChannelConfig.chMode.gga;
  if (!Array.isArray(entries)) return;
  for (const entry of entries) {
    if (entry === game.enterMainMapNum) GViewTop.loadView(AD.CptName.ViewNotice, GViewTop.instance?.gonggaoUI);
  }
}

// --- the portable gate

export function putGate(): void {
  if (game.isMaze || game.isTown) {
    GViewTop.showDictToast('toast_put_gate_fail');
    return;
  }
  GRecord.setIaGate(game.mapId, heroMgr.node.position);
  game.curMap.initIaGate();
  GConfig.emitEvent(GD.OnMessage.AddGameEffect, 'eft_teleport', heroMgr.node);
  GRecord.saveGameRecord();
}

/** Travels to the gate, which is used up then. */
export function useGate(): void {
  const mapId = GRecord.getIaGateMap();
  if (mapId >= 0) changeMap(mapId, GRecord.getIaGatePos(), { leave: () => GRecord.setIaGate(-1) });
}
