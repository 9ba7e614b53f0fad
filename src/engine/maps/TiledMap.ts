import { Component } from '../core/Component.ts';
import type { TileMap } from './TileMap.ts';

/** Draws the tiles of a map, from its lower left corner. */
export class TiledMap extends Component {
  map!: TileMap;
}
