import type { WrittenScript } from '../../../content/scripts/kit/script.ts';
import type { MapData } from '../../../src/engine/maps/TileMap.ts';
import type { Checker } from '../tables/Checker.ts';

/** Layers whose objects name no row or event. `checkMap` looks at the foes. */
const OTHERS = ['chest', 'decor', 'enemy', 'floor', 'obstacle', 'refresh_pos', 'start_pos'];

/**
 * Finds what the game would leave out without a word: layers and objects whose names it doesn't know, and events of the
 * script "Area" that no map triggers.
 */
export function checkNames(
  maps: ReadonlyMap<number, MapData>,
  tables: Pick<Checker, 'keys'>,
  scripts: readonly WrittenScript[],
): string[] {
  const events = scripts.filter(({ name }) => name === 'Area').flatMap((area) => area.events.map(({ name }) => name));
  const known: Readonly<Record<string, readonly string[]>> = {
    collection: tables.keys('CollectionData').map(String),
    hero_building: tables.keys('HeroBuildingData').map(String),
    interact: tables.keys('InteractData').map(String),
    script: events,
  };
  const layers = [...maps].flatMap(([map, data]) =>
    data.layers.flatMap((layer) => (layer.kind === 'objects' ? [{ ...layer, map }] : [])),
  );
  const unknown = layers.flatMap(({ map, name: layer, objects }) => {
    if (OTHERS.includes(layer)) return [];
    if (!known[layer]) return [`map ${map}: the game has no layer "${layer}"`];
    return objects
      .filter(({ name }) => !known[layer].includes(name))
      .map(({ name }) => `map ${map}, layer ${layer}: there is no "${name}"`);
  });
  const triggers = new Set(
    layers.filter(({ name }) => name === 'script').flatMap(({ objects }) => objects.map(({ name }) => name)),
  );
  const idle = events.filter((event) => !triggers.has(event));
  return [...unknown, ...idle.map((event) => `script Area: no map has a trigger "${event}"`)];
}
