import type { Point } from '../core/geometry.ts';

/** What a map's author says about a tile, a thing or the map, by name. */
type MapProperties = Readonly<Record<string, string | number | boolean>>;

/** One kind of tile: its picture, if it has one, and what the map's author says about it. */
export interface Tile {
  frame?: string;
  properties?: MapProperties;
}

/** Tiles row by row from the top; 0 is empty, n the nth of the map's tiles. */
export interface TileLayer {
  kind: 'tiles';
  name: string;
  data: readonly number[];
  /** Columns that lie left of the map's edge, and rows above it; a half shifts the tiles by half their size. */
  outside: number;
}

/** Places and areas; x and y of their origin count from the map's lower left corner. */
export interface ObjectLayer {
  kind: 'objects';
  name: string;
  objects: readonly MapObject[];
}

/** A thing, a place or an area on a map. */
export interface MapObject extends Point {
  name: string;
  /** What kind of thing it is, if the map tells. */
  type?: string;
  /** Of an area, around its origin. */
  width?: number;
  height?: number;
  /** Degrees, counter-clockwise. */
  angle?: number;
  properties?: MapProperties;
}

/** A map as the content build writes it. */
export interface MapData {
  columns: number;
  rows: number;
  tileWidth: number;
  tileHeight: number;
  tiles: readonly Tile[];
  layers: readonly (TileLayer | ObjectLayer)[];
  properties?: MapProperties;
}

/** A map of square tiles with places and things on it. */
export class TileMap {
  constructor(readonly data: MapData) {}

  /** Size in units. */
  get width(): number {
    return this.data.columns * this.data.tileWidth;
  }

  get height(): number {
    return this.data.rows * this.data.tileHeight;
  }

  get tileLayers(): TileLayer[] {
    return this.data.layers.filter((layer) => layer.kind === 'tiles');
  }

  get objectLayers(): ObjectLayer[] {
    return this.data.layers.filter((layer) => layer.kind === 'objects');
  }

  /** What the tile says at a column and a row from the top; null where there is none or it says nothing. */
  propertiesAt(layer: TileLayer, column: number, row: number): MapProperties | null {
    const tile = layer.outside === 0 && layer.data[row * this.data.columns + column];
    return tile ? (this.data.tiles[tile - 1].properties ?? null) : null;
  }
}
