import { DictManager } from '../../../base/data/DictManager.ts';
import { AD } from '../../../base/define/AD.ts';
import { GD } from '../../../base/define/GD.ts';
import type { Label, Node } from '../../../engine/index.ts';
import type { ChallengeRankEntry } from '../../../online/server/protocol.ts';
import { ServerTool } from '../../../online/server/ServerTool.ts';
import { GameScreen } from '../../../screens/GameScreen.ts';
import { GViewTop } from '../../../screens/GViewTop.ts';
import { createPart, type Part } from '../../../screens/kit/parts.ts';
import type { TabBar } from '../../../screens/kit/TabBar.ts';
import type { List } from '../../../screens/lists/List.tsx';
import { submitMissedFloor } from '../../common/rankedResults.ts';
import type { CptChAbyssRank } from './CptChAbyssRank.ts';

/** The page of the ranking screen for the Deep: this week, last week and the player's own place. */
export class ViewChAbyssRank extends GameScreen {
  protected override readonly view = GD.View.ViewChAbyssRank;

  tabs!: TabBar;
  list!: List<CptChAbyssRank>;
  row!: Part<CptChAbyssRank>;
  ownPlace!: Node;
  empty!: Node;
  emptyText!: Label;

  /** The lists by tab; null while the server is being asked, missing if it did not answer. */
  private readonly weeks = new Map<number, readonly ChallengeRankEntry[] | null>();
  private myRank!: CptChAbyssRank;

  protected override start(): void {
    this.tabs.onSelect = (tab) => this.onClickTab(tab);
    this.tabs.repeats = true;
    this.myRank = createPart(this.row, this.ownPlace);
    this.myRank.clear();
    this.onClickTab(0);
  }

  private onClickTab(tab: number): void {
    if (!this.weeks.has(tab)) {
      this.weeks.set(tab, null);
      const request = tab === 0 ? ServerTool.getRankScore : ServerTool.getRankLast;
      request((entries) => {
        if (entries === ServerTool.MISSING_RANKING) this.weeks.delete(tab);
        else this.weeks.set(tab, entries);
        if (this.isValid) this.showList();
      });
      if (tab === 0) this.fetchOwnPlace();
    }
    this.showList();
    this.list.scrollTo(0);
  }

  /** It belongs to the list of this week. */
  private fetchOwnPlace(): void {
    ServerTool.getUserRank((entry) => {
      if (!entry) return;
      if (this.isValid) this.myRank.init(entry);
      submitMissedFloor(entry);
    });
  }

  private showList(): void {
    const entries = this.weeks.get(this.tabs.selected);
    this.list.show(entries ?? [], (row, entry) => row.init(entry));
    this.empty.active = !entries?.length;
    this.emptyText.text = DictManager.getString(emptyKey(entries));
  }

  onTipBtnClicked(): void {
    GViewTop.loadView(AD.CptName.ViewChAbyssTip);
  }
}

function emptyKey(entries?: readonly ChallengeRankEntry[] | null): string {
  if (entries === null) return 'lb_abyss_rank_wait';
  return entries ? 'lb_abyss_rank_empty' : 'toast_request_fail';
}

declare module '../../../base/assets/Components.ts' {
  interface Components {
    ViewChAbyssRank: ViewChAbyssRank;
  }
}
