import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { EditBox } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { visibleName } from '../../online/server/visibleName.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';

const PRICE = { type: GD.ResType.Item, id: GD.ItemId.Diamond, count: 50 };

/** Changes the player's name. The diamonds are taken only when the server has accepted it. */
export class ViewChangeName extends GameScreen {
  field!: EditBox;
  price!: CptCost;

  protected override start(): void {
    this.field.placeholder = DictManager.getString('lb_change_name_placeholder');
    this.price.cost = [PRICE];
  }

  onClickRename(): void {
    const name = visibleName(this.field.text.trim());
    if (name === '') return;
    if (name === ServerTool.nickname) this.node.destroy();
    else if (ServerTool.offline) GViewTop.showDictToast('toast_needs_server');
    else if (GRecord.getResItemCount(PRICE.id) < PRICE.count) GViewTop.itemNotEnough(PRICE.id);
    else this.rename(name);
  }

  private rename(name: string): void {
    const endWaiting = GViewTop.holdInputAndWait();
    ServerTool.updateUserInfo(name, ServerTool.avatar, (isAccepted) => {
      endWaiting();
      GViewTop.showDictToast(isAccepted ? 'toast_name_changed' : 'toast_name_failed');
      if (!isAccepted) return;
      GRecord.savingOnce(() => GRecord.reduceResItem(PRICE.id, PRICE.count));
      this.node.destroy();
    });
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChangeName: ViewChangeName;
  }
}
