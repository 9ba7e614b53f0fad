import { GD } from '../../../src/base/define/GD.ts';
import type { Reward } from '../../../src/base/tables/columns.ts';

const { ItemId, ResType } = GD;

export const item = (id: number, count: number): Reward => ({ type: ResType.Item, id, count });
export const coins = (count: number) => item(ItemId.Coin, count);
export const diamonds = (count: number) => item(ItemId.Diamond, count);
export const rosedrops = (count: number) => item(ItemId.RedCrystal, count);
export const berries = (count: number) => item(ItemId.Meat, count);
export const wood = (count: number) => item(ItemId.Wood, count);
export const crystals = (count: number) => item(ItemId.Crystal, count);
export const scrap = (count: number) => item(ItemId.ForgeRes0, count);

/** Pieces of a hero. */
export const hero = (id: number, count: number): Reward => ({ type: ResType.Hero, id, count });

/** Days without ads. */
export const quietTime = (days: number): Reward => ({ type: ResType.TimeItem, id: 0, count: days });
