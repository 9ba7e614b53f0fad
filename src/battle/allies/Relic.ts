import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import type { SkillData } from '../../base/tables/battle.ts';
import { log } from '../../base/utils/log.ts';
import { Animation, CLIP_FINISHED, isValid, type Node } from '../../engine/index.ts';
import { MainRemainsManager } from '../../record/heroes/MainRemainsManager.ts';
import { BulletManager } from '../combat/BulletManager.ts';
import { alongLine } from '../combat/flight.ts';
import type { Shooter } from '../combat/Shooter.ts';
import { nearestFirst } from '../combat/targets.ts';
import { distance, facingAt } from '../fighters/geometry.ts';
import { Role } from '../fighters/Role.ts';
import type { Hero } from '../heroes/Hero.ts';
import { enemiesInRange } from '../heroes/targets.ts';
import { heroMgr } from '../running.ts';

/** The numbers of the emitter that the relic's gear can raise. */
const UPGRADABLE = ['shot', 'shotCD', 'bltNum', 'bltAngle', 'addAngle', 'per', 'bltOffset'] as const;

const SCALE = 0.5;
/** How much faster than its hero it flies to catch up. */
const FOLLOW_SPEED = 1.5;
/** It is drawn in front of fighters up to this far below it. */
const DEPTH_LEAD = 500;

/**
 * A companion that floats behind a hero. When its own skill is ready, it fires that with the next attack of the hero.
 * Nothing can hit it. Without a hero, as on the relic screen, it only hovers.
 */
export class Relic extends Role {
  readonly kind = 'relic';
  hero: Hero | null = null;
  skId = 0;
  skData: SkillData | null = null;
  /** The hero's attacks, and the seconds, that it needs between two uses of its skill. */
  skCount = 0;
  skCD = 0;
  curCount = 0;
  curCD = 0;
  anim: Animation | null = null;

  /** A new node of a relic whose prefab is loaded. */
  static create(id: number): Node | null {
    return VeskAssetManager.getAndCreatePf(`${AD.Path.PrefabRelic}relic_${id}`);
  }

  override get attack(): number {
    return this.hero?.attack ?? 0;
  }

  override init(id: number): void {
    super.init(id);
    this.node.scale = SCALE;
    this.skId = DBManager.getRemainsData(id)?.skill ?? -1;
    this.skData = DBManager.getSkillData(this.skId);
    this.drawNode = this.node.child('drawNode');
    this.anim = this.node.getComponentInChildren(Animation);
    this.anim?.node.on(CLIP_FINISHED, () => this.anim?.play('idle', true));
    this.initShooter(this.skId);
  }

  override initShooter(skillId: number): Shooter {
    const shooter = super.initShooter(skillId);
    for (const column of UPGRADABLE) shooter[column] = MainRemainsManager.getSkillValue(this.id, column) ?? 0;
    this.skCount = MainRemainsManager.getSkillValue(this.id, 'countCD') ?? 0;
    this.skCD = MainRemainsManager.getSkillValue(this.id, 'cd') ?? 0;
    const values = UPGRADABLE.map((column) => `${column} ${shooter[column]}`);
    log(`relic ${this.id}: ${values.join(', ')}, countCD ${this.skCount}, cd ${this.skCD}`);
    for (const bulletId of shooter.skData?.bulletId ?? []) void BulletManager.loadBullet(bulletId + shooter.bltOffset);
    return shooter;
  }

  /** Counts an attack of its hero, and fires when that was the last one needed. */
  countSkill(): void {
    const { hero } = this;
    this.curCount++;
    if (!hero || this.curCD > 0 || this.curCount < this.skCount) return;
    this.curCD = this.skCD / (1 + hero.skillSpd / 100);
    this.curCount = 0;
    this.aimPos = hero.aimPos;
    this.shooter?.startShoot();
    this.anim?.play('attack');
  }

  updateFace(angle: number): void {
    const facing = facingAt(angle);
    if (this.drawNode && facing !== 0) this.drawNode.scaleX = facing;
  }

  /** The range counts from the leader to the enemy's feet; the order from the relic. */
  override getTargets(count: number, range = this.skData?.range ?? 0): Role[] {
    const enemies = enemiesInRange(range).filter(({ node }) => range < 0 || distance(heroMgr.node, node) <= range);
    return nearestFirst(enemies, this.node, count);
  }

  override getMates(count: number, range = -1, sorted = true, withSelf = false): Role[] {
    return this.hero?.getMates(count, range, sorted, withSelf) ?? [];
  }

  override getTargetFar(range = -1): Role | null {
    return this.hero?.getTargetFar(range) ?? null;
  }

  override getTargetLowHp(range = -1): Role | null {
    return this.hero?.getTargetLowHp(range) ?? null;
  }

  override updateZIndex(): void {
    this.node.zIndex = DEPTH_LEAD - this.node.y;
  }

  protected override update(seconds: number): void {
    if (!this.hero || this.isHalted) return;
    this.curCD = Math.max(0, this.curCD - seconds);
    this.shooter?.runShooter(seconds);
    super.update(seconds);
  }

  protected override lateUpdate(seconds: number): void {
    const { hero, node } = this;
    if (!isValid(hero)) return;
    const goal = hero.getRelicFollowPos();
    const way = distance(node, goal);
    const step = FOLLOW_SPEED * hero.moveSpeed * seconds;
    node.position = way <= step ? goal : alongLine(node.position, node, goal, step / way);
    super.lateUpdate(seconds);
  }
}
