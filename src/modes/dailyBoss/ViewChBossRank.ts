import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Label, Node } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { createPart } from '../../screens/kit/parts.ts';
import type { List } from '../../screens/lists/List.tsx';
import { ViewLayers } from '../../screens/top/ViewLayers.ts';
import type { CptChBossRank } from './CptChBossRank.ts';

/** Today's boss ranking with the player's own row: a page of the rank screen. */
export class ViewChBossRank extends GameScreen {
  protected override readonly view = GD.View.ViewChBossRank;

  list!: List<CptChBossRank>;
  empty!: Node;
  emptyText!: Label;
  ownPlace!: Node;

  protected override start(): void {
    ServerTool.getChallengeRank((entries) => {
      if (!this.isValid) return;
      this.list.show(entries, (row, entry) => row.init(entry));
      this.empty.active = entries.length === 0;
      if (entries === ServerTool.MISSING_RANKING) this.emptyText.text = DictManager.getString('toast_request_fail');
    });
    const ownRow = createPart(this.list.row, this.ownPlace);
    ownRow.clear();
    ServerTool.getUserChallengeRank((entry) => {
      if (this.isValid) ownRow.init(entry);
    });
  }

  onTipBtnClicked(): void {
    const release = ViewLayers.holdInputAndWait();
    ServerTool.getChallengeInfo((info) => {
      release();
      if (!this.isValid) return;
      if (info) GViewTop.loadView(AD.CptName.ViewChBossRankTip, null, (table) => table.initView(info.awards));
      else GViewTop.showDictToast('toast_request_fail');
    });
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChBossRank: ViewChBossRank;
  }
}
