import { beforeAll, expect, test } from 'vitest';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { GD } from '../../src/base/define/GD.ts';
import { engine } from '../../src/engine/index.ts';
import { createTestPlatform, type TestPlatform } from '../../src/engine/platform/testPlatform.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';
import { MainRemainsManager } from '../../src/record/heroes/MainRemainsManager.ts';
import { rowsOf } from '../../src/record/rowsOf.ts';
import { takePlay } from '../../src/record/saving/play.ts';
import { GAME_KEY } from '../../src/record/saving/save.ts';
import { RecordGame, setRealTables } from '../../src/record/testKit.ts';
import { AshramManager } from '../../src/record/town/AshramManager.ts';

const { ItemId, ResType, TaskId } = GD;
const [HERO, FRIEND, RELIC] = [10, 20, 1];
const [BLADE, HAT] = [10_100, 10_200];
const HOURS = 9 * 3_600_000;
/** The main task that opens four functions at once. */
const OPENING_TASK = 6;

beforeAll(setRealTables);

const item = (id: number, count: number) => ({ type: ResType.Item, id, count });

/** A player who can pay for everything and has done all that is asked for. */
function start(): RecordGame<TestPlatform> {
  const game = new RecordGame(createTestPlatform());
  GRecord.setUserLv(50);
  for (const { id } of rowsOf('CurrencyData')) GRecord.setResItem(id, 5000, false, false);
  GRecord.addHeroExp(HERO, 900);
  for (const id of [BLADE, HAT]) GRecord.addResEqp(id);
  GRecord.setRemainsLv(RELIC, 1);
  GRecord.refreshPub(false);
  GRecord.refreshPubWeapon();
  AshramManager.autoSetAshramHero(HERO);
  GRecord.setMainTask(OPENING_TASK, 99);
  GRecord.countTask(TaskId.Recruit, 99);
  game.platform.time += HOURS;
  return game;
}

/** The texts of the record that the device stores meanwhile. */
function storedDuring({ platform }: RecordGame<TestPlatform>, steps: () => void): string[] {
  const stored: string[] = [];
  const { set } = platform.storage;
  platform.storage.set = (key, text) => {
    if (key === GAME_KEY) stored.push(text);
    set(key, text);
  };
  steps();
  platform.storage.set = set;
  return stored;
}

type Step = () => unknown;
const pay: Step = () => GRecord.reduceResItem(ItemId.Diamond, 60, false);
const grant: Step = () =>
  GRecord.addResList([item(ItemId.Coin, 50), item(ItemId.Exp, 9000), { type: ResType.Hero, id: FRIEND, count: 3 }]);

function refine(): void {
  const [piece] = GRecord.getResEqp();
  GRecord.refineEquip(piece, [...piece.slice(0, 2), 10]);
}

/** For steps that save by themselves. */
const together =
  (...steps: Step[]): Step =>
  () =>
    GRecord.savingOnce(() => steps.every((step) => step() !== false));

/** What is paid for or claimed, step by step; the last step saves. */
const deeds: Record<string, readonly Step[]> = {
  'a purchase': [pay, () => GRecord.addShopResCount(3), grant],
  'a payment': [() => GRecord.addTotalCharge(30), () => GRecord.addDailyChargeGift(2), grant],
  'a first payment': [() => GRecord.buyCurFirstDiscountGift(0), () => GRecord.addCurFirstDiscountGift(0), grant],
  'the purchase of a card': [() => GRecord.addResCard(0)],
  'the purchase of a pass': [() => GRecord.addResList([item(ItemId.giftReward1, 1)])],
  'a recruit': [() => GRecord.reduceRecruitCost(false, true), () => GRecord.recruit(false)],
  'a weapon': [() => GRecord.reduceRecruitWeaponCost(true), GRecord.recruitWeapon],
  'a refinement': [pay, refine],
  'a level of a hero': [() => MainHeroManager.levelUp(HERO)],
  'a talent': [pay, () => GRecord.addTopTal()],
  'a talent of the other track': [pay, () => GRecord.addBomTal()],
  'a level of a relic': [() => MainRemainsManager.levelUp({ id: RELIC, costResId: ItemId.RelicUpRes })],
  'a place of the ashram': [AshramManager.addAshramLv],
  'the pieces of a hero': [() => AshramManager.getAshramReward(0)],
  'taking gear apart': [() => GRecord.autoDecomposeEqp2(() => true)],
  'a main task': [() => GRecord.addRes(item(ItemId.Coin, 5), { save: false }), GRecord.completeMainTask],
  'the way to the next main task': [GRecord.completeMainTask],
  'a task of the pass': [
    () => GRecord.addResItem(ItemId.PrincessGift, 9, { save: false }),
    () => GRecord.completeGiftDaily(recruits('GiftTaskDaily')),
  ],
  'a chest of the day': [() => GRecord.getDailyTaskReward({ group: 1 }), grant],
  'a sign-in': [() => GRecord.signInYMD(2026, 1, 6), grant],
  'a sign-in of the first week': [together(GRecord.newServerSignIn, grant)],
  'a payback': [together(GRecord.addNewServerPaybackDay, grant)],
  'a bounty of the first week': [
    together(() => GRecord.completeNewServerBounty(recruits('NewServerBountyData')), grant),
  ],
  'a collection of a card': [() => GRecord.addResCard(0, { save: false }), () => GRecord.getCardReward(0), grant],
  'a victory': [() => GRecord.countTask(TaskId.KillMonById, 1, DBManager.getWorldLevelData(0)?.param)],
};

function recruits(table: 'GiftTaskDaily' | 'NewServerBountyData') {
  const task = rowsOf(table).find(({ taskId }) => taskId === TaskId.Recruit);
  return task ?? { id: 0, taskId: TaskId.Recruit, count: 1 };
}

/** Whatever was stored during the steps must hold all that they did. */
function expectWhole(run: () => void): void {
  const game = start();
  const before = GRecord.getRecordString();
  const stored = storedDuring(game, run);
  const after = GRecord.getRecordString();
  expect(after).not.toBe(before);
  expect(stored).not.toEqual([]);
  for (const text of stored) expect(JSON.parse(text)).toEqual(JSON.parse(after));
}

test.each(Object.entries(deeds))('a crash during %s never leaves half of it', (_, steps) => {
  expectWhole(() => {
    for (const step of steps) expect(step()).not.toBe(false);
  });
  // The same while others save whenever they hear of something.
  expectWhole(() => {
    for (const event of Object.values(GD.OnMessage)) engine.events.on(event, () => GRecord.saveGameRecord());
    if (steps.length === 1) steps[0]();
    else GRecord.savingOnce(() => steps.map((step) => step()));
  });
});

test.each(Object.entries(deeds))('%s counts as play', (_, steps) => {
  start();
  GRecord.savingOnce(() => {
    takePlay();
    for (const step of steps) step();
    expect(takePlay()).toBe(true);
  });
});
