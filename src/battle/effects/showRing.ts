import { isValid, type Point } from '../../engine/index.ts';
import { game } from '../running.ts';
import { EffectManager } from './EffectManager.ts';

/** Shows a circle on the ground for a moment. */
export function showRing(middle: Point, radius: number): void {
  const map = game.curMap;
  EffectManager.take('eft_area_base', (ring) => {
    ring.position = middle;
    ring.setSize(2 * radius, 2 * radius);
    if (isValid(map)) map.addShadow(ring);
    else ring.destroy();
  });
}
