import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { EnemyModuleData } from '../../base/tables/battle.ts';
import { Animation, CLIP_FINISHED, type Node } from '../../engine/index.ts';
import { facingAt } from '../fighters/geometry.ts';
import { Nudge } from '../fighters/Nudge.ts';
import { RoleAnim } from '../heroes/RoleAnim.ts';
import type { Enemy } from './Enemy.ts';
import { EnemyAnim } from './EnemyAnim.ts';
import { EnemyType } from './rules.ts';

/** Hero models that fight for the other side are larger than heroes, and have lost their light. */
const SHADOW_SCALE = 0.95;
const SHADOW_TINT = 0x8a78c0;
/** A shadow is no hero, so it has no exclusive weapon. */
const NO_HERO = -1;

/** The figure of an enemy: its clips, which way it faces, and how it leaves. */
export class EnemyLook {
  readonly anim: Animation | null;
  private readonly deathClip: string;
  private readonly nudge = new Nudge();

  constructor(
    private readonly enemy: Enemy,
    private readonly drawNode: Node,
  ) {
    const row = enemy.dbMdData;
    const isHero = row.type === EnemyType.Hero;
    if (isHero) addHeroModel(drawNode, row);
    this.deathClip = isHero ? EnemyAnim.DEAD : EnemyAnim.DEATH;
    this.anim = drawNode.getComponentInChildren(Animation);
    this.anim?.node.on(CLIP_FINISHED, (clip: string) => this.onClipFinished(clip));
    // The angle is random at first, which keeps a group from breathing in step.
    this.anim?.play(EnemyAnim.IDLE, true, enemy.moveAngle / 360);
  }

  /** Whether a clip of an attack is still playing. */
  get isActing(): boolean {
    const { anim } = this;
    return Boolean(anim?.isPlaying && (anim.current === EnemyAnim.ATTACK || anim.current.startsWith('skill')));
  }

  /** The dead only play their death clip. */
  play(clip: string, loop: boolean): void {
    if (this.enemy.isAlive() || clip === this.deathClip) this.anim?.play(clip, loop);
  }

  /** Repeats a clip without starting it anew when it already plays. */
  loop(clip: string): void {
    if (this.anim?.current !== clip) this.play(clip, true);
  }

  playDeath(): void {
    this.play(this.deathClip, false);
  }

  /** Unflipped, the figure faces left. */
  face(angle: number): void {
    const facing = facingAt(angle);
    if (facing !== 0) this.drawNode.scaleX = -facing;
  }

  /** Call it when the enemy has its place for the frame. */
  follow(seconds: number): void {
    const { node, isFreeze } = this.enemy;
    const isPushed = this.nudge.follow(node, seconds);
    if (isPushed && !isFreeze && this.anim?.current === EnemyAnim.IDLE) this.play(EnemyAnim.MOVE, false);
  }

  private onClipFinished(clip: string): void {
    const { enemy } = this;
    if (clip !== this.deathClip) {
      this.loop(EnemyAnim.IDLE);
      return;
    }
    const [effect, scale] = enemy.isBoss ? ['eft_pop_boss', 1] : ['eft_pop', enemy.dbMdData.scale];
    GConfig.emitEvent(GD.OnMessage.AddGameEffect, effect, enemy.centerPos, true, 0, scale);
    enemy.remove();
  }
}

export function addHeroModel(drawNode: Node, row: EnemyModuleData): void {
  const model = VeskAssetManager.getAndCreatePf(AD.Path.PrefabHeroModule + row.model, drawNode);
  if (!model) return;
  // Hero models face right.
  model.scaleX = -SHADOW_SCALE;
  model.scaleY = SHADOW_SCALE;
  model.tint = SHADOW_TINT;
  model.getComponent(RoleAnim)?.initWeapon(row.wenpon, NO_HERO);
  const ownShadow = model.find('shadow');
  if (ownShadow) ownShadow.active = false;
}
