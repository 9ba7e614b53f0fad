import { GD } from '../../src/base/define/GD.ts';
import items from './CurrencyData.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

/** Room without the pantry. */
const BASE = items.rows.find(({ id }) => id === GD.ItemId.Meat)?.max ?? 0;
const extraRoom = (level: number) => 250 * level + 25 * level ** 2;

export default table('WarehouseData', (row) => {
  for (const level of range(1, 20)) {
    const room = BASE + extraRoom(level - 1);
    row({
      id: level,
      limit: extraRoom(level),
      advLv: level === 2 ? 6 : 5 * (level - 1),
      res10: Math.round(0.2 * room),
      res11: Math.round(0.25 * room),
      res12: Math.round(0.08 * room),
    });
  }
});
