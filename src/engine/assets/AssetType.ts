import type { AudioClip } from '../audio/AudioClip.ts';
import type { TileMap } from '../maps/TileMap.ts';
import type { Prefab } from '../prefab/Prefab.ts';
import type { Font } from './Font.ts';
import type { SpriteFrame } from './SpriteFrame.ts';

/** The kinds of assets. */
export const AssetType = {
  Prefab: 'prefab',
  Frame: 'frame',
  Audio: 'audio',
  Json: 'json',
  Map: 'map',
  Font: 'font',
} as const;
export type AssetType = (typeof AssetType)[keyof typeof AssetType];

/** What an asset of each kind is once it is loaded. */
export interface AssetOf {
  prefab: Prefab;
  frame: SpriteFrame;
  audio: AudioClip;
  /** The parsed text. */
  json: unknown;
  map: TileMap;
  font: Font;
}
