import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { TabBar } from '../../screens/kit/index.ts';
import { askForUserInfo } from './askForUserInfo.ts';
import { ViewRankLevel } from './ViewRankLevel.ts';
import { ViewRankPower } from './ViewRankPower.ts';

const { CptName } = AD;

/** By `GD.RankType`. */
const PAGES = [CptName.ViewRankPower, CptName.ViewRankLevel, CptName.ViewChAbyssRank, CptName.ViewChBossRank];

const hasReached = (mode: GD.ChallengeType) => GRecord.getUserLv() >= (DBManager.getChallengeData(mode)?.level ?? 0);

/** The four rankings on tabs. Each opening fetches its lists anew. */
export class ViewRank extends GameScreen {
  protected override readonly view = GD.View.ViewRank;

  tabs!: TabBar;
  content!: Node;

  init(type: GD.RankType): void {
    ViewRankPower.clearData();
    ViewRankLevel.clearData();
    this.tabs.showOnly([true, true, hasReached(GD.ChallengeType.Abyss), hasReached(GD.ChallengeType.Boss)]);
    // A tap on the open tab asks again for a list that did not arrive.
    this.tabs.repeats = true;
    askForUserInfo(this.node, () => {
      this.tabs.onSelect = (index) => this.openView(index);
      this.openView(type);
    });
  }

  private openView(type: number): void {
    if (!this.isValid) return;
    this.tabs.selected = type;
    this.content.destroyChildren();
    GViewTop.loadView(PAGES[type], this.content);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewRank: ViewRank;
  }
}
