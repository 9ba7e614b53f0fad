import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { Component } from '../../engine/index.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { lineUp } from './lineUp.ts';

/** Shows the first heroes of the player's team side by side, centred on its node. */
export class TeamFigures extends Component {
  clip: string = GD.RoleAnimName.Idle;
  maxCount = 3;
  spacing = 125;
  /** Between the first and the last hero, at most. */
  width = Number.POSITIVE_INFINITY;

  protected override start(): void {
    const team = MainHeroManager.getSelectedHero().slice(0, this.maxCount);
    const heroes = team.map((id) => DBManager.getHeroData(id)).filter((hero) => hero !== null);
    for (const figure of lineUp(this.node, heroes, { width: this.width, pitch: this.spacing })) {
      figure?.play(this.clip, true);
    }
  }
}
