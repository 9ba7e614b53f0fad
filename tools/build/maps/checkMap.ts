// Walks a map and names what would spoil playing on it.
import { TILE_SIZE } from '../../../content/art/ground/tiles.ts';
import { BUILDINGS } from '../../../content/tables/InteractData.ts';
import {
  burrowDoor,
  CHALK_FLOOR,
  endsOf,
  FIELD_MAPS,
  type FieldMap,
  homePortal,
  TOWN,
} from '../../../content/tables/kit/fieldMaps.ts';
import { FIGHTERS } from '../../../content/tables/kit/foes.ts';
import type { Point } from '../../../src/engine/core/geometry.ts';
import { type MapData, type MapObject, TileMap } from '../../../src/engine/maps/TileMap.ts';

// Distances in tiles. An object's buttons go dark while foes are near.
const FOE_TO_OBJECT = 5;
const FOE_TO_CHEST = 2.5;
const FOE_TO_START = 4;
const GROUP_TO_GROUP = 3;
/** Slots closer than this belong to one group. */
const WITHIN_GROUP = 1.5;
/** Farther than heroes go from their leader to meet a foe. */
const ELITE_TO_FOE = 4;
/** Up to this level an elite holds out longer than its neighbours are gone. */
const LONG_FIGHTS = 8;
/** The team arrives beside its portal, but does not touch it. */
const START_TO_PORTAL = { least: 1.5, most: 3 };

/** The camera stops at the edge, so the buttons of an object nearer to it would lie under the display. */
const OBJECT_TO_EDGE = { top: 3.5, side: 2 };

/** The cells that a phone shows in full around the leader, and how many of them have to hold something. */
const VIEW = { across: 2, up: 4, leastFilled: 8 };

/** Layers of places that the team or its foes have to get to. */
const VISITED = ['start_pos', 'interact', 'enemy', 'collection', 'chest', 'refresh_pos', 'hero_building'];

const tilesBetween = (one: Point, other: Point) => Math.hypot(one.x - other.x, one.y - other.y) / TILE_SIZE;

/** A map with the cells that can be walked to. */
class MapWalk {
  readonly map: TileMap;
  /** The cells that can be reached from start point 0, by their numbers. */
  readonly reached = new Set<number>();

  constructor(private readonly data: MapData) {
    this.map = new TileMap(data);
    const [start] = this.objects('start_pos');
    if (start) this.reach(...this.cellOf(start));
    for (const cell of this.reached) {
      const [column, row] = this.columnAndRow(cell);
      for (const step of [-1, 1]) {
        this.reach(column + step, row);
        this.reach(column, row + step);
      }
    }
  }

  objects(layer: string): readonly MapObject[] {
    return this.map.objectLayers.find(({ name }) => name === layer)?.objects ?? [];
  }

  /** Null beyond the edge. */
  ground(column: number, row: number) {
    const isInside = column >= 0 && column < this.data.columns && row >= 0 && row < this.data.rows;
    return isInside ? this.map.propertiesAt(this.map.tileLayers[0], column, row) : null;
  }

  cellOf({ x, y }: Point): [column: number, row: number] {
    return [Math.floor(x / TILE_SIZE), this.data.rows - 1 - Math.floor(y / TILE_SIZE)];
  }

  numberOf(column: number, row: number): number {
    return row * this.data.columns + column;
  }

  columnAndRow(cell: number): [column: number, row: number] {
    return [cell % this.data.columns, Math.floor(cell / this.data.columns)];
  }

  /** Says where a marker is, as the editor shows it. */
  describe(marker: MapObject): string {
    const [column, row] = this.cellOf(marker);
    return `"${marker.name}" in column ${column}, row ${row}`;
  }

  private reach(column: number, row: number): void {
    if (this.ground(column, row)?.pass === 0) this.reached.add(this.numberOf(column, row));
  }
}

function* unreachable(walk: MapWalk): Generator<string> {
  if (walk.objects('start_pos').length === 0) yield 'there is no start point';
  for (const layer of VISITED) {
    for (const marker of walk.objects(layer)) {
      const cell = walk.numberOf(...walk.cellOf(marker));
      if (!walk.reached.has(cell)) yield `${layer} ${walk.describe(marker)} cannot be reached`;
    }
  }
}

function* coveredObjects(walk: MapWalk): Generator<string> {
  const { width, height } = walk.map;
  for (const object of [...walk.objects('interact'), ...walk.objects('chest')]) {
    const top = (height - object.y) / TILE_SIZE;
    const side = Math.min(object.x, width - object.x) / TILE_SIZE;
    if (top < OBJECT_TO_EDGE.top || side < OBJECT_TO_EDGE.side)
      yield `${walk.describe(object)} is too near to the edge`;
  }
}

function* unfairFoes(walk: MapWalk): Generator<string> {
  for (const foe of walk.objects('enemy')) {
    for (const [layer, least] of [
      ['interact', FOE_TO_OBJECT],
      ['chest', FOE_TO_CHEST],
      ['start_pos', FOE_TO_START],
    ] as const) {
      const near = walk.objects(layer).find((other) => tilesBetween(foe, other) < least);
      if (near) yield `enemy ${walk.describe(foe)} is within ${least} tiles of ${layer} ${walk.describe(near)}`;
    }
  }
}

function* crowdedGroups(walk: MapWalk): Generator<string> {
  let groups: MapObject[][] = [];
  for (const foe of walk.objects('enemy')) {
    const joined = groups.filter((group) => group.some((other) => tilesBetween(foe, other) < WITHIN_GROUP));
    groups = [...groups.filter((group) => !joined.includes(group)), [...joined.flat(), foe]];
  }
  const middleOf = (group: MapObject[]) => ({
    x: group.reduce((sum, { x }) => sum + x, 0) / group.length,
    y: group.reduce((sum, { y }) => sum + y, 0) / group.length,
  });
  for (const [index, group] of groups.entries()) {
    const isMixed = group.length > 3 && group.some(({ name }) => name !== group[0].name);
    const isNear = (other: MapObject[]) => tilesBetween(middleOf(group), middleOf(other)) < GROUP_TO_GROUP;
    if (isMixed || group.length > 6 || groups.slice(index + 1).some(isNear)) {
      yield `the group of ${walk.describe(group[0])} is within ${GROUP_TO_GROUP} tiles of another`;
    }
  }
}

/** Foes that come back in the middle of the fight would draw the team off the elite. */
function* guardedElites(walk: MapWalk): Generator<string> {
  const foes = walk.objects('enemy');
  for (const elite of foes.filter(({ name }) => Number(name) % 100 === 11)) {
    const near = foes.find((foe) => foe !== elite && tilesBetween(foe, elite) < ELITE_TO_FOE);
    if (near) yield `enemy ${walk.describe(near)} is within ${ELITE_TO_FOE} tiles of an elite`;
  }
}

/** What the design tables expect of a map of the worlds. */
function* unlikeTables(walk: MapWalk, { id, world, portals, isLair, hasBurrow }: FieldMap): Generator<string> {
  const objectOf = (object: number) => walk.objects('interact').find(({ name }) => name === String(object));
  for (const object of [...portals, ...(hasBurrow ? [burrowDoor(world)] : [])]) {
    if (!objectOf(object)) yield `object ${object} is missing`;
  }
  for (const portal of walk.objects('interact')) {
    const ends = endsOf(Number(portal.name));
    if (ends.length === 0) continue;
    const index = ends[0] === id ? ends[1] : ends[2] === id ? ends[3] : undefined;
    if (index === undefined) {
      yield `portal ${portal.name} belongs to other maps`;
      continue;
    }
    // The way into a world is beside the way home.
    for (const point of Number(portal.name) === homePortal(world) ? [0, index] : [index]) {
      const { least, most } = START_TO_PORTAL;
      const start = walk.objects('start_pos').at(point);
      const tiles = start ? tilesBetween(start, portal) : 0;
      if (tiles < least || tiles > most) {
        yield `start point ${point} is not beside portal ${portal.name}, but has to be ${least} to ${most} tiles away`;
      }
    }
  }
  const foes = walk.objects('enemy').map(({ name }) => Number(name));
  const stranger = foes.find((foe) => Math.floor(foe / 100) !== world);
  if (stranger !== undefined) yield `enemy ${stranger} belongs to another world`;
  const unknown = foes.find((foe) => !FIGHTERS.some(({ id }) => id === foe));
  if (unknown !== undefined) {
    yield `there is no foe ${unknown}; worlds 4 to 10 need one for each foe of the maps that they are made from`;
  }
  if (foes.some((foe) => foe % 100 > 20) !== isLair) yield isLair ? 'the boss is missing' : 'a boss lives in no lair';
  if (!isLair && walk.objects('chest').length === 0) yield 'the world chest has no spot';
}

/** The town has a spot for every house, in front of solid ground, so that nobody walks through it. */
function* misplacedHouses(walk: MapWalk): Generator<string> {
  for (const house of Object.keys(BUILDINGS)) {
    const spot = walk.objects('interact').find(({ name }) => name === house);
    if (!spot) {
      yield `house ${house} has no spot`;
      continue;
    }
    const behind = [-1, 1].map((side) => ({ x: spot.x + (side * TILE_SIZE) / 4, y: spot.y + TILE_SIZE / 2 }));
    if (behind.some((place) => walk.ground(...walk.cellOf(place))?.pass !== 1)) {
      yield `the ground behind house ${walk.describe(spot)} is not solid`;
    }
  }
}

function* bareViews(walk: MapWalk): Generator<string> {
  const things = ['decor', 'floor', 'collection', 'interact'].flatMap((layer) => walk.objects(layer));
  const taken = new Set(things.map((thing) => walk.numberOf(...walk.cellOf(thing))));
  const isBare = (cell: number): boolean => {
    const [x, y] = walk.columnAndRow(cell);
    const own = walk.ground(x, y)?.terrain;
    let filled = 0;
    for (let row = y - VIEW.up; row <= y + VIEW.up; row++) {
      for (let column = x - VIEW.across; column <= x + VIEW.across; column++) {
        const ground = walk.ground(column, row);
        if (ground && (ground.terrain !== own || taken.has(walk.numberOf(column, row)))) filled++;
      }
    }
    return filled < VIEW.leastFilled;
  };
  const bare = [...walk.reached].find(isBare);
  if (bare === undefined) return;
  const [column, row] = walk.columnAndRow(bare);
  yield `the view from column ${column}, row ${row} is bare ground`;
}

/** The faults of one map, each with the map's id. */
export function checkMap(id: number, data: MapData): string[] {
  const walk = new MapWalk(data);
  const field = FIELD_MAPS.find((map) => map.id === id);
  return [
    ...unreachable(walk),
    ...coveredObjects(walk),
    ...unfairFoes(walk),
    ...(field ? [...crowdedGroups(walk), ...unlikeTables(walk, field)] : []),
    ...(field && field.level <= LONG_FIGHTS ? guardedElites(walk) : []),
    ...(id === TOWN ? misplacedHouses(walk) : []),
    // The test map is empty on purpose.
    ...(id === CHALK_FLOOR ? [] : bareViews(walk)),
  ].map((fault) => `map ${id}: ${fault}`);
}
