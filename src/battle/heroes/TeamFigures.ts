import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { Component, type Node } from '../../engine/index.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { RoleAnim } from './RoleAnim.ts';
import { wornWeapon } from './weapons.ts';

/** Adds a hero's model with its weapon, looping a clip. */
export function showHero(parent: Node, heroId: number, clip: string = GD.RoleAnimName.Idle): Node | null {
  const row = DBManager.getHeroData(heroId);
  const model = row && MainHeroManager.createHeroMod(row, parent, 'ui', clip);
  model?.getComponent(RoleAnim)?.initWeapon(wornWeapon(heroId), heroId);
  return model;
}

/** Shows the first heroes of the player's team side by side, centred on its node. */
export class TeamFigures extends Component {
  clip: string = GD.RoleAnimName.Idle;
  maxCount = 3;
  spacing = 125;

  protected override start(): void {
    const team = MainHeroManager.getSelectedHero().slice(0, this.maxCount);
    for (const [index, heroId] of team.entries()) {
      const model = showHero(this.node, heroId, this.clip);
      if (model) model.x = (index - (team.length - 1) / 2) * this.spacing;
    }
  }
}
