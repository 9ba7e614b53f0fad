import { DictManager } from '../../base/data/DictManager.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { Label, Node } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import type { CptStatistic } from './CptStatistic.ts';
import { listStatistics } from './statistics.ts';

/** The player's lifetime statistics, which some hosts can share. */
export class ViewStatistics extends GameScreen {
  uidLb!: Label;
  content!: Node;
  row!: Part<CptStatistic>;

  /** The lines as they are shared. */
  strArray: string[] = [];

  protected override onEnable(): void {
    this.refresh();
  }

  refresh(): void {
    const statistics = listStatistics();
    const { uid } = ServerTool;
    this.uidLb.text = uid < 0 ? DictManager.getString('lb_offline_player') : `UID:${uid}`;
    this.strArray = statistics.map(({ name, value }) => `${name}:${value}`);
    showParts(this.row, this.content, statistics, (row, statistic) => row.show(statistic));
  }

  /** The lines in a new random order. */
  getSortedStr(): string {
    return JSTools.randomArray(this.strArray).join('\n');
  }

  onForumBtnClicked(): void {
    VeskJsb.callFunction('shareToTapForum', this.getSortedStr());
  }

  onWeChatBtnClicked(): void {
    VeskJsb.callFunction('shareToWeChatMoment', this.getSortedStr());
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewStatistics: ViewStatistics;
  }
}
