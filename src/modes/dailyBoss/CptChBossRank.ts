import { AD } from '../../base/define/AD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { Component, type Label } from '../../engine/index.ts';
import type { ChallengeRankEntry } from '../../online/server/protocol.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { RankLine } from '../../screens/ranking/RankLine.ts';

/** A row of the boss ranking. A tap shows the player's team. */
export class CptChBossRank extends Component {
  line!: RankLine;
  damage!: Label;

  private entry: ChallengeRankEntry | null = null;

  init(entry: ChallengeRankEntry | null): void {
    if (!entry) return;
    this.entry = entry;
    this.line.show(entry.rankScore, entry);
    this.damage.text = JSTools.numWithComma(entry.score);
  }

  clear(): void {
    this.entry = null;
    this.line.clear();
    this.damage.text = '';
  }

  onCptClicked(): void {
    const { entry } = this;
    if (entry) GViewTop.loadView(AD.CptName.ViewChBossRankInfo, null, (view) => view.initView(entry));
  }
}
