import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import {
  BoxCollider,
  CircleCollider,
  Collider,
  Node,
  type Point,
  pauseTweens,
  RigidBody,
  resetOnRestart,
  resumeTweens,
  tween,
} from '../../engine/index.ts';
import { Shooter } from '../combat/Shooter.ts';
import { game } from '../running.ts';
import { AttachedEffects } from './AttachedEffects.ts';
import { type BuffStack, Buffs } from './Buffs.ts';
import { cosDegrees, sinDegrees } from './geometry.ts';
import { HealthBar } from './HealthBar.ts';
import { HitFlash } from './HitFlash.ts';

export type RoleKind = 'hero' | 'leader' | 'enemy' | 'building' | 'relic';

/** The forms of a bullet's `func` list, told apart by its first entry. */
const OnHit = { PerBuffType: 0, Always: 1 } as const;

const FLOAT_HEIGHT = 100;
/** A large fighter is hit by a whole team at once. It rests between flashes, or it would flicker all the time. */
const LARGE_RADIUS = 70;
const LARGE_FLASH_REST = 0.35;

/**
 * The base of everything that fights: heroes, their leader, enemies, hero buildings and relics. It holds hit points,
 * movement, buffs and timed states. The empty methods are hooks for the subclasses.
 */
export abstract class Role extends GameComponent {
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
  /** From the feet, where the node is, up to the centre. */
  centerY = 30;
  hitR = 30;
  hitOffset: Readonly<Point> = { x: 0, y: 0 };
  /** The range of the skill that is being fired. */
  curRange = 0;

  isRush = false;
  rushTime = 0;
  isStealth = false;
  stealthCD = 0;

  body: RigidBody | null = null;
  /** The figure; flashes, hiding and floating apply to it. */
  drawNode: Node | null = null;
  shooter: Shooter | null = null;

  isMove = false;
  moveSpeed = 150;
  curSpeed = this.moveSpeed;
  protected _moveSpeedRate = 1;
  moveAngle = 0;
  /** A pull that is added to the movement. */
  gravitySpeed = 0;
  gravityAngle = 0;
  isFreeze = false;

  /** Whether damage over time is ticking. */
  isHurt = false;
  hurtCD = 0;
  hurtDmg = 0;
  cureCD = 0;

  targetRole: Role | null = null;
  aimPos: Point | null = null;

  /** Carries the effects and bars in the map's bullet layer, and follows the centre. */
  effNode: Node | null = null;
  /** Lies in the map's shadow layer and follows the feet. */
  shadow: Node | null = null;
  hpBar: HealthBar | null = null;
  isPause = false;

  protected readonly buffs = new Buffs(this);
  private effects: AttachedEffects | null = null;
  private readonly flash = new HitFlash();
  private freezes = 0;

  static initBuffTypes(): void {
    Role.buffTypes = new Map();
    for (const { id, type } of DBManager.getDb('BuffData')?.values() ?? []) {
      Role.buffTypes.set(type, [...(Role.buffTypes.get(type) ?? []), id]);
    }
  }

  /** Tints a node, and with it everything below. */
  static setColor(node: Node, colour: number): void {
    node.tint = colour;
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

  get moveSpeedRate(): number {
    return this._moveSpeedRate;
  }

  set moveSpeedRate(value: number) {
    this._moveSpeedRate = value;
  }

  get centerPos(): Point {
    return { x: this.node.x, y: this.node.y + this.centerY };
  }

  /** Where bullets start: `heightFactor` times as high as the centre. */
  getShootPos(heightFactor: number): Point {
    return { x: this.node.x, y: this.node.y + this.centerY * heightFactor };
  }

  // --- setting up

  init(id: number): void {
    this.id = id;
    this.body = this.getComponent(RigidBody);
    for (const collider of this.node.getComponents(Collider)) {
      if (collider instanceof BoxCollider) this.hitR = collider.width / 2;
      else if (collider instanceof CircleCollider && collider.tag === 0) this.hitR = collider.radius;
      else continue;
      this.hitOffset = collider.offset;
    }
  }

  /** Creates `effNode` on the first call. The map gives it a parent. */
  initEffNode(): Node {
    this.effNode ??= new Node('effNode');
    this.effects ??= new AttachedEffects(this.effNode);
    return this.effNode;
  }

  /** Creates the shadow. The map gives it a parent. */
  protected initShadow(name = 's'): void {
    this.shadow = VeskAssetManager.getAndCreatePf(AD.Path.PrefabShadow + name);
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
    if (this.drawNode) this.flash.start(this.drawNode, this.hitR >= LARGE_RADIUS ? LARGE_FLASH_REST : 0);
  }

  set drawColor(colour: number) {
    if (this.drawNode) Role.setColor(this.drawNode, colour);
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

  // --- effects

  /** Shows an effect at an offset from the centre. A kept one stays until `hideEff`, and is reused. */
  async showEff(name: string, keep = true, position?: Point): Promise<Node | null> {
    return this.effects?.show(name, keep, position) ?? null;
  }

  hideEff(name: string): void {
    this.effects?.hide(name);
  }

  /** Lifts the figure into the air and drops it again. */
  floatingAnim(seconds: number): void {
    if (!this.drawNode) return;
    tween(this.drawNode)
      .by(seconds / 2, { y: FLOAT_HEIGHT }, 'quadOut')
      .by(seconds / 2, { y: -FLOAT_HEIGHT }, 'quadIn')
      .start();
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

  // --- states

  /** Freezes are counted: the fighter moves again when the last one has ended. */
  startFreeze(): void {
    this.freezes++;
    this.isFreeze = true;
  }

  stopFreeze(): void {
    this.freezes = Math.max(0, this.freezes - 1);
    this.isFreeze = this.freezes > 0;
  }

  startStealth(seconds: number): void {
    this.stealthCD = seconds;
    this.setHidden(true);
  }

  /** Hides or shows the figure and its collider. A fighter with several colliders extends this. */
  protected setHidden(hidden: boolean): void {
    this.isStealth = hidden;
    if (this.drawNode) this.drawNode.active = !hidden;
    const collider = this.getComponent(Collider);
    if (collider) collider.enabled = !hidden;
  }

  stopMove(): void {}

  onGamePause(): void {
    this.isPause = true;
    this.body?.setVelocity(0, 0);
    if (this.drawNode) pauseTweens(this.drawNode);
  }

  onGameResume(): void {
    this.isPause = false;
    if (this.drawNode) resumeTweens(this.drawNode);
  }

  /** Whether the fighter itself or the whole battle is paused. */
  protected get isHalted(): boolean {
    return this.isPause || Boolean(game?.isPause);
  }

  // --- each frame

  protected override onLoad(): void {
    this.subscribe(GD.OnMessage.GamePause, () => this.onGamePause());
    this.subscribe(GD.OnMessage.GameResume, () => this.onGameResume());
  }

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
    if (this.isPause) return;
    this.flash.advance(seconds);
    this.updateZIndex();
    this.updateEffNode();
    this.updateShadow();
  }

  protected override onDestroy(): void {
    this.effNode?.destroy();
    this.shadow?.destroy();
  }

  runRush(seconds: number): void {
    if (!this.isRush) return;
    this.rushTime -= seconds;
    if (this.rushTime > 0) return;
    this.isRush = false;
    this.stopMove();
  }

  runMove(_seconds: number): void {
    if (!this.isMove || this.isFreeze) return;
    const speed = this.curSpeed * this.moveSpeedRate;
    this.body?.setVelocity(
      speed * cosDegrees(this.moveAngle) + this.gravitySpeed * cosDegrees(this.gravityAngle),
      speed * sinDegrees(this.moveAngle) + this.gravitySpeed * sinDegrees(this.gravityAngle),
    );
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

  runStealth(seconds: number): void {
    if (!this.isStealth) return;
    this.stealthCD -= seconds;
    if (this.stealthCD <= 0) this.setHidden(false);
  }

  /** Fighters lower on the screen are drawn in front. */
  updateZIndex(): void {
    this.node.zIndex = -this.node.y;
  }

  updateEffNode(): void {
    this.effNode?.setPosition(this.node.x, this.node.y + this.centerY);
  }

  updateShadow(): void {
    this.shadow?.setPosition(this.node.x, this.node.y);
  }

  static {
    resetOnRestart(this);
  }
}
