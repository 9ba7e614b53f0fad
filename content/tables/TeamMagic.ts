import { GD } from '../../src/base/define/GD.ts';
import { Buff } from './kit/buffs.ts';
import { foeHp } from './kit/growth.ts';
import { MAGIC_LEVELS, magicIds, magicPlayerLevel } from './kit/magic.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

export default table('TeamMagic', (row) => {
  for (const level of MAGIC_LEVELS) {
    const [thunder, wind, soup] = magicIds(level);
    const count = 2 + level;
    row({
      id: thunder,
      type: 0,
      // Enough for any ordinary foe that the player meets by then.
      value: Math.round(1.2 * foeHp(magicPlayerLevel(level))),
      cd: 45,
      cId: ItemId.Magic0,
      res: [item(ItemId.MagicRes0, count)],
      eft: 'eft_magic_0',
    });
    row({
      id: wind,
      type: 1,
      value: Buff.Tailwind,
      cd: 30,
      cId: ItemId.Magic1,
      res: [item(ItemId.MagicRes1, count)],
      eft: 'eft_magic_1',
    });
    row({
      id: soup,
      type: 2,
      value: 20 + level,
      cd: 60,
      cId: ItemId.Magic2,
      res: [item(ItemId.MagicRes2, count)],
      eft: 'eft_magic_2',
    });
  }
});
