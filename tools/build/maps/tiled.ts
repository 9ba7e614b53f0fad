/** What of the Tiled editor's map format the game uses. Rows and y count downwards from the top. */
export interface TiledFile {
  orientation: string;
  infinite: boolean;
  width: number;
  height: number;
  tilewidth: number;
  tileheight: number;
  layers: TiledLayer[];
  tilesets: { firstgid: number; source?: string }[];
  properties?: TiledProperty[];
}

export type TiledLayer =
  | { type: 'tilelayer'; name: string; data: number[] | string; visible: boolean }
  | { type: 'objectgroup'; name: string; objects: TiledObject[]; visible: boolean };

export interface TiledObject {
  id: number;
  name: string;
  /** What kind of thing it is. */
  type?: string;
  x: number;
  y: number;
  width?: number;
  height?: number;
  properties?: TiledProperty[];
}

interface TiledProperty {
  name: string;
  type: string;
  value: string | number | boolean;
}

export interface TiledSet {
  name: string;
  tilecount: number;
  tiles?: { id: number; properties?: TiledProperty[] }[];
}

export const propertiesOf = (list: TiledProperty[] = []): Record<string, TiledProperty['value']> =>
  Object.fromEntries(list.map(({ name, value }) => [name, value]));
