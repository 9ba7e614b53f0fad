import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { Component, Node } from '../../engine/index.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { showHero } from './showHero.ts';

/** Shows the first heroes of the player's team side by side, centred on its node. */
export class TeamFigures extends Component {
  clip: string = GD.RoleAnimName.Idle;
  maxCount = 3;
  spacing = 125;

  protected override start(): void {
    const team = MainHeroManager.getSelectedHero().slice(0, this.maxCount);
    for (const [index, heroId] of team.entries()) {
      const row = DBManager.getHeroData(heroId);
      const place = this.node.addChild(new Node('hero'));
      place.x = (index - (team.length - 1) / 2) * this.spacing;
      if (row) showHero(place, row)?.play(this.clip, true);
    }
  }
}
