import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import { Component } from '../../engine/index.ts';

/** A hero who stands in a room as part of its scenery. */
export class Keeper extends Component {
  hero = 0;
  /** Seconds between two swings of its tool; 0 for one that only idles. */
  workSeconds = 0;

  protected override start(): void {
    const row = DBManager.getHeroData(this.hero);
    const model = row && showHero(this.node, row);
    if (model && this.workSeconds > 0) this.schedule(() => model.play(GD.RoleAnimName.Attack), this.workSeconds);
  }
}
