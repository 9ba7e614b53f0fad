import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { MazeData } from '../../base/tables/world.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { type Node, type Point, resetOnRestart } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import type { CptVeskScript } from '../../scripts/CptVeskScript.ts';
import type { HeroBuilding } from '../allies/HeroBuilding.ts';
import type { Collection } from '../drops/Collection.ts';
import { FlagType } from '../hud/FlagType.ts';
import type { InteractObj } from '../objects/InteractObj.ts';
import { ObjectId } from '../objects/ids.ts';
import { game, isBattleRunning } from '../running.ts';
import * as guard from './guardStage.ts';
import { MapTerrain } from './MapTerrain.ts';
import * as stage from './mazeStage.ts';
import * as population from './population.ts';
import { refreshEnemy } from './spawning.ts';

const GUARD_MAZE = 1;

/**
 * A playable map: a field map, or a stage of a maze. It holds the map's state; the rules are in `population.ts`,
 * `spawning.ts`, `mazeStage.ts` and `guardStage.ts`. Await `preloadMap` before `init`.
 */
export class GameMap extends MapTerrain {
  /** Seconds from opening one world chest until the map of the next is chosen. */
  static CHEST_REFRESH_CD = 300;
  static CHEST_DAILY_MAX = 60;
  static chestCD = 0;
  /** The field map that holds the next world chest, and which of its spots; -1 until chosen. */
  static chestMap = -1;
  static chestPos = -1;
  /** Seconds of the current maze run, over all its stages. */
  static mazeTime = 0;

  readonly collections: Collection[] = [];
  /** The spawn position and the enemy id of each slot. */
  enemyPos: readonly Point[] = [];
  enemyIds: readonly number[] = [];
  gateObj: InteractObj | null = null;
  /** The world chest, if it is on this map. */
  chestNode: Node | null = null;
  bossChest: Node | null = null;

  /** -1 on field maps. */
  mazeId = -1;
  /** Which stage of the run this is, from 0. */
  mazeIdx = 0;
  isWin = false;
  isLose = false;
  /** Seconds left for the stage; 0 without a limit. */
  mapCD = 0;
  mapCDMax = 100;
  reviveCount = 1;
  /** Runs the stage's script. */
  veskScript: CptVeskScript | null = null;

  isGuard = false;
  curWave = 0;
  maxWave = 10;
  /** Seconds until the next wave. */
  waveCD = 0;
  /** Whether the enemies of the current wave have been created. */
  waveInited = false;
  guardBuilding: HeroBuilding | null = null;
  guardLv = 1;
  guardExp = 0;
  /** The heroes that can still be offered as allies, and how many more times each can be picked. */
  readonly guardHeros: number[] = [];
  readonly guardHeroCounts: number[] = [];

  static initConst(): void {
    GameMap.CHEST_REFRESH_CD = DbHelper.getConstNumber('CHEST_REFRESH_CD');
    GameMap.CHEST_DAILY_MAX = DbHelper.getConstNumber('CHEST_DAILY_MAX');
    GameMap.chestCD = 0;
  }

  static runChestCD(seconds: number): void {
    GameMap.chestCD = Math.max(GameMap.chestCD - seconds, 0);
  }

  static resetChestCD(): void {
    GameMap.chestCD = GameMap.CHEST_REFRESH_CD;
  }

  static get hasChestsLeftToday(): boolean {
    return GRecord.getChestToday() < GameMap.CHEST_DAILY_MAX;
  }

  /** The maze that this map is a stage of; null on field maps. */
  get maze(): MazeData | null {
    return DBManager.getMazeData(this.mazeId);
  }

  /** Whether the stage is won or lost. Nothing ends it a second time. */
  get isOver(): boolean {
    return this.isWin || this.isLose;
  }

  get hasChest(): boolean {
    return this.chestNode !== null;
  }

  get guardExpNext(): number {
    return guard.experienceToNextLevel(this.guardLv);
  }

  override init(mapId: number): void {
    super.init(mapId);
    population.initCollection(this);
    population.initInteractObj(this);
    this.initIaGate();
    this.initChest();
    population.initAreaScript(this);
    this.isGuard = this.maze?.type === GUARD_MAZE;
    if (this.isGuard) guard.initGuard(this);
    else this.initEnemy();
    stage.initScript(this);
  }

  protected override update(seconds: number): void {
    if (!isBattleRunning() || game.isPause) return;
    GameMap.runChestCD(seconds);
    if (this.mazeId < 0) return;
    // The clock stops with the last foe.
    if (!this.isOver && !stage.isBeaten(this)) {
      GameMap.mazeTime += seconds;
      stage.runMapCD(this, seconds);
    }
    guard.runWaveCD(this, seconds);
    guard.checkWaveWin(this);
  }

  protected override onDestroy(): void {
    if (this.chestNode) GConfig.emitEvent(GD.OnMessage.ChestFlag, this.chestNode, FlagType.TREASURE_CHEST, false);
    this.chestNode = null;
  }

  // --- enemies and the end of a stage

  private initEnemy(): void {
    if (!this.node.child('enemy')) return;
    this.removePlaceholders('enemy');
    if (this.mazeId >= 0) {
      stage.startStage(this);
    } else {
      this.refreshEnemy(true);
      this.schedule(() => this.refreshEnemy(), 1);
    }
  }

  /** Spawns the enemies that are due; with `force` also those that were alive when the map was last left. */
  refreshEnemy(force = false): void {
    refreshEnemy(this, force);
  }

  /** Ends the stage as won and opens the settlement, unless it is over already. */
  win(): void {
    stage.endStage(this, 'win');
  }

  /** Ends the stage as lost and opens the settlement, unless it is over already. */
  lose(): void {
    stage.endStage(this, 'lose');
  }

  // --- objects and chests

  addInteract(object: InteractObj): void {
    population.addInteract(this, object);
  }

  /** Shows the portable gate where the record has it now. */
  initIaGate(): void {
    population.initIaGate(this);
  }

  addChest(position: Point): Node | null {
    return population.placeObject(this, ObjectId.Chest, position)?.node ?? null;
  }

  /** Leaves a chest where a boss fell, in place of the last one. */
  addBossChest(position: Point): void {
    if (!GameMap.hasChestsLeftToday) return;
    this.bossChest?.destroy();
    this.bossChest = this.addChest(position);
  }

  private initChest(): void {
    if (this.mazeId >= 0) return;
    this.schedule(() => this.updateChest(), 1);
    const spots = this.placeholders('chest');
    if (GameMap.chestMap !== this.id || spots.length === 0) return;
    if (!spots[GameMap.chestPos]) GameMap.chestPos = JSTools.randomInt(0, spots.length - 1);
    this.chestNode = this.addChest(spots[GameMap.chestPos].position);
    if (this.chestNode) GConfig.emitEvent(GD.OnMessage.ChestFlag, this.chestNode, FlagType.TREASURE_CHEST, true);
  }

  /** Chooses the map of the next world chest; the chest appears when that map is next built. */
  private updateChest(): void {
    if (GameMap.chestCD > 0 || GameMap.chestMap >= 0 || !GameMap.hasChestsLeftToday) return;
    const candidates = rowsOf('RankData').filter(
      ({ id, chest, world, iaLock }) =>
        chest && id !== this.id && world === GRecord.getWorld() && iaLock.some((portal) => GRecord.isIaOpen(portal)),
    );
    GameMap.chestMap = JSTools.getRandomSingle(candidates)?.id ?? -1;
  }

  // --- guard stages

  addGuardExp(experience: number): void {
    guard.addGuardExp(this, experience);
  }

  reduceGuardHero(heroId: number): void {
    guard.reduceGuardHero(this, heroId);
  }

  // --- script orders

  parseOrder_waveStart(seconds: number): void {
    this.curWave++;
    this.waveCD = seconds;
    this.waveInited = false;
  }

  /** `enemyIndex` counts in the maze's list of enemies, `pointIndex` in the map's spawn points. */
  parseOrder_createEnemy(enemyIndex: number, count: number, pointIndex: number): void {
    guard.createWaveEnemies(this, enemyIndex, count, pointIndex);
  }

  parseOrder_clear(): void {
    guard.releaseWaveHold();
  }

  parseOrder_cameraMove(seconds: number, x: number, y: number, back: boolean): void {
    game.cameraAimAt({ x, y }, 0, seconds, back);
  }

  parseOrder_tempHero(heroId: number, level: number): void {
    game.addSupportHero(heroId, level);
  }

  static {
    resetOnRestart(this);
  }
}
