import { resetOnRestart } from '../../engine/index.ts';
import type { RankEntry, RankList } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { CptRank } from './CptRank.ts';
import { RankPage } from './RankPage.ts';

/** Ranks players by the highest power that their team ever had. */
export class ViewRankPower extends RankPage<'power'> {
  static rankData: RankList<'power'> | null = null;

  protected readonly cache = ViewRankPower;
  protected readonly fetch = ServerTool.getRankPower;

  static clearData(): void {
    ViewRankPower.rankData = null;
  }

  protected override start(): void {
    this.initRankPower();
  }

  initRankPower(force = false): void {
    this.showList(force);
  }

  protected fill(row: CptRank, entry: RankEntry<'power'>): void {
    row.initPower(entry);
  }

  protected catchUp(own: RankEntry<'power'> | null): void {
    const power = GRecord.getPowerMax();
    if (!own || power > own.power) ServerTool.submitPower(power);
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewRankPower: ViewRankPower;
  }
}
