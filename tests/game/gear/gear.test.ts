import { expect, it } from 'vitest';
import { gearId, leafId } from '../../../content/tables/kit/gearIds.ts';
import { DbHelper } from '../../../src/base/data/DbHelper.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { givePiece, giveRelicParts } from '../../../src/heroes/gear/sampleGear.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { visit } from '../bot/errands.ts';
import {
  bindRelic,
  openBag,
  openGearList,
  openRelic,
  selectPiece,
  tidyBag,
  wakeRelic,
  wearSelected,
} from '../bot/gear.ts';
import { own, PIP, startTown } from '../roster/town.ts';
import { build } from '../town/testKit.ts';

const { Equip, TreeEquip } = GD.ResType;
const { White, Blue, Purple } = GD.Rare;
const { MagicRes0, MagicRes1, Diamond, RelicUpRes } = GD.ItemId;

const startInTown = (...houses: number[]) =>
  startTown(() => {
    own({ [PIP]: 10 }, 20);
    build(...houses);
    GRecord.unlockFunc(GD.FuncId.BtnMore, false);
  });

it('wears what the hero has the level for, and gains the attack that the screen promised', async () => {
  const bot = await startInTown();
  const [fits, tooHigh] = [10, 20].map((tier) => givePiece(Equip, gearId(tier, 0, 0, White)));
  const attack = () => MainHeroManager.getHeroBaseProp(PIP, GD.Prop.Attack);
  // Without sub-properties, which may add attack too.
  GRecord.refineEquip(fits, fits.slice(0, GD.EqpIdx.Prop));
  const before = attack();
  await openGearList(bot, PIP, 0);

  const ownWeapon = Number(bot.read(await bot.waitFor('lb_main_value')));
  await selectPiece(bot, tooHigh[1]);
  await bot.tap('btn_equip');
  expect(GRecord.isEquipped(tooHigh[0])).toBe(false);

  await selectPiece(bot, fits[1]);
  const promised = Number(bot.read('lb_main_value'));
  await wearSelected(bot);
  expect(attack() - before).toBe(promised - ownWeapon);
});

it("is led to a leaf by the tree's lesson, enhances it and gets half of the materials back when taking it apart", async () => {
  const bot = await startInTown(ObjectId.Tree);
  const [uuid] = givePiece(TreeEquip, leafId(10, 3, Blue));
  GRecord.addResItem(MagicRes0, 70);
  GRecord.addResItem(MagicRes1, 30);
  const state = () => [
    GRecord.getEnhanceEqpLvE(TreeEquip, uuid),
    ...[MagicRes0, MagicRes1].map(GRecord.getResItemCount),
  ];
  GViewTop.instance?.addTeachScript();
  await visit(bot, ObjectId.Tree);
  await bot.tap('btn_equip');
  await bot.tap('btn_enhance');

  expect(bot.read(await bot.waitFor('cost_five'))).toEqual(['45', '20']);
  const power = MainHeroManager.getPower(PIP);
  for (const button of ['btn_five', 'btn_once', 'btn_five']) await bot.tap(button);
  expect(state()).toEqual([6, 10, 3]);
  expect(MainHeroManager.getPower(PIP)).toBeGreaterThan(power);
  await bot.tap('btn_once');
  await bot.waitFor('ViewResSupply');
  expect(state()).toEqual([6, 10, 3]);

  await bot.close();
  await bot.close();
  expect(bot.sees('btn_decompose')).toBe(false);
  for (const button of ['btn_unequip', 'btn_decompose', 'ViewConfirm/btn_confirm']) await bot.tap(button);
  expect(state()).toEqual([0, 10 + 30, 3 + 14 + 3]);
  expect(bot.sees('ViewEquipList/empty')).toBe(true);
});

it('tidies the bag but for worn, locked, rare and high pieces, and buys places for it', async () => {
  const bot = await startInTown();
  const give = (tier: number, rare: number) => givePiece(Equip, gearId(tier, 0, 0, rare))[0];
  const kept = [give(1, White), give(1, Blue), give(1, Purple), give(10, White)];
  give(5, Blue);
  GRecord.setHeroEquip0(PIP, kept[0]);
  GRecord.setEquipLock(Equip, kept[1], true);
  GRecord.setResItem(Diamond, 17);
  await openBag(bot);

  await bot.tap('ViewBag/tab1');
  await tidyBag(bot);
  expect(GRecord.getResEqp().map(([uuid]) => uuid)).toEqual(kept);

  for (const button of ['btn_capacity', 'btn_max', 'ViewForgeQuantity/btn_confirm']) await bot.tap(button);
  expect([bot.read('lb_capacity'), GRecord.getResItemCount(Diamond)]).toEqual([['4/153'], 2]);
});

it('wakes, raises and binds a relic, and a second choice of its hero takes it back', async () => {
  const bot = await startInTown();
  giveRelicParts(0);
  GRecord.addResItem(RelicUpRes, 14);
  const before = MainHeroManager.getPower(PIP);
  await openRelic(bot, 0);

  await bot.tap('btn_activate');
  expect(GRecord.getRemainsLv(0)).toBe(0);
  await wakeRelic(bot);
  await bindRelic(bot, PIP);
  await bindRelic(bot, PIP);
  expect([GRecord.getRemainsHero(0), MainHeroManager.getPower(PIP)]).toEqual([-1, before]);

  await bindRelic(bot, PIP);
  await bot.tap('btn_level_up');
  const promised = Number(bot.read('lb_hero_power')[0].replace(',', ''));
  await bot.close();
  expect([GRecord.getRemainsLv(0), MainHeroManager.getPower(PIP)]).toEqual([2, promised]);
  expect(promised).toBeGreaterThan(before);
});

it('never lowers the level below which it tidies the bag under 10, even without a highest one', async () => {
  const bot = await startInTown();
  await openBag(bot);
  for (const button of ['ViewBag/tab1', 'btn_auto_decompose']) await bot.tap(button);
  const levelAfter = async (button: string) => {
    await bot.tap(`ViewAutoDecompose/${button}`);
    return Number(bot.read('ViewAutoDecompose/lb_threshold'));
  };
  expect([await levelAfter('btn_minus'), await levelAfter('btn_plus')]).toEqual([10, 20]);
  stub(DbHelper, { getConstNumber: () => 0 });
  expect(await levelAfter('btn_plus')).toBe(10);
});
