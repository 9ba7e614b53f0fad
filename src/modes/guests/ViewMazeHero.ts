import { GD } from '../../base/define/GD.ts';
import { HeroKind } from '../../battle/director/HeroKind.ts';
import { wornWeapon } from '../../battle/heroes/weapons.ts';
import { game } from '../../battle/running.ts';
import type { Node } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import type { CptMazeHero } from './CptMazeHero.ts';

/** The choice of one more hero when a guard run gains a level. It closes only by a pick. */
export class ViewMazeHero extends GameScreen {
  protected override readonly view = GD.View.ViewMazeHero;

  card!: Part<CptMazeHero>;
  cards!: Node;

  initView(heroIds: readonly number[]): void {
    // The run may end in the moment between the level and the pause.
    this.subscribe(GD.OnMessage.ExitMaze, () => this.node.destroy());
    showParts(this.card, this.cards, heroIds, (card, heroId) => {
      card.initCptMazeHero(heroId);
      card.onPick = () => this.onClickHero(heroId);
    });
  }

  onClickHero(heroId: number): void {
    if (!this.isValid) return;
    game.addHero(heroId, HeroKind.Temporary).initWeapon(wornWeapon(heroId));
    game.curMap.reduceGuardHero(heroId);
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewMazeHero: ViewMazeHero;
  }
}
