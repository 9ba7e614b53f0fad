// What a player does on the gear screens. The `open…` functions start in the town, the others on their screen.
import { DBManager } from '../../../src/base/data/DBManager.ts';
import type { Node } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { CptResBox } from '../../../src/screens/resources/CptResBox.ts';
import type { Bot } from './Bot.ts';
import { openHero } from './heroes.ts';
import { returnTo } from './passes.ts';
import { findShown } from './sight.ts';

export async function openGearList(bot: Bot, heroId: number, slot: number): Promise<void> {
  await openHero(bot, heroId);
  await bot.tap(`ViewHeroInfo/slot${slot}`);
  await bot.waitFor('ViewEquipList');
}

export async function openRelic(bot: Bot, relic: number): Promise<void> {
  for (const button of ['BtnHeroList', 'ViewHeroList/tab1', `ViewHeroList/relic${relic}`]) await bot.tap(button);
  await bot.waitFor('ViewRemains');
}

export async function openBag(bot: Bot): Promise<void> {
  if (!bot.sees('btn_bag')) await bot.tap('btn_more');
  await bot.tap('btn_bag');
  await bot.waitFor('ViewBag');
}

const designIn = (cell: Node): number => cell.getComponent(CptResBox)?.getRes()?.id ?? -1;

/** Taps the first visible cell of a screen's grid that shows a design. */
export async function selectPiece(bot: Bot, designId: number, screen = 'ViewEquipList'): Promise<void> {
  const grid = await bot.waitFor(`${screen}/content`);
  await bot.tap(await bot.until(() => grid.children.find((cell) => cell.active && designIn(cell) === designId)));
}

/** Wears the piece that the gear list has selected, and closes the list. */
export async function wearSelected(bot: Bot): Promise<void> {
  await bot.tap('ViewEquipList/btn_equip');
  await bot.close();
}

/** On the open tree: looks into each slot that has a dot, and hangs up the best leaf that it can take. */
export async function hangLeaves(bot: Bot): Promise<void> {
  // The first visit's lesson ends with the list of a slot.
  await returnTo(bot, 'ViewTree');
  for (const dot of findShown('ViewTree/ResBoxRed')) {
    if (!dot.parent || !bot.sees(dot)) continue;
    await bot.tap(dot.parent);
    const grid = await bot.waitFor('ViewEquipList/content');
    const [best] = grid.children
      .flatMap((cell) => (cell.active && DBManager.getTreeEquipData(designIn(cell))) || [])
      .filter(({ level }) => level <= GRecord.getUserLv())
      .sort((one, other) => other.score - one.score);
    if (best) await selectPiece(bot, best.id);
    await bot.tapIfShown('ViewEquipList/btn_equip');
    await returnTo(bot, 'ViewTree');
  }
}

/** Takes apart all spare white and blue gear below a level, rounded up to tens, on the bag's open page. */
export async function tidyBag(bot: Bot, below = 10): Promise<void> {
  await bot.tap('ViewBag/btn_auto_decompose');
  for (let level = 10; level < below; level += 10) await bot.tapIfShown('ViewAutoDecompose/btn_plus');
  await bot.tap('ViewAutoDecompose/btn_confirm');
  await bot.wait(1);
  if (bot.screens.at(-1) === 'ViewGetRes') await bot.close();
}

/** Fills the four slots of the open relic with its best parts and wakes it. */
export async function wakeRelic(bot: Bot): Promise<void> {
  for (const slot of [0, 1, 2, 3]) {
    await bot.tap(`ViewRemains/slot${slot}`);
    await wearSelected(bot);
  }
  await bot.tap('ViewRemains/btn_activate');
}

/** Gives the open relic to a hero, or takes it back from the hero who has it. */
export async function bindRelic(bot: Bot, heroId: number): Promise<void> {
  await bot.tap('ViewRemains/btn_hero');
  await bot.tap(`ViewChooseHero/hero${heroId}`);
}
