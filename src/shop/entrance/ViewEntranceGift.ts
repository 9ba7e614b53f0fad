import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { addResBox } from '../../screens/resources/addResBox.ts';

/** 0 sends the player to the side bar, 1 hands out the gift. */
export type EntranceMode = 0 | 1;

const GIFT = { type: GD.ResType.Item, id: GD.ItemId.Diamond, count: 100 };

/** The one-time gift for entering the game through the host's side bar. */
export class ViewEntranceGift extends GameScreen {
  protected override readonly view = GD.View.ViewEntranceGift;

  giftPlace!: Node;
  navigatePanel!: Node;
  claimPanel!: Node;

  protected override get resBar(): readonly number[] {
    return [];
  }

  initView(mode: EntranceMode): void {
    addResBox(this.giftPlace, GIFT);
    this.navigatePanel.active = mode === 0;
    this.claimPanel.active = mode === 1;
  }

  onClickNavigate(): void {
    this.node.destroy();
    Channel.instance.navigateToScene('sidebar');
  }

  onClickGet(): void {
    if (GRecord.getEntranceGift() === 0) {
      GRecord.savingOnce(() => {
        GRecord.setEntranceGift(1);
        GRecord.grant([GIFT]);
      });
    }
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewEntranceGift: ViewEntranceGift;
  }
}
