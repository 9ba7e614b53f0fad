import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { Component, type Label, type Node, tween } from '../../engine/index.ts';
import type { RankEntry } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { WHITE, writeOneLine } from '../../screens/kit/index.ts';
import { playerName, type RankLine } from '../../screens/ranking/RankLine.ts';

/** Diamonds for each like that the server counts. */
const LIKE_REWARD = 10;
const BLACK = 0x000000;

/** A row of the power or the level ranking, with its like button. */
export class CptRank extends Component {
  line!: RankLine;
  score!: Label;
  powerIcon!: Node;
  levelIcon!: Node;
  heart!: Node;
  likes!: Label;

  private entry: RankEntry<'power'> | RankEntry<'level'> | null = null;

  initPower(entry: RankEntry<'power'>): void {
    this.show(entry, entry.power, this.powerIcon);
  }

  initLevel(entry: RankEntry<'level'>): void {
    this.show(entry, entry.level, this.levelIcon);
    writeOneLine(this.line.playerName, `ID ${playerName(entry)}`);
  }

  private show(entry: RankEntry<'power'> | RankEntry<'level'>, score: number, shownIcon: Node): void {
    this.entry = entry;
    this.node.name = `player${entry.uid}`;
    this.line.show(entry.rank, entry);
    this.score.text = JSTools.numWithComma(score);
    for (const icon of [this.powerIcon, this.levelIcon]) icon.active = icon === shownIcon;
    this.showLikes(entry.likes);
  }

  private showLikes(likes: number): void {
    this.likes.text = String(likes);
    this.heart.tint = likes > 0 ? WHITE : BLACK;
  }

  onLikeClicked(): void {
    const { entry } = this;
    const place = this.heart.worldPosition;
    if (!entry) return;
    ServerTool.addLike(entry.uid, (isCounted) => {
      if (!isCounted) return;
      entry.likes++;
      GViewTop.showDictToast('toast_like_success');
      GRecord.addResByParam(GD.ResType.Item, GD.ItemId.Diamond, LIKE_REWARD, { toast: false });
      GConfig.emitEvent(GD.OnMessage.AddTopItemAnim, GD.ItemId.Diamond, LIKE_REWARD, place);
      // By now the row may be gone, or show another player.
      if (!this.isValid || this.entry !== entry) return;
      this.showLikes(entry.likes);
      tween(this.heart).to(0.1, { scale: 1.5 }).to(0.2, { scale: 1 }).start();
    });
  }
}
