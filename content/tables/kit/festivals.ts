import { GD } from '../../../src/base/define/GD.ts';
import { FIRST_YEAR, LAST_YEAR, mondayOf } from './days.ts';
import { range } from './range.ts';

const { ItemId } = GD;

/** Month and day of the two lunar holidays, year by year from the first of the calendar. */
const NEW_YEAR = [217, 206, 126, 213, 203, 123, 211, 131, 219, 208, 128, 215, 204, 124, 212];
const DRAGON_BOAT = [619, 609, 528, 616, 605, 624, 612, 601, 620, 610, 530, 618, 607, 527, 614];

/** A festival begins on the Monday of its holiday's week. */
const everyYear = (holiday: number | readonly number[]) =>
  range(FIRST_YEAR, LAST_YEAR).map((year, index) =>
    mondayOf(10_000 * year + (typeof holiday === 'number' ? holiday : holiday[index])),
  );

/** The festivals of a year by the items that foes drop then, and their first days. Each has its own game and gift. */
export const FESTIVALS = [
  { item: ItemId.ActItemBaoZhu, firstDays: everyYear(NEW_YEAR) },
  { item: ItemId.ActItemFlower, firstDays: everyYear(407) },
  { item: ItemId.ActItemZongZi, firstDays: everyYear(DRAGON_BOAT) },
  { item: ItemId.ActItemBalloon, firstDays: everyYear(1224) },
];
