import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { removeElement } from '../../base/utils/tools/lists.ts';
import type { Point } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { MAZE_MOVE_TIME } from '../../record/modes/camp.ts';
import { HeroBuilding } from '../allies/HeroBuilding.ts';
import type { Fight, Fighter } from '../director/CameraRig.ts';
import { showRing } from '../effects/showRing.ts';
import type { Enemy } from '../enemies/Enemy.ts';
import { distance, raised } from '../fighters/geometry.ts';
import { Role } from '../fighters/Role.ts';
import { probeOf, steer, walkablePointNear } from '../fighters/steering.ts';
import { game, heroMgr, setHeroMgr } from '../running.ts';
import type { GridCell } from '../world/AStar.ts';
import type { GameMap } from '../world/GameMap.ts';
import { decide, findGround } from './decisions.ts';
import type { Hero } from './Hero.ts';
import { canStrike, isThreatened, nearestEnemy, strikers } from './targets.ts';
import { wornWeapon } from './weapons.ts';

/** In a camp the heroes range this much farther. */
const CAMP_ROAM_FACTOR = 2.5;
/** How far from the team's middle a hero is placed on a new map. */
const PLACE_RADIUS = { min: 30, max: 120 };
export const LEADER_RADIUS = 34;
const RES_BALLOON_SECONDS = 60;
/** Heroes get better skills here. The pub leads to the exclusive weapons, too. */
const SKILL_SCREENS: readonly GD.View[] = [GD.View.ViewHeroList, GD.View.ViewExclusiveWeapon];

/** What a hero says when the store of an item is full. */
const RES_BALLOONS: Readonly<Record<number, string>> = {
  [GD.ItemId.Wood]: 'lb_balloon_res_1',
  [GD.ItemId.Meat]: 'lb_balloon_res_2',
  [GD.ItemId.Crystal]: 'lb_balloon_res_3',
};

/**
 * The invisible leader of the team. The joystick moves it, the camera follows it and the heroes keep around it. It holds
 * the lists of the heroes' side and lets each hero decide what to do, every frame.
 */
export class HeroManager extends Role {
  readonly kind = 'leader';

  /** The team. */
  heros: Hero[] = [];
  /** Support and summoned heroes. */
  tempHeros: Hero[] = [];
  buildings: HeroBuilding[] = [];

  /** Whether the leader walks to the enemies of a maze by itself. */
  autoMove = false;
  /** The strongest movement buff, in percent. */
  moveBuffRate = 0;
  path: GridCell[] | null = null;

  /** The ground of this frame, once a hero has asked for it. Few frames need it. */
  private foundGround: Point[] | null = null;
  private autoMoveTimer = 0;
  /** Seconds until a hero may speak of a full store again. */
  private resBalloonWait = 0;

  constructor() {
    super();
    setHeroMgr(this);
  }

  override init(id = 0): void {
    super.init(id);
    this.moveSpeed = this.curSpeed = DbHelper.getConstNumber('HERO_MOVE_SPEED');
  }

  override get moveSpeedRate(): number {
    return this._moveSpeedRate + (MainHeroManager.getAllProp(GD.Prop.AllMoveRate) + this.moveBuffRate) / 100;
  }

  override set moveSpeedRate(rate: number) {
    this._moveSpeedRate = rate;
  }

  /** The radius within which the heroes act. It grows with their number. */
  get activityR(): number {
    const others = this.heros.length + this.tempHeros.length - 1;
    return DbHelper.getConstNumber('ACTIVITY_BASE_R') + others * DbHelper.getConstNumber('ACTIVITY_GROW_R');
  }

  /** How far out the heroes look for something to do. */
  get roamRadius(): number {
    return this.activityR * (game.isCamp ? CAMP_ROAM_FACTOR : 1);
  }

  /** Within it a hero with nothing to do stands still. */
  get stopRadius(): number {
    return (this.activityR * DbHelper.getConstNumber('ACTIVITY_STOP_PER')) / 100;
  }

  /** Points all over the ground where the heroes can go without being called back while the leader stands. */
  get ground(): readonly Point[] {
    this.foundGround ??= findGround();
    return this.foundGround;
  }

  // --- the heroes' side

  get allHeros(): Hero[] {
    return this.heros.concat(this.tempHeros);
  }

  get aliveCount(): number {
    return this.allHeros.filter((hero) => hero.isAlive()).length;
  }

  addHero(hero: Hero): void {
    this.heros.push(hero);
    this.setPace(hero);
  }

  addTempHero(hero: Hero): void {
    this.tempHeros.push(hero);
    this.setPace(hero);
  }

  removeHero(hero: Hero): void {
    removeElement(this.heros, hero);
    removeElement(this.tempHeros, hero);
  }

  hasHero(id: number): boolean {
    return this.heros.some((hero) => hero.id === id);
  }

  destroyUnselectedHeros(): void {
    const selected = MainHeroManager.getSelectedHero();
    this.destroyHeros(this.heros.filter(({ id }) => !selected.includes(id)));
  }

  destroyTempHeros(): void {
    this.destroyHeros([...this.tempHeros]);
  }

  /** Everything that enemies may attack. Each of them asks in every frame, so the usual answer is no new list. */
  getRoles(): readonly Role[] {
    if (this.tempHeros.length === 0 && this.buildings.length === 0) return this.heros;
    const roles: Role[] = this.allHeros;
    for (const building of this.buildings) if (building.canHit) roles.push(building);
    return roles;
  }

  /** Creates a building; the caller puts it on the map. Null when its row or prefab is missing. */
  addHeroBuilding(id: number): HeroBuilding | null {
    const row = DBManager.getHeroBuildingData(id);
    const node = row && VeskAssetManager.getAndCreatePf(AD.Path.PrefabHeroBuilding + row.model);
    const building = node?.getComponent(HeroBuilding);
    if (!building) return null;
    building.init(id);
    this.buildings.push(building);
    return building;
  }

  removeHeroBuilding(building: HeroBuilding): void {
    removeElement(this.buildings, building);
  }

  getAliveHeros(): Hero[] {
    return this.heros.filter((hero) => hero.isAlive());
  }

  /** The living team heroes that need healing most. */
  getRecoverHeros(count: number): Hero[] {
    return this.getAliveHeros()
      .sort((a, b) => a.hp / a.hpMax - b.hp / b.hpMax)
      .slice(0, count);
  }

  getReviveHeros(count: number): Hero[] {
    return this.heros.filter((hero) => !hero.isAlive()).slice(0, count);
  }

  /**
   * The fighting heroes and the foes that strike them, as the camera sees them; null while the leader walks. In a camp the
   * player watches the whole team. One that is away comes back into the picture by itself.
   */
  get fighters(): Omit<Fight, 'covered'> | null {
    if (this.isMove) return null;
    const seen = ({ centerPos, hitR }: Role): Fighter => ({ ...centerPos, radius: hitR });
    const heroes = this.allHeros.filter(
      (hero) => hero.isAlive() && !hero.isReturning && (hero.targetRole || game.isCamp),
    );
    return { heroes: heroes.map(seen), foes: strikers().map(seen) };
  }

  /** Restores the whole team, the living too. */
  reviveAll(): void {
    for (const hero of this.heros) hero.revive();
    MainHeroManager.calcAllProp();
  }

  /** Heals every living hero by a percentage of its full hit points. */
  recoverHp(percent: number): void {
    for (const hero of this.allHeros) hero.recoverHp((hero.hpMax * percent) / 100);
  }

  /** Takes over what the player has changed in the roster, and heals the living heroes fully. */
  refreshSkill(): void {
    for (const hero of this.heros) {
      const weapon = DBManager.getEquipData(wornWeapon(hero.id));
      if (weapon) hero.initSkill(weapon.skId);
      if (hero.isAlive()) hero.hp = hero.hpMax;
    }
  }

  /** Whether an enemy is too near for the team to use a building. */
  checkEnemy(): boolean {
    return isThreatened(this.node);
  }

  showResBalloon(item: number): void {
    const key = RES_BALLOONS[item];
    const speaker = this.heros.find((hero) => hero.isAlive() && !hero.balloon);
    if (!key || !speaker || this.resBalloonWait > 0) return;
    speaker.speak(DictManager.getString(key));
    this.resBalloonWait = RES_BALLOON_SECONDS;
  }

  // --- maps

  /** Buildings end when the team leaves. Left on the hidden field map, they would draw the enemies of a maze. */
  changeMap(map: GameMap | null): void {
    if (!map) for (const building of this.buildings.splice(0)) building.node.destroy();
    this.stopMove();
    this.path = null;
    if (map) map.addObj(this.node);
    else this.node.removeFromParent();
    for (const hero of this.allHeros) hero.changeMap(map);
  }

  /** Puts the leader on a point and the heroes on walkable ground around it. */
  initStartPos(position: Point = { x: 0, y: 0 }, faceRight = true): void {
    this.node.position = position;
    const below = raised(position, -this.centerY);
    const middle = game.curMap.canTrough(below) ? below : position;
    const radius = Math.min(this.stopRadius, PLACE_RADIUS.max);
    for (const [index, hero] of this.allHeros.entries()) {
      hero.node.position = index === 0 ? middle : walkablePointNear(game.curMap, middle, PLACE_RADIUS.min, radius);
      hero.updateFace(faceRight ? 0 : 180);
      hero.updateRelicPos();
      hero.updateShadow();
    }
  }

  // --- moving

  /** The joystick is pushed or let go. */
  onMove(moving: boolean): void {
    if (game.isCamp) return;
    if (this.isMove && !moving) this.showCircle();
    if (moving) this.isMove = true;
    else this.stopMove();
  }

  onAngle(angle: number): void {
    if (!game.isCamp) this.moveAngle = angle;
  }

  override stopMove(): void {
    this.isMove = false;
    this.body?.setVelocity(0, 0);
  }

  /** Brings the team to a standstill for a halt of the battle. A joystick that is still held counts again after it. */
  halt(): void {
    this.body?.setVelocity(0, 0);
    for (const hero of this.allHeros) hero.stopAll();
  }

  /** Shows on the ground how far the heroes will go. */
  showCircle(): void {
    showRing(this.node, this.activityR);
  }

  override runMove(seconds: number): void {
    if (this.aliveCount === 0) {
      this.body?.setVelocity(0, 0);
      return;
    }
    if (this.autoMove) this.runAutoMove(seconds);
    super.runMove(seconds);
  }

  /** Only the strongest movement buff counts. */
  override addBuffProp(prop: number, value: number): void {
    if (prop === GD.Prop.MoveRate && value > this.moveBuffRate) this.changeBuffRate(value);
  }

  override removeBuffProp(prop: number, value: number): void {
    if (prop === GD.Prop.MoveRate && value === this.moveBuffRate) this.changeBuffRate(0);
  }

  changeBuffRate(percent: number): void {
    this.moveBuffRate = percent;
    for (const hero of this.heros) this.setPace(hero);
  }

  private setPace(hero: Hero): void {
    hero.moveSpeed = this.moveSpeed * this.moveSpeedRate;
  }

  private runAutoMove(seconds: number): void {
    this.autoMove = this.payAutoMove(seconds);
    const enemy = this.autoMove ? nearestEnemy(this.node) : null;
    if (enemy && !this.isAtEnemy(enemy) && steer(this, game.curMap, this.node, enemy.node, probeOf(LEADER_RADIUS))) {
      this.onMove(true);
    } else {
      this.path = null;
      this.stopMove();
    }
  }

  /**
   * Whether the auto-fight leaves an enemy to the heroes. They strike only while the leader stands: if it walked on with
   * one in reach, they would push the enemy along in front of them.
   */
  private isAtEnemy(enemy: Enemy): boolean {
    const away = distance(this.node, enemy.node);
    if (away <= this.activityR / 2) return true;
    // A fight that the leader has stopped for may drift a little. Following it would interrupt the heroes.
    const limit = this.activityR + (this.isMove ? 0 : enemy.hitR);
    return away <= limit && this.allHeros.some((hero) => hero.isAlive() && canStrike(hero, enemy));
  }

  /** Takes each full second from the player's stock. Returns false when the stock is spent. */
  private payAutoMove(seconds: number): boolean {
    this.autoMoveTimer += seconds;
    if (GRecord.getCampMaze() <= 0) {
      if (!GRecord.checkAdFree()) return false;
      GRecord.campMazeChange(MAZE_MOVE_TIME);
    }
    if (this.autoMoveTimer >= 1) {
      this.autoMoveTimer -= 1;
      GRecord.campMazeChange(-1);
    }
    return true;
  }

  private destroyHeros(heros: readonly Hero[]): void {
    for (const hero of heros) {
      this.removeHero(hero);
      hero.node.destroy();
    }
  }

  // --- each frame

  protected override start(): void {
    this.subscribe(GD.OnMessage.UserAngle, this.onAngle);
    this.subscribe(GD.OnMessage.UserRun, this.onMove);
    this.subscribe(GD.OnMessage.ChangeView, (_top, closed) => {
      if (SKILL_SCREENS.includes(closed)) this.refreshSkill();
    });
    this.subscribe(GD.OnMessage.RefreshWeaponSkin, (id) => {
      this.heros.find((hero) => hero.id === id)?.refreshWeaponSkin();
    });
  }

  protected override update(seconds: number): void {
    if (this.isHalted) return;
    super.update(seconds);
    this.checkHeros(seconds);
    this.resBalloonWait -= seconds;
  }

  checkHeros(seconds: number): void {
    this.foundGround = null;
    for (const hero of this.allHeros) if (hero.isAlive()) decide(hero, seconds);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    if (heroMgr === this) setHeroMgr(null);
  }
}
