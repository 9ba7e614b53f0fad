import { isValid, type Node, type Point } from '../../engine/index.ts';
import { EffectManager } from '../effects/EffectManager.ts';

/** The pooled effects that travel with one fighter. Kept ones are reused by name; the others end by themselves. */
export class AttachedEffects {
  readonly kept = new Map<string, Node>();
  /** Names that should be showing. An effect that arrives after it was hidden is kept but stays off. */
  private readonly wanted = new Set<string>();

  constructor(private readonly holder: Node) {}

  /** A loaded effect appears inside this call. Resolves to null if it cannot be loaded or the fighter is gone. */
  show(name: string, keep: boolean, position?: Point): Promise<Node | null> {
    if (keep) this.wanted.add(name);
    return new Promise((resolve) => {
      const place = (effect: Node | null) => {
        if (effect && keep) effect.active = this.wanted.has(name);
        if (effect && position) effect.position = position;
        resolve(effect);
      };
      const kept = keep && this.find(name);
      if (kept) place(kept);
      else
        EffectManager.take(
          name,
          (effect) => place(this.attach(name, effect, keep)),
          () => resolve(null),
        );
    });
  }

  hide(name: string): void {
    this.wanted.delete(name);
    const effect = this.find(name);
    if (effect) effect.active = false;
  }

  /** The kept effect of that name. One that was destroyed or has returned to the pool is forgotten. */
  private find(name: string): Node | null {
    const effect = this.kept.get(name);
    if (isValid(effect) && effect.parent === this.holder) return effect;
    this.kept.delete(name);
    return null;
  }

  private attach(name: string, effect: Node, keep: boolean): Node | null {
    const arrivedEarlier = keep ? this.find(name) : null;
    if (arrivedEarlier || !this.holder.isValid) {
      EffectManager.putToPool(name, effect);
      return arrivedEarlier;
    }
    if (keep) this.kept.set(name, effect);
    EffectManager.stripTrails(effect);
    return this.holder.addChild(effect);
  }
}
