import type { EffectName } from '../../../content/art/looks/names.ts';
import { EffectManager } from '../../battle/effects/EffectManager.ts';
import type { Node } from '../../engine/index.ts';

/** Plays one of the battle's pooled effects on a node of a screen. */
export function showEffect(name: EffectName, parent: Node, y = 0): void {
  EffectManager.take(name, (effect) => {
    if (!parent.isValid) {
      EffectManager.putToPool(name, effect);
      return;
    }
    effect.setPosition(0, y);
    effect.parent = parent;
  });
}
