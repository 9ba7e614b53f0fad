import { DictManager } from '../../../base/data/DictManager.ts';
import { JSTools } from '../../../base/utils/JSTools.ts';
import { Component, type Label } from '../../../engine/index.ts';
import type { ChallengeRankEntry } from '../../../online/server/protocol.ts';
import type { RankLine } from '../../../screens/ranking/RankLine.ts';

/** The server keeps the time as a negative score, so that a higher one is better. */
const clearTimeOf = ({ score2 = 0 }: ChallengeRankEntry): number => Math.abs(score2);

/** A player in the ranking of the Deep, with the deepest floor and the time that it took. */
export class CptChAbyssRank extends Component {
  line!: RankLine;
  floor!: Label;
  time!: Label;

  init(entry: ChallengeRankEntry): void {
    this.line.show(entry.rankScore, entry);
    this.floor.text = DictManager.getFormatString('lb_ch_ab_floor', entry.score);
    this.time.text = JSTools.secondToMC(clearTimeOf(entry));
  }

  clear(): void {
    this.line.clear();
    this.floor.text = '';
    this.time.text = '';
  }
}
