import { FIELD_MAPS } from '../../content/tables/kit/fieldMaps.ts';
import { atLevel } from '../../content/tables/kit/growth.ts';
import { BURROW_KINDS, BURROW_TIERS, burrowMap, sideBurrow } from '../../content/tables/kit/mazes.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { GD } from '../../src/base/define/GD.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';
import { fight, foeAt } from './fight.ts';
import { Loot } from './loot.ts';

const { ItemId, TaskId } = GD;

/** How long things take that no table tells, in seconds. */
export const Time = {
  Line: 2,
  Portal: 7,
  Screen: 6,
  Tap: 1.5,
  Swing: 0.7,
  GetUp: 30,
  Boss: 60,
} as const;
/** Whoever has seen nothing new for so long is stuck. */
const MOST_TIME = 48 * 3600;
const CHEST_EVERY = 300;
/** Part of the chests that a player comes by. */
const CHESTS_FOUND = 0.6;
/** With quiet time, ads give their reward unseen. */
const QUIET_FACTOR = 5;
/** A fight that costs more than this is not begun. */
const MOST_LOST = 0.85;
/** With less than this share of its hit points, a team goes home to be healed. */
export const WORN_HEALTH = 0.5;
/** What stands on the maps of world 0: groups of foes, trees and ores. */
const ON_MAPS: Readonly<Record<number, readonly [groups: number, trees: number, ores: number]>> = {
  0: [6, 9, 0],
  1: [6, 7, 4],
  2: [7, 7, 4],
  3: [7, 10, 3],
  4: [5, 5, 5],
  10: [8, 9, 4],
  11: [8, 6, 6],
  12: [8, 3, 12],
  13: [9, 8, 5],
  14: [7, 4, 4],
};
/** The same for a map of a later world, on the average. */
const ON_LATER_MAPS = [7, 5, 5] as const;
/** It has room for more as soon as it is built. */
const PANTRY = 2405;
/** Elites of a map, on the average. */
const ELITES = 2;
/** Seconds from one group of foes to the next: the later maps are wider. */
const walkAt = (level: number) => (level <= 10 ? 4 : 5);
/** Foes of a group: fewer on the first map. */
const groupAt = (level: number) => (level <= 2 ? 2 : 4);
/** The groups of a burrow by their places in `MazeData.enemies`: those of a hall, then those of the arena. */
const HALL = [[0, 0, 0, 0], [1, 1, 1], [2, 2], [3]];
const ARENA = [[0, 0, 1, 1], [2, 3], [4], [5]];

/** The platform's clock in milliseconds. */
export interface Clock {
  time: number;
}

/** Somebody out on the maps. */
export class Player {
  defeats = 0;
  recruits = 0;
  /** The share of the team's hit points that is left since the last visit to the town. */
  health = 1;
  /** When something happened for the first time, in seconds. */
  readonly moments = new Map<string, number>();
  /** For how long the player did nothing but look for an item, in seconds. */
  readonly sought = new Map<number, number>();
  /** The latest of these moments. */
  private latest = 0;
  private readonly loot = new Loot();
  private readonly open = new Set<number>();
  private map = FIELD_MAPS[0];
  private nextChest = CHEST_EVERY;
  private nextElite = 0;
  /** Trees and ores that were passed, in parts of one. */
  private passed = { [ItemId.Wood]: 0, [ItemId.Crystal]: 0 };
  private readonly pace: number;
  private readonly clock: Clock;
  private readonly start: number;

  /** Who is slower than others reads, strays and waits that much longer. */
  constructor(clock: Clock, pace: number) {
    this.clock = clock;
    this.pace = pace;
    this.start = clock.time;
  }

  /** Since the game began. */
  get seconds(): number {
    return (this.clock.time - this.start) / 1000;
  }

  get level(): number {
    return GRecord.getUserLv();
  }

  get power(): number {
    return MainHeroManager.getTeamPower();
  }

  has = (item: number): number => GRecord.getResItemCount(item);
  isOpen = (object: number): boolean => this.open.has(object);

  /** Fights and the like take as long as they take. */
  wait(seconds: number): void {
    this.clock.time += 1000 * seconds;
    if (this.seconds - this.latest > MOST_TIME) throw new Error(`Stuck at main task ${GRecord.getMainTask()[0]}`);
  }

  /** Time in which the player reads, walks and taps. */
  pass(seconds: number): void {
    this.wait(seconds * this.pace);
  }

  note(moment: string): void {
    if (this.moments.has(moment)) return;
    this.latest = this.seconds;
    this.moments.set(moment, this.latest);
  }

  go(map: number): void {
    const next = FIELD_MAPS.find(({ id }) => id === map);
    if (!next || next === this.map) return;
    this.map = next;
    this.pass(Time.Portal);
    this.note(`map ${map}`);
  }

  /** Fights foes that stand together; false when they won. */
  beat(ids: readonly number[], level: number, walk = walkAt(this.map.level)): boolean {
    const foes = ids.map((id) => foeAt(id, level));
    this.pass(walk);
    this.note('first fight');
    const { seconds, lost } = fight(foes);
    this.wait(seconds);
    this.health -= lost;
    if (lost >= 1) {
      this.defeats++;
      this.pass(Time.GetUp);
      return false;
    }
    this.defeat(ids, level);
    return true;
  }

  /** Takes what foes leave behind. */
  defeat(ids: readonly number[], level: number): void {
    for (const { row } of ids.map((id) => foeAt(id, level))) {
      this.loot.foe(row.id, level, row.exp < 0 ? 0 : atLevel(row.exp, level));
      GRecord.countTask(TaskId.KillMonByType, 1, row.type);
      GRecord.countTask(TaskId.KillMonById, 1, row.id);
    }
    for (const level of [10, 20]) if (this.level >= level) this.note(`level ${level}`);
  }

  /** Whether somebody sensible would begin this fight. */
  dares = (ids: readonly number[], level: number): boolean => fight(ids.map((id) => foeAt(id, level))).lost < MOST_LOST;

  private ordinary(count: number): number[] {
    const kinds = this.map.id === 0 ? [1] : [1, 2, 3];
    return Array.from({ length: count }, (_, index) => 100 * this.map.world + kinds[index % kinds.length]);
  }

  beatGroup(): void {
    this.passBy();
    this.beat(this.ordinary(groupAt(this.map.level)), this.map.level);
  }

  /** Beats the next elite that is back, and other foes until then. */
  beatElite(): void {
    const elite = 100 * this.map.world + 11;
    while (this.seconds < this.nextElite) this.beatGroup();
    this.nextElite = this.seconds + (DBManager.getEnemyModuleData(elite)?.refreshCD ?? 0) / ELITES;
    this.beat([elite, ...this.ordinary(2)], this.map.level);
  }

  /** Trees and ores stand on the way to the next group of foes, and a chest now and then. */
  private passBy(): void {
    const [groups, trees, ores] = ON_MAPS[this.map.id] ?? ON_LATER_MAPS;
    for (const [item, count] of [[ItemId.Wood, trees] as const, [ItemId.Crystal, ores] as const]) {
      this.passed[item] += Math.min(1, count / groups);
      if (this.passed[item] < 1) continue;
      this.passed[item]--;
      this.harvestNear(item);
    }
    if (this.seconds < this.nextChest) return;
    this.nextChest = this.seconds + CHEST_EVERY / CHESTS_FOUND;
    this.openChest();
  }

  private openChest(): void {
    this.pass(walkAt(this.map.level) + Time.Screen);
    for (const { group, limit, proId, type, lvs, drops } of DBManager.getDb('ChestData')?.values() ?? []) {
      if (group !== 0 || limit !== 0 || proId >= 0) continue;
      const step = lvs.findLastIndex((level) => level <= this.level);
      this.loot.drop(drops[step], type === 0 && GRecord.checkAdFree() ? QUIET_FACTOR : 1);
    }
    GRecord.countTask(TaskId.OpenChest);
  }

  /** Fells a tree or breaks an ore. */
  harvest(id: number): void {
    const row = DBManager.getCollectionData(id);
    if (!row) return;
    this.pass(walkAt(this.map.level) / 2);
    this.wait((row.hp * Time.Swing) / Math.max(1, 0.7 * MainHeroManager.getSelectedHeroCount()));
    this.loot.drop(row.dropId);
    GRecord.countTask(TaskId.CollectRes);
  }

  private harvestNear(item: number): void {
    const isFar = this.map.level >= 13;
    if (item === ItemId.Wood) this.harvest(isFar ? 3 : 2);
    else this.harvest(isFar ? 12 : 11);
  }

  /** Gets so much of an item, wherever it is found. */
  gather(item: number, count: number): void {
    const room = GRecord.getResMax(item) || count;
    const start = this.seconds;
    while (this.has(item) < Math.min(count, room)) {
      if (item === ItemId.Wood || item === ItemId.Crystal) this.harvestNear(item);
      else if (item === ItemId.RedCrystal) this.beatElite();
      else this.beatGroup();
    }
    this.sought.set(item, (this.sought.get(item) ?? 0) + this.seconds - start);
  }

  /** Puts in what an object asks for, once everything that it needs is there. */
  build(object: number): void {
    const row = DBManager.getInteractData(object);
    if (!row || this.open.has(object)) return;
    while (row.level > this.level) this.beatGroup();
    for (const { id, count } of row.resRequire) this.gather(id, count);
    this.pass(Time.Portal + 0.08 * row.resRequire.reduce((sum, { count }) => sum + count, 0));
    for (const { id, count } of row.resRequire) GRecord.reduceResItem(id, count, false);
    GRecord.grant(row.resGet, { save: false, toast: false });
    if (object === PANTRY) GRecord.setWareHouseLv(1, false);
    this.open.add(object);
  }

  private burrowMaps = (): number[] =>
    BURROW_TIERS.flatMap((tier) => BURROW_KINDS.map((kind) => burrowMap(tier, kind))).filter(
      (id) => GRecord.getResMapCount(id) > 0,
    );

  /** Uses up the maps for burrows that are not too deep. */
  explore(): void {
    for (const id of this.burrowMaps()) {
      const maze = DBManager.getMazeData(id);
      if (maze && this.dares([maze.enemies[4]], maze.emyLv)) this.burrow(id);
    }
  }

  /** Goes down with a map that is there, or else through the door on the way. */
  burrow(owned = this.burrowMaps().at(0)): void {
    const maze = DBManager.getMazeData(owned ?? sideBurrow(this.map.world));
    if (!maze) return;
    if (owned !== undefined) GRecord.reduceResMap(owned, 1, false);
    this.pass(Time.Portal + Time.Screen);
    for (const [index] of maze.maps.entries()) {
      for (const group of index === maze.maps.length - 1 ? ARENA : HALL) {
        const foes = group.map((place) => maze.enemies[place]).filter((foe) => foe >= 0);
        if (foes.length > 0 && !this.beat(foes, maze.emyLv)) return;
      }
    }
    GRecord.countTask(TaskId.CompleteRank, 1, maze.type);
  }
}
