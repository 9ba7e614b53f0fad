// Puts collections, interactive objects and area triggers on a map.
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node, Point } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { CptVeskScript } from '../../scripts/CptVeskScript.ts';
import { Collection } from '../drops/Collection.ts';
import { InteractManager } from '../objects/InteractManager.ts';
import type { InteractObj } from '../objects/InteractObj.ts';
import { ObjectId } from '../objects/ids.ts';
import { AreaScript } from '../scripting/AreaScript.ts';
import type { GameMap } from './GameMap.ts';

/** Places a node so that those further down are drawn in front of it. */
export function standAt(node: Node, position: Point): void {
  node.position = position;
  node.zIndex = -position.y;
}

export function initCollection(map: GameMap): void {
  for (const [index, { name, position }] of map.placeholders('collection').entries()) {
    const row = DBManager.getCollectionData(Number(name));
    const node = row && VeskAssetManager.getAndCreatePf(AD.Path.PrefabCollection + row.model, map.objNode);
    const collection = node?.getComponent(Collection);
    if (!row || !collection) continue;
    standAt(collection.node, position);
    collection.picture.frame = `texture/map/${map.theme}/harvest/${row.model}`;
    collection.mapId = map.id;
    collection.mapIdx = index;
    collection.init(row.id);
    map.collections.push(collection);
  }
  map.removePlaceholders('collection');
}

export function initInteractObj(map: GameMap): void {
  for (const { name, position } of map.placeholders('interact')) placeObject(map, Number(name), position);
  map.removePlaceholders('interact');
}

/** Null if the object no longer exists. */
export function placeObject(map: GameMap, id: number, position: Point): InteractObj | null {
  const object = InteractManager.createObj(id);
  if (!object) return null;
  standAt(object.node, position);
  addInteract(map, object);
  return object;
}

export function addInteract(map: GameMap, object: InteractObj): void {
  map.addObj(object.node);
  object.initInfo();
  object.initNameLabel();
  if (object.id !== ObjectId.SkyGate || GRecord.funcIsUnlock(GD.FuncId.World2)) return;
  for (const node of [object.node, object.lbName?.node, map.getObstacle('gate')]) if (node) node.active = false;
}

/** The gate has two ends: where the player put it, and at a start point of the home map. */
export function initIaGate(map: GameMap): void {
  map.gateObj?.node.destroy();
  map.gateObj = null;
  const gateMap = GRecord.getIaGateMap();
  if (gateMap < 0) return;
  const [homeMap, start] = DBManager.getInteractData(ObjectId.PortableGate)?.iaParams ?? [];
  if (map.id === homeMap) map.gateObj = placeObject(map, ObjectId.PortableGateAtHome, map.startPos[start]);
  else if (map.id === gateMap) map.gateObj = placeObject(map, ObjectId.PortableGate, GRecord.getIaGatePos());
}

export function initAreaScript(map: GameMap): void {
  const layer = map.node.child('script');
  if (!layer) return;
  const runner = CptVeskScript.attach(map.node, 'Area');
  for (const trigger of layer.getComponentsInChildren(AreaScript)) trigger.initScript(runner);
}
