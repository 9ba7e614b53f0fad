import { describe, expect, it } from 'vitest';
import { SKY_GATE } from '../../../content/tables/kit/fieldMaps.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { ViewChest } from '../../../src/battle/chests/ViewChest.ts';
import { placeTeam } from '../../../src/battle/director/maps.ts';
import { ChestFlag } from '../../../src/battle/flags/ChestFlag.ts';
import { UIFlag } from '../../../src/battle/flags/UIFlag.ts';
import { Hero } from '../../../src/battle/heroes/Hero.ts';
import { InteractObj } from '../../../src/battle/objects/InteractObj.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { planPutIn } from '../../../src/battle/objects/putIn.ts';
import { game } from '../../../src/battle/running.ts';
import { GameMap } from '../../../src/battle/world/GameMap.ts';
import { engine, input } from '../../../src/engine/index.ts';
import { middleOf, press } from '../../../src/engine/input/testInput.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { type Fight, startFight } from '../../../tools/fight.ts';
import { Bot } from '../bot/Bot.ts';
import { claimMainTask } from '../bot/mainTask.ts';
import { findObject, isSignposted, use } from '../bot/objects.ts';
import { shownNodes } from '../bot/sight.ts';
import { FEN, SECOND_JAR } from '../bot/tutorial.ts';
import { interceptScreens, isInputBlocked, recordEvents } from '../director/testKit.ts';
import { holdAds } from '../modes/testKit.ts';

const { ItemId, OnMessage, ResType } = GD;
const { Wood, Meat, Coin } = ItemId;
const [TOWN, WOODCUTTER, CHEST, HOME_PORTAL, FIRST_PORTAL] = [1000, 2411, 2200, 300, 0];

const give = (item: number, count: number) =>
  GRecord.addResItem(item, count, { save: false, toast: false, capped: false });
const held = GRecord.getResItemCount;

async function standAt(fight: Fight, id: number) {
  const object = findObject(id)!;
  placeTeam({ x: object.node.x, y: object.node.y - 100 });
  await fight.play(0.4);
  return object;
}

/** The town of a player who may build what comes up to the Woodcutter. */
async function startInTown(prepare?: () => void) {
  const fight = await startFight({
    map: TOWN,
    prepare() {
      GRecord.setMainTask(30, 0);
      prepare?.();
    },
  });
  return { fight, bot: new Bot(fight.run) };
}

describe('the plan of a put-in', () => {
  const wood = (count: number) => ({ type: ResType.Item, id: Wood, count });

  it.each([
    [25, 25, [3, 3, 3, 3, 3, 2, 2, 2, 2, 2], false],
    [7, 99, [1, 1, 1, 1, 1, 1, 1], false],
    [7, 0, [], true],
  ])('for %i owed and %i held has the flights %j', (owed, owned, amounts, lacks) => {
    const { flights, lacking } = planPutIn([wood(owed)], () => owned);
    expect(flights.map(({ amount }) => amount)).toEqual(amounts);
    expect(lacking !== null).toBe(lacks);
  });

  it('does not promise the same items to two requirements', () => {
    const { flights, lacking } = planPutIn([wood(2), wood(3)], () => 3);
    expect(flights.map(({ requirement }) => requirement)).toEqual([0, 0, 1]);
    expect(lacking).toEqual(wood(3));
  });
});

it('points at the Sky Gate while the main task asks for it, which one use finishes', async () => {
  const { bot } = await startInTown(() => {
    for (const func of [GD.FuncId.MainTask, GD.FuncId.World2]) GRecord.unlockFunc(func, false, false);
  });
  const start = { ...findObject(ObjectId.Dispatch)!.node.position };
  const hasArrow = () => isSignposted(findObject(SKY_GATE)!.node);
  GRecord.setMainTask(59, 1);
  expect(hasArrow()).toBe(false);
  GRecord.completeMainTask();
  await bot.wait(0.1);
  expect(hasArrow()).toBe(true);
  await use(bot, SKY_GATE);
  await bot.dismissAll();
  await claimMainTask(bot);
  placeTeam(start);
  await bot.wait(2);
  expect(hasArrow()).toBe(false);
});

it.each([
  ['the first tutorial map', 990, false, [2290, 2291, 2292]],
  ['the second', 991, false, [2293, 2303]],
  ['the second, for a player with Fen', 991, true, [2303]],
])('on %s one arrow leads from object to object', async (_, map, hasFen, route) => {
  await startFight({ map, prepare: () => GRecord.setHeroLv(FEN, Number(hasFen)) });
  const arrows = () => {
    const targets = engine.scene.getComponentsInChildren(ChestFlag).flatMap(({ chests }) => chests);
    return targets.map((target) => target.getComponent(InteractObj)?.id);
  };
  for (const id of route) {
    expect(arrows()).toEqual([id]);
    GRecord.setIaOpen(id, 1);
    GConfig.emitEvent(OnMessage.OpenIa, id);
  }
  expect(arrows()).toEqual([]);
});

it.each([true, false])('a second Fen waits only for a player without one (%s)', async (hasFen) => {
  await startFight({ map: 991, prepare: () => GRecord.setHeroLv(FEN, Number(hasFen)) });
  expect(findObject(SECOND_JAR) !== undefined).toBe(!hasFen);
});

it("a hand points at the second jar's price when the player has the wood", async () => {
  const fight = await startFight({ map: 991 });
  await standAt(fight, SECOND_JAR);
  const hasHand = () => shownNodes().some(({ name }) => name === 'finger_put');
  expect(hasHand()).toBe(false);
  GRecord.addResItem(Wood, 2);
  await fight.play(0.1);
  expect(hasHand()).toBe(true);
});

it.each([
  [990, 2290, 'lantern', -1500],
  [991, 2293, 'jam_jar', 1500],
])('on map %i the arrow to %i shows a picture of it', async (map, id, picture, away) => {
  const fight = await startFight({ map });
  const { x, y } = findObject(id)!.node;
  placeTeam({ x, y: y + away });
  await fight.play(0.1);
  const arrows = engine.scene.getComponentsInChildren(UIFlag).filter(({ node }) => node.activeInHierarchy);
  expect(arrows.map((arrow) => arrow.picture?.frame?.path)).toContain(`texture/game/interact/${picture}`);
});

it('takes what the player has, asks for the rest, and builds the house when that has come', async () => {
  const { fight, bot } = await startInTown(() => {
    give(Wood, 35);
    give(Meat, 12);
  });
  await standAt(fight, ObjectId.Warehouse);
  await bot.tap('btn_put');
  expect([game.isPause, isInputBlocked(), Hero.isInvincible]).toEqual([true, true, true]);
  await bot.waitFor('ViewResSupply');
  await bot.closeAll();
  expect([held(Wood), held(Meat), GRecord.getIaPut(ObjectId.Warehouse)]).toEqual([5, 0, [ObjectId.Warehouse, 30, 12]]);
  expect([game.isPause, isInputBlocked(), Hero.isInvincible]).toEqual([false, false, false]);

  give(Meat, 20);
  await bot.tap('btn_put');
  await bot.waitFor('build5');
  await bot.wait(1);
  expect([held(Wood), held(Meat), GRecord.getIaPut(ObjectId.Warehouse)]).toEqual([5, 2, null]);
  expect([GRecord.getWareHouseLv(), GRecord.funcIsUnlock(GD.FuncId.QuickAccess)]).toEqual([1, true]);
  expect([game.isPause, isInputBlocked(), Hero.isInvincible, game.camera.zoom]).toEqual([false, false, false, 1]);

  const asked = interceptScreens();
  await bot.tap('btn_use');
  expect(asked).toEqual(['ViewBuildLevelUp']);
  expect(findObject(ObjectId.Warehouse)?.node.name).toBe('build5');
});

it('is not locked by two thumbs, nor by a screen that pauses the flight of the goods', async () => {
  const { fight, bot } = await startInTown(() => {
    GRecord.unlockFunc(GD.FuncId.Task, false, false);
    give(Wood, 35);
  });
  await standAt(fight, ObjectId.Warehouse);
  const button = await bot.waitFor('BtnTask');
  press(button, 5);
  await bot.tap('btn_put');
  const { x, y } = middleOf(button);
  input().up(5, x, y);
  expect([bot.screens, isInputBlocked()]).toEqual([[], true]);

  GViewTop.loadView('ViewTask');
  await bot.waitFor('ViewTask');
  await bot.close();
  await bot.waitFor('ViewResSupply');
  expect([held(Wood), isInputBlocked()]).toEqual([5, false]);
});

it('books only what was really taken when items vanish during the flight', async () => {
  const { fight, bot } = await startInTown(() => give(Wood, 12));
  await standAt(fight, ObjectId.Pub);
  await bot.tap('btn_put');
  const lost = held(Wood);
  GRecord.reduceResItem(Wood, lost);
  await bot.wait(2);
  expect(lost).toBeGreaterThan(0);
  expect(GRecord.getIaPut(ObjectId.Pub)?.[1] ?? 0).toBe(12 - lost);
  expect([GRecord.isIaOpen(ObjectId.Pub), game.isPause, isInputBlocked()]).toEqual([0, false, false]);
});

it('opens a portal that was paid for earlier without taking the input hold of another, and travels', async () => {
  const fight = await startFight({ map: 0, level: 60, prepare: () => GRecord.addIaPut(FIRST_PORTAL, 0, 8) });
  const portal = await standAt(fight, FIRST_PORTAL);
  await fight.until(() => !portal.hasEnemy);
  const release = GViewTop.holdInput();
  const toasts = recordEvents(OnMessage.ShowGetResToast, OnMessage.AddTopItemAnim);
  portal.info?.onPutResClicked();
  await fight.until(() => GRecord.isIaOpen(FIRST_PORTAL) === 1);
  expect(toasts.filter((toast) => toast.includes(Coin) && toast.includes(10))).toHaveLength(1);
  expect(isInputBlocked()).toBe(true);
  release();

  await fight.play(1);
  await new Bot(fight.run).tap('btn_use');
  await fight.transition();
  expect(game.mapId).toBe(1);
});

it('keeps a player with a full bag from the field, but not from the town', async () => {
  const fight = await startFight({ map: 0, prepare: () => GRecord.setIaOpen(FIRST_PORTAL, 1) });
  const trips: number[] = [];
  stub(GViewTop, { checkEqpLimit: () => true });
  stub(game, { changeMap: (map) => void trips.push(map) });
  for (const id of [FIRST_PORTAL, HOME_PORTAL]) findObject(id)?.info?.interactFunc();
  await fight.play(0.1);
  expect(trips).toEqual([TOWN]);
});

it.each([
  [3, []],
  [4, ['level']],
  [14, ['tasks']],
])('to a player of level %i the site of the Challenge Hall shows the signs %j', async (level, signs) => {
  await startInTown(() => GRecord.setUserLv(level, false));
  const { node } = findObject(ObjectId.ChallengeHall)!;
  expect(['level', 'tasks'].filter((name) => node.child(name)!.active)).toEqual(signs);
});

it.each([0, 1])('from world %i arrows point only at sites that the player may build on', async (world) => {
  await startInTown(() => {
    GRecord.setWorld(world, false);
    GRecord.resetMainTaskArray();
  });
  const targets = engine.scene.getComponentsInChildren(ChestFlag).flatMap(({ chests }) => chests);
  const { Pub, Tree } = ObjectId;
  expect([Pub, Tree].map((site) => targets.includes(findObject(site)!.node))).toEqual([true, false]);
});

it('shows no panel while locked, and dims it only for enemies of this map', async () => {
  const { fight, bot } = await startInTown(() => GRecord.setMainTask(1, 0));
  const pub = await standAt(fight, ObjectId.Pub);
  expect(bot.sees('btn_put')).toBe(false);
  GRecord.setMainTask(2, 0);
  GRecord.unlockFunc(GD.FuncId.Mail);
  const foe = await fight.addFoe(1, { offset: { x: 60, y: 60 }, hp: 1e9 });
  await bot.tap('btn_put');
  expect([bot.sees('btn_put/dark'), bot.screens]).toEqual([true, []]);
  foe.mapId = 0;
  await fight.play(0.1);
  expect(pub.info?.isOK).toBe(true);
});

it.each([
  [75, 0, 30],
  [420, 0, 100],
  [75, 'nearly full', 4],
] as const)(
  'a woodcutter that worked %i minutes, with a store at %s, pays and shows %i',
  async (minutes, store, paid) => {
    const { fight } = await startInTown(() => {
      GRecord.setIaOpen(WOODCUTTER, 1);
      GRecord.setWareHouseLv(3);
      GRecord.setAfkBuildingTime(0);
      GRecord.addAfkBuildingTime(0, minutes * 60_000);
      if (store !== 0) give(Wood, GRecord.getResMax(Wood) - 4);
    });
    const before = held(Wood);
    const toasts = recordEvents(OnMessage.ShowGetResToast);
    await standAt(fight, WOODCUTTER);
    expect(held(Wood) - before).toBe(paid);
    expect(toasts).toEqual([[OnMessage.ShowGetResToast, ResType.Item, Wood, paid]]);
  },
);

it("switches each house's dot with what the player can afford", async () => {
  const { TalentHall, Pub, Warehouse, ChallengeHall } = ObjectId;
  const houses = [TalentHall, Pub, Warehouse, ChallengeHall, WOODCUTTER];
  const { fight } = await startInTown(() => {
    GRecord.setUserLv(20, false);
    GRecord.setWareHouseLv(1);
    GRecord.setResItem(ItemId.ChCoinTicket, 0);
    for (const house of houses) GRecord.setIaOpen(house, 1);
    GRecord.refreshPub(false);
  });
  const dotsAfter = async (change: () => void) => {
    change();
    await fight.play(0.1);
    return houses.filter((house) => findObject(house)?.node.child('tip')?.active);
  };
  const gain = (item: number, count: number) => dotsAfter(() => GRecord.setResItem(item, count));
  expect(await dotsAfter(() => {})).toEqual([]);
  expect(await gain(Coin, 5000)).toContain(Pub);
  expect(await gain(Coin, 0)).toEqual([]);
  expect(await gain(ItemId.RedCrystal, 500)).toEqual([TalentHall]);
  for (const item of [Meat, Wood, ItemId.Crystal]) await gain(item, 5000);
  expect(await gain(ItemId.ChCoinTicket, 1)).toEqual([TalentHall, Warehouse, WOODCUTTER]);
  // Tickets are looked at only when the last screen closes.
  const closeScreen = () => GConfig.emitEvent(OnMessage.ChangeView, GD.View.SceneStage, GD.View.ViewTask);
  expect(await dotsAfter(closeScreen)).toContain(ChallengeHall);
  GRecord.setResItem(ItemId.ChCoinTicket, 0);
  expect(await dotsAfter(closeScreen)).not.toContain(ChallengeHall);
  fight.run.platform.time += 86_400_000;
  await fight.play(1);
  expect(await dotsAfter(() => {})).toContain(ChallengeHall);
});

it.each([false, true])(
  'the Taproom has a dot for star guests who can be met; offers hidden: %s',
  async (hidePayInfo) => {
    await startInTown(() => {
      stub(ChannelConfig, { hidePayInfo });
      GRecord.setUserLv(20, false);
      GRecord.setIaOpen(ObjectId.Pub, 1);
      for (const isUp of [false, true]) GRecord.refreshPub(isUp);
      give(ItemId.WhiteGold, 9);
    });
    expect(findObject(ObjectId.Pub)?.node.child('tip')?.active).toBe(!hidePayInfo);
  },
);

it('offers nothing to a team in its camp, which could not use it', async () => {
  const fight = await startFight({ map: 0 });
  const { info } = await standAt(fight, HOME_PORTAL);
  game.startCamp();
  await fight.play(0.1);
  const inCamp = info?.node.active;
  interceptScreens();
  game.endCamp();
  await fight.play(0.1);
  expect([inCamp, info?.node.active]).toEqual([false, true]);
});

describe('the world chest', () => {
  async function findChest() {
    const fight = await startFight({ map: 0, level: 60, prepare: () => void Object.assign(GameMap, { chestMap: 0 }) });
    return { fight, chest: findObject(CHEST)! };
  }

  it('has an arrow until it is opened, counts once and starts the wait for the next', async () => {
    const { fight, chest } = await findChest();
    const bot = new Bot(fight.run);
    chest.node.y -= 1000; // out of view
    await fight.play(0.1);
    expect(bot.sees('chest_flag/tip')).toBe(true);
    chest.info?.onInteractClicked();
    await bot.tap('ViewChest/btn_get');
    expect([GRecord.getChestToday(), GRecord.getTotalChest(), GameMap.chestMap]).toEqual([1, 1, -1]);
    expect(GameMap.chestCD).toBeGreaterThan(290);
    expect([bot.sees('chest_flag/tip'), findObject(CHEST), game.isPause]).toEqual([false, undefined, false]);
  });

  it('is neither counted nor lost when the page is closed behind its ad', async () => {
    const { fight, chest } = await findChest();
    const stored = () => GRecord.calcRecordMD5Array('chestSeed', 'chestRes', 'pCounts', 'chestToday', 't_chest');
    const before = stored();
    holdAds();
    chest.info?.onInteractClicked();
    await new Bot(fight.run).tap('ViewChest/btn_ad');
    expect([stored(), GameMap.chestMap]).toEqual([before, 0]);
  });

  it('stays, as that of a boss does, when its screen fails to load', async () => {
    const { fight, chest } = await findChest();
    const { curMap } = game;
    curMap.addBossChest({ x: 500, y: 500 });
    stub(GViewTop, { loadView: (_name, _parent, _done, fail) => fail?.() });
    for (const { info } of [chest, curMap.bossChest!.getComponent(InteractObj)!]) info?.onInteractClicked();
    await fight.play(0.1);
    expect([curMap.chestNode?.isValid, curMap.bossChest?.isValid]).toEqual([true, true]);
    expect([GRecord.getChestToday(), ViewChest.isShow, GameMap.chestMap]).toEqual([0, false, 0]);
  });
});
