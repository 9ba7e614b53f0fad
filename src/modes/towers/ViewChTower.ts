import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { ChTowerData } from '../../base/tables/challenges.ts';
import { game } from '../../battle/running.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import { pickTeam } from '../common/modeRoad.ts';
import type { CptChTowerItem } from './CptChTowerItem.ts';
import { floorsAround, hasAllTowers } from './floors.ts';

/** The floors of a tower around the next one. Each tower is climbed by the team with its number. */
export class ViewChTower extends GameScreen {
  protected override readonly view = GD.View.ViewChTower;

  card!: Part<CptChTowerItem>;
  cards!: Node;
  towerName!: Label;

  initChTower(id: number): void {
    const centre = DBManager.getChTowerData(id);
    if (!centre) return;
    this.towerName.text = DictManager.getString(DBManager.getChTowerTypeData(centre.type)?.name ?? '');
    showParts(this.card, this.cards, floorsAround(centre), (card, floor) => {
      card.initChTowerData(floor.id);
      card.onPick = () => this.climb(floor);
    });
  }

  private climb({ id, type, mazeId }: ChTowerData): void {
    const context = { curChallenge: GD.ChallengeType.Tower, curChTower: type, curChId: id, curTeam: type };
    pickTeam(this, type, () => game.enterMazeMap(mazeId, context));
  }

  protected override onBack(): void {
    GViewTop.loadView(hasAllTowers() ? AD.CptName.ViewChTowerType : AD.CptName.ViewChallenge);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChTower: ViewChTower;
  }
}
