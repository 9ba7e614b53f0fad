import { festivalDrop } from './kit/boxDrops.ts';
import { addDays } from './kit/days.ts';
import { FESTIVALS } from './kit/festivals.ts';
import { table } from './kit/table.ts';

const DAYS = 14;
/** Diamonds help out on the last of them. */
const CLOSING_DAYS = 3;

export default table('ActivityData', (row) => {
  const festivals = FESTIVALS.flatMap(({ item, firstDays }, kind) =>
    firstDays.map((startDay) => ({ item, kind, startDay })),
  ).sort((one, other) => one.startDay - other.startDay);
  for (const [index, { item, kind, startDay }] of festivals.entries()) {
    row({
      id: index + 1,
      startDay,
      lastDay: addDays(startDay, DAYS - CLOSING_DAYS),
      endDay: addDays(startDay, DAYS - 1),
      itemId: item,
      dropId: festivalDrop(item),
      dropPer: 20,
      dropCount: 40,
      gameId: kind,
      gift: [kind],
    });
  }
});
