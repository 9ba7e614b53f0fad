import { DBManager } from '../../base/data/DBManager.ts';
import type { RoleAnim } from '../../battle/heroes/RoleAnim.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import { Component } from '../../engine/index.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';

/** A member of the team who stands in the scene of a screen. Nobody stands there if the team is too small. */
export class Onlooker extends Component {
  /** The hero's place in the team. */
  place = 0;

  private anim: RoleAnim | null = null;

  protected override start(): void {
    const hero = DBManager.getHeroData(MainHeroManager.getSelectedHero()[this.place]);
    if (hero) this.anim = showHero(this.node, hero);
  }

  /** Plays a clip once. */
  act(clip: string): void {
    this.anim?.play(clip);
  }
}
