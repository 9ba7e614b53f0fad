import type { LimitChargeGift } from '../../base/tables/shop.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { BtnLimitPack } from './BtnLimitPack.ts';
import { openWindow } from './packWindows.ts';

/** A rule that offers a limited pack when the player is likely to want it. `isUp` is the pool of the pub. */
export interface ILimitPackPopup {
  /** Whether the rule fires. If so, it remembers the pack to show. */
  checkConditionMet(isUp?: boolean): boolean;
  /** Shows the remembered pack. */
  popOut(): void;
  checkMetAndPopOut(isUp?: boolean): void;
}

/** Opens a pack's window and shows it. A pack is offered only once, so it is kept back while nobody may see or buy it. */
export function offerPack(pack: LimitChargeGift): void {
  if (!ChannelConfig.mayPushOffers) return;
  openWindow(pack);
  GRecord.saveGameRecord();
  BtnLimitPack.noCheckShow([pack.id]);
}
