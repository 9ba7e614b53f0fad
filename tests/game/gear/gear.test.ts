import { expect, it } from 'vitest';
import { gearId, leafId } from '../../../content/tables/kit/gearIds.ts';
import { AD } from '../../../src/base/define/AD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { givePiece, giveRelicParts } from '../../../src/heroes/gear/sampleGear.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { startFight } from '../../../tools/fight.ts';
import { Bot } from '../bot/Bot.ts';
import { bindRelic, selectPiece, tidyBag, wakeRelic, wearSelected } from '../bot/gear.ts';

const { Equip, TreeEquip } = GD.ResType;
const { White, Blue, Purple } = GD.Rare;
const { MagicRes0, MagicRes1, Diamond, RelicUpRes } = GD.ItemId;
const PIP = 10;

async function startInTown(): Promise<Bot> {
  const prepare = () => GRecord.setUserLv(20, false);
  return new Bot((await startFight({ map: MAIN_MAP_ID, level: 10, prepare })).run);
}

it('wears what the hero has the level for, and gains the attack that the screen promised', async () => {
  const bot = await startInTown();
  const [fits, tooHigh] = [10, 20].map((tier) => givePiece(Equip, gearId(tier, 0, 0, White)));
  const attack = () => MainHeroManager.getHeroBaseProp(PIP, GD.Prop.Attack);
  // Without sub-properties, which may add attack too.
  GRecord.refineEquip(fits, fits.slice(0, GD.EqpIdx.Prop));
  const before = attack();
  GViewTop.loadView(AD.CptName.ViewEquipList, null, (view) => view.initViewEquipList(Equip, PIP, 0));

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
  const bot = await startInTown();
  const [uuid] = givePiece(TreeEquip, leafId(10, 0, Blue));
  GRecord.addResItem(MagicRes0, 70);
  GRecord.addResItem(MagicRes1, 30);
  const state = () => [
    GRecord.getEnhanceEqpLvE(TreeEquip, uuid),
    ...[MagicRes0, MagicRes1].map(GRecord.getResItemCount),
  ];
  GViewTop.instance?.addTeachScript();
  GViewTop.loadView(AD.CptName.ViewTree);
  await bot.followLesson();
  await bot.tap('btn_equip');
  await bot.tap('btn_enhance');

  expect(bot.read(await bot.waitFor('cost_five'))).toEqual(['45', '20']);
  for (const button of ['btn_five', 'btn_once', 'btn_five']) await bot.tap(button);
  expect(state()).toEqual([6, 10, 3]);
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
  GViewTop.loadView(AD.CptName.ViewBag, null, (view) => view.initViewBag(GD.ResType.Item));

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
  GViewTop.loadView(AD.CptName.ViewRemains, null, (view) => view.initViewRemainsEquip(rowsOf('RemainsData')[0]));

  await bot.tap('btn_activate');
  expect(GRecord.getRemainsLv(0)).toBe(0);
  await wakeRelic(bot);
  await bindRelic(bot, PIP);
  await bindRelic(bot, PIP);
  expect(GRecord.getRemainsHero(0)).toBe(-1);

  await bindRelic(bot, PIP);
  await bot.tap('btn_level_up');
  const promised = Number(bot.read('lb_hero_power')[0].replace(',', ''));
  await bot.close();
  expect([GRecord.getRemainsLv(0), MainHeroManager.getPower(PIP)]).toEqual([2, promised]);
  expect(promised).toBeGreaterThan(before);
});
