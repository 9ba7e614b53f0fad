import { expect, it } from 'vitest';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { Hero } from '../../../src/battle/heroes/Hero.ts';
import { game, TEST_MAP_ID } from '../../../src/battle/running.ts';
import { isPlayable } from '../../../src/dev/boot.ts';
import { engine } from '../../../src/engine/index.ts';
import { Channel } from '../../../src/online/channel/Channel.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { GAME_KEY } from '../../../src/record/saving/save.ts';
import type { Bot } from '../bot/Bot.ts';
import { findShown } from '../bot/sight.ts';
import { typeInto } from '../bot/social.ts';
import { enter, startPanel, watchToastTexts } from './testKit.ts';

const { FuncId, ItemId, ResType } = GD;

interface Case {
  /** The key of the row's title, without "gm_". */
  row: string;
  /** What is typed. Without it the row's button, or "On", is tapped. */
  text?: string | readonly [string, string];
  prepare?: () => void;
  /** What the row changes: `from` before the tap and `to` after it. */
  read?: (bot: Bot) => unknown;
  from?: unknown;
  to?: unknown;
  toast?: string;
  /** The screens that are open afterwards; the panel alone unless given. */
  screens?: readonly string[];
}

const REVEALED = ['ViewGM', 'ViewGetRes'];
const RELIC_PART = 2;

const stored = () => JSON.parse(engine.platform.storage.get(GAME_KEY) ?? '{}');
const coins = () => GRecord.getResItemCount(ItemId.Coin);
const hours = (seconds: number) => Math.round(seconds / 3600);
const pieces = (kind: GD.ResType) => () => GRecord.getResEquip(kind).length;
const mainTask = () => [...GRecord.getMainTask()];
const heroLevel = (level: number) => () => GRecord.setHeroLv(10, level);
const holdCoins = (count: number) => () => GRecord.setResItem(ItemId.Coin, count);
const zoom = () => game.camera.zoom;
const gained = (row: string, id: number, noun: string, kind: GD.ResType): Case => ({
  row,
  text: String(id),
  read: pieces(kind),
  from: 0,
  to: 1,
  toast: `get ${id} ${noun}!!!`,
  screens: REVEALED,
});

/** What the stand-ins of the channel were asked for. */
let asked: unknown[] = [];

/** One case for each row, in the panel's order. */
const ROWS: readonly Case[] = [
  {
    row: 'unlock',
    read: () => [FuncId.Tp, FuncId.BountyTask].map(GRecord.funcIsUnlock),
    from: [false, false],
    to: [true, true],
  },
  {
    row: 'idle_hour',
    prepare: () => [0, 2].map((producer) => GRecord.setAfkBuildingTime(producer)),
    read: () => [0, 1, 2].map((producer) => hours(GRecord.getAfkBuildingTime(producer))),
    from: [0, 0, 0],
    to: [1, 0, 1],
  },
  {
    row: 'train',
    prepare: () => [0, 3].map((place) => GRecord.setAshramTime(place)),
    read: () => [0, 1, 3].map((place) => hours(GRecord.getAshramTime(place))),
    from: [0, 0, 0],
    to: [6, 0, 6],
  },
  {
    row: 'scripts',
    read: () => [0, 28].map((flag) => stored().events?.[flag] === 1),
    from: [false, false],
    to: [true, true],
  },
  {
    row: 'item',
    text: ' 0.9 ',
    prepare: holdCoins(5),
    read: coins,
    from: 5,
    to: 10_005,
    toast: 'get 0 item 10000!!!',
    screens: REVEALED,
  },
  {
    row: 'time_item',
    text: '0',
    read: () => Math.max(0, hours((GRecord.getResTime(0) - ServerTool.timestamp) / 1000)),
    from: 0,
    to: 12,
    toast: 'get 0 time item half a day!!!',
    screens: REVEALED,
  },
  { row: 'map', text: '11', read: () => GRecord.getResMapCount(11), from: 0, to: 100, toast: 'get 11 map 100!!!' },
  {
    row: 'card',
    text: '0',
    read: () => GRecord.getCardDay(0),
    from: 0,
    to: 30,
    toast: 'get 0 card!!!',
    screens: REVEALED,
  },
  { row: 'daily_pack', text: '0' },
  {
    row: 'hero',
    text: '30',
    read: () => [GRecord.hasHero(30), GRecord.getHeroExp(30) > 990],
    from: [false, false],
    to: [true, true],
    toast: 'get 30 hero exp 1000!!!',
    screens: ['ViewGM', 'ViewGetNewHero'],
  },
  gained('gear', 1000, 'eqp', ResType.Equip),
  gained('tree_gear', 10_001, 'tree eqp', ResType.TreeEquip),
  gained('relic_gear', RELIC_PART, 'remains eqp', ResType.RemainsEquip),
  {
    row: 'hero_level',
    text: '10',
    prepare: heroLevel(85),
    read: () => GRecord.getHeroLv(10),
    from: 85,
    to: 95,
    toast: 'add 10 hero lv 10!!!',
  },
  {
    row: 'go_to_stage',
    text: '1',
    read: () => [game.mapId, game.isPause],
    from: [1000, true],
    to: [1, false],
    screens: [],
  },
  {
    row: 'team_level',
    text: '20',
    read: () => [GRecord.getUserLv(), GRecord.funcIsUnlock(FuncId.Ranking)],
    from: [1, false],
    to: [20, true],
    toast: 'set user lv success!!!',
    screens: ['ViewGM'],
  },
  {
    row: 'damage',
    text: '50',
    read: (bot) => [Hero.dmgRate, bot.read('gm_damage/field')],
    from: [1, ['1']],
    to: [50, ['50']],
    toast: 'set damage rate 50 success!!!',
  },
  { row: 'statistics', read: (bot) => /^60 fps/.test(bot.read('CptFrameStatistics').join()), from: false, to: true },
  { row: 'invincible', read: () => Hero.isInvincible, from: false, to: true },
  { row: 'hide_button', read: (bot) => bot.sees('BtnGM'), from: true, to: false },
  {
    row: 'open_stage',
    text: '1',
    read: () => GRecord.isIaOpen(DBManager.getRankData(1)?.iaLock[0] ?? -1),
    from: 0,
    to: 1,
    toast: 'open rank success!!!',
  },
  {
    row: 'set_task',
    text: '40',
    prepare: () => GRecord.setMainTask(20, 1),
    read: mainTask,
    from: [20, 1],
    to: [40, 0],
    toast: 'set task success!!!',
  },
  {
    row: 'next_task',
    prepare: () => GRecord.setMainTask(20, 1),
    read: mainTask,
    from: [20, 1],
    to: [21, 0],
    toast: 'set task success!!!',
  },
  {
    row: 'reset_record',
    read: () => [GRecord.getHeroLv(10), GRecord.hasHero(20)],
    from: [60, true],
    to: [1, false],
    toast: 'record reset success!!! please reset game',
    screens: [],
  },
  { row: 'open_screen', text: 'ViewStatistics', screens: ['ViewStatistics'] },
  {
    row: 'ad',
    prepare() {
      GRecord.addResTime(0, 1);
      stub(ChannelConfig, { showRewardAd: (_placement, _watched, closedEarly) => closedEarly?.() });
    },
    toast: 'fail cb',
  },
  {
    row: 'pass_days',
    text: '2',
    prepare: () => Object.assign(gameRecord, { lDay: 5, lcDay: 5 }),
    read: () => [gameRecord.lDay, gameRecord.lcDay, gameRecord.dateTag],
    from: [5, 5, 20_260_105],
    to: [6, 1, 20_260_105],
  },
  {
    row: 'load_record',
    text: '100007',
    prepare: () =>
      stub(ServerTool, { downloadOtherData: (uid, done) => done?.(uid === 100_007 ? '{"iLv":44}' : '', false) }),
    read: GRecord.getUserLv,
    from: 1,
    to: 44,
    toast: 'load data success!!! please reset game',
  },
  {
    row: 'end_ad_free',
    prepare: () => GRecord.addResTime(0, 7.5),
    read: () => [GRecord.checkAdFree(), ChannelConfig.skipAd],
    from: [true, true],
    to: [false, false],
  },
  {
    row: 'reset_festival',
    prepare() {
      for (const set of [
        GRecord.setActProgress,
        GRecord.setActDropCount,
        GRecord.setActResetCount,
        GRecord.setActGameCount,
      ])
        set(2);
      for (const set of [GRecord.setActGift, GRecord.setActBingoGrid, GRecord.setActBingoReward]) set([2]);
    },
    read() {
      const { actPro, actDropCount, actResetCount, actGameCount, actGiftCount, actBgGrid, actBgReward } = gameRecord;
      return [actPro, actDropCount, actResetCount, actGameCount, ...actGiftCount, ...actBgGrid, ...actBgReward];
    },
    from: [2, 2, 2, 2, 2, 2, 2],
    to: [0, 0, 0, 0],
    toast: 'Activity data is clear',
    screens: [],
  },
  {
    row: 'pay',
    text: 'card_0',
    prepare: () =>
      stub(Channel.instance, {
        pay(product, _pack, _price, _sandbox, _paid, failed) {
          asked.push(product);
          failed?.(7);
        },
      }),
    read: () => [...asked],
    from: [],
    to: ['card_0'],
    toast: 'The payment did not go through (7)',
  },
  {
    row: 'share',
    prepare: () => stub(engine.platform.page, { share: async (text) => asked.push(text) > 0 }),
    read: () => [...asked],
    from: [],
    to: ['分享标题\n分享内容'],
  },
  { row: 'test_map', read: () => game.mapId, from: 1000, to: TEST_MAP_ID, screens: ['ViewGM', 'ViewTestMap'] },
  { row: 'exploration', screens: ['ViewExploration'] },
  { row: 'invite', screens: ['ViewInvite'] },
  { row: 'profile', screens: ['ViewGM', 'ViewUserInfo'] },
  { row: 'profile', screens: ['ViewGM', 'ViewUserInfo'] },
  { row: 'monsters', screens: ['ViewGM', 'ViewMonstersTest'] },
  { row: 'hide_display', read: (bot) => bot.sees('CptMainUI'), from: true, to: false },
  { row: 'zoom', text: '10', read: zoom, from: 1, to: 3 },
  { row: 'speed', text: '3', read: () => engine.timeScale, from: 1, to: 3 },
  { row: 'set_item', text: ['5', '0'], prepare: holdCoins(8), read: coins, from: 8, to: 5 },
  {
    row: 'reset_compensation',
    prepare: () => GRecord.setRewardAdjust(1),
    read: GRecord.getRewardAdjust,
    from: 1,
    to: 0,
  },
];

const EDGES: readonly Case[] = [
  { row: 'item', text: 'gold', toast: 'not found NaN item!!!' },
  {
    row: 'tree_gear',
    text: '1000',
    read: pieces(ResType.TreeEquip),
    from: 0,
    to: 0,
    toast: 'not found 1000 tree eqp!!!',
  },
  {
    row: 'hero_level',
    text: '10',
    prepare: heroLevel(90),
    read: () => GRecord.getHeroLv(10),
    from: 90,
    to: 99,
    toast: 'add 10 hero lv 10!!!',
  },
  { row: 'damage', text: 'much', read: () => Hero.dmgRate, from: 1, to: 1 },
  { row: 'next_task', prepare: () => GRecord.setMainTask(-1, 0), toast: 'not found -1 task!!!' },
  { row: 'open_screen', text: 'ViewNothing', toast: 'not found ViewNothing view!!!' },
  { row: 'pass_days', text: '0', toast: '0 is not pos int!!!' },
  { row: 'zoom', text: '0', read: zoom, from: 1, to: 0.5 },
  { row: 'speed', text: '-2', read: () => GConfig.gameSpeed, from: 1, to: 0 },
  { row: 'set_item', text: ['12', ''], prepare: holdCoins(8), read: coins, from: 8, to: 12 },
  { row: 'set_item', text: ['few', '0'], prepare: holdCoins(8), read: coins, from: 8, to: 8 },
];

const shownRows = () => findShown('ViewGM/rows')[0].children;

async function press(bot: Bot, { row, text }: Case, place?: number): Promise<void> {
  const name = `gm_${row}`;
  if (typeof text === 'string') return enter(bot, name, text);
  if (text) {
    await typeInto(bot, name, text[0], 'first');
    await typeInto(bot, name, text[1], 'second');
  }
  const node = place === undefined ? findShown(name)[0] : shownRows()[place];
  const [button] = ['btn_run', 'btn_on', 'btn_ok']
    .flatMap((control) => node.child(control) ?? [])
    .filter(({ active }) => active);
  await bot.tap(button);
}

async function check(test: Case, place?: number): Promise<void> {
  const { prepare, read, from, to, toast, screens = ['ViewGM'] } = test;
  asked = [];
  const bot = await startPanel();
  prepare?.();
  const toasts = watchToastTexts();
  expect(read?.(bot)).toEqual(from);
  await press(bot, test, place);
  await bot.wait(0.4);
  await bot.until(isPlayable);
  expect([read?.(bot), toasts, bot.screens]).toEqual([to, toast ? [toast] : [], screens]);
}

it('lists the 43 rows of the table', async () => {
  await startPanel();
  expect(ROWS).toHaveLength(43);
  expect(shownRows().map(({ name }) => name)).toEqual(ROWS.map(({ row }) => `gm_${row}`));
});

it.each(ROWS.map((test, place) => [place + 1, test.row, test] as const))('row %i, %s', (number, _, test) =>
  check(test, number - 1),
);

it.each(EDGES)('edge case of $row: $text', (test) => check(test));
