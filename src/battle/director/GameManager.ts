import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { hold } from '../../base/events/holds.ts';
import { isWorldPaused } from '../../base/events/worldPause.ts';
import type { RankData } from '../../base/tables/world.ts';
import {
  arrangeNow,
  type Camera,
  type Edges,
  EngineEvent,
  engine,
  type Node,
  type Point,
  reportError,
  Snapshot,
  type Sprite,
} from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showRing } from '../effects/showRing.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import type { HeroManager } from '../heroes/HeroManager.ts';
import { coveredEdges } from '../hud/clearView.ts';
import { game, heroMgr, MAIN_MAP_ID, setGame, TEST_MAP_ID } from '../running.ts';
import type { GameMap } from '../world/GameMap.ts';
import { CameraRig, LOOK_UP } from './CameraRig.ts';
import * as camp from './camp.ts';
import * as defeat from './defeat.ts';
import { initGame } from './gameStart.ts';
import { runBalloonTimer } from './greeting.ts';
import * as maze from './mazeRun.ts';
import type { Run } from './Run.ts';
import * as team from './team.ts';
import * as travel from './travel.ts';
import { onTeamLevelUp } from './unlocks.ts';

const { OnMessage } = GD;

/** The ring appears as the camera arrives. */
const GLANCE_RING = { radius: 130, delay: 0.5 };
/** Seconds for which the measured places of the display's parts are used. */
const MEASURE_INTERVAL = 0.5;

/**
 * The battle director. Everything else reaches the running battle through it, as `game` of `running.ts`. It holds the
 * battle's state, the camera and the pause; its other operations are in the modules beside it, one per concern.
 */
export class GameManager extends GameComponent {
  camera!: Camera;
  /** Shows the world's last picture while it is paused. It lies outside the director's node. */
  ndScreenshot!: Sprite;
  /** The parent of the heads-up display. */
  ndGameUI!: Node;
  /** The map to start on, in place of the one that the player's progress gives. Set it before `start`. */
  startMapId: number | null = null;

  /** The field map. During a maze run it is hidden. */
  map!: GameMap;
  /** The stage that is laid over the field map during a maze run. */
  mazeMap: GameMap | null = null;
  rankData: RankData | null = null;
  /** Revives left on field maps until the next return to the town. */
  _reviveCount = 1;
  /** Town entries since the shop was unlocked; the notice board opens on some of them. */
  enterMainMapNum = 0;
  /** Seconds until a hero may greet a field map again. */
  outBalloonTimer = 0;

  /** The maze run, from its start until the team is back on the field map; null outside a run. */
  run: Run | null = null;
  /** Whether a map change has begun that has not ended. There is one at a time. */
  isTravelling = false;

  isCamp = false;
  isEfficientCamp = false;
  /** Camp seconds since the last full minute. */
  campDt = 0;
  campFire: Node | null = null;

  readonly changeMap = travel.changeMap;
  readonly backMainMap = travel.backMainMap;
  readonly tryShowNotice = travel.tryShowNotice;
  readonly putGate = travel.putGate;
  readonly useGate = travel.useGate;

  readonly enterMazeMap = maze.enterMazeMap;
  readonly changeMazeMap = maze.changeMazeMap;
  readonly exitMazeMap = maze.exitMazeMap;
  readonly checkLose = defeat.checkLose;
  readonly reviveHero = defeat.reviveHero;

  readonly startCamp = camp.startCamp;
  readonly endCamp = camp.endCamp;
  readonly startEfficientCamp = camp.startEfficientCamp;
  readonly endEfficientCamp = camp.endEfficientCamp;

  readonly addHero = team.addHero;
  readonly addSupportHero = team.addSupportHero;
  readonly changeHero = team.changeHero;
  readonly refreshWeapon = team.refreshWeapon;
  readonly refreshRelic = team.refreshRelic;
  readonly useTeamMagic = team.useTeamMagic;

  private rig!: CameraRig;
  /** How far the heads-up display reaches into the picture. */
  private covered: Edges = { top: 0, right: 0, bottom: 0, left: 0 };
  private screenTexture: Snapshot | null = null;
  private readonly fightHolds = new Set<symbol>();

  /** The map that is played: the maze stage, or else the field map. */
  get curMap(): GameMap {
    return this.mazeMap ?? this.map;
  }

  get heroMgr(): HeroManager {
    return heroMgr;
  }

  get isMaze(): boolean {
    return this.mazeMap !== null;
  }

  /** The mode of the run; `Null` for a plain maze and outside runs. */
  get curChallenge(): GD.ChallengeType {
    return this.run?.curChallenge ?? GD.ChallengeType.Null;
  }

  /** The field map's id, also during a maze run. */
  get mapId(): number {
    return this.rankData?.id ?? -1;
  }

  get isTown(): boolean {
    return this.mapId === MAIN_MAP_ID;
  }

  get isTestMap(): boolean {
    return this.mapId === TEST_MAP_ID;
  }

  get reviveCount(): number {
    return this.mazeMap?.reviveCount ?? this._reviveCount;
  }

  protected override onLoad(): void {
    setGame(this);
    this.rig = new CameraRig(this.camera);
  }

  protected override start(): void {
    // Before the heads-up display exists, so that these handlers run before its own.
    this.subscribe(OnMessage.ChangeHero, this.changeHero);
    this.subscribe(OnMessage.GamePause, this.onGamePause);
    this.subscribe(OnMessage.GameResume, this.onGameResume);
    this.subscribe(OnMessage.BossDmgChange, maze.onBossDmgChange);
    this.subscribe(OnMessage.TeamLevelUp, onTeamLevelUp);
    engine.events.on(EngineEvent.Resized, this.onResized, this);
    this.schedule(() => {
      this.covered = coveredEdges(this.ndGameUI);
    }, MEASURE_INTERVAL);
    initGame().catch(reportError);
  }

  protected override update(seconds: number): void {
    runBalloonTimer(seconds);
    if (this.isCamp) camp.runCamp(seconds);
    if (!this.isMaze) GRecord.checkAutoSave();
    GRecord.checkLocalSave();
  }

  protected override lateUpdate(seconds: number): void {
    if (!heroMgr) return;
    const { fighters } = heroMgr;
    this.rig.update(seconds, heroMgr.node, this.curMap, fighters && { ...fighters, covered: this.covered });
  }

  protected override onDestroy(): void {
    engine.events.clearTarget(this);
    this.screenTexture?.release();
    if (game !== this) return;
    // The game speed and the heroes' rates outlive the scene.
    camp.endEfficientCamp();
    setGame(null);
  }

  addBalloon(balloon: Node): void {
    this.curMap.addDrop(balloon);
  }

  // --- camera

  /** The zoom that the camera has or is gliding to. */
  get cameraRatioTo(): number {
    return this.rig.targetZoom;
  }

  cameraZoom(zoom: number, seconds: number): void {
    this.rig.zoomTo(zoom, seconds);
  }

  /** Glides to the point and stays there, or with `reverse` from it back to the leader. A zoom of 0 keeps the zoom. */
  cameraAimAt(point: Point, zoom: number, seconds: number, reverse = false): void {
    if (zoom > 0) this.rig.zoomTo(zoom, seconds);
    this.rig.aimAt(point, seconds, reverse);
  }

  /** The point around which the world is seen. It is the leader's, unless a map's edge or a fight aside draws it away. */
  get viewpoint(): Point {
    const { x, y } = this.camera.node;
    return { x, y: y - LOOK_UP };
  }

  /** Shows the player where something is: the camera glides there and back, and a ring marks the place. */
  glanceAt(place: Point): void {
    this.rig.glanceAt(place, heroMgr.node, this.curMap);
    this.scheduleOnce(() => showRing(place, GLANCE_RING.radius), GLANCE_RING.delay);
  }

  /** Places the camera on the leader at once: after a long frame the world is paused before its `lateUpdate`. */
  resetCamera(): void {
    this.rig.reset();
    this.rig.update(0, heroMgr.node, this.curMap);
  }

  // --- pause

  /** Whether the rules stand still: the world is paused, or the fight is halted. */
  get isPause(): boolean {
    return isWorldPaused() || this.fightHolds.size > 0;
  }

  /** Halts the fight until the returned function is called. The world stays visible, as for a dialogue. */
  holdFight(): () => void {
    return hold(this.fightHolds, () => {
      const isHalted = this.fightHolds.size > 0;
      for (const enemy of EnemyManager.enemys) enemy.setHalted(isHalted);
      if (isHalted) heroMgr?.halt();
    });
  }

  /** Replaces the world by a picture of it, so that nothing in it is updated or drawn. */
  private onGamePause(): void {
    this.showScreenshot(Snapshot.take(this.node));
    this.node.active = false;
  }

  private onGameResume(): void {
    this.showScreenshot(null);
    this.node.active = true;
  }

  /** The picture of a paused world has to fill the window again. */
  private onResized(): void {
    if (!this.screenTexture) return;
    this.node.active = true;
    arrangeNow();
    this.lateUpdate(0);
    this.onGamePause();
  }

  private showScreenshot(picture: Snapshot | null): void {
    this.ndScreenshot.frame = picture;
    this.ndScreenshot.node.active = picture !== null;
    this.screenTexture?.release();
    this.screenTexture = picture;
  }
}
