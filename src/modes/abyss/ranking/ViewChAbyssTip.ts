import { GD } from '../../../base/define/GD.ts';
import { rowsOf } from '../../../record/rowsOf.ts';
import { GameScreen } from '../../../screens/GameScreen.ts';
import type { List } from '../../../screens/lists/List.tsx';
import type { CptChAbyssReward } from './CptChAbyssReward.ts';

/** What the places of the Deep's ranking get at the end of the week. */
export class ViewChAbyssTip extends GameScreen {
  protected override readonly view = GD.View.ViewChAbyssTip;

  list!: List<CptChAbyssReward>;

  protected override get resBar(): readonly number[] {
    return [];
  }

  protected override start(): void {
    this.list.show(rowsOf('AbyssRankReward'), (row, range) => row.setCpt(range));
  }
}

declare module '../../../base/assets/Components.ts' {
  interface Components {
    ViewChAbyssTip: ViewChAbyssTip;
  }
}
