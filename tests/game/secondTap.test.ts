import { describe, expect, it } from 'vitest';
import { gearId } from '../../content/tables/kit/gearIds.ts';
import { GD } from '../../src/base/define/GD.ts';
import { screens } from '../../src/dev/screens.ts';
import { engine, input, type Node } from '../../src/engine/index.ts';
import { givePiece, giveRefinable } from '../../src/heroes/gear/sampleGear.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { gameRecord } from '../../src/record/live.ts';
import type { Bot } from './bot/Bot.ts';
import { openGearList, selectPiece } from './bot/gear.ts';
import { fall } from './bot/happenings.ts';
import { findShown, middleOf } from './bot/sight.ts';
import { begin } from './bot/starts.ts';
import { own, PIP, startTown } from './roster/town.ts';

const { Equip } = GD.ResType;
const { White, Purple } = GD.Rare;
const { RefineStone, RefineStoneEx } = GD.ItemId;
const TAP = 0.05;

/** Two taps of one finger at one place, so many seconds apart; `side` is the part of the width beside the middle. */
async function tapTwice(bot: Bot, node: Node, gap: number, { side = 0, hold = TAP } = {}): Promise<void> {
  const { x, y } = middleOf(node);
  const place = x + side * node.width;
  await bot.wait(1);
  for (const seconds of [TAP, hold]) {
    input().down(1, place, y);
    await bot.wait(seconds);
    input().up(1, place, y);
    await bot.wait(seconds === TAP ? gap : 0);
  }
  await bot.wait(1);
}

describe('in the gear list', () => {
  const isThere = ([uuid]: readonly number[]) => GRecord.findTypeEquip(Equip, uuid) !== null;

  it.each([0.15, 0.3])('"Take off" (again after %f s) does not take the weapon apart', async (gap) => {
    const bot = await startTown(() => own({ [PIP]: 30 }));
    const weapon = givePiece(Equip, gearId(30, 0, 0, Purple));
    GRecord.setHeroEquip0(PIP, weapon[0]);
    await openGearList(bot, PIP, 0);
    await tapTwice(bot, await bot.waitFor('ViewEquipList/btn_unequip'), gap, { side: -0.25 });
    expect(isThere(weapon)).toBe(true);
  });

  it.each([TAP, 0.25])('"Take apart", again after 0.15 s for %f s, takes one piece', async (hold) => {
    const bot = await startTown(() => own({ [PIP]: 30 }));
    const pieces = [gearId(1, 0, 0, White), gearId(20, 0, 0, Purple), gearId(30, 0, 0, Purple)].map((id) =>
      givePiece(Equip, id),
    );
    await openGearList(bot, PIP, 0);
    await selectPiece(bot, pieces[0][1]);
    await tapTwice(bot, await bot.waitFor('ViewEquipList/btn_decompose'), 0.15, { hold });
    expect(pieces.map(isThere)).toEqual([false, true, true]);
  });
});

describe('polishing', () => {
  async function openPiece() {
    const bot = await startTown(() => own({ [PIP]: 30 }));
    const piece = giveRefinable();
    for (const stone of [RefineStone, RefineStoneEx]) GRecord.addResItem(stone, 20);
    GRecord.setHeroEquip0(PIP, piece[0]);
    await openGearList(bot, PIP, 0);
    await selectPiece(bot, piece[1]);
    return { bot, stored: () => [...(GRecord.findEquip(piece[0]) ?? [])] };
  }

  it.each([-0.3, 0.3])('"Enhance" (again after 0.3 s, at %f of its width) does not polish', async (side) => {
    const { bot, stored } = await openPiece();
    const before = stored();
    await tapTwice(bot, await bot.waitFor('ViewEquipList/btn_enhance'), 0.3, { side });
    expect([stored(), bot.sees('ViewEnhance')]).toEqual([before, true]);
  });

  it.each(['btn_refine', 'btn_refine_ex'])('%s twice keeps the result that has just come up', async (button) => {
    const { bot } = await openPiece();
    await bot.tap('ViewEquipList/btn_enhance');
    const stones = () => GRecord.getResItemCount(RefineStone) + GRecord.getResItemCount(RefineStoneEx);
    const before = stones();
    await tapTwice(bot, await bot.waitFor(`ViewEnhance/${button}`), 0.3);
    expect(before - stones()).toBe(5);
  });
});

it('"Give up" at a bounty (again after 0.3 s) asks', async () => {
  const bot = await startTown(() => own({ [PIP]: 30 }));
  screens['ViewBountyTask-empty']();
  // To beat foes. The team would go on with the harvest and reach its goal.
  gameRecord.bountyTask[0] = 1;
  await tapTwice(bot, await bot.waitFor('bounty0/btn_give_up'), 0.3);
  expect([gameRecord.bountyProgress > 0, findShown('ViewConfirm').length]).toEqual([true, 1]);
});

it('taking a hero out of the pond ("OK" again after 0.3 s) does not buy a place', async () => {
  const bot = await startTown(() => own({ [PIP]: 30, 20: 30, 30: 30 }));
  engine.visibleSize = { width: 720, height: 1480 };
  GRecord.setUserLv(60, false);
  GRecord.setResItem(GD.ItemId.Diamond, 1000, false);
  screens.ViewAshram();
  await bot.tap('ViewAshram/slot1');
  await tapTwice(bot, await bot.waitFor('ViewConfirm/btn_confirm'), 0.3);
  expect([GRecord.getResItemCount(GD.ItemId.Diamond), gameRecord.ashramHero[1]]).toEqual([1000, -1]);
});

it('a price (again after 0.3 s) does not answer the question that it opens', async () => {
  const bot = await startTown(() => own({ [PIP]: 30 }));
  screens.ViewPubShop();
  const price = await bot.waitFor('goods4/buy');
  const before = GRecord.getResItemCount(GD.ItemId.PubScore);
  await tapTwice(bot, price, 0.3);
  expect([GRecord.getResItemCount(GD.ItemId.PubScore), bot.sees('ViewConfirm')]).toEqual([before, true]);
});

it('who taps while he walks does not pay for the revival of a team that falls', async () => {
  const bot = await begin('rich field');
  const before = GRecord.getResItemCount(GD.ItemId.Diamond);
  bot.steer(90);
  await bot.wait(0.5);
  fall();
  await bot.wait(0.5);
  const { x, y } = middleOf(await bot.waitFor('ViewRevive/btn_diamond'));
  input().down(1, x, y);
  input().up(1, x, y);
  expect([GRecord.getResItemCount(GD.ItemId.Diamond), bot.sees('ViewRevive')]).toEqual([before, true]);
});

it('who taps three times to close a list of gains casts no magic with the button behind it', async () => {
  const bot = await begin('rich field');
  GRecord.setResItem(GD.ItemId.Magic0, 1, false);
  const { x, y } = middleOf(await bot.waitFor('magic0'));
  screens.ViewGetRes();
  await bot.wait(1);
  for (let tap = 0; tap < 3; tap++) {
    input().down(1, x, y);
    input().up(1, x, y);
    await bot.wait(0.2);
  }
  expect([bot.sees('ViewGetRes'), GRecord.getResItemCount(GD.ItemId.Magic0)]).toEqual([false, 1]);
});
