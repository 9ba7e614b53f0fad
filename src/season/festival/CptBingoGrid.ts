import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { type Animation, Component, type Node, type Sprite } from '../../engine/index.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';

export type CardStatus = 'card_close' | 'card_flip' | 'card_open';

/** One card of the bingo board. */
export class CptBingoGrid extends Component {
  animation!: Animation;
  back!: Node;
  emblem!: Sprite;
  face!: Node;
  prize!: Node;

  /** The back shows the festival's item. */
  initBingoGrid(prize: ResInfo, festivalItem: number, isOpen = false): void {
    const item = DBManager.getCurrencyData(festivalItem);
    if (item) VeskAssetManager.setIcon(this.emblem, item.icon);
    showGoods(this.prize, [prize])[0]?.hideIconBg();
    this.setStatus(isOpen ? 'card_open' : 'card_close');
  }

  setStatus(status: CardStatus): void {
    this.face.active = status === 'card_open';
    this.back.active = !this.face.active;
    this.animation.play(status);
  }
}
