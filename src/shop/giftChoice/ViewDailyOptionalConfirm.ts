import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Node } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';

/** Shows what the player has picked for a daily pack, and asks whether to take it. */
export class ViewDailyOptionalConfirm extends GameScreen {
  protected override readonly view = GD.View.ViewDailyOptionalConfirm;

  goods!: Node;

  private confirm: () => void = () => {};

  initView(picks: readonly ResInfo[], confirm: () => void): void {
    showGoods(this.goods, picks);
    this.confirm = confirm;
  }

  onGetBtnClicked(): void {
    this.node.destroy();
    this.confirm();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewDailyOptionalConfirm: ViewDailyOptionalConfirm;
  }
}
