export { Animation, CLIP_FINISHED } from './animation/Animation.ts';
export type { Clip, FrameKey, Key } from './animation/Clip.ts';
export { Skeleton } from './animation/Skeleton.ts';
export { type AssetOf, AssetType } from './assets/AssetType.ts';
export { assets } from './assets/assets.ts';
export type { Bundle } from './assets/Bundle.ts';
export type { Font } from './assets/Font.ts';
export { SpriteFrame } from './assets/SpriteFrame.ts';
export { AudioClip } from './audio/AudioClip.ts';
export { audio } from './audio/audio.ts';
export { Component, type ComponentClass, isValid } from './core/Component.ts';
export type { Handler } from './core/Emitter.ts';
export { DESIGN_SIZE, Engine, EngineEvent, engine, startEngine } from './core/Engine.ts';
export { degrees, type Edges, intersects, type Point, type Rect, radians, type Size } from './core/geometry.ts';
export { Node } from './core/Node.ts';
export { reportError, setErrorSink } from './core/report.ts';
export { resetOnRestart } from './core/restart.ts';
export { NodeEvent } from './core/Transform.ts';
export { BlockInput } from './input/BlockInput.ts';
export { input, KeyPhase } from './input/Input.ts';
export { InputFallback } from './input/InputFallback.ts';
export { type Touch, TouchPhase } from './input/Touch.ts';
export { type CellBlock, mergeCells } from './maps/mergeCells.ts';
export { TiledMap } from './maps/TiledMap.ts';
export {
  type MapData,
  type MapObject,
  type ObjectLayer,
  type Tile,
  type TileLayer,
  TileMap,
} from './maps/TileMap.ts';
export { BoxCollider, CircleCollider, Collider, type ContactListener, PolygonCollider } from './physics/Collider.ts';
export { physics } from './physics/Physics.ts';
export { type BodyType, RigidBody } from './physics/RigidBody.ts';
export { afterSilence } from './platform/arrivals.ts';
export { createBrowserPlatform } from './platform/createBrowserPlatform.ts';
export type { AssetSource, Platform, PrefabModules, Sheet } from './platform/Platform.ts';
export { inLanguage, pageText } from './platform/pageTexts.ts';
export { playInPage } from './platform/playInPage.ts';
export { secureDigits } from './platform/secureDigits.ts';
export { runInOneTab } from './platform/soleTab.ts';
export type { Child, NodeProps } from './prefab/jsx-runtime.ts';
export { at, instantiate, Prefab, prefab } from './prefab/Prefab.ts';
export { Camera } from './render/Camera.ts';
export { Mask, MaskType } from './render/Mask.ts';
export { Mesh } from './render/Mesh.ts';
export { toScreen } from './render/onScreen.ts';
export { decodedPageBytes } from './render/PageEviction.ts';
export type { Picture } from './render/Picture.ts';
export { RenderComponent, whiten } from './render/RenderComponent.ts';
export { openScreen, screen } from './render/Screen.ts';
export { Shape } from './render/Shape.ts';
export { Snapshot } from './render/Snapshot.ts';
export { FillType, SizeMode, Sprite, SpriteType } from './render/Sprite.ts';
export { Label } from './text/Label.ts';
export { withoutMarkup } from './text/markup.ts';
export { type GlyphSet, NumberLabel } from './text/NumberLabel.ts';
export { RichText } from './text/RichText.ts';
export { Overflow, TextComponent } from './text/TextComponent.ts';
export type { EasingName } from './tween/easings.ts';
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
