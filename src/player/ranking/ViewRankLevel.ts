import { resetOnRestart } from '../../engine/index.ts';
import type { RankEntry, RankList } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { CptRank } from './CptRank.ts';
import { RankPage } from './RankPage.ts';

/** Ranks players by the sum of their highest difficulties in all worlds. */
export class ViewRankLevel extends RankPage<'level'> {
  static rankData: RankList<'level'> | null = null;

  protected readonly cache = ViewRankLevel;
  protected readonly fetch = ServerTool.getRankLevel;

  static clearData(): void {
    ViewRankLevel.rankData = null;
  }

  protected override start(): void {
    this.initRankLevel();
  }

  initRankLevel(force = false): void {
    this.showList(force);
  }

  protected fill(row: CptRank, entry: RankEntry<'level'>): void {
    row.initLevel(entry);
  }

  protected catchUp(own: RankEntry<'level'> | null): void {
    const level = GRecord.getDiffTotal();
    if (!own || level > Math.max(0, own.level)) ServerTool.submitLevel(level);
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewRankLevel: ViewRankLevel;
  }
}
