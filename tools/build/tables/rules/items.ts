import { GD } from '../../../../src/base/define/GD.ts';
import type { Checker, FullRow } from '../Checker.ts';
import { rises, sum } from './kit.ts';

const { DropType, ItemId, ResType } = GD;
const TOWN_GOODS: readonly number[] = [ItemId.Meat, ItemId.Wood, ItemId.Crystal];
/** They are counted without end: a limit would cut what was paid for or earned. */
const WITHOUT_LIMIT: readonly number[] = [
  ...[ItemId.Exp, ItemId.PrincessGift, ItemId.VipBattlePass, ItemId.giftReward1, ItemId.giftReward2],
  ...[ItemId.FundGrowAdv, ItemId.FundGrowLux, ItemId.FundRecruitAdv, ItemId.FundRecruitLux],
];
/** Stand for gear and maps, to tell where these come from. */
const TELLS_SOURCES: readonly number[] = [180, 181, 182, 183, 184, 185];
/** Drops that stop when a day has brought enough. */
const CAPPED = { 3: ItemId.Coin, 60: ItemId.RedCrystal };

/** The drops that the bag and the town open, which read `per` in their own way. */
function openedDrops(check: Checker): FullRow<'DropData'>[] {
  const first = [
    ...check.rows('CurrencyData').map(({ dropId }) => dropId),
    ...check.rows('ForgeEquipData').map(({ dropId }) => dropId),
    ...check.rows('ForgeRelicData').map(({ dropId }) => dropId),
    ...check.rows('BountyTaskData').flatMap(({ drop1, drop2 }) => [drop1, drop2]),
    ...check.rows('MazeData').map(({ hero }) => hero),
    ...check.list('PUB_DROP'),
  ];
  const found = new Map<number, FullRow<'DropData'>>();
  const follow = (id: number) => {
    const drop = check.row('DropData', id);
    if (!drop || found.has(id)) return;
    found.set(id, drop);
    if (drop.resType === ResType.Drop) drop.resId.forEach(follow);
  };
  first.forEach(follow);
  return [...found.values()];
}

export function checkItems(check: Checker): void {
  const withSources = new Set(
    check.rows('ResPathData').flatMap(({ resType, resId }) => (resType === ResType.Item ? resId : [])),
  );
  check.each(
    'CurrencyData',
    'berries, wood and crystals need a room to which the pantry adds',
    ({ id, max }) => !TOWN_GOODS.includes(id) || max > 0,
  );
  check.each(
    'CurrencyData',
    'it is counted without a limit, so max is -1',
    ({ id, max }) => !WITHOUT_LIMIT.includes(id) || max < 0,
  );
  check.each(
    'CurrencyData',
    'an item with a rate needs its sources in ResPathData',
    ({ id, rate }) => rate <= 0 || withSources.has(id),
  );
  check.each(
    'CurrencyData',
    'it stands for gear or maps, so it needs a rate to tell their sources',
    ({ id, rate }) => !TELLS_SOURCES.includes(id) || rate > 0,
  );
  check.each('CurrencyData', 'a box never holds another box: that would be lost', ({ dropId }) => {
    const drop = check.row('DropData', dropId);
    return (
      !drop ||
      drop.resType !== ResType.Item ||
      drop.resId.every((id) => (check.row('CurrencyData', id)?.dropId ?? -1) < 0)
    );
  });
  for (const { resRequire } of check.rows('InteractData')) {
    for (const { id } of resRequire) {
      check.whole('ResPathData', `objects ask for item ${id}, so it needs its sources`, withSources.has(id));
      const heap = check
        .rows('DropItemData')
        .some(({ resType, resId, resNum }) => resType === 0 && resId === id && resNum === 1);
      check.whole('DropItemData', `objects ask for item ${id}, so it needs a heap of 1`, heap);
    }
  }

  check.each(
    'DropData',
    'each entry needs a number',
    ({ type, resId, per }) => type === DropType.One || resId.length === per.length,
  );
  check.each('DropData', 'entries without any weight', ({ type, per }) => type !== DropType.Weight || sum(per) > 0);
  for (const drop of openedDrops(check)) {
    if (drop.type !== DropType.Weight && drop.type !== DropType.One) {
      check.fault(drop, 'boxes draw by weight or give the first entry; only foes know chances');
    }
    if (drop.resType === ResType.GameDrop) check.fault(drop, 'boxes cannot open what flies out on maps');
  }
  for (const [id, item] of Object.entries(CAPPED)) {
    const heap = check.row('DropItemData', Number(id));
    check.whole(
      'DropItemData',
      `row ${id} is a heap of item ${item}, of which a day only brings so many`,
      heap?.resType === 0 && heap.resId === item,
    );
  }
  check.each('DropItemData', 'the heaps of an item ascend', ({ resType, resId, resNum }, index, rows) => {
    const before = rows.slice(0, index).filter((row) => row.resType === 0 && row.resId === resId && row.id >= 1000);
    return resType !== 0 || before.length === 0 || rises([...before.map((row) => row.resNum), resNum]);
  });
  check.each('DailyFieldData', 'something to choose from', ({ rewardArray }) => rewardArray.length > 0);
}
