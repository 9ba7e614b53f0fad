import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { log } from '../../base/utils/log.ts';
import { Animation, CLIP_FINISHED, type Node, resetOnRestart, type Sprite, tween } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { playFightSound } from '../effects/playFightSound.ts';
import { raised } from '../fighters/geometry.ts';
import { HeroAnim } from '../heroes/HeroAnim.ts';
import { visualRandom } from '../particles/visualRandom.ts';
import { game } from '../running.ts';
import { DropManager } from './DropManager.ts';

export const CollectionAnim = { IDLE: 'idle', HURT: 'hurt', DEATH: 'death' } as const;

/** The column `anim` of things that are chopped; all others are mined. */
const CHOPPED = 1;
const GROW_SECONDS = 0.5;

/** An effect and how high above the ground it shows. */
type Burst = readonly [effect: string, height: number];

/** A tree or an ore that heroes harvest. It drops its table when it falls and grows back after a while. */
export class Collection extends GameComponent {
  /** By map and slot, the second of the server's clock at which it grows back. It is not saved. */
  private static respawns = new Map<number, number[]>();

  /** All that grows back; the stump or rubble is not part of it. */
  growth!: Node;
  /** The map replaces it by the one of its world. */
  picture!: Sprite;
  /** What flies off at each blow. */
  chips: readonly Burst[] = [];
  deathSound = '';

  id = -1;
  /** The map sets these two before `init`. */
  mapId = -1;
  mapIdx = -1;
  hpMax = 1;
  hp = 0;
  /** Seconds until it has grown back; 0 while it stands. */
  curCD = 0;
  resetTime = 0;
  dropId = -1;
  /** The clip that heroes play to harvest it. */
  collectAnim: typeof HeroAnim.COLLECT1 | typeof HeroAnim.COLLECT2 = HeroAnim.COLLECT1;

  private anim: Animation | null = null;

  /** Everything on every map stands again. */
  static clearRefresh(): void {
    Collection.respawns.clear();
  }

  init(id: number): void {
    this.id = id;
    this.anim = this.getComponent(Animation);
    const row = DBManager.getCollectionData(id);
    if (!row) {
      log(`can not found collection data ${id}`);
      return;
    }
    this.resetTime = row.resetTime;
    this.hpMax = row.hp;
    this.dropId = row.dropId + GRecord.getDifficulty();
    this.collectAnim = row.anim === CHOPPED ? HeroAnim.COLLECT1 : HeroAnim.COLLECT2;
    this.node.zIndex = -this.node.y;
    const wait = (Collection.respawns.get(this.mapId)?.[this.mapIdx] ?? 0) - ServerTool.timestamp / 1000;
    // A far longer one comes from a clock that was ahead.
    this.curCD = wait < 2 * this.resetTime ? Math.max(0, wait) : 0;
    this.hp = this.curCD > 0 ? 0 : this.hpMax;
    // One that fell earlier must not fall again, and a grove must not sway in step.
    if (this.isAlive()) this.play(CollectionAnim.IDLE, visualRandom());
    else this.play(CollectionAnim.DEATH, 1);
  }

  isAlive(): boolean {
    return this.hp > 0;
  }

  reduceHp(damage: number): void {
    if (!this.isAlive()) return;
    this.hp -= damage;
    for (const [effect, height] of this.chips) {
      GConfig.emitEvent(GD.OnMessage.AddGameEffect, effect, raised(this.node, height), true);
    }
    if (this.isAlive()) this.play(CollectionAnim.HURT);
    else this.fall();
  }

  runCD(seconds: number): void {
    if (this.curCD <= 0) return;
    this.curCD = Math.max(0, this.curCD - seconds);
    if (this.curCD > 0) return;
    this.hp = this.hpMax;
    this.play(CollectionAnim.IDLE);
    this.growth.scale = 0;
    tween(this.growth).to(GROW_SECONDS, { scale: 1 }, 'backOut').start();
  }

  protected override onLoad(): void {
    this.node.on(CLIP_FINISHED, this.onClipFinished, this);
  }

  protected override update(seconds: number): void {
    if (!game.isPause) this.runCD(seconds);
  }

  private fall(): void {
    this.play(CollectionAnim.DEATH);
    playFightSound(this.deathSound);
    this.curCD = this.resetTime;
    DropManager.drop(this.dropId, this.node);
    const stamps = Collection.respawns.get(this.mapId) ?? [];
    stamps[this.mapIdx] = Math.floor(ServerTool.timestamp / 1000) + this.resetTime;
    Collection.respawns.set(this.mapId, stamps);
    if (this.collectAnim === HeroAnim.COLLECT1) GRecord.addTotalWood();
    else GRecord.addTotalMine();
    GRecord.countTask(GD.TaskId.CollectRes);
  }

  private onClipFinished(): void {
    if (this.isAlive()) this.play(CollectionAnim.IDLE);
  }

  /** `progress` is the share of the clip that is skipped. */
  private play(clip: string, progress = 0): void {
    this.anim?.play(clip, clip === CollectionAnim.IDLE, progress * this.anim.clips[clip].seconds);
  }

  static {
    resetOnRestart(this);
  }
}
