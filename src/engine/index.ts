export { Animation, CLIP_FINISHED } from './animation/Animation.ts';
export type { Clip, FrameKey, Key, Movement, Track } from './animation/Clip.ts';
export { Skeleton } from './animation/Skeleton.ts';
export { type AssetOf, AssetType } from './assets/AssetType.ts';
export { assets } from './assets/assets.ts';
export type { Bundle } from './assets/Bundle.ts';
export type { Font } from './assets/Font.ts';
export { SpriteFrame } from './assets/SpriteFrame.ts';
export { AudioClip } from './audio/AudioClip.ts';
export { audio } from './audio/audio.ts';
export { Component, type ComponentClass, isValid } from './core/Component.ts';
export { Emitter, type Handler } from './core/Emitter.ts';
export { DESIGN_SIZE, Engine, EngineEvent, engine, type System, startEngine } from './core/Engine.ts';
export * from './core/geometry.ts';
export { Node, NodeEvent, type NodeRenderer } from './core/Node.ts';
export { type ErrorSink, reportError, setErrorSink } from './core/report.ts';
export { BlockInput } from './input/BlockInput.ts';
export { Input, input, KeyPhase } from './input/Input.ts';
export { fromScreen, toScreen } from './input/onScreen.ts';
export { Touch, type TouchFollower, TouchPhase } from './input/Touch.ts';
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
export { BoxCollider, CircleCollider, Collider, type ContactListener, PolygonCollider } from './physics/Collider.ts';
export { PHYSICS_STEP, Physics, physics } from './physics/Physics.ts';
export { type BodyType, RigidBody } from './physics/RigidBody.ts';
export { createBrowserPlatform } from './platform/createBrowserPlatform.ts';
export type { AssetSource, KeyValueStorage, Page, Platform, PrefabModules, Sheet } from './platform/Platform.ts';
export { playInPage } from './platform/playInPage.ts';
export type { Child, NodeProps } from './prefab/jsx-runtime.ts';
export { at, instantiate, Prefab, prefab } from './prefab/Prefab.ts';
export { Camera } from './render/Camera.ts';
export { Label } from './render/Label.ts';
export { Mask, MaskType } from './render/Mask.ts';
export { Mesh } from './render/Mesh.ts';
export { withoutMarkup } from './render/markup.ts';
export { type GlyphSet, NumberLabel } from './render/NumberLabel.ts';
export type { Picture } from './render/Picture.ts';
export { painted } from './render/painted.ts';
export { RenderComponent, whiten } from './render/RenderComponent.ts';
export { RichText } from './render/RichText.ts';
export { openScreen, Screen, screen } from './render/Screen.ts';
export { Shape } from './render/Shape.ts';
export { Snapshot } from './render/Snapshot.ts';
export { FillType, SizeMode, Sprite, SpriteType } from './render/Sprite.ts';
export { Overflow, TextComponent } from './render/TextComponent.ts';
export { type Easing, type EasingName, easings } from './tween/easings.ts';
export { pauseTweens, resumeTweens, stopTweens, Tween, tween } from './tween/Tween.ts';
export { Align } from './ui/Align.ts';
export { arrangeNow } from './ui/arrangement.ts';
export { Button } from './ui/Button.ts';
export { EditBox } from './ui/EditBox.ts';
export { type ComponentHandler, callHandlers, handler } from './ui/handlers.ts';
export { Layout, LayoutType } from './ui/Layout.ts';
export { ProgressBar } from './ui/ProgressBar.ts';
export { type ListItem, RowPool } from './ui/RowPool.ts';
export { ScrollView } from './ui/ScrollView.ts';
export { Toggle } from './ui/Toggle.ts';
export { ToggleGroup } from './ui/ToggleGroup.ts';
export { WebView } from './ui/WebView.ts';
