// Worlds 4 to 10 have no map files: they reuse the layouts of worlds 1 to 3, with their own looks, foes and objects.
// The Deep and the Unlit Street reuse the stages of the burrows.
import { GROUND_THEMES, type GroundTheme } from '../../../content/art/ground/tiles.ts';
import { burrowDoor, expeditionPost, homePortal, mapsOf, portalsOf } from '../../../content/tables/kit/fieldMaps.ts';
import { Stages } from '../../../content/tables/kit/mazes.ts';
import { range } from '../../../content/tables/kit/range.ts';
import type { TiledFile, TiledLayer, TiledObject } from './tiled.ts';

const DRAWN_WORLDS = 3;
const LAST_WORLD = 10;

interface DerivedMap {
  id: number;
  /** The drawn map whose layout it has. */
  source: number;
  derive(source: TiledFile): TiledFile;
}

interface WorldChange {
  world: number;
  sourceWorld: number;
  isMirrored: boolean;
}

const WORLD_MAPS: readonly DerivedMap[] = range(DRAWN_WORLDS + 1, LAST_WORLD).flatMap((world) => {
  const sourceWorld = 1 + ((world - 1) % DRAWN_WORLDS);
  const isMirrored = Math.floor((world - 1) / DRAWN_WORLDS) % 2 === 1;
  return mapsOf(world).map(({ id }, place) => ({
    id,
    source: mapsOf(sourceWorld)[place].id,
    derive: (map: TiledFile) => moveToWorld(map, { world, sourceWorld, isMirrored }),
  }));
});

const burrowsIn = (theme: GroundTheme, stages: readonly number[]): DerivedMap[] =>
  stages.map((id, place) => ({ id, source: Stages.Burrow[place], derive: (map) => withTheme(map, theme) }));

export const DERIVED_MAPS = [...WORLD_MAPS, ...burrowsIn('deep', Stages.Deep), ...burrowsIn('night', Stages.Street)];

const withTheme = (map: TiledFile, theme: GroundTheme): TiledFile => ({
  ...map,
  properties: map.properties?.map((property) => (property.name === 'theme' ? { ...property, value: theme } : property)),
});

/** The objects of a world, in the same order for every world. The last world has no expedition post. */
const objectsOf = (world: number) => [
  ...portalsOf(world),
  homePortal(world),
  burrowDoor(world),
  ...(world < LAST_WORLD ? [expeditionPost(world)] : []),
];

function moveToWorld(map: TiledFile, { world, sourceWorld, isMirrored }: WorldChange): TiledFile {
  /** Undefined for what the world does not have. */
  const nameIn = (layer: string, name: string): string | undefined => {
    if (layer === 'enemy') return String(Number(name) + 100 * (world - sourceWorld));
    if (layer === 'interact') return objectsOf(world)[objectsOf(sourceWorld).indexOf(Number(name))]?.toString();
    // The name of a start point tells which way the team faces.
    if (layer === 'start_pos' && isMirrored) return name === '1' ? '0' : '1';
    return name;
  };
  const deriveObject = (layer: string, object: TiledObject): TiledObject[] => {
    const name = nameIn(layer, object.name);
    const x = isMirrored ? map.width * map.tilewidth - object.x - (object.width ?? 0) : object.x;
    return name === undefined ? [] : [{ ...object, name, x }];
  };
  const deriveLayer = (layer: TiledLayer): TiledLayer => {
    if (layer.type === 'objectgroup') {
      return { ...layer, objects: layer.objects.flatMap((object) => deriveObject(layer.name, object)) };
    }
    const { data } = layer;
    if (!isMirrored || typeof data === 'string') return layer;
    return { ...layer, data: data.map((_, index) => data[index + map.width - 1 - 2 * (index % map.width)]) };
  };
  return withTheme({ ...map, layers: map.layers.map(deriveLayer) }, GROUND_THEMES[world]);
}
