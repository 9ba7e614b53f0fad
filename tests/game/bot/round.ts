// A late player's daily round through the town, the modes and the shops. Each stop begins and ends on a map.
import { SKY_GATE } from '../../../content/tables/kit/fieldMaps.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { ObjectId, PRODUCERS } from '../../../src/battle/objects/ids.ts';
import { game } from '../../../src/battle/running.ts';
import { Adventurer } from './Adventurer.ts';
import { dive, redraw, settleIn, surface } from './abyss.ts';
import type { Bot } from './Bot.ts';
import { openMode, startChallenge, sweep } from './challenges.ts';
import { ERRANDS, visit } from './errands.ts';
import { claimWelcomeBounties, openWelcomePage, takeWelcomePresent, turnCard } from './events.ts';
import { collectExpedition, sendExpedition } from './expeditions.ts';
import { openBag, tidyBag } from './gear.ts';
import { collectPond, makeMagic, tendDispatch, trainHero, upgradeBuilding, upgradeWorkshop } from './houses.ts';
import { claimMarked, openBenefit, returnTo, signIn, tendGiftPass } from './passes.ts';
import { watchRecruit } from './pub.ts';
import { collectCards, take, takeOne } from './shop.ts';
import { claimMails, closeMore, openMail, openRankings } from './social.ts';
import { arrive, enterBurrow, enterWorld, leaveResult } from './travel.ts';

const { BenefitType, ChallengeType } = GD;

/** `day` counts from 0; where there is a choice, each day makes another. */
type Stop = (bot: Bot, day: number) => Promise<void>;

const PIP = 10;
const FIELD_SECONDS = 90;
const CAMP_SECONDS = 30;

// --- the town

async function runErrands(bot: Bot): Promise<void> {
  for (const errand of ERRANDS) {
    if (errand.isDue(bot)) await errand.run(bot);
    await bot.dismissAll();
  }
}

async function lookIntoMore(bot: Bot): Promise<void> {
  await openMail(bot);
  await claimMails(bot);
  await bot.dismissAll();
  await openRankings(bot);
  await bot.dismissAll();
  await openBag(bot);
  await bot.tap('ViewBag/tab1');
  await tidyBag(bot, 40);
  await bot.dismissAll();
  await closeMore(bot);
}

async function tendHouses(bot: Bot, day: number): Promise<void> {
  const inside = async (building: number, act: () => Promise<unknown>) => {
    await visit(bot, building);
    await act();
    await bot.dismissAll();
  };
  await inside(ObjectId.Dispatch, () => tendDispatch(bot));
  await inside(ObjectId.Ashram, () => (day === 0 ? trainHero(bot, PIP) : collectPond(bot)));
  await inside(ObjectId.MagicWorkshop, () => (day % 4 === 3 ? upgradeWorkshop(bot) : makeMagic(bot, day % 4)));
  await inside(PRODUCERS[day % PRODUCERS.length], () => upgradeBuilding(bot));
}

async function recruitRareOnes(bot: Bot, day: number): Promise<void> {
  await visit(bot, ObjectId.Pub);
  await bot.tap(`ViewPubSelect/${day % 2 === 0 ? 'btn_up' : 'btn_weapon'}`);
  await bot.waitFor('btn_recruit');
  await bot.tapIfShown('btn_give_up');
  await bot.tap('btn_recruit');
  await watchRecruit(bot);
}

// --- the modes

/** Fights the run that has begun, and leaves its result. */
async function fight(bot: Bot): Promise<void> {
  await new Adventurer(bot).finishRun();
  if (bot.sees('ViewMazeLose')) return leaveResult(bot, 'ViewMazeLose');
  return game.curChallenge === ChallengeType.Abyss ? surface(bot) : leaveResult(bot, 'ViewMazeWin');
}

async function enterMode(bot: Bot, mode: GD.ChallengeType): Promise<void> {
  await visit(bot, ObjectId.ChallengeHall);
  await openMode(bot, mode);
}

async function runBurrow(bot: Bot): Promise<void> {
  await visit(bot, ObjectId.MazeHouse);
  if (!bot.sees('ViewMaze/btn_select')) return;
  await enterBurrow(bot);
  await fight(bot);
}

async function playStory(bot: Bot): Promise<void> {
  await visit(bot, ObjectId.ChallengeHall);
  if (!bot.sees(`ViewChallenge/challenge${ChallengeType.Story}`)) return;
  await openMode(bot, ChallengeType.Story);
  await arrive(bot, () => game.isMaze);
  await fight(bot);
}

/** The common tower on one day, and on the next the tower of the camp whose day it is. */
async function climbTower(bot: Bot, day: number): Promise<void> {
  await enterMode(bot, ChallengeType.Tower);
  await bot.waitFor('ViewChTowerType/tower0');
  const tower = day % 2 === 0 ? 0 : [1, 2, 3].find((camp) => !bot.sees(`ViewChTowerType/tower${camp}/lock`));
  await bot.tap(`ViewChTowerType/tower${tower}`);
  await startChallenge(bot, 'ViewChTower', { picksBest: true });
  await fight(bot);
}

/** Plays the next level for one ticket, and sweeps the one before it for the other. */
const climbLadder =
  (mode: GD.ChallengeType, screen: 'ViewChCoin' | 'ViewChGuard'): Stop =>
  async (bot) => {
    await enterMode(bot, mode);
    await startChallenge(bot, screen);
    await fight(bot);
    await bot.dismissAll();
    await enterMode(bot, mode);
    if (await bot.tapIfShown(`${screen}/btn_left`)) await sweep(bot, screen);
  };

async function fightDailyBoss(bot: Bot): Promise<void> {
  await enterMode(bot, ChallengeType.Boss);
  await take(bot, 'ViewChBoss/btn_rank');
  await startChallenge(bot, 'ViewChBoss');
  await fight(bot);
}

async function diveDeep(bot: Bot): Promise<void> {
  await enterMode(bot, ChallengeType.Abyss);
  await settleIn(bot);
  await dive(bot);
  await fight(bot);
  await settleIn(bot);
  await take(bot, 'ViewChAbyss/btn_rank');
  if (!(await bot.tapIfShown('ViewChAbyss/btn_left'))) return;
  await take(bot, 'ViewChAbyss/btn_sweep');
  await bot.tap('ViewChAbyss/btn_detail');
  await bot.tap('ViewChAbyssAbility/floor0');
  await redraw(bot);
}

async function tendExpedition(bot: Bot, day: number): Promise<void> {
  if (day === 0) {
    await visit(bot, ObjectId.TalentHall);
    for (const control of ['tab1', 'talent0', 'tree_info/btn_upgrade']) await bot.tap(`ViewTalent/${control}`);
    await bot.dismissAll();
  }
  await visit(bot, SKY_GATE);
  await bot.tap('ViewWorldLevel/world1');
  await bot.tap('ViewWorldLevel/btn_expedition');
  await bot.waitFor('ViewExpedite');
  if (bot.sees('ViewExpedite/btn_collect')) await collectExpedition(bot);
  await sendExpedition(bot);
}

/** Follows the tracker of world 1 for a while, sits by a camp fire and goes home. */
async function roam(bot: Bot): Promise<void> {
  await visit(bot, SKY_GATE);
  await enterWorld(bot, 1);
  const player = new Adventurer(bot);
  await player.playFor(FIELD_SECONDS);
  await bot.dismissAll();
  if (!game.isTown) {
    await bot.tap('btn_camp/camp');
    await bot.wait(CAMP_SECONDS);
    await bot.dismissAll();
    await bot.tapIfShown('btn_camp_end');
  }
  await player.goHome();
}

// --- the shops

async function shop(bot: Bot, day: number): Promise<void> {
  await bot.tap('btn_shop/icon');
  await bot.tap('ViewShop/tab0');
  if (day < 3) {
    await bot.tap(`ViewShop/card${day}`);
    await take(bot, 'ViewCardInfo/btn_buy');
    await returnTo(bot, 'ViewShop');
  }
  await collectCards(bot);
  await bot.tap('ViewShop/tab1');
  await takeOne(bot, 'ViewShop', /^pack\d/, day);
  await bot.tap('ViewShop/tab2');
  await takeOne(bot, 'ViewShop', /^supply\d/, day);
  // The second week is played without ads.
  if (day !== 7) return;
  await bot.tap('ViewShop/tab3');
  await take(bot, 'ViewShop/btn_month');
}

async function buyGifts(bot: Bot, day: number): Promise<void> {
  await bot.tap('pack_shop/icon');
  for (const tab of [0, 1, 2, 3]) {
    await bot.tap(`ViewChargeShop/tab${tab}`);
    await takeOne(bot, 'ViewChargeShop', /^btn_(buy|claim)$/, day);
  }
}

/** An offer whose button is only there at times. */
const takeOffer =
  (button: string, screen: string, goods: RegExp): Stop =>
  async (bot, day) => {
    if (await bot.tapIfShown(button)) await takeOne(bot, screen, goods, day);
  };

const exchange =
  (open: (bot: Bot) => Promise<void>, button: string, screen: string): Stop =>
  async (bot, day) => {
    await open(bot);
    await bot.tap(button);
    await takeOne(bot, screen, /^buy$/, day);
  };

async function openPub(bot: Bot): Promise<void> {
  await visit(bot, ObjectId.Pub);
  await bot.tap('ViewPubSelect/btn_normal');
}

async function openDeep(bot: Bot): Promise<void> {
  await enterMode(bot, ChallengeType.Abyss);
  await settleIn(bot);
}

// --- passes and events

async function claimBenefits(bot: Bot): Promise<void> {
  await signIn(bot);
  await tendGiftPass(bot);
  for (const fund of [BenefitType.FundGrow, BenefitType.FundRecruit]) {
    await openBenefit(bot, fund);
    await claimMarked(bot);
  }
}

async function claimBattlePass(bot: Bot, day: number): Promise<void> {
  if (!(await bot.tapIfShown('BtnBattlePass'))) return;
  await takeOne(bot, 'ViewBattlePass', /^btn_(buy|next_level)$/, day);
  await claimMarked(bot, 'ViewBattlePass');
}

async function attendWelcome(bot: Bot, day: number): Promise<void> {
  if (!(await bot.tapIfShown('BtnNewServerActivity'))) return;
  const pages = {
    sign_in: () => takeWelcomePresent(bot),
    bounty: () => claimWelcomeBounties(bot),
    gift: () => takeOne(bot, 'ViewNewServerGift', /^btn_buy$/, day),
    payback: () => takeOne(bot, 'ViewNewServerPayback', /^btn_claim$/, day),
  };
  for (const page of ['sign_in', 'bounty', 'gift', 'payback'] as const) {
    await returnTo(bot, 'ViewNewServerActivity');
    if (!bot.sees(`ViewNewServerActivity/btn_${page}`)) continue;
    await openWelcomePage(bot, page);
    await pages[page]();
  }
}

async function attendFestival(bot: Bot, day: number): Promise<void> {
  if (!(await bot.tapIfShown('BtnAct'))) return;
  await bot.waitFor('ViewActivity');
  await returnTo(bot, 'ViewActivity');
  await bot.tap('ViewActivity/tab1');
  await takeOne(bot, 'ViewActivity', /^btn_free$/, day);
  await bot.tap('ViewActivity/tab0');
  for (let card = 0; card < 3; card++) await turnCard(bot);
}

export const ROUND: Readonly<Record<string, Stop>> = {
  'mail, rankings and bag': lookIntoMore,
  // The expedition comes first, while there are provisions.
  expedition: tendExpedition,
  houses: tendHouses,
  errands: runErrands,
  'rare recruits': recruitRareOnes,
  burrow: runBurrow,
  story: playStory,
  tower: climbTower,
  vault: climbLadder(ChallengeType.Coin, 'ViewChCoin'),
  watch: climbLadder(ChallengeType.Guard, 'ViewChGuard'),
  'daily boss': fightDailyBoss,
  deep: diveDeep,
  'world 1': roam,
  shop,
  'charge shop': buyGifts,
  'limited packs': takeOffer('BtnLimitPack', 'ViewLimitPack', /^btn_buy$/),
  'VIP shop': takeOffer('BtnVIPShop', 'ViewVIPShop', /^btn_buy$/),
  'first purchase': takeOffer('BtnFirstPayGift', 'ViewFirstPayGift', /^btn_get$/),
  'pub exchange': exchange(openPub, 'ViewPub/btn_score', 'ViewPubShop'),
  'boss exchange': exchange((bot) => enterMode(bot, ChallengeType.Boss), 'ViewChBoss/btn_shop', 'ViewChBossShop'),
  'deep exchange': exchange(openDeep, 'ViewChAbyss/btn_exchange', 'ViewChAbyssShop'),
  benefits: claimBenefits,
  'season pass': claimBattlePass,
  'new server': attendWelcome,
  festival: attendFestival,
};
