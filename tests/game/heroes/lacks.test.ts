import { expect, it } from 'vitest';
import { leafId } from '../../../content/tables/kit/gearIds.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { givePiece, giveRefinable } from '../../../src/heroes/gear/sampleGear.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { CptResBox } from '../../../src/screens/resources/CptResBox.ts';
import type { Bot } from '../bot/Bot.ts';
import { visit } from '../bot/errands.ts';
import { openGearList, openRelic, selectPiece } from '../bot/gear.ts';
import { openHero } from '../bot/heroes.ts';
import { own, PIP, startTown, WICK } from '../roster/town.ts';
import { build } from '../town/testKit.ts';

const { ItemId, ResType } = GD;

/** Taps that end in a purchase, and the resource that it lacks. */
type Attempt = [buttons: string[], lacking: [type: GD.ResType, id: number]];

const item = (id: number): Attempt[1] => [ResType.Item, id];

const startPoor = () =>
  startTown(() => {
    own({ [PIP]: 30, [WICK]: 20 }, 60);
    build(ObjectId.Pub, ObjectId.TalentHall, ObjectId.Tree);
    for (const id of [ItemId.Coin, ItemId.Diamond, ItemId.Meat]) GRecord.setResItem(id, 0, false);
  });

async function expectHints(bot: Bot, ...attempts: Attempt[]): Promise<void> {
  for (const [buttons, [type, id]] of attempts) {
    for (const button of buttons) await bot.tap(button);
    const hint = await bot.waitFor('ViewResSupply');
    expect(hint.getComponentInChildren(CptResBox)?.getRes(), buttons.join()).toMatchObject({ type, id });
    await bot.close();
  }
}

it("hints at what a hero's weapon lacks, one thing after the other, and leads to the cellar", async () => {
  const bot = await startPoor();
  const levelUp = 'ViewExclusiveWeapon/btn_level_up';
  await openHero(bot, WICK);
  await expectHints(
    bot,
    [['btn_level_up'], item(ItemId.Meat)],
    [
      ['btn_weapon', levelUp],
      [ResType.ExWeapon, WICK],
    ],
  );
  gameRecord.exWeapon = [[WICK, 50, 5, 0, 1, 1, 1, 1, 1]];
  await expectHints(bot, [[levelUp], item(ItemId.ExWeaponStone1)]);
  GRecord.addResItem(ItemId.ExWeaponStone1, 500);
  await expectHints(bot, [[levelUp], [ResType.Hero, WICK]]);

  GRecord.setResItem(ItemId.ExWeaponStone1, 0);
  for (const button of [levelUp, 'ViewResSupply/btn_go']) await bot.tap(button);
  await bot.waitFor('ViewPubSelect/btn_weapon');
});

it('hints at the stones of a refine and at the materials of a relic and a leaf', async () => {
  const bot = await startPoor();
  const [, design] = giveRefinable();
  await openGearList(bot, PIP, 0);
  await selectPiece(bot, design);
  await expectHints(
    bot,
    [['btn_enhance', 'btn_refine'], item(ItemId.RefineStone)],
    [['btn_refine_ex'], item(ItemId.RefineStoneEx)],
    [['bless', 'btn_refine_ex'], item(ItemId.BlessStone)],
  );
  GRecord.addResItem(ItemId.BlessStone, 3);
  await expectHints(bot, [['btn_keep', 'btn_refine_ex'], item(ItemId.LockStone)]);
  await bot.closeAll();

  GRecord.setRemainsLv(0, 1);
  await openRelic(bot, 0);
  await expectHints(
    bot,
    [['ViewRemains/btn_level_up'], item(ItemId.RelicUpRes)],
    [['ViewRemains/slot0'], item(ItemId.EquipRelicShow)],
  );
  await bot.closeAll();

  givePiece(ResType.TreeEquip, leafId(10, 0, GD.Rare.Blue));
  GRecord.addResItem(ItemId.MagicRes0, 99);
  await visit(bot, ObjectId.Tree);
  await expectHints(bot, [['ViewTree/slot0', 'btn_enhance', 'btn_once'], item(ItemId.MagicRes1)]);
});

it('hints at the crystals of talents and at the prices of the pub', async () => {
  const bot = await startPoor();
  await visit(bot, ObjectId.TalentHall);
  await expectHints(
    bot,
    [['CptBomTal0', 'ViewTalent/btn_upgrade'], item(ItemId.RedCrystal)],
    [['CptTopTal0', 'ViewTalent/btn_upgrade'], item(ItemId.Crystal)],
  );
  for (const [pool, price] of [
    ['btn_weapon', ItemId.ExWeaponCoin],
    ['btn_up', ItemId.WhiteGold],
    ['btn_normal', ItemId.Coin],
  ] as const) {
    await bot.closeAll();
    await visit(bot, ObjectId.Pub);
    await expectHints(bot, [[pool, 'btn_recruit'], item(price)]);
  }
  await expectHints(bot, [['btn_refresh', 'btn_pay'], item(ItemId.Diamond)]);
  await bot.close();
  await expectHints(bot, [['btn_score', 'goods4/buy'], item(ItemId.PubScore)]);
});
