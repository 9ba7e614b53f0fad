import { isAvailable } from '../../base/data/availability.ts';
import { GD } from '../../base/define/GD.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { getNewServerGiftWave } from '../../record/season/newServer.ts';
import type { List } from '../../screens/lists/List.tsx';
import type { CptCountdown } from '../../screens/offers/CptCountdown.ts';
import type { CptNewServerGift } from './CptNewServerGift.ts';
import { calculateWaveTime } from './countdowns.ts';
import { NewServerScreen } from './NewServerScreen.ts';

const checkWave = (wave: number) => rowsOf('NewServerGift').filter((gift) => gift.wave === wave && isAvailable(gift));

/** The starter gifts, which are restocked every third day. */
export class ViewNewServerGift extends NewServerScreen {
  countdown!: CptCountdown;
  list!: List<CptNewServerGift>;

  protected override start(): void {
    this.subscribe(GD.OnMessage.RefreshView, this.refresh);
  }

  protected override refresh(): void {
    this.list.show(checkWave(getNewServerGiftWave()), (cell, gift) => cell.initGift(gift));
    calculateWaveTime(this.countdown);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewNewServerGift: ViewNewServerGift;
  }
}
