// What makes the team stronger in the town. An errand is due while the game marks it with a dot or an arrow.
import { DbHelper } from '../../../src/base/data/DbHelper.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { isTipDue } from '../../../src/battle/objects/tips.ts';
import type { Node } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import type { Bot } from './Bot.ts';
import { clearTaskBoard, tendBounties } from './boards.ts';
import { hangLeaves } from './gear.ts';
import { pickBestTeam } from './heroes.ts';
import { forgeGear, openShortcut, upgradeBuilding, upgradeForge } from './houses.ts';
import { findObject, use } from './objects.ts';
import { learnTalents, recruit } from './pub.ts';
import { findShown, isInView } from './sight.ts';

const { TaskId } = GD;
const { Coin, Crystal, Meat, Wood } = GD.ItemId;

/** Even a rich player leaves the Taproom after so many. */
const MOST_RECRUITS = 15;

export interface Errand {
  /** The kind of task that it advances. */
  counts?: GD.TaskId;
  /** The building materials that it uses up. */
  spends?: readonly number[];
  isDue(bot: Bot): boolean;
  run(bot: Bot): Promise<void>;
}

/** Opens a building's screen: by its shortcut, or on foot while there are none. */
export async function visit(bot: Bot, building: number): Promise<void> {
  const view = findObject(building)?.dbData.iaParams[0];
  const shortcut = rowsOf('QuickAccessData').find(({ viewId }) => viewId === view);
  if (shortcut && bot.sees('BtnQuickAccess')) await openShortcut(bot, shortcut.id);
  else await use(bot, building);
  await bot.followLesson();
}

const inBuilding = (building: number, act: (bot: Bot) => Promise<unknown>): Errand => ({
  isDue: () => GRecord.isIaOpen(building) > 0 && isTipDue(building),
  async run(bot) {
    await visit(bot, building);
    await act(bot);
  },
});

const behindButton = (button: string, act: (bot: Bot) => Promise<void>): Errand => ({
  isDue: (bot) => bot.sees(`${button}/red`),
  async run(bot) {
    await bot.tap(button);
    await act(bot);
  },
});

async function backToFirstScreen(bot: Bot): Promise<void> {
  while (bot.screens.length > 1) await bot.close();
}

/** The Taproom's dot is about the offers that are left. New ones cost the coins that its button names. */
const canRecruit = (): boolean =>
  GRecord.isIaOpen(ObjectId.Pub) > 0 && GRecord.checkResItem(Coin, DbHelper.getConstNumber('RECRUIT_COST_0'));

async function recruitAll(bot: Bot): Promise<void> {
  if (bot.sees('ViewPubSelect')) await bot.tap('ViewPubSelect/btn_normal');
  await bot.until(() => bot.sees('btn_recruit') || bot.sees('ViewGetNewHero'));
  await bot.followLesson();
  if (bot.sees('ViewGetNewHero')) await bot.close();
  for (let left = MOST_RECRUITS; left > 0 && canRecruit() && bot.screens.at(-1) === 'ViewPub'; left--)
    await recruit(bot);
}

/** Tries every recipe, then the upgrade. What cannot be paid only opens a hint. */
async function forgeAll(bot: Bot): Promise<void> {
  for (const recipe of [0, 1, 2]) {
    if (bot.screens.at(-1) === 'ViewForge') await bot.tap(`ViewForge/forge${recipe}/btn_forge`);
    if (bot.sees('ViewForgeQuantity')) await forgeGear(bot, 'max');
    await backToFirstScreen(bot);
  }
  if (bot.sees('ViewForge/btn_level_up')) await upgradeForge(bot);
}

/** Opens each hero whose tile in the roster has this mark, the team ("group0") first. */
async function forMarkedHeroes(bot: Bot, mark: string, act: (hero: number) => Promise<void>): Promise<void> {
  // Before the roster has its button, the tracker leads there.
  await bot.tap(bot.sees('BtnHeroList') ? 'BtnHeroList' : 'CptMainTask/go');
  await bot.followLesson();
  await backToFirstScreen(bot);
  const opened = new Set<Node>();
  const findTile = () =>
    findShown(`ViewHeroList/${mark}`)
      .flatMap(({ parent }) => parent ?? [])
      .find((tile) => tile.name.startsWith('hero') && isInView(tile) && !opened.has(tile));
  await bot.leafThrough('ViewHeroList/sv', async () => {
    for (let tile = findTile(); tile; tile = findTile()) {
      opened.add(tile);
      await bot.tap(tile);
      await bot.waitFor('ViewHeroInfo');
      await act(Number(tile.name.slice('hero'.length)));
      await backToFirstScreen(bot);
    }
  });
}

const levelUp: Errand = {
  counts: TaskId.LvUpHero,
  isDue: () => GRecord.getAllOwnHeroId().some((id) => MainHeroManager.checkLevelUp(id)),
  spends: [Meat],
  async run(bot) {
    await forMarkedHeroes(bot, 'can_level', async (hero) => {
      while (MainHeroManager.checkLevelUp(hero)) await bot.tap('ViewHeroInfo/btn_level_up');
    });
    await bot.dismissAll();
    if (bot.sees('BtnSelectHero')) await pickBestTeam(bot);
  },
};

const wearNewGear: Errand = {
  isDue: (bot) => bot.sees('BtnHeroList/red'),
  run: (bot) => forMarkedHeroes(bot, 'group0/red', () => bot.tap('ViewHeroInfo/btn_auto_equip')),
};

const fillTeam: Errand = { isDue: (bot) => bot.sees('BtnSelectHero/red'), run: pickBestTeam };

/** In an order in which each makes use of what those before it brought. */
export const ERRANDS: readonly Errand[] = [
  behindButton('BtnTask', clearTaskBoard),
  behindButton('BtnBountyTask', tendBounties),
  { ...inBuilding(ObjectId.Pub, recruitAll), counts: TaskId.Recruit, isDue: canRecruit },
  { ...inBuilding(ObjectId.TalentHall, learnTalents), counts: TaskId.Talent, spends: [Crystal] },
  { ...inBuilding(ObjectId.Forge, forgeAll), counts: TaskId.Forge },
  fillTeam,
  levelUp,
  wearNewGear,
  inBuilding(ObjectId.Tree, hangLeaves),
  { ...inBuilding(ObjectId.Warehouse, upgradeBuilding), spends: [Meat, Wood, Crystal] },
];
