export { Component, type ComponentClass, isValid } from './core/Component.ts';
export { Emitter, type Handler } from './core/Emitter.ts';
export { DESIGN_SIZE, Engine, EngineEvent, engine, type System, startEngine } from './core/Engine.ts';
export * from './core/geometry.ts';
export { Node, NodeEvent, type NodeRenderer } from './core/Node.ts';
export { type ErrorSink, reportError, setErrorSink } from './core/report.ts';
export type { AssetSource, KeyValueStorage, Platform } from './platform/Platform.ts';
export { at, instantiate, Prefab, prefab } from './prefab/Prefab.ts';
export { type Easing, type EasingName, easings } from './tween/easings.ts';
export { pauseTweens, resumeTweens, stopTweens, Tween, tween } from './tween/Tween.ts';
export { BoxCollider, CircleCollider, Collider, type ContactListener, PolygonCollider } from './physics/Collider.ts';
export { PHYSICS_STEP, Physics, physics } from './physics/Physics.ts';
export { type BodyType, RigidBody } from './physics/RigidBody.ts';
export { type CellBlock, mergeCells } from './maps/mergeCells.ts';
export { TiledMap } from './maps/TiledMap.ts';
export {
  type MapData,
  type MapObject,
  type MapProperties,
  type ObjectLayer,
  type Tile,
  type TileLayer,
  TileMap,
} from './maps/TileMap.ts';
