import { expect, test, vi } from 'vitest';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { distance } from '../../../src/battle/fighters/geometry.ts';
import { Hero } from '../../../src/battle/heroes/Hero.ts';
import { InteractObj } from '../../../src/battle/objects/InteractObj.ts';
import { CAMP_MAX_TIME, game, heroMgr } from '../../../src/battle/running.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { showNewHero } from '../../../src/record/heroes/roster.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { startFight } from '../../../tools/fight.ts';
import { Bot } from '../bot/Bot.ts';
import { interceptScreens, killTeam, recordEvents } from './testKit.ts';

const { EfficientCampStart, EfficientCampEnd, CampEnd } = GD.OnMessage;

const rates = () => [GConfig.gameSpeed, Hero.expRate, Hero.reviveRate];

test('efficient time doubles the speed until it is used up, and ends once', async () => {
  const fight = await startFight();
  const events = recordEvents(EfficientCampStart, EfficientCampEnd);
  GRecord.campEfficientChange(4 - GRecord.getCampEfficient());
  game.startCamp();
  expect(rates()).toEqual([2, 1.25, 0.5]);
  await fight.play(5.5);
  expect([rates(), GRecord.getCampToday(), GRecord.getCampEfficient()]).toEqual([[1, 1, 1], 7, 0]);
  interceptScreens();
  game.endCamp();
  expect(events.flat()).toEqual([EfficientCampStart, EfficientCampEnd]);
});

test('the ad-free perk makes a camp efficient that starts without efficient time', async () => {
  const fight = await startFight();
  stub(GRecord, { checkAdFree: () => true });
  GRecord.campEfficientChange(-GRecord.getCampEfficient());
  game.startCamp();
  await fight.play(1.1);
  expect([GConfig.gameSpeed, GRecord.getCampEfficient()]).toEqual([2, 1798]);
});

test('the daily limit ends the camp once and refuses the next; until then a fallen team has not lost', async () => {
  const fight = await startFight();
  const [screens, events] = [interceptScreens(), recordEvents(CampEnd)];
  const toast = vi.fn();
  stub(GViewTop, { showDictToast: toast });
  GRecord.addCampToday(CAMP_MAX_TIME - 2);
  game.startCamp();
  killTeam();
  await fight.play(1);
  const fire = game.campFire;
  expect([screens, fire?.activeInHierarchy, game.camera.zoom]).toEqual([[], true, 0.7]);
  await fight.play(3);
  game.endCamp();
  game.startCamp();
  expect([screens, events.length, fire?.isValid, game.camera.zoom]).toEqual([['ViewCampWin'], 1, false, 1]);
  expect([game.isCamp, toast.mock.calls]).toEqual([false, [['toast_camp_fail_today']]]);
});

test('a hero who joins during a camp does not cover it, and is welcomed after it', async () => {
  const { run } = await startFight();
  const bot = new Bot(run);
  game.startCamp();
  showNewHero(DBManager.getHeroData(40)!);
  await bot.wait(1);
  expect([bot.screens, game.isPause]).toEqual([[], false]);
  game.endCamp();
  await bot.wait(1);
  expect([bot.screens, game.isPause]).toEqual([['ViewCampWin', 'ViewGetNewHero'], true]);
});

test('the fire stands beside what the leader stands in', async () => {
  const fight = await startFight({ map: 0 });
  const { map } = game;
  const things = [map.collections[0], map.objNode.getComponentInChildren(InteractObj)!];
  interceptScreens();
  for (const { node } of things) {
    heroMgr.node.position = node.position;
    game.startCamp();
    await fight.play(0.5);
    const place = game.campFire!.position;
    const gaps = [...map.collections, ...things].map((thing) => distance(thing.node, place));
    expect([Math.min(...gaps) > 90, distance(node, place) < 300, map.canTrough(place)]).toEqual([true, true, true]);
    game.endCamp();
  }
});

test('there is no camping in the town', async () => {
  await startFight({ map: 1000 });
  game.startCamp();
  expect(game.isCamp).toBe(false);
});
