import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { isValid, type Node, type Point, resetOnRestart } from '../../engine/index.ts';
import { HitNum } from './HitNum.ts';

const PREFAB = `${AD.Path.PrefabGameUI}hit_num`;

/** Where the text stands beside its fighter's centre: above the face, and fanned out when several start together. */
const LANES: readonly Point[] = [
  { x: 0, y: 18 },
  { x: 48, y: 40 },
  { x: -48, y: 40 },
  { x: 0, y: 64 },
  { x: 64, y: 6 },
  { x: -64, y: 6 },
];
/** Texts closer than this, which rise at about the same time, cover each other. */
const NEAR = { x: 56, y: 22, seconds: 0.35 };

/** More numbers than this cannot be read and would bury the fighters. Critical hits and gains still get one. */
const MAX_NUMBERS = 12;

/** The size of the type: it shrinks as the screen fills with numbers. */
const numberSize = (showing: number): number => Math.max(22, Math.min(32, 36 - showing));

/** Shows the floating numbers of a fight, and keeps their nodes in a pool. */
export class HitNumManager extends GameComponent {
  /** The player's setting. */
  static hitNumSwitch = true;
  /** The parent of all numbers that show. */
  static mgrNode: Node | null = null;
  private static pool: Node[] = [];
  /** Oldest first. */
  private static showing: HitNum[] = [];

  /** Returns the number's node, whose `HitNum` can change the text while it shows; null when it gets none. */
  static addHitNum(text: string | number, position: Point, color?: number | null, isCritical = false): Node | null {
    const { mgrNode, showing } = HitNumManager;
    if (!HitNumManager.hitNumSwitch || !isValid(mgrNode)) return null;
    if (showing.length >= MAX_NUMBERS && !isCritical && color !== GD.Color.GoldenChar) return null;
    const number = HitNumManager.getFromPool()?.getComponent(HitNum);
    if (!number) return null;
    number.arrange(HitNumManager.laneAt(position), numberSize(showing.length), isCritical);
    number.show(text, position, color ?? GD.Color.WhiteChar);
    showing.push(number);
    return mgrNode.addChild(number.node);
  }

  static getFromPool(): Node | null {
    return HitNumManager.pool.pop() ?? VeskAssetManager.getAndCreatePf(PREFAB);
  }

  static putToPool(node: Node): void {
    node.removeFromParent();
    HitNumManager.pool.push(node);
  }

  static clearPool(): void {
    for (const node of HitNumManager.pool.splice(0)) node.destroy();
  }

  /** The first of the lanes in which a new number covers the fewest others. */
  private static laneAt({ x, y }: Point): Point {
    let best = LANES[0];
    let fewest = Number.POSITIVE_INFINITY;
    for (const lane of LANES) {
      let covered = 0;
      for (const { age, node, startY, digits } of HitNumManager.showing) {
        const dx = node.x + digits.node.x - x - lane.x;
        const dy = startY + digits.node.y - y - lane.y;
        if (age < NEAR.seconds && Math.abs(dx) < NEAR.x && Math.abs(dy) < NEAR.y) covered++;
      }
      if (covered === 0) return lane;
      if (covered >= fewest) continue;
      fewest = covered;
      best = lane;
    }
    return best;
  }

  protected override onLoad(): void {
    HitNumManager.mgrNode = this.node;
    this.subscribe(GD.OnMessage.HitNum, HitNumManager.addHitNum);
  }

  protected override update(seconds: number): void {
    const { showing } = HitNumManager;
    let kept = 0;
    for (const number of showing) {
      if (number.advance(seconds)) showing[kept++] = number;
      else HitNumManager.putToPool(number.node);
    }
    showing.length = kept;
  }

  protected override onDestroy(): void {
    HitNumManager.clearPool();
    HitNumManager.showing.length = 0;
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/events/GameEvents.ts' {
  interface GameEvents {
    [GD.OnMessage.HitNum]: [text: string | number, position: Point, color?: number | null, isCritical?: boolean];
  }
}
