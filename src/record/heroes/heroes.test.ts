/*
 * Checks how heroes are gained, put into teams and raised in level, including what is saved,
 * announced and shown. Each test loads a stored record with empty teams, adds the first hero and
 * then acts through GRecord or MainHeroManager. Results are read from the record, from the emitted
 * events and from the recorded calls to the view ports.
 */
import { expect, test, vi } from 'vitest';
import { CCD } from '../../base/define/CCD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { GAME_KEY } from '../saving/save.ts';
import { type SmallTables, startRecord } from '../testKit.ts';
import { MainHeroManager } from './MainHeroManager.ts';

const { OnMessage, TeamId, View } = GD;
const { Meat } = GD.ItemId;
/**
 * Camps follow from the parity of the id: FIRST, STRONG and LAST are in camp 0, WEAK and HIDDEN in
 * camp 1.
 */
const [FIRST, WEAK, STRONG, HIDDEN, LAST] = [10, 11, 12, 13, 14];
/**
 * No design row has this id.
 */
const NOBODY = 77;

/**
 * Teams hold three heroes. Upgrade costs exist for levels 1, 9 and 10 only, so level 2 acts as a
 * top level.
 */
const tables: SmallTables = {
  Property: [{ id: GD.Prop.SelectHeroMax, init: 3 }],
  HeroData: [FIRST, WEAK, STRONG, HIDDEN, LAST].map((id) => ({
    id,
    camp: id % 2,
    baseAtk: id === STRONG ? 50 : 5,
    channel: id === HIDDEN ? [CCD.ChannelId.Unknown] : [CCD.ChannelId.Null],
  })),
  CurrencyData: [{ id: Meat }],
  UpgradeData: [1, 9, 10].map((id) => ({ id, count1: 2, count2: 100 })),
};

/** A game in a scene whose player has had the first hero for long. */
function start(scene: GD.View = View.SceneStage) {
  const platform = createTestPlatform();
  platform.stored.set(GAME_KEY, JSON.stringify({ firstLogin: 20260101, heroActEx: [[[], [], [], []]] }));
  const game = startRecord(platform, tables);
  GConfig.sceneOnStart(scene, []);
  // The first hero joins the empty main team here, so the tests start with FIRST in it.
  GRecord.addHeroExp(FIRST, 1, { toast: false });
  // Events and port calls of the preparation are dropped; the tests count only their own.
  game.events.length = 0;
  game.calls.length = 0;
  return game;
}

test.each<[string, GD.View, boolean, number, number]>([
  ['is shown in the stage', View.SceneStage, true, 1, 1],
  ['is not shown when the gain is silent', View.SceneStage, false, 1, 0],
  ['joins in silence while the game loads', View.SceneLoading, true, 0, 0],
])('a new hero %s', (_, scene, reveal, changes, shown) => {
  const game = start(scene);
  const set = vi.spyOn(game.platform.storage, 'set');
  expect(GRecord.addHeroExp(WEAK, 3, { toast: reveal })).toEqual([{ type: GD.ResType.Hero, id: WEAK, count: 3 }]);
  // The first pieces make the hero owned at level 1 and are all kept.
  expect([GRecord.getHeroLv(WEAK), GRecord.getHeroExp(WEAK), GRecord.getSelectedHero(0, 0)]).toEqual([
    ...[1, 3, [FIRST, WEAK]],
  ]);
  expect(game.take(OnMessage.ChangeHero)).toHaveLength(changes);
  // Level, pieces and team change together but are saved once.
  expect([game.asked('TDUtils.heroUpgrade'), set.mock.calls.length]).toEqual([[[WEAK, 1]], 1]);
  const views = game.asked('GViewTop.loadView') as [string, null, (view: object) => void][];
  const initViewGetNewHero = vi.fn();
  for (const [, , init] of views) init({ initViewGetNewHero });
  expect(initViewGetNewHero.mock.calls.map(([row]) => row.id)).toEqual(Array(shown).fill(WEAK));

  // More pieces for an owned hero only add up: no level, no event, no view.
  GRecord.addHeroExp(WEAK, 2);
  expect([GRecord.getHeroExp(WEAK), GRecord.getHeroLv(WEAK)]).toEqual([5, 1]);
  expect([game.take(OnMessage.ChangeHero), game.asked('GViewTop.loadView')]).toEqual([[], []]);
});

test('a new hero does not join a full team; the fifth hero unlocks team selection, hidden ones count', () => {
  const game = start();
  for (const hero of [WEAK, STRONG, HIDDEN]) GRecord.addHeroExp(hero, 1);
  // With FIRST, WEAK and STRONG the team is full, so HIDDEN causes no third change.
  expect([GRecord.getSelectedHero(0, 0), game.take(OnMessage.ChangeHero).length]).toEqual([[FIRST, WEAK, STRONG], 2]);
  expect(GRecord.funcIsUnlock(GD.FuncId.SelectHero)).toBe(false);
  GRecord.addHeroExp(LAST, 1);
  expect(GRecord.funcIsUnlock(GD.FuncId.SelectHero)).toBe(true);
  // HIDDEN is owned but left out of the list of rows, while the list of ids keeps it.
  expect(GRecord.getAllOwnHero().map(({ id }) => id)).toEqual([FIRST, WEAK, STRONG, LAST]);
  expect(GRecord.getAllOwnHeroId()).toEqual([FIRST, WEAK, STRONG, HIDDEN, LAST]);
});

test('pieces are whole, never lost and never below none', () => {
  start();
  // Pieces are kept even for an id without a design, but they do not make it an owned hero.
  GRecord.addHeroExp(NOBODY, 4);
  expect([GRecord.getHeroExp(NOBODY), GRecord.hasHero(NOBODY)]).toEqual([4, false]);
  for (const count of [0, -1, 1.5, Number.NaN, Number.POSITIVE_INFINITY, 1e300]) {
    expect([GRecord.addHeroExp(WEAK, count), GRecord.hasHero(WEAK)]).toEqual([[], false]);
  }
  expect([-1, 1e9, 0.5].map((hero) => GRecord.addHeroExp(hero, 1))).toEqual([[], [], []]);
  // Taking 5 of 4 is refused as a whole; only the last call succeeds and leaves 1.
  expect([5, -1, Number.NaN, 3].map((count) => GRecord.reduceHeroExp(NOBODY, count))).toEqual([
    ...[false, false, false, true],
  ]);
  expect(GRecord.getHeroExp(NOBODY)).toBe(1);
});

test('teams take owned heroes until they are full, and the main one is never empty', () => {
  const game = start();
  for (const hero of [WEAK, STRONG, LAST]) GRecord.addHeroExp(hero, 1);
  // By default, a full team refuses without a toast.
  expect([GRecord.selectHero(TeamId.All, LAST, 0), game.asked('GViewTop.showDictToast')]).toEqual([false, []]);
  expect(GRecord.selectHero(TeamId.All, LAST, 0, false, true)).toBe(false);
  // WEAK is in the team already. The two refusals together produce a single toast.
  expect(GRecord.selectHero(TeamId.All, WEAK, 0, false, true)).toBe(false);
  expect(game.asked('GViewTop.showDictToast')).toEqual([['toast_hero_select_max']]);
  expect([GRecord.selectHero(TeamId.One, HIDDEN, 0), GRecord.selectHero(TeamId.One, STRONG, 0)]).toEqual([false, true]);

  // Unlike the main team, team One may lose its last hero.
  expect([GRecord.unselectHero(TeamId.One, WEAK, 0), GRecord.unselectHero(TeamId.One, STRONG, 0)]).toEqual([
    ...[false, true],
  ]);
  expect([WEAK, LAST, STRONG].map((hero) => GRecord.unselectHero(TeamId.All, hero, 0))).toEqual([true, false, true]);
  expect(game.take(OnMessage.ShowToast)).toEqual([]);
  // Only FIRST is left, so the call is refused with a toast, although WEAK is not in the team.
  expect(GRecord.unselectHero(TeamId.All, WEAK, 0)).toBe(false);
  expect([game.take(OnMessage.ShowToast).length, GRecord.getSelectedHero(TeamId.All, 0)]).toEqual([1, [FIRST]]);
});

test('a preset begins with the first hero, and its teams survive a restart', () => {
  const game = start();
  GRecord.addHeroExp(STRONG, 1);
  expect([GRecord.getSelectedHero(TeamId.All, 4), GRecord.getSelectedHeroCount(TeamId.Three, 4)]).toEqual([[FIRST], 0]);
  // Changing the returned list must not reach the record: LAST is missing after the restart.
  GRecord.getSelectedHero(TeamId.All, 4).push(LAST);
  GRecord.selectHero(TeamId.All, STRONG, 4);
  expect(game.restart()).toBe(true);
  // Preset 2 was never touched and still begins with FIRST; impossible presets are empty.
  expect([2, 4, -1, 1e9].map((preset) => GRecord.getSelectedHero(TeamId.All, preset))).toEqual([
    ...[[FIRST], [FIRST, STRONG], [], []],
  ]);
});

test('teams that an old record lacks can be filled', () => {
  const game = start();
  // This record has one team in `heroAct` and no `heroActEx`. Its team becomes the first of preset
  // 0, and the lacking ones are filled in as empty.
  game.platform.stored.set(GAME_KEY, JSON.stringify({ heroLv: [...Array(FIRST).fill(0), 5], heroAct: [[FIRST]] }));
  game.restart();
  expect(GRecord.selectHero(TeamId.Two, FIRST, 0)).toBe(true);
  expect(GRecord.gameRecord.heroActEx).toEqual([[[FIRST], [], [FIRST], []]]);
});

test('the strongest heroes of a camp are chosen, equal ones in their order', () => {
  start();
  for (const hero of [WEAK, STRONG, HIDDEN, LAST]) GRecord.addHeroExp(hero, 1);
  MainHeroManager.calcAllProp();
  for (const team of Object.values(TeamId)) GRecord.autoSelectHero(team, 0);
  // The main team draws from all camps, and each other team from the camp one below its number:
  // team One from camp 0, Two from camp 1. HIDDEN is owned but not chosen, and nobody is in camp
  // 2.
  expect(GRecord.gameRecord.heroActEx?.[0]).toEqual([[STRONG, FIRST, WEAK], [STRONG, FIRST, LAST], [WEAK], []]);
});

// At level 9 a hero may pass a player of level 5, yet no red dot is offered, since `checkLevelUp`
// wants the hero below the player. At level 10 against 10, buying is refused as well.
test.each<[string, number, number, number, number, unknown[], boolean]>([
  ['is bought', 1, 5, 100, 2, [], true],
  ['is free of the player’s level below 10', 9, 5, 100, 2, [], false],
  ['waits for the player from 10 on', 10, 10, 100, 2, ['showDictToast', 'toast_user_lv_not_enough'], false],
  ['does not follow the last one', 2, 5, 100, 2, [false], false],
  ['wants food', 1, 5, 99, 2, ['itemNotEnough', Meat, 100], false],
  ['wants pieces', 1, 5, 100, 1, ['heroPartNotEnough', WEAK], false],
  ['is for owned heroes', 0, 5, 100, 2, [false], false],
])('a level %s', (_, level, userLv, meat, pieces, complaint, isOffered) => {
  const game = start();
  GRecord.setHeroLv(WEAK, level);
  GRecord.setHeroExp(WEAK, pieces);
  GRecord.setUserLv(userLv);
  GRecord.setResItem(Meat, meat);
  game.events.length = 0;
  game.calls.length = 0;
  const set = vi.spyOn(game.platform.storage, 'set');
  const bought = complaint.length === 0;
  // The offer has to be asked for first, because buying spends the food and pieces that it depends
  // on.
  expect([MainHeroManager.checkLevelUp(WEAK), MainHeroManager.levelUp(WEAK)]).toEqual([isOffered, bought]);
  expect([GRecord.getHeroLv(WEAK), GRecord.getHeroExp(WEAK), GRecord.getResItemCount(Meat)]).toEqual(
    bought ? [level + 1, 0, 0] : [level, pieces, meat],
  );
  // Pieces, food, task and level change within one `savingOnce`, hence a single save.
  expect([set.mock.calls.length, game.take(OnMessage.RefreshHero)]).toEqual(bought ? [1, [[WEAK]]] : [0, []]);
  // A complaint starts with the port that must be called, followed by its arguments; `false` marks
  // a refusal without one.
  const [port, ...values] = complaint;
  if (typeof port === 'string') expect(game.asked(`GViewTop.${port}`)).toEqual([values]);
});
