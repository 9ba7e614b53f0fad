import { DictManager } from '../../base/data/DictManager.ts';
import { Component, type Label, type Node, type Point, type Sprite } from '../../engine/index.ts';
import type { JellyButton } from '../../screens/kit/index.ts';
import type { CptWorkshop } from './CptWorkshop.ts';
import { type Coins, glooCointoString } from './glooCoin.ts';
import { TOP_FACTORY_LEVEL } from './rules.ts';

/** Something on a workshop's floor that is bought with one button. */
abstract class CptLock extends Component {
  button!: JellyButton;
  showPrice!: Label;
  coinIcon!: Node;

  price: Coins = [0, 0];
  protected workshop!: CptWorkshop;

  init(workshop: CptWorkshop, price: Coins, position: Point): void {
    this.workshop = workshop;
    this.price = price;
    this.node.position = position;
    if (price[0] === 0) this.showWord('btn_workshop_free');
    else this.showPrice.text = glooCointoString(price);
  }

  /** The button works while the purchase is allowed and the wallet covers it. */
  refresh(isAllowed: boolean): void {
    this.button.disabled = !isAllowed || !this.workshop.canPay(this.price);
  }

  /** Shows a text in place of the price. */
  protected showWord(key: string): void {
    this.showPrice.text = DictManager.getString(key);
    this.coinIcon.active = false;
  }
}

/** The next work place, still under its dust sheet. */
export class CptWorkPlaceLock extends CptLock {
  picture!: Sprite;
  /** By workshop. */
  pictures: readonly string[] = [];

  protected override start(): void {
    this.picture.frame = this.pictures[this.workshop.bgIndex];
  }

  onClickUnlock(): void {
    this.workshop.onClickUnlockworkplace();
  }
}

/** The barrier before the next line. */
export class CptLockLine extends CptLock {
  onClick(): void {
    this.workshop.onClickUnlockLine();
  }
}

/** The panel of the factory upgrade. */
export class CptUpfactory extends CptLock {
  protected override start(): void {
    if (this.workshop.factoryLevel >= TOP_FACTORY_LEVEL) this.showWord('btn_workshop_max');
  }

  onClick(): void {
    this.workshop.onClickUpfactory();
  }
}
