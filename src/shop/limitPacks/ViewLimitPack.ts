import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { LimitChargeGift } from '../../base/tables/shop.ts';
import { error } from '../../base/utils/log.ts';
import type { Label, Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import type { UIPopupAnim } from '../../screens/motion/UIPopupAnim.ts';
import { LimitPackUnlockType, minutesLeft } from '../packPopups/packWindows.ts';
import type { PackPages } from './PackPages.ts';

/** Where the pack's picture stands beside a hero; alone it stands in the middle. */
const BESIDE_HERO = 110;

/** The popup that sells limited packs, one on each page. */
export class ViewLimitPack extends GameScreen {
  protected override readonly view = GD.View.ViewLimitPack;

  pages!: PackPages;
  bounce!: UIPopupAnim;
  /** The scene of a hero's welcome, and the one of all other packs. */
  doorstep!: Node;
  party!: Node;
  bubble!: Label;
  discount!: Label;
  timeLine!: Node;
  time!: Label;

  protected override start(): void {
    if (ChannelConfig.hidePayInfo) this.node.destroy();
  }

  protected override onDestroy(): void {
    GConfig.emitEvent(GD.OnMessage.RefreshBtnLimitPack);
  }

  initViewLimitPack(ids: readonly number[]): void {
    this.pages.open(ids, (pack) => this.show(pack));
  }

  private show(pack: LimitChargeGift): void {
    this.bounce.play();
    this.doorstep.active = pack.unlockType === LimitPackUnlockType.Hero;
    this.party.active = !this.doorstep.active;
    this.pages.picture.node.x = pack.heroId >= 0 ? BESIDE_HERO : 0;
    this.pages.showSale(pack, GRecord.getLimitChargeGift(pack.id));
    this.bubble.text = DictManager.getString(pack.bubble);
    this.discount.text = `${pack.disCount}%`;
    this.showTime(minutesLeft(pack));
  }

  private showTime(minutes: number | null): void {
    this.timeLine.active = minutes !== null;
    if (minutes === null) {
      error('getLimitPackTime  ERROR!!');
      return;
    }
    const duration = DictManager.getFormatString('lb_h_m', Math.floor(minutes / 60), minutes % 60);
    this.time.text = DictManager.getFormatString('lb_last_time', duration);
  }

  onClickClose(): void {
    this.onClickBack();
    GConfig.emitEvent(GD.OnMessage.ClosePack);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewLimitPack: ViewLimitPack;
  }
}
