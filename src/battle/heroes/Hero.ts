import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { error } from '../../base/utils/log.ts';
import { calcAddition } from '../../base/utils/tools/numbers.ts';
import { getRandomArray } from '../../base/utils/tools/random.ts';
import { Collider, type Node, type Point, type Prefab, resetOnRestart } from '../../engine/index.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { Relic } from '../allies/Relic.ts';
import { BulletManager } from '../combat/BulletManager.ts';
import { livingInReach, nearestFirst } from '../combat/targets.ts';
import { HealNumber } from '../fighters/HealNumber.ts';
import type { Role } from '../fighters/Role.ts';
import { ShadowEffect } from '../particles/ShadowEffect.ts';
import { game, heroMgr } from '../running.ts';
import type { GridCell } from '../world/AStar.ts';
import type { GameMap } from '../world/GameMap.ts';
import { BodyTag } from './BodyTag.ts';
import { BUFF_EFFECTS, isShield } from './buffEffects.ts';
import { Harvest } from './Harvest.ts';
import { HeroAttack } from './HeroAttack.ts';
import { HeroAttributes } from './HeroAttributes.ts';
import { HeroLook, MODEL_SCALE } from './HeroLook.ts';
import * as life from './life.ts';
import { SkillSlots } from './SkillSlots.ts';
import { dismiss } from './summons.ts';
import { enemiesInRange } from './targets.ts';
import { exclusiveWeaponSkills, wornWeapon } from './weapons.ts';

/** Above the feet: on top of the hat. Any higher it would cover the face of the hero behind. */
const HP_BAR_HEIGHT = 96;
/** A walking hero that keeps less than this share of its speed is held up. */
const HELD_UP_SHARE = 0.5;
/** Where a relic floats: behind the hero and above its feet. */
const RELIC_PLACE = { behind: 40, above: 50 };

/**
 * One hero on the map: a member of the team, a support hero or a summoned one. This class is what the rest of the battle
 * talks to. The work is done by `HeroAttack`, `SkillSlots`, `Harvest` and `HeroLook`, and by the modules `life`,
 * `buffEffects` and `summons`; the leader runs `decisions` for it every frame.
 */
export class Hero extends HeroAttributes {
  /** Heroes and their buildings take no damage. */
  static isInvincible = false;
  /** Factors on experience, of the efficient camp and of the world's difficulty. */
  static expRate = 1;
  static diffExpRate = 1;
  /** The factor on the wait for a revive. */
  static reviveRate = 1;

  /** The developer panel's factor on the damage of heroes. */
  static get dmgRate(): number {
    return BulletManager.heroDamageRate;
  }

  static set dmgRate(rate: number) {
    BulletManager.heroDamageRate = rate;
  }

  readonly kind = 'hero';

  /** The speech balloon, and the picture of its frame for warnings. */
  Balloons!: Prefab;
  redBalloons = '';

  /** Seconds that a summoned hero has left; below 0 without end. */
  summonCD = -1;

  dbData!: HeroData;
  look!: HeroLook;
  relic: Relic | null = null;
  readonly skills = new SkillSlots();
  readonly attacks = new HeroAttack(this);
  readonly harvest = new Harvest(this);

  shieldHp = 0;
  reviveCD = 0;
  reviveCDMax = 0;
  /** Seconds of protection left after a revive. */
  invincibleCD = 0;
  /** It has strayed too far and is running back to the leader. */
  isReturning = false;
  /** For how many seconds something has been in its way to the place where it waits. */
  heldUp = 0;
  path: GridCell[] | null = null;
  curCollider: BodyTag = BodyTag.Working;

  private readonly healNumber = new HealNumber(this);

  get invincible(): boolean {
    if (Hero.isInvincible || this.invincibleCD > 0 || this.isStealth) return true;
    return this.finalValue(GD.Prop.Invincible, this) > 0;
  }

  get curSkIdx(): number {
    return this.attacks.curSkIdx;
  }

  get balloon(): Node | null {
    return this.look.balloon;
  }

  // --- setting up

  /** The prefabs of heroes are loaded with the game scene. */
  override init(id: number): void {
    super.init(id);
    const row = DBManager.getHeroData(id);
    this.drawNode = row ? MainHeroManager.createHeroMod(row, this.node) : null;
    if (!row || !this.drawNode) {
      error(`can not found hero data ${id}`);
      this.enabled = false;
      this.hp = 0;
      return;
    }
    this.dbData = row;
    this.hp = this.hpMax;
    this.look = new HeroLook(this, this.drawNode, this.initEffNode());
    this.look.playStance();
    this.initShadow();
    if (this.shadow) this.shadow.scale = MODEL_SCALE;
    this.initHpBar('hp_hero', HP_BAR_HEIGHT);
    this.updateZIndex();
    this.attacks.initScript(row.script);
  }

  /** Takes a weapon by its `EquipData` id: its picture and its plain attack. */
  initWeapon(equipId: number): void {
    const row = DBManager.getEquipData(equipId);
    if (!row || !this.drawNode) return;
    this.look.showWeapon(equipId);
    this.initSkill(row.skId);
    this.attacks.wpEff = row.atkEft;
  }

  refreshWeaponSkin(): void {
    this.look.showWeapon(wornWeapon(this.id));
  }

  /** Builds the skill slots anew around a plain attack. */
  initSkill(plain: number): void {
    const { skills, dbData: hero, skLv1, skLv2 } = this;
    skills.build({ plain, hero, skLv1, skLv2, weaponSkills: exclusiveWeaponSkills(this.id) });
    for (const [slot, id] of skills.skIds.entries()) void BulletManager.loadSkill(id, skills.skPatch[slot]);
  }

  /** Exchanges the relic; an id below 0 leaves the hero without one. */
  initRelic(relicId: number): void {
    this.relic?.node.destroy();
    this.relic = relicId < 0 ? null : (Relic.create(relicId)?.getComponent(Relic) ?? null);
    if (!this.relic) return;
    this.relic.node.parent = this.node.parent;
    this.relic.init(relicId);
    this.relic.hero = this;
    this.updateRelicPos();
  }

  getRelicFollowPos(): Point {
    const { behind, above } = RELIC_PLACE;
    return { x: this.node.x + (this.look.facesRight ? -behind : behind), y: this.node.y + above };
  }

  updateRelicPos(): void {
    if (this.relic) this.relic.node.position = this.getRelicFollowPos();
  }

  /** Moves to another map with all that belongs to the hero, or off any map. */
  changeMap(map: GameMap | null): void {
    this.stopAll();
    this.attacks.stopShooters();
    this.path = null;
    map?.addFighter(this);
    if (this.relic) map?.addObj(this.relic.node);
    if (map) return;
    this.look.silence();
    for (const node of [this.node, this.relic?.node, this.shadow, this.effNode]) node?.removeFromParent();
  }

  // --- fighting

  /** Starts an attack on `targetRole` with the best skill that is ready. */
  callScriptAttack(): void {
    this.attacks.begin(this.attacks.chooseSlot());
  }

  /** Uses a slot at once, ready or not. For the developer panel. */
  callScriptAttackGM(slot: number): void {
    if (!this.isAlive() || !this.skills.skill(slot)) return;
    const target = this.targetRole;
    this.stopAll();
    this.targetRole = target;
    this.attacks.begin(slot);
  }

  /** Readies the skills that wait for a critical hit (-2) or a dodge (-3). */
  clearSkillCD(trigger: number): void {
    this.skills.readyOn(trigger);
  }

  override buff2Skill(slot: number): void {
    this.skills.ready(slot);
  }

  /** A factor below 0 gives the weapon's place. */
  override getShootPos(heightFactor: number): Point {
    const { weapon, anim } = this.look;
    const { parent } = this.node;
    if (heightFactor >= 0 || !weapon || !parent) return super.getShootPos(heightFactor);
    anim.pose();
    const { x, y } = weapon.worldPosition;
    return parent.toLocal(x, y);
  }

  override getTargets(count: number, range = this.skills.skRange): Role[] {
    return nearestFirst(enemiesInRange(range), this.node, count);
  }

  /** Only team heroes are mates. Unsorted they come in random order. */
  override getMates(count: number, range = -1, sorted = true, withSelf = false): Role[] {
    const mates = livingInReach(heroMgr.heros, heroMgr.node, range).filter((mate) => withSelf || mate !== this);
    return sorted ? nearestFirst(mates, this.node, count) : getRandomArray(mates, count);
  }

  // --- orders of the attack script

  parseOrder_setAction(clip: string, _loop?: boolean): void {
    this.look.play(clip);
  }

  parseOrder_attack(force = false): void {
    this.attacks.fire(force);
  }

  parseOrder_attackOver(): void {
    this.attacks.end();
    this.look.playStance();
  }

  async parseOrder_addEffect(name: string, x: number, y: number): Promise<void> {
    const side = this.look.facesRight ? 1 : -1;
    const effect = await this.showEff(name, false, { x: x * side, y });
    if (effect) effect.scaleX = Math.abs(effect.scaleX) * side;
  }

  parseOrder_setStatic(isStatic: boolean): void {
    if (this.body) this.body.type = isStatic ? 'static' : 'dynamic';
  }

  parseOrder_rush(seconds: number, distance: number): void {
    this.startRush(this.aimPos, seconds, distance);
    this.parseOrder_setStatic(false);
  }

  parseOrder_showShadow(seconds: number): void {
    this.drawNode?.getComponentInChildren(ShadowEffect)?.startEff(seconds);
  }

  parseOrder_hide(seconds: number): void {
    this.startStealth(seconds);
  }

  // --- hit points

  override reduceHp(amount: number): boolean {
    if (!this.isAlive() || this.invincible) return false;
    const damage = life.soften(this, amount);
    if (damage <= 0) return false;
    life.showDamage(this, damage);
    if (super.reduceHp(damage)) return true;
    this.showHpBar();
    this.look.flinch();
    return false;
  }

  /** An unhurt hero shows neither bar nor number: life steal alone would cover a large team with them. */
  recoverHp(amount: number): void {
    if (!this.isAlive() || this.hp === this.hpMax) return;
    const healed = calcAddition(amount, this.recoverPer);
    this.hp = Math.min(this.hp + healed, this.hpMax);
    this.showHpBar();
    this.healNumber.add(healed);
  }

  override absorb(damage: number): void {
    if (this.absorbPer > 0) this.recoverHp((damage * this.absorbPer) / 100);
  }

  override cure(): void {
    if (this.cureHp > 0) this.recoverHp(this.cureHp);
  }

  override hurt(): void {
    this.reduceHp(this.hurtDmg);
  }

  override death(): void {
    life.fall(this, Hero.reviveRate);
  }

  /** Also restores a living hero. */
  revive(): void {
    life.getUp(this);
  }

  // --- buffs

  /**
   * Shields do not add up: the stronger one counts. Each lasts its full time, or one that comes before the last has ended
   * would leave a gap.
   */
  override addBuff(id: number, rate = 1, durationFactor = 1): void {
    const left = this.shieldHp;
    if (isShield(id)) for (const carried of [...this.buffMap.keys()].filter(isShield)) this.buffs.remove(carried);
    super.addBuff(id, rate, durationFactor);
    if (isShield(id)) this.shieldHp = Math.max(left, this.shieldHp);
  }

  override addBuffProp(prop: number, value: number): void {
    BUFF_EFFECTS[prop]?.add(this, value);
  }

  override removeBuffProp(prop: number, value: number): void {
    BUFF_EFFECTS[prop]?.remove?.(this, value);
  }

  override startFreeze(): void {
    this.stopAll();
    super.startFreeze();
  }

  // --- moving

  startMove(): void {
    this.isMove = true;
    this.look.playStance();
  }

  override stopMove(): void {
    this.body?.setVelocity(0, 0);
    this.gravitySpeed = 0;
    if (!this.isMove) return;
    this.isMove = false;
    // A rush ends in the middle of its skill's clip.
    if (!this.attacks.isAttack) this.look.playStance();
  }

  stopAll(): void {
    this.isRush = false;
    this.harvest.stop();
    this.attacks.stop();
    this.stopMove();
    this.look.playStance();
  }

  override runMove(seconds: number): void {
    // Otherwise a push would send a standing hero drifting.
    if (!this.isMove) this.body?.setVelocity(0, 0);
    super.runMove(seconds);
  }

  updateFace(angle: number): void {
    this.look.face(angle);
    this.relic?.updateFace(angle);
  }

  changeCollider(tag: BodyTag): void {
    if (tag === this.curCollider) return;
    this.curCollider = tag;
    this.switchColliders();
  }

  protected override setHidden(hidden: boolean): void {
    super.setHidden(hidden);
    this.switchColliders();
  }

  private switchColliders(): void {
    for (const collider of this.node.getComponents(Collider)) {
      collider.enabled = !this.isStealth && (collider.tag === this.curCollider || collider.tag === BodyTag.HitSurface);
    }
  }

  speak(text: string, red = false): void {
    this.look.speak(text, red);
  }

  // --- each frame

  protected override update(seconds: number): void {
    if (this.isHalted) return;
    this.invincibleCD = Math.max(0, this.invincibleCD - seconds);
    if (!this.isAlive() && !game.isMaze) life.runRevive(this, seconds);
    this.attacks.updateSkill(seconds);
    super.update(seconds);
    if (this.summonCD < 0 || !this.isValid) return;
    this.summonCD = Math.max(0, this.summonCD - seconds);
    if (this.summonCD === 0) dismiss(this);
  }

  protected override lateUpdate(seconds: number): void {
    super.lateUpdate(seconds);
    if (this.isMove && this.body) {
      // What the contacts of this step have left of its speed.
      const speed = Math.hypot(this.body.velocityX, this.body.velocityY);
      this.heldUp = speed < HELD_UP_SHARE * this.curSpeed ? this.heldUp + seconds : 0;
    }
    this.look.follow(seconds);
  }

  protected override onDestroy(): void {
    // Its buffs may also speed up the leader.
    this.clearBuff();
    this.relic?.node.destroy();
    this.look?.balloon?.destroy();
    heroMgr?.removeHero(this);
    super.onDestroy();
  }

  static {
    resetOnRestart(this);
  }
}
