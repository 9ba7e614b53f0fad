import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { error } from '../../base/utils/log.ts';
import { Animation, Collider, type Node } from '../../engine/index.ts';
import { BulletManager } from '../combat/BulletManager.ts';
import { shownAmount } from '../combat/damage.ts';
import type { Shooter } from '../combat/Shooter.ts';
import { nearestFirst } from '../combat/targets.ts';
import { angleTo, cosDegrees } from '../fighters/geometry.ts';
import { Role } from '../fighters/Role.ts';
import { Hero } from '../heroes/Hero.ts';
import { enemiesInRange } from '../heroes/targets.ts';
import { game, heroMgr } from '../running.ts';

const MIN_DAMAGE = 0.1;
/** Without any enemy so far, it aims at a random point this far away on each axis. */
const IDLE_AIM = 100;

/** A turret that a hero has summoned, or the building that a guard run defends. */
export class HeroBuilding extends Role {
  readonly kind = 'building';
  /** From the feet up to the health bar. */
  barHeight = 60;
  /** The part that turns to the aim, if it has one. */
  barrel: Node | null = null;

  isGuard = false;
  /** Only a building with a collider is a target. */
  canHit = true;
  /** Seconds left for a summoned building; below 0 unlimited. */
  life = -1;
  skRange = -1;
  anim: Animation | null = null;

  override init(id: number): void {
    super.init(id);
    const row = DBManager.getHeroBuildingData(id);
    if (!row) {
      error(`can not found hero building data ${id}`);
      return;
    }
    this.curSpeed = 0;
    this.hp = this._hpMax = row.hp;
    this.isGuard = row.isGuard;
    this.drawNode = this.node.child('drawNode');
    this.anim = this.node.getComponentInChildren(Animation);
    this.canHit = this.getComponent(Collider) !== null;
    this.updateZIndex();
    this.initShadow();
    this.initHpBar('hp_hero', this.barHeight);
    const skill = DBManager.getSkillData(row.skId);
    if (!skill) return;
    this.skRange = skill.range;
    void BulletManager.loadSkill(skill.id);
    this.initShooter(skill.id).startShoot();
  }

  /** The range counts from the leader, like that of the heroes; the order from the building. */
  override getTargets(count: number, range = -1): Role[] {
    return nearestFirst(enemiesInRange(range), this.node, count);
  }

  override reduceHp(amount: number): boolean {
    if (!this.isAlive() || Hero.isInvincible) return false;
    const damage = Math.max(MIN_DAMAGE, amount);
    const destroyed = super.reduceHp(damage);
    if (!destroyed) this.showHpBar();
    GConfig.emitEvent(GD.OnMessage.HitNum, shownAmount(damage), this.centerPos);
    return destroyed;
  }

  override death(): void {
    this.hpBar?.hide();
    this.gravitySpeed = 0;
    this.node.active = false;
    if (this.shadow) this.shadow.active = false;
    GConfig.emitEvent(GD.OnMessage.AddGameEffect, 'eft_smoke', this.node.position);
    // The guarded building stays for the display of its health. Turrets would pile up in a long fight.
    if (this.isGuard) game.curMap.lose();
    else this.node.destroy();
  }

  protected override update(seconds: number): void {
    if (this.isHalted) return;
    super.update(seconds);
    if (this.shooter) this.fire(this.shooter, seconds);
    this.age(seconds);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    heroMgr?.removeHeroBuilding(this);
  }

  private fire(shooter: Shooter, seconds: number): void {
    const { x, y } = this.node;
    const [target] = this.getTargets(1, this.skRange);
    this.aimPos = target?.centerPos ??
      this.aimPos ?? { x: x + JSTools.randomInt(-IDLE_AIM, IDLE_AIM), y: y + JSTools.randomInt(-IDLE_AIM, IDLE_AIM) };
    if (this.barrel) turn(this.barrel, angleTo(this.centerPos, this.aimPos));
    if (shooter.isRun && shooter.cd <= seconds) this.anim?.play('attack');
    shooter.runShooter(seconds);
  }

  private age(seconds: number): void {
    if (this.life < 0) return;
    this.life -= seconds;
    if (this.life > 0) return;
    this.hp = 0;
    this.death();
  }
}

/** Points a barrel in a direction without ever standing it on its head. */
function turn(barrel: Node, angle: number): void {
  barrel.angle = angle;
  barrel.scaleY = cosDegrees(angle) < 0 ? -1 : 1;
}
