import { expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { input, type Point } from '../../../src/engine/index.ts';
import { giveRefinable } from '../../../src/heroes/gear/sampleGear.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import type { Bot } from '../bot/Bot.ts';
import { visit } from '../bot/errands.ts';
import { openBag, openGearList, selectPiece } from '../bot/gear.ts';
import { middleOf } from '../bot/sight.ts';
import { own, PIP, startTown } from '../roster/town.ts';
import { build } from '../town/testKit.ts';

const { BlessStone, Coin, Crystal, Diamond } = GD.ItemId;
const HELD = 400;

async function tapTwice(bot: Bot, place: Point): Promise<void> {
  input().down(1, place.x, place.y);
  input().up(1, place.x, place.y);
  await bot.tapAt(place);
  await bot.wait(1);
}

const toPub = (bot: Bot) => visit(bot, ObjectId.Pub);
const toTalents = (bot: Bot) => visit(bot, ObjectId.TalentHall);

async function toGear(bot: Bot): Promise<void> {
  const [, design] = giveRefinable();
  await openGearList(bot, PIP, 0);
  await selectPiece(bot, design);
}

it.each([
  ['a recruit', toPub, ['btn_normal'], 'btn_recruit', Coin, 100],
  ['new offers', toPub, ['btn_normal', 'btn_refresh'], 'btn_pay', Diamond, 20],
  ['a talent', toTalents, ['CptTopTal0'], 'btn_upgrade', Crystal, 5],
  ['a blessing', toGear, ['btn_enhance', 'bless'], 'btn_refine_ex', BlessStone, 3],
  ['a place in the bag', openBag, ['ViewBag/tab1', 'btn_capacity'], 'btn_confirm', Diamond, 5],
])('a double tap pays once for %s', async (_goods, open, buttons, payButton, item, price) => {
  const bot = await startTown(() => {
    own({ [PIP]: 30 });
    build(ObjectId.Pub, ObjectId.TalentHall);
    GRecord.unlockFunc(GD.FuncId.BtnMore, false);
    GRecord.setResItem(item, HELD, false);
  });
  await open(bot);
  for (const button of buttons) await bot.tap(button);
  await bot.wait(3);
  await tapTwice(bot, middleOf(await bot.waitFor(payButton)));
  expect(HELD - GRecord.getResItemCount(item)).toBe(price);
});

it('a double tap that closes a dialog opens nothing beneath it', async () => {
  const bot = await startTown(() => {
    GRecord.unlockFunc(GD.FuncId.BtnMore, false);
    giveRefinable();
  });
  await openBag(bot);
  await bot.tap('ViewBag/tab1');
  const box = await bot.waitFor('ViewBag/CptResBox');
  await bot.tap(box);
  await bot.waitFor('ViewEquipList');
  await bot.wait(1);
  await tapTwice(bot, middleOf(box));
  expect(bot.screens).toEqual(['ViewBag']);
});
