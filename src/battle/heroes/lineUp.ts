import type { HeroData } from '../../base/tables/heroes.ts';
import { Node } from '../../engine/index.ts';
import type { RoleAnim } from './RoleAnim.ts';
import { showHero } from './showHero.ts';

interface Line {
  /** Between the first and the last hero, at most. */
  width: number;
  /** Between two neighbours, at most. */
  pitch: number;
}

/** Shows heroes side by side, centred on the parent. A crowd stands in two rows, and a little smaller. */
export function lineUp(parent: Node, heroes: readonly HeroData[], line: Line): (RoleAnim | null)[] {
  const pitch = Math.min(line.pitch, line.width / Math.max(1, heroes.length - 1));
  parent.destroyChildren();
  return heroes.map((hero, index) => {
    const place = parent.addChild(new Node('hero'));
    const isBehind = pitch < line.pitch * 0.75 && index % 2 === 1;
    place.x = pitch * (index - (heroes.length - 1) / 2);
    place.y = isBehind ? 38 : 0;
    place.zIndex = isBehind ? 0 : 1;
    place.scale = pitch < line.pitch ? 0.82 : 1;
    return showHero(place, hero);
  });
}
