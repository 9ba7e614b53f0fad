import { GD } from '../../../src/base/define/GD.ts';

const { ItemId } = GD;

/** The festivals of a year by the items that foes drop then, and their first days. Each has its own game and gift. */
export const FESTIVALS = [
  { item: ItemId.ActItemBaoZhu, firstDays: [20260216, 20270201] },
  { item: ItemId.ActItemFlower, firstDays: [20260406, 20270405] },
  { item: ItemId.ActItemZongZi, firstDays: [20260615, 20270607] },
  { item: ItemId.ActItemBalloon, firstDays: [20261221, 20271220] },
];
