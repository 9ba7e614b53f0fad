import { GD } from '../../base/define/GD.ts';
import type { RankAward } from '../../online/server/protocol.ts';
import { previewRewards } from '../../online/server/rewards.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import type { List } from '../../screens/lists/List.tsx';
import type { CptChAbyssReward } from '../abyss/ranking/CptChAbyssReward.ts';

const [BOX_SCALE, BOX_SPACING] = [0.8, -10];

/** What each place of the boss ranking is paid, as the server says. */
export class ViewChBossRankTip extends GameScreen {
  protected override readonly view = GD.View.ViewChAbyssTip;

  list!: List<CptChAbyssReward>;

  protected override get resBar(): readonly number[] {
    return [];
  }

  initView(awards: readonly RankAward[]): void {
    this.list.show(awards, (row, { rankMin, rankMax, res }) =>
      row.setCpt({ min: rankMin, max: rankMax, resIResArray: previewRewards(res) }, BOX_SCALE, BOX_SPACING),
    );
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChBossRankTip: ViewChBossRankTip;
  }
}
