import { GD } from '../../base/define/GD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { CLIP_FINISHED, type Node } from '../../engine/index.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { RoleAnim } from './RoleAnim.ts';
import { wornWeapon } from './weapons.ts';

/**
 * Replaces the children of a screen's node by a living hero with the weapon that it wears. The hero idles, and goes
 * back to idling after any clip that is played once.
 */
export function showHero(parent: Node, hero: HeroData): RoleAnim | null {
  parent.destroyChildren();
  const model = MainHeroManager.createHeroMod(hero, parent, 'ui')?.getComponent(RoleAnim);
  if (!model) return null;
  const idle = () => model.play(GD.RoleAnimName.Idle, true);
  model.initWeapon(wornWeapon(hero.id), hero.id);
  model.node.on(CLIP_FINISHED, idle, model);
  idle();
  return model;
}
