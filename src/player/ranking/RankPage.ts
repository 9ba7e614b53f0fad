import { Component, type Node } from '../../engine/index.ts';
import type { RankEntry, RankList } from '../../online/server/protocol.ts';
import { type Part, showParts } from '../../screens/kit/index.ts';
import type { List } from '../../screens/lists/List.tsx';
import type { CptRank } from './CptRank.ts';

/** Base class of the power and the level page: the server's list, and the player's own row below it. */
export abstract class RankPage<Value extends 'power' | 'level'> extends Component {
  list!: List<CptRank>;
  ownRow!: Node;
  rowPart!: Part<CptRank>;
  nobody!: Node;
  noConnection!: Node;

  /** Where the list is kept while other pages are shown. */
  protected abstract readonly cache: { rankData: RankList<Value> | null };

  protected abstract fetch(done: (list: RankList<Value> | null) => void): void;

  protected abstract fill(row: CptRank, entry: RankEntry<Value>): void;

  /** Submits the player's score if the server's is missing or behind. */
  protected abstract catchUp(own: RankEntry<Value> | null): void;

  /** Shows the kept list, or fetches it first if there is none or `force` is set. */
  protected showList(force: boolean): void {
    if (this.cache.rankData && !force) {
      this.refresh();
      return;
    }
    this.fetch((list) => {
      if (list) this.cache.rankData = { ...list, ranks: list.ranks.filter(Boolean) };
      if (this.isValid) this.refresh();
      if (list) this.catchUp(list.my);
    });
  }

  refresh(): void {
    const { rankData } = this.cache;
    const { ranks = [], my } = rankData ?? {};
    this.list.show(ranks, (row, entry) => this.fill(row, entry));
    showParts(this.rowPart, this.ownRow, my ? [my] : [], (row, entry) => this.fill(row, entry));
    this.nobody.active = rankData?.ranks.length === 0;
    this.noConnection.active = !rankData;
  }
}
