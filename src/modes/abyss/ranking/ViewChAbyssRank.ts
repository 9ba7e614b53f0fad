import { DictManager } from '../../../base/data/DictManager.ts';
import { AD } from '../../../base/define/AD.ts';
import { GD } from '../../../base/define/GD.ts';
import type { Label, Node } from '../../../engine/index.ts';
import type { ChallengeRankEntry } from '../../../online/server/protocol.ts';
import { ServerTool } from '../../../online/server/ServerTool.ts';
import { GRecord } from '../../../record/GRecord.ts';
import { GameScreen } from '../../../screens/GameScreen.ts';
import { GViewTop } from '../../../screens/GViewTop.ts';
import { createPart, type Part } from '../../../screens/kit/parts.ts';
import type { TabBar } from '../../../screens/kit/TabBar.ts';
import type { List } from '../../../screens/lists/List.tsx';
import { type CptChAbyssRank, clearTimeOf } from './CptChAbyssRank.ts';

/** Submits a result that the server has missed. Without a time, the floor was not cleared in this week. */
function catchUp(entry: ChallengeRankEntry): void {
  // In the server's time zone the new week may have begun, while the record still has the result of the old one.
  if ((entry.monday ?? 0) > GRecord.getDateTag()) return;
  const [level, seconds] = [GRecord.getChAbyssLv(), GRecord.getChAbyssTime()];
  const isBetter = level > entry.score || (level === entry.score && seconds < clearTimeOf(entry));
  if (isBetter && seconds > 0) ServerTool.submitScore(level, -seconds, '');
}

/** The page of the ranking screen for the Deep: this week, last week and the player's own place. */
export class ViewChAbyssRank extends GameScreen {
  protected override readonly view = GD.View.ViewChAbyssRank;

  tabs!: TabBar;
  list!: List<CptChAbyssRank>;
  row!: Part<CptChAbyssRank>;
  ownPlace!: Node;
  empty!: Node;
  emptyText!: Label;

  /** The lists by tab; null while the server is being asked. */
  private readonly weeks = new Map<number, readonly ChallengeRankEntry[] | null>();

  protected override start(): void {
    this.tabs.onSelect = (tab) => this.onClickTab(tab);
    this.onClickTab(0);
    const myRank = createPart(this.row, this.ownPlace);
    myRank.clear();
    ServerTool.getUserRank((entry) => {
      if (!entry) return;
      if (this.isValid) myRank.init(entry);
      catchUp(entry);
    });
  }

  private onClickTab(tab: number): void {
    if (!this.weeks.has(tab)) {
      this.weeks.set(tab, null);
      const request = tab === 0 ? ServerTool.getRankScore : ServerTool.getRankLast;
      request((entries) => {
        this.weeks.set(tab, entries);
        if (this.isValid) this.showList();
      });
    }
    this.showList();
    this.list.scrollTo(0);
  }

  private showList(): void {
    const entries = this.weeks.get(this.tabs.selected);
    this.list.show(entries ?? [], (row, entry) => row.init(entry));
    this.empty.active = !entries?.length;
    this.emptyText.text = DictManager.getString(entries ? 'lb_abyss_rank_empty' : 'lb_abyss_rank_wait');
  }

  onTipBtnClicked(): void {
    GViewTop.loadView(AD.CptName.ViewChAbyssTip);
  }
}

declare module '../../../base/assets/Components.ts' {
  interface Components {
    ViewChAbyssRank: ViewChAbyssRank;
  }
}
