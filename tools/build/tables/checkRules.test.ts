/*
 * Breaks the real tables in many places at once and expects checkRules to notice each break. The
 * calls of spoil only note a row, its changed columns and words of the expected fault. Afterwards
 * the changes are laid over copies of the rows, one Checker is built from them, and its faults are
 * searched for those words. A new rule is covered by one more call of spoil before the copies are
 * made.
 */
import { expect, test } from 'vitest';
import { item } from '../../../content/tables/kit/rewards.ts';
import type { RowOf, WrittenTable, WrittenTableName } from '../../../content/tables/kit/table.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { Checker } from './Checker.ts';
import { checkRules } from './checkRules.ts';
import { readTables, readTexts } from './design.ts';
import { type AnyRow, keyColumnOf } from './tableAsset.ts';

const { TaskId } = GD;

test('broken rules are told with their row, in words', async () => {
  const [tables, texts] = await Promise.all([readTables(), readTexts()]);
  // The rule is a piece of the expected fault, not its full text, as a fault also begins with the
  // place of its row.
  const changes: [table: string, key: number | string, change: object, rule: string][] = [];
  // The type parameter ties the change to the columns of the named table, so a misspelt column
  // already fails the type check.
  const spoil = <Name extends WrittenTableName>(
    table: Name,
    key: number | string,
    change: Partial<RowOf<Name>>,
    rule: string,
  ) => changes.push([table, key, change, rule]);

  spoil('BuffData', 10, { type: 20 }, 'a shield has type 30');
  spoil('BuffData', 8, { props: [GD.Prop.SkillSpd] }, 'a buff that they do not feel');
  spoil('BuffData', 16, { values: [-25] }, 'none can slow their steps');
  spoil('BulletData', 10101, { buff: [17] }, 'needs its texts in content/texts/buffs.ts');
  // The bullet names itself as its sub-bullet, the shortest possible circle.
  spoil('BulletData', 10001, { subId: 10001 }, 'its sub-bullets go on without end');
  // Row 50 lies inside the range that the rule names, so here the rule is broken by a row that
  // should have a week.
  spoil('ChAbyssShop', 50, { week: -1 }, 'only rows 50 to 53 are goods of a week');
  spoil('ChTowerData', 5, { floor: 7 }, 'the floors of tower 0 count from 1');
  spoil('EquipData', 50001, { staticProp: [1] }, 'only a piece that can be refined');
  spoil('DropItemData', 373, { resType: 0 }, 'a foe drops it or the Deep sells it');
  spoil('HeroData', 10, { channel: [0] }, 'every player starts with hero 10');
  // Only lv is replaced. The other lists of the row keep their length and no longer match it.
  spoil('HeroLvPropData', 20, { lv: [2, 1] }, 'its lists run side by side');
  spoil('UPPoolData', 3, { endDay: 20260501 }, 'one pool begins on the day');
  spoil('CurrencyData', 2, { max: 100 }, 'it is counted without a limit');
  spoil('CurrencyData', 62, { rate: 3 }, 'needs its sources');
  spoil('DropData', 5200, { type: 0 }, 'boxes draw by weight');
  spoil('CardData', 1, { count: 30 }, 'card 1 is for life');
  spoil('CardRewardData', 2, { channel: [1] }, 'has no rewards for it in some build');
  spoil('LimitChargeGift', 20, { desc: 'null' }, 'needs one pack with "lcg_desc6"');
  // One above the limit of 15, so a check that is off by one would show. The next change does the
  // same with 256 against 255.
  spoil('WeeklyChargeGift', 1, { limit: 16 }, 'a pack is sold 1 to 15 times');
  spoil('PubShopData', 2, { max: 256 }, 'sold at most 255 times a week');
  spoil('TotalChargeAward', 4, { price_2: 1 }, 'the steps of price_2 rise');
  spoil('ActBingoData', 1, { costItem: [1, 2] }, 'all 25 cards need a price');
  spoil('BattlePassData', 130, { endDay: 20420101 }, 'the last season ends on');
  spoil('DbChannel', 0, { serverAddress: 'https://play.example' }, 'serverAddress ends in "/"');
  // Three entries but only two heroes, so counting the entries would not be enough to find this.
  spoil('DbConstArray', 'PUB_LIST', { value: [10, 10, 20] }, 'PUB_LIST holds three different heroes');
  spoil('DbConstNumber', 'EQUIP_MAX', { value: 5000 }, 'EQUIP_MAX is at most 1023');
  // This constant is judged against rows of other tables, so changes to gear levels can affect
  // this case too.
  spoil('DbConstNumber', 'EQUIP_DECOMOPSE_MAX', { value: 100 }, 'EQUIP_DECOMOPSE_MAX is above the level of all gear');
  spoil('WeeklyTaskData', 0, { progress: 1 }, 'the last chest opens without any two tasks');
  spoil('GiftTaskDaily', 0, { progress: 1 }, 'four weeks reach the last level of the pass');
  spoil(
    'ShopResData',
    3,
    { res: item(GD.ItemId.Diamond, 1340) },
    'a larger diamond pack gives more for the same price_2',
  );
  spoil('ShopResData', 5, { discount: 25 }, 'no diamond pack promises more than it gives for price_1');
  spoil('DailyTaskData', 3, { taskId: TaskId.AdvLv }, 'nothing counts goals that are read from the record');
  spoil('MainTaskData', 59, { next: -1 }, 'a chain ends with the id of no task');
  spoil('MainTaskDetailData', 4, { param: -1 }, 'param has to name it');
  spoil('TalentTopData', 7, { level: 9 }, 'three talents for each level');
  spoil('WarehouseData', 2, { res11: 99_999 }, 'does not fit into the pantry before it');
  spoil('ChestData', 0, { limit: 2 }, 'needs a row that anybody can always draw');
  spoil('InteractData', 2402, { iaParams: [50] }, 'it opens another screen');
  spoil('InteractData', 5, { iaParams: [11, 3, 12, 2] }, 'a portal joins two maps');
  spoil('RemainsData', 10, { id: 99 }, 'says where its parts are found');
  spoil('SummonData', 1, { life: 0 }, 'would be gone at once');
  spoil('MazeData', 10, { maps: [1000] }, 'no stage has the number of a map');

  // The copies leave the rows that readTables gave untouched.
  const spoilt = tables.map(({ name, rows }) => {
    const column = keyColumnOf(name);
    const changed = (rows as readonly AnyRow[]).map((row) => {
      // Only the first change for a row is applied, so a second spoil of the same row would have
      // no effect. Keys are compared strictly: the number 10 does not find the key "10". A change
      // whose key no row has is never applied either.
      const change = changes.find(([table, key]) => table === name && key === row[column]);
      return change ? { ...row, ...change[2] } : row;
    });
    return { name, rows: changed } as unknown as WrittenTable;
  });
  // The checker completes the rows when it is built, so the changes have to be in place before
  // this.
  const checker = new Checker(spoilt, texts.values());
  checkRules(checker);
  // What remains are the changes whose rule no fault mentions, so a failure shows exactly which
  // ones went unnoticed. Further faults do no harm, since one change may break several rules.
  expect(changes.filter(([, , , rule]) => !checker.faults.some((fault) => fault.includes(rule)))).toEqual([]);
});
