import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import {
  AssetType,
  instantiate,
  isValid,
  type Node,
  type Point,
  type Prefab,
  resetOnRestart,
} from '../../engine/index.ts';
import { GMotionStreak } from '../particles/GMotionStreak.ts';
import { ShadowEffect } from '../particles/ShadowEffect.ts';

/** Hit effects are the most frequent: some are made in advance, and none shows while effects are off. */
const HIT_PREFIX = 'eft_hit_';
const HIT_KINDS = 4;
const HITS_IN_ADVANCE = 10;

/** Shows the short-lived effects of a fight by name, and keeps their nodes in a pool. */
export class EffectManager extends GameComponent {
  /** The player's setting. */
  static effSwitch = true;
  /** Idle nodes by effect name. */
  private static pool = new Map<string, Node[]>();

  commonEff!: Node;
  additiveEff!: Node;

  /** Counts map changes, so that an effect that loads too late is not shown on the next map. */
  private mapCount = 0;

  /** An active node of the effect, without a parent; null when its prefab cannot be loaded. */
  static getFromPool(name: string): Promise<Node | null> {
    return new Promise((resolve) => EffectManager.take(name, resolve, () => resolve(null)));
  }

  /** `getFromPool` that answers inside the call when the prefab is loaded. */
  static take(name: string, done: (node: Node) => void, fail?: () => void): void {
    const idle = EffectManager.takeIdle(name);
    if (idle) done(idle);
    else loadEffect(name, (prefab) => done(instantiate(prefab)), fail);
  }

  /** The same for an effect whose prefab is at hand. */
  static takeInstance(prefab: Prefab): Node {
    return EffectManager.takeIdle(prefab.name) ?? instantiate(prefab);
  }

  /** Takes the node from its parent; an owner that kept it can tell by that. */
  static putToPool(name: string, node: Node): void {
    node.active = false;
    node.removeFromParent();
    node.angle = 0;
    node.scale = 1;
    const stack = EffectManager.pool.get(name);
    if (!stack) EffectManager.pool.set(name, [node]);
    else if (!stack.includes(node)) stack.push(node);
  }

  /** Destroys all idle nodes. */
  static clearMap(): void {
    for (const stack of EffectManager.pool.values()) for (const node of stack) node.destroy();
    EffectManager.pool.clear();
  }

  /** Takes ribbons and afterimages off a new effect, bullet or drop while effects are off. */
  static stripTrails(node: Node): void {
    if (EffectManager.effSwitch) return;
    for (const streak of node.getComponentsInChildren(GMotionStreak)) streak.destroy();
    for (const shadow of node.getComponentsInChildren(ShadowEffect)) shadow.destroy();
  }

  private static takeIdle(name: string): Node | null {
    const stack = EffectManager.pool.get(name);
    while (stack?.length) {
      const node = stack.pop();
      if (!isValid(node)) continue;
      node.active = true;
      return node;
    }
    return null;
  }

  addEffect(name: string, position?: Point | null, isCommon = false, angle = 0, scale: number | Point = 1): void {
    if (!EffectManager.effSwitch && name.startsWith(HIT_PREFIX)) return;
    const { mapCount } = this;
    // The sender may move its point before the prefab has loaded.
    const x = position?.x;
    const y = position?.y;
    EffectManager.take(name, (node) => {
      if (!this.isValid || mapCount !== this.mapCount) {
        node.destroy();
        return;
      }
      EffectManager.stripTrails(node);
      node.setPosition(x ?? node.x, y ?? node.y);
      node.angle = angle;
      node.scaleX = typeof scale === 'number' ? scale : scale.x;
      node.scaleY = typeof scale === 'number' ? scale : scale.y;
      node.parent = isCommon ? this.commonEff : this.additiveEff;
    });
  }

  protected override onLoad(): void {
    this.subscribe(GD.OnMessage.AddGameEffect, this.addEffect);
    this.subscribe(GD.OnMessage.MapChange, () => this.mapCount++);
    this.initEffectToPool();
  }

  protected override onDestroy(): void {
    EffectManager.clearMap();
  }

  private initEffectToPool(): void {
    for (let kind = 0; kind < HIT_KINDS; kind++) {
      loadEffect(HIT_PREFIX + kind, (prefab) => {
        for (let i = 0; i < HITS_IN_ADVANCE && this.isValid; i++)
          EffectManager.putToPool(prefab.name, instantiate(prefab));
      });
    }
  }

  static {
    resetOnRestart(this);
  }
}

function loadEffect(name: string, done: (prefab: Prefab) => void, fail?: () => void): void {
  CCTools.loadRes(AD.BundleName.Game, AD.Path.PrefabGameEft + name, AssetType.Prefab, done, fail);
}

declare module '../../base/events/GameEvents.ts' {
  interface GameEvents {
    [GD.OnMessage.AddGameEffect]: [
      name: string,
      position?: Point | null,
      isCommon?: boolean,
      angle?: number,
      scale?: number | Point,
    ];
  }
}
