import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { type Point, resetOnRestart } from '../../engine/index.ts';
import { Shooter } from '../combat/Shooter.ts';
import { Actor } from './Actor.ts';
import { type BuffStack, Buffs } from './Buffs.ts';
import { HealthBar } from './HealthBar.ts';
import { HitFlash } from './HitFlash.ts';

type RoleKind = 'hero' | 'leader' | 'enemy' | 'building' | 'relic';

/** The forms of a bullet's `func` list, told apart by its first entry. */
const OnHit = { PerBuffType: 0, Always: 1 } as const;

/** Heroes and large fighters are hit by many at once. They rest between flashes, or they would be red all the time. */
const LARGE_RADIUS = 70;
const FLASH_REST = 0.35;

/**
 * The base of everything that fights: heroes, their leader, enemies, hero buildings and relics. To the body and figure
 * of an `Actor` it adds hit points, skills and buffs. The empty methods are hooks for the subclasses.
 */
export abstract class Role extends Actor {
  /** The ids of all buffs of each `BuffType`. */
  static buffTypes = new Map<number, number[]>();

  /** Tells the subclasses apart where importing them would be a cycle; see `kinds.ts`. */
  abstract readonly kind: RoleKind;

  /** The key of its design row. */
  id = 0;
  /** May fall below zero. */
  hp = 10;
  protected _hpMax = 10;
  protected _attack = 1;
  protected _critical = 0;
  protected _critDmg = 200;
  /** The range of the skill that is being fired. */
  curRange = 0;

  shooter: Shooter | null = null;

  /** Whether damage over time is ticking. */
  isHurt = false;
  hurtCD = 0;
  hurtDmg = 0;
  cureCD = 0;

  targetRole: Role | null = null;
  aimPos: Point | null = null;

  hpBar: HealthBar | null = null;

  protected readonly buffs = new Buffs(this);
  private readonly flash = new HitFlash();

  static initBuffTypes(): void {
    Role.buffTypes = new Map();
    for (const { id, type } of DBManager.getDb('BuffData')?.values() ?? []) {
      Role.buffTypes.set(type, [...(Role.buffTypes.get(type) ?? []), id]);
    }
  }

  // --- numbers

  get hpMax(): number {
    return this._hpMax;
  }

  get attack(): number {
    return this._attack;
  }

  set attack(value: number) {
    this._attack = value;
  }

  /** The chance of a critical hit in percent. */
  get critical(): number {
    return this._critical;
  }

  set critical(value: number) {
    this._critical = value;
  }

  /** The damage of a critical hit in percent of a normal one. */
  get critDmg(): number {
    return this._critDmg;
  }

  set critDmg(value: number) {
    this._critDmg = value;
  }

  /** Where bullets start: `heightFactor` times as high as the centre. */
  getShootPos(heightFactor: number): Point {
    return { x: this.node.x, y: this.node.y + this.centerY * heightFactor };
  }

  // --- setting up

  init(id: number): void {
    this.id = id;
    this.initBody();
  }

  /** Creates the hidden health bar at a height above the feet. It keeps its size on a scaled `effNode`. */
  protected initHpBar(name: 'hp_hero' | 'hp_enemy' | 'hp_boss', height: number): void {
    const holder = this.effNode ?? this.initEffNode();
    const bar = VeskAssetManager.getAndCreatePf(AD.Path.PrefabGameUI + name, holder);
    if (!bar) return;
    bar.scale /= holder.scale;
    bar.y = (height - this.centerY) / holder.scale;
    this.hpBar = bar.getComponent(HealthBar);
  }

  /** Loads a skill into the main emitter, which is created on the first call. */
  initShooter(skillId: number, patchId = -1): Shooter {
    this.shooter ??= new Shooter(this);
    this.shooter.init(skillId, patchId);
    return this.shooter;
  }

  // --- damage

  isAlive(): boolean {
    return this.hp > 0;
  }

  /** Returns whether this hit killed. */
  reduceHp(amount: number): boolean {
    if (!this.isAlive()) return false;
    this.hp -= amount;
    this.injury();
    if (this.isAlive()) return false;
    this.death();
    return true;
  }

  injury(): void {
    const rests = this.kind === 'hero' || this.hitR >= LARGE_RADIUS;
    if (this.drawNode) this.flash.start(this.drawNode, rests ? FLASH_REST : 0);
  }

  protected showHpBar(): void {
    this.hpBar?.show(this.hp / this.hpMax);
  }

  death(): void {}

  /** Called with the damage that one of its bullets has dealt. */
  absorb(_damage: number): void {}

  // --- targets; a range below 0 is unlimited

  getTargets(_count: number, _range = -1): Role[] {
    return [];
  }

  getMates(_count: number, _range = -1, _sorted = true, _withSelf = false): Role[] {
    return [];
  }

  getTargetFar(_range = -1): Role | null {
    return null;
  }

  getTargetLowHp(_range = -1): Role | null {
    return null;
  }

  // --- buffs

  get buffMap(): ReadonlyMap<number, readonly BuffStack[]> {
    return this.buffs.stacks;
  }

  addBuff(id: number, rate = 1, durationFactor = 1): void {
    if (this.isAlive()) this.buffs.add(id, rate, durationFactor);
  }

  clearBuff(onlyRemovable = false): void {
    this.buffs.clear(onlyRemovable);
  }

  hasBuff(id: number): boolean {
    return this.buffMap.has(id);
  }

  hasBuffType(type: number): boolean {
    return Role.buffTypes.get(type)?.some((id) => this.hasBuff(id)) ?? false;
  }

  /** Takes the buffs that a bullet's `func` list grants its owner for hitting `target`. */
  checkFunc(target: Role, func?: readonly number[]): void {
    if (func?.[0] === OnHit.PerBuffType) {
      for (const type of func.slice(2)) if (target.hasBuffType(type)) this.addBuff(func[1]);
    } else if (func?.[0] === OnHit.Always) {
      for (const id of func.slice(1)) this.addBuff(id);
    }
  }

  addBuffProp(_prop: number, _amount: number): void {}

  removeBuffProp(_prop: number, _amount: number): void {}

  /** A full buff readies this skill slot. */
  buff2Skill(_slot: number): void {}

  // --- ticks, once a second

  startHurt(): void {
    this.isHurt = true;
  }

  stopHurt(): void {
    this.isHurt = false;
  }

  addHurtDmg(amount: number): void {
    this.hurtDmg += amount;
    this.startHurt();
  }

  removeHurtDmg(amount: number): void {
    this.hurtDmg -= amount;
    // Rounding may leave a trace after the last stack.
    if (this.hurtDmg > 0.01) return;
    this.hurtDmg = 0;
    this.stopHurt();
  }

  hurt(): void {}

  cure(): void {}

  // --- each frame

  protected override update(seconds: number): void {
    if (this.isHalted) return;
    this.runRush(seconds);
    this.runMove(seconds);
    this.runBuff(seconds);
    this.runCure(seconds);
    this.runHurt(seconds);
    this.runStealth(seconds);
  }

  protected override lateUpdate(seconds: number): void {
    super.lateUpdate(seconds);
    if (!this.isPause) this.flash.advance(seconds);
  }

  runBuff(seconds: number): void {
    this.buffs.countDown(seconds);
  }

  runCure(seconds: number): void {
    this.cureCD -= seconds;
    if (this.cureCD > 0) return;
    this.cure();
    this.cureCD = 1;
  }

  runHurt(seconds: number): void {
    if (!this.isHurt) return;
    this.hurtCD -= seconds;
    if (this.hurtCD > 0) return;
    this.hurt();
    this.hurtCD = 1;
  }

  static {
    resetOnRestart(this);
  }
}
