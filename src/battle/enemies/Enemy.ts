import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { EnemyModuleData, SkillData } from '../../base/tables/battle.ts';
import { warn } from '../../base/utils/log.ts';
import { getRandomArray, randomInt } from '../../base/utils/tools/random.ts';
import { CircleCollider, type Node, type Point, resetOnRestart } from '../../engine/index.ts';
import { CptVeskScript } from '../../scripts/CptVeskScript.ts';
import { BulletManager } from '../combat/BulletManager.ts';
import { DmgStatics } from '../combat/DmgStatics.ts';
import { reducedBy, shownAmount } from '../combat/damage.ts';
import { farthest, livingInReach, nearestFirst, weakest } from '../combat/targets.ts';
import { distance, raised } from '../fighters/geometry.ts';
import { HealNumber } from '../fighters/HealNumber.ts';
import { Role } from '../fighters/Role.ts';
import { game, heroMgr } from '../running.ts';
import type { GridCell } from '../world/AStar.ts';
import { runAI } from './behaviour.ts';
import { EnemyAnim } from './EnemyAnim.ts';
import { EnemyFormula } from './EnemyFormula.ts';
import { EnemyLook } from './EnemyLook.ts';
import { EnemyManager, findEnemyRow } from './EnemyManager.ts';
import * as respawn from './respawn.ts';
import { payOut } from './rewards.ts';
import { depthBeside, EnemyType, FOOT_HEIGHT, resistFactors } from './rules.ts';
import { readSettings } from './settings.ts';
import { fireSkill, loadSkills } from './skills.ts';
import { clearWarnings, haltWarnings, showBand, showCircle, showLane } from './warnings.ts';

const { Prop } = GD;

const HEAVY_DENSITY = 1000;
const NUMBER_SCATTER = 30;
const DAMAGE_OVER_TIME_COLOUR = 0xff9d1f;

/**
 * A fighter of the opposing side, set up from a row of `EnemyModuleData`. `behaviour.ts` decides what it does, its
 * script carries out each attack through the `parseOrder_` methods, and `rewards.ts` pays for its death.
 */
export class Enemy extends Role {
  /** The damage dealt to the boss in the running Boss challenge. */
  static bossDmg = 0;

  static readonly initConst = readSettings;
  static readonly getRefreshTime = respawn.getRefreshTime;
  static readonly setRefreshTime = respawn.setRefreshTime;
  static readonly clearRefreshTime = respawn.clearRefreshTime;
  static readonly clearRefresh = respawn.clearRefresh;
  static readonly saveRefreshTime = respawn.saveRefreshTime;
  static readonly loadRefreshTime = respawn.loadRefreshTime;

  readonly kind = 'enemy';

  dbMdData!: EnemyModuleData;
  isBoss = false;
  isElite = false;
  lv = 1;
  exp = 0;
  mapId = 0;
  /** Its spawn slot on the map; -1 when it was summoned. */
  mapIdx = -1;
  /** Seconds left for a summoned enemy; below 0 without end. */
  life = -1;
  dmgReduction = 0;

  /** The home point that it guards. */
  startPos: Point = { x: 0, y: 0 };
  isBack = false;
  path: GridCell[] | null = null;
  /** The solid circle that walls and other fighters stop. */
  declare feet: CircleCollider;

  /** The basic attack, then the special skills. */
  skills: SkillData[] = [];
  /** The longest range of its skills. */
  range = 100;
  /** For each skill, the cooldown that is left and the attacks counted since its last use. */
  skCDs: number[] = [];
  skCounts: number[] = [];
  isAttack = false;
  curSkIdx = 0;
  /** The shoot height of the running attack. */
  skH = 0;
  curAreas: Node[] = [];

  scriptId = 0;
  veskScript: CptVeskScript | null = null;
  look: EnemyLook | null = null;

  private _atkPer = 0;
  private readonly healNumber = new HealNumber(this);

  // --- setting up

  override init(id: number): void {
    const row = findEnemyRow(id);
    if (!row) return;
    super.init(id);
    this.dbMdData = row;
    this.isBoss = row.type === EnemyType.Boss;
    this.isElite = row.type === EnemyType.Elite;
    this.centerY = row.centerY;
    this.moveSpeed = row.speed;
    this.moveAngle = randomInt(0, 359);
    [, this.feet] = this.node.getComponents(CircleCollider);
    if (this.isBoss || this.isElite) this.feet.density = HEAVY_DENSITY;
    this.setPlanted(true);

    this.drawNode = this.node.child('drawNode');
    this.look = this.drawNode && new EnemyLook(this, this.drawNode);
    this.initEffNode().scale = row.scale;
    this.initShadow(row.shadow);
    this.initHpBar(this.isBoss ? 'hp_boss' : 'hp_enemy', row.hpY);

    this.skills = row.skills.flatMap((skill) => DBManager.getSkillData(skill) ?? []);
    this.skCDs = this.skills.map(() => 0);
    this.skCounts = this.skills.map(() => 0);
    this.range = Math.max(0, ...this.skills.map(({ range }) => range));
    loadSkills(this.skills);
    this.initScript();
  }

  initScript(): void {
    const { aiScript } = this.dbMdData;
    if (aiScript === '' || aiScript === 'null') {
      warn('this enemy has no ai', this.dbMdData);
      return;
    }
    this.scriptId = EnemyManager.enemyScriptId++;
    this.veskScript = CptVeskScript.attach(this.node, aiScript);
  }

  /** Places the enemy and makes that point its home. */
  initStartPos({ x, y }: Point): void {
    this.startPos = { x, y };
    this.node.setPosition(x, y);
    this.updateZIndex();
    this.updateEffNode();
    this.updateShadow();
  }

  initProp(level: number): void {
    const row = this.dbMdData;
    this.lv = level;
    this.hp = this._hpMax = EnemyFormula.calFormula(row.life, level);
    this._attack = EnemyFormula.calFormula(row.atk, level);
    this.exp = EnemyFormula.calFormula(row.exp, level);
  }

  /** Takes the enemy out of the game at once, without rewards. It need not have been on a map yet. */
  remove(): void {
    this.onDestroy();
    this.node.destroy();
  }

  // --- each frame

  protected override update(seconds: number): void {
    if (this.isHalted) return;
    runAI(this);
    for (let i = 0; i < this.skCDs.length; i++) this.skCDs[i] = Math.max(0, this.skCDs[i] - seconds);
    this.shooter?.runShooter(seconds);
    super.update(seconds);
    this.look?.face(this.moveAngle);
  }

  protected override lateUpdate(seconds: number): void {
    super.lateUpdate(seconds);
    this.look?.follow(seconds);
    if (this.life < 0 || this.isHalted) return;
    this.life = Math.max(0, this.life - seconds);
    if (this.life === 0) this.parseOrder_destroy();
  }

  override updateZIndex(): void {
    const hero = this.isBoss ? null : this.targetRole?.node;
    this.node.zIndex = depthBeside(this.node, hero);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    clearWarnings(this);
    EnemyManager.removeEnemy(this);
  }

  /** While the battle is halted the enemy stands, and a running attack waits with its clip and its warnings. */
  setHalted(isHalted: boolean): void {
    if (isHalted && this.isMove && !this.isRush) this.stopMove();
    this.body?.setVelocity(0, 0);
    this.veskScript?.setStartRun(!isHalted);
    if (this.look?.anim) this.look.anim.speed = isHalted && this.isAttack ? 0 : 1;
    haltWarnings(this, isHalted);
  }

  // --- moving

  startMove(speed: number): void {
    this.curSpeed = speed;
    this.isMove = true;
    this.setPlanted(false);
    this.look?.loop(EnemyAnim.MOVE);
  }

  override stopMove(): void {
    this.isMove = false;
    this.path = null;
    this.body?.setVelocity(0, 0);
    this.setPlanted(true);
    // A dash ends in the middle of its skill's clip.
    if (!(this.isAttack && this.look?.isActing)) this.look?.loop(EnemyAnim.IDLE);
  }

  /** Nobody can push a boss or an elite while it stands. */
  private setPlanted(isPlanted: boolean): void {
    if (this.body && (this.isBoss || this.isElite)) this.body.type = isPlanted ? 'static' : 'dynamic';
  }

  /** A hidden enemy passes through everything, so it may show again inside a wall. It then steps to its aim. */
  protected override setHidden(hidden: boolean): void {
    super.setHidden(hidden);
    this.feet.enabled = !hidden;
    if (hidden || !this.aimPos || game.curMap.canTrough(raised(this.node, FOOT_HEIGHT))) return;
    this.node.setPosition(this.aimPos.x, this.aimPos.y - FOOT_HEIGHT);
  }

  // --- targets

  override getTargets(count: number, range = this.range): Role[] {
    return nearestFirst(this.heroesWithin(range), this.node, count);
  }

  override getMates(count: number, range = -1, sorted = true, withSelf = false): Role[] {
    const onMap = EnemyManager.enemys.filter((mate) => mate.mapId === game.curMap.id && (withSelf || mate !== this));
    const mates = livingInReach(onMap, this.node, range);
    return sorted ? nearestFirst(mates, this.node, count) : getRandomArray(mates, count);
  }

  override getTargetFar(range = this.range): Role | null {
    return farthest(this.heroesWithin(range), this.node);
  }

  override getTargetLowHp(range = this.range): Role | null {
    return weakest(this.heroesWithin(range));
  }

  private heroesWithin(range: number): Role[] {
    return livingInReach<Role>(heroMgr.getRoles(), this.node, range);
  }

  // --- attacking

  override get attack(): number {
    return this._attack * (1 + this._atkPer / 100);
  }

  override set attack(value: number) {
    this._attack = value;
  }

  /** Stops, aims at the target and hands over to the script. */
  startAttack(skillIndex: number, target: Role): void {
    this.stopMove();
    this.aimPos = target.centerPos;
    this.isAttack = true;
    this.curSkIdx = skillIndex;
    this.callScriptAttack();
  }

  callScriptAttack(): void {
    clearWarnings(this);
    this.skH = this.skills[this.curSkIdx].shootH;
    this.veskScript?.callEvent('attack');
  }

  /** Ends the running attack wherever its script stands. */
  breakScriptAttack(): void {
    this.veskScript?.breakAllEvent();
    this.isRush = false;
    this.parseOrder_attackOver();
  }

  getSuspendTag(tag: string): string {
    return `${tag}${this.scriptId}`;
  }

  playAnim(clip: string, loop = true): void {
    this.look?.play(clip, loop);
  }

  // --- orders of its script

  parseOrder_setAction(clip: string, loop: boolean): void {
    this.playAnim(clip, loop);
  }

  parseOrder_attack(): void {
    fireSkill(this);
  }

  parseOrder_attackOver(): void {
    this.isAttack = false;
    this.shooter?.stopShoot();
    clearWarnings(this);
  }

  parseOrder_destroy(): void {
    if (!this.isAlive()) return;
    this.hp = 0;
    this.death();
  }

  parseOrder_showAreaCircle(seconds: number, radius: number, angle: number, fromShooter: boolean): void {
    showCircle(this, seconds, radius, angle, fromShooter);
  }

  parseOrder_showAreaRect(seconds: number, width: number, height: number, turn: number, fromFeet: boolean): void {
    showLane(this, seconds, { width, height }, turn, fromFeet);
  }

  parseOrder_showAreaRect2(seconds: number, width: number, height: number): void {
    showBand(this, seconds, { width, height });
  }

  parseOrder_addEffect(name: string, x: number, y: number): void {
    this.showEff(name, false, { x, y });
  }

  parseOrder_rush(seconds: number, length: number): void {
    this.startRush(this.aimPos, seconds, length);
    this.setPlanted(false);
  }

  parseOrder_rushToAim(seconds: number): void {
    this.parseOrder_rush(seconds, this.aimPos ? distance(this.centerPos, this.aimPos) : 0);
  }

  parseOrder_hide(seconds: number): void {
    this.startStealth(seconds);
  }

  // --- damage, healing and buffs

  override reduceHp(amount: number, colour: number = GD.Color.WhiteChar, isCritical = false): boolean {
    if (!this.isAlive()) return false;
    const damage = reducedBy(amount, this.dmgReduction);
    const isKill = super.reduceHp(damage);
    const { x, y } = this.centerPos;
    const scatter = () => randomInt(-NUMBER_SCATTER, NUMBER_SCATTER);
    const place = { x: x + scatter(), y: y + scatter() };
    GConfig.emitEvent(GD.OnMessage.HitNum, shownAmount(damage), place, colour, isCritical);

    if (game.curChallenge !== GD.ChallengeType.Boss) {
      if (!isKill) this.showHpBar();
    } else if (this.isBoss && !game.curMap.isWin && !game.curMap.isLose) {
      Enemy.bossDmg += damage;
      GConfig.emitEvent(GD.OnMessage.BossDmgChange, Enemy.bossDmg);
    }
    return isKill;
  }

  override hurt(): void {
    if (!this.isAlive()) return;
    DmgStatics.addBuffDmg(reducedBy(this.hurtDmg, this.dmgReduction));
    this.reduceHp(this.hurtDmg, DAMAGE_OVER_TIME_COLOUR);
  }

  recoverHp(amount: number): void {
    if (!this.isAlive()) return;
    this.hp = Math.min(this.hpMax, this.hp + amount);
    this.showHpBar();
    this.healNumber.add(amount);
  }

  override addBuff(id: number, rate = 1, durationFactor = 1): void {
    const buff = DBManager.getBuffData(id);
    const left = buff && resistFactors(this.dbMdData.resist, buff.type);
    if (left) super.addBuff(id, rate * left.rate, durationFactor * left.duration);
  }

  override addBuffProp(prop: number, amount: number): void {
    if (prop === Prop.Hurt) this.addHurtDmg(amount);
    else if (prop === Prop.Freeze) this.startFreeze();
    else this.changeProp(prop, amount);
  }

  override removeBuffProp(prop: number, amount: number): void {
    if (prop === Prop.Hurt) this.removeHurtDmg(amount);
    else if (prop === Prop.Freeze) this.stopFreeze();
    else this.changeProp(prop, -amount);
  }

  private changeProp(prop: number, change: number): void {
    if (prop === Prop.Attack) this._attack += change;
    else if (prop === Prop.AtkRate) this._atkPer += change;
    else if (prop === Prop.DmgReduction) this.dmgReduction += change;
  }

  override startFreeze(): void {
    super.startFreeze();
    this.breakScriptAttack();
    this.stopMove();
  }

  /** The enemy stays until its death clip has ended, but is in nobody's way. */
  override death(): void {
    this.breakScriptAttack();
    this.isMove = false;
    this.body?.setVelocity(0, 0);
    if (this.isStealth) this.setHidden(false);
    this.feet.enabled = false;
    this.look?.playDeath();
    BulletManager.clearByRole(this);
    for (const node of [this.effNode, this.shadow]) if (node) node.active = false;
    payOut(this);
  }

  static {
    resetOnRestart(this);
  }
}
