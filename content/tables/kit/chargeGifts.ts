import type { GD } from '../../../src/base/define/GD.ts';
import type { Reward } from '../../../src/base/tables/columns.ts';
import { sold } from './products.ts';

/** What it holds, the player's level from which it is sold, and the colour behind it. */
export type ChargeGift = readonly [res: readonly Reward[], userLv: number, colour: GD.Rare];

/** The rows of gifts that the shop renews each day or week. The first one can be had for an ad. */
export const chargeGifts = (period: 'daily' | 'weekly', gifts: readonly ChargeGift[]) =>
  gifts.map(([res, userLv, bgIndex], id) => ({
    id,
    name: `${period}_gift_${id}`,
    ...sold(`${period}_${id}`),
    res,
    limit: 2,
    userLv,
    sort: id,
    canAd: id === 0,
    bgIndex,
  }));
