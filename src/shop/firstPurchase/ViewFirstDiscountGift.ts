import { GD } from '../../base/define/GD.ts';
import { DiscountScreen } from './DiscountScreen.ts';

/** The discount gift of builds that have a single one. */
export class ViewFirstDiscountGift extends DiscountScreen {
  protected override readonly view = GD.View.ViewFirstDiscount;
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewFirstDiscountGift: ViewFirstDiscountGift;
  }
}
