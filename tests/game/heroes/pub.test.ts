import { describe, expect, it } from 'vitest';
import { startTestServer } from '../../../server/testServer.ts';
import { GMusic } from '../../../src/base/audio/GMusic.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { input } from '../../../src/engine/index.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { PubUPManager } from '../../../src/record/pub/PubUPManager.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { VeskScript } from '../../../src/scripts/VeskScript.ts';
import { bootGame } from '../../../tools/game.ts';
import { Bot } from '../bot/Bot.ts';
import { use } from '../bot/objects.ts';
import { recruit, watchRecruit } from '../bot/pub.ts';
import { findShown, middleOf } from '../bot/sight.ts';
import { holdAds, startPlayer } from '../modes/testKit.ts';
import { build } from '../town/testKit.ts';

const { Coin, Diamond, ExWeaponCoin, PubScore, RefreshTicket, WhiteGold } = GD.ItemId;
const DEWEY = 170;
const LESSON = 8;
const UPLOAD = 'savedata/check_cheat';

const count = (item: number) => GRecord.getResItemCount(item);
const give = (item: number, amount: number) => GRecord.setResItem(item, amount, false);
const numberIn = (bot: Bot, name: string) => Number(bot.read(name).at(-1)?.replace(/\D/g, ''));
const openPub = () => GViewTop.loadView('ViewPub', null, (view) => view.initView(false));
const openWeaponPub = () => GViewTop.loadView('ViewPubWeapon', null, (view) => view.initView());
const isBlocked = () => GViewTop.instance?.m_ndBlock.active;

/** A player in the town, where the Taproom stands. */
async function startGuest(prepare = () => {}): Promise<Bot> {
  const { bot } = await startPlayer(() => {
    build(ObjectId.Pub);
    prepare();
  });
  return bot;
}

/** The Taproom asks only an experienced player which pool it is to be. */
async function walkToPool(bot: Bot, pool: string): Promise<void> {
  GRecord.setUserLv(30, false);
  await use(bot, ObjectId.Pub);
  await bot.tap(`ViewPubSelect/btn_${pool}`);
}

/** Three purple guests, so that no draw brings new offers before the last; nor a reveal, if the player has them. */
function seatFriends(areKnown = true): void {
  const friends = [...DBManager.getDb('HeroData')!.values()].filter(({ rare }) => rare === GD.Rare.Purple).slice(0, 3);
  for (const { id } of areKnown ? friends : []) GRecord.addHeroExp(id, 1, { save: false, toast: false });
  for (const pool of ['pubHero', 'pubUpHero'] as const)
    gameRecord[pool] = friends.map(({ id }, place) => [id, 4 + place, place === 1 ? 1 : 0]);
  gameRecord.pubWeapon = friends.map((_, place) => [
    GD.ResType.Item,
    GD.ItemId.ExWeaponStone0 + place,
    4,
    GD.Rare.Purple,
  ]);
  const later = ServerTool.timestamp + 600_000;
  Object.assign(gameRecord, { pubTime: later, pubUpTime: later, pubWTime: later, pubTotalCount: 99 });
  for (const item of [Coin, Diamond, WhiteGold, ExWeaponCoin]) give(item, 1000);
}

describe('the pub', () => {
  it('teaches the first recruit, which reveals Dewey before the next guests come', async () => {
    const bot = await startGuest(() => give(Coin, 110));
    GViewTop.instance?.addTeachScript();
    await use(bot, ObjectId.Pub);
    await bot.followLesson();
    expect([bot.screens.at(-1), count(Coin), VeskScript.getEventTag(LESSON)]).toEqual(['ViewGetNewHero', 10, 1]);
    expect(GRecord.hasHero(DEWEY)).toBe(true);
    expect(bot.sees('ViewPub/curtain')).toBe(false);
    expect(await watchRecruit(bot)).toBe(true);
    expect([bot.sees('btn_give_up'), bot.sees('multipliers')]).toEqual([false, false]);

    await bot.tap('btn_recruit');
    expect([count(Coin), bot.sees('btn_recruit')]).toEqual([10, true]);
    expect(bot.read('GViewTop').join()).toContain('Not enough');
  });

  it('has its star guests until the day on their card is over', async () => {
    const bot = await startGuest();
    GViewTop.loadView('ViewPubSelect');
    await bot.waitFor('ViewPubSelect/lb_end');
    const [month, day] = bot.read('ViewPubSelect/lb_end').join().match(/\d+/g)!.map(Number);
    const { platform } = bot.run;
    const guests = () => PubUPManager.findActiveUpPoolActivity()?.id;
    const present = guests();
    platform.time = new Date(new Date(platform.time).getFullYear(), month - 1, day, 23, 59).getTime();
    expect(guests()).toBe(present);
    platform.time += 120_000;
    expect(guests()).not.toBe(present);
  });

  it.each([
    [0.1, 'friends'],
    [0.5, 'friends'],
    [0.5, 'new heroes'],
  ])('shows who taps on each %f s to hurry the lamp every price for a second, among %s', async (pause, guests) => {
    const bot = await startGuest(() => seatFriends(guests === 'friends'));
    openPub();
    const { x, y } = middleOf(await bot.waitFor('btn_recruit'));
    const { platform } = bot.run;
    const money = () => count(Coin) + count(Diamond);
    const looks: number[] = [];
    // The fourth guest comes after the curtain.
    const end = platform.time + 60_000;
    for (let [tappedAt, shownAt] = [0, 0]; looks.length < 4; await bot.wait(1 / 60)) {
      expect(platform.time).toBeLessThan(end);
      shownAt = bot.sees('btn_recruit') && !bot.sees('ViewGetNewHero') ? shownAt || platform.time : 0;
      if (platform.time - tappedAt < pause * 1000) continue;
      tappedAt = platform.time;
      const before = money();
      input().down(1, x, y);
      input().up(1, x, y);
      if (money() < before) looks.push(platform.time - shownAt);
    }
    expect(Math.min(...looks.slice(1))).toBeGreaterThan(990);
  });

  it.each([
    ['normal', 'btn_recruit', Coin],
    ['up', 'btn_recruit', WhiteGold],
    ['up', 'btn_recruit_diamonds', Diamond],
    ['weapon', 'btn_recruit', ExWeaponCoin],
  ])('charges and credits in the %s pool what it shows at %s', async (pool, firstButton, firstItem) => {
    const bot = await startGuest(seatFriends);
    await walkToPool(bot, pool);
    await bot.tap('times2');
    for (const [button, item] of [
      [firstButton, firstItem],
      ['btn_recruit', Diamond],
      ['btn_recruit', Diamond],
    ] as const) {
      const heroes = GRecord.getPubHeroes(pool === 'up').map(([id]) => id);
      const goods = () =>
        heroes.map((id, place) =>
          pool === 'weapon' ? count(GD.ItemId.ExWeaponStone0 + place) : GRecord.getHeroExp(id),
        );
      const promised = heroes.map((_, place) => ({
        pieces: numberIn(bot, `offer${place}/lb_count`),
        score: numberIn(bot, `offer${place}/lb_score`) || 0,
      }));
      const [price, held, score, before] = [numberIn(bot, button), count(item), count(PubScore), goods()];
      await bot.tap(button);
      const drawn = goods().findIndex((amount, place) => amount !== before[place]);
      const lamp = await bot.waitFor('lamp');
      const stand = await bot.waitFor(`offer${drawn}`);
      await bot.until(() => /\d/.test(bot.read('lb_status').join()));
      expect(lamp.x).toBe(stand.x);
      await watchRecruit(bot);
      expect(held - count(item)).toBe(price);
      expect({ pieces: goods()[drawn] - before[drawn], score: count(PubScore) - score }).toEqual(promised[drawn]);
      expect(numberIn(bot, 'btn_score')).toBe(count(PubScore));
    }
    expect(bot.sees('multipliers')).toBe(true);
  });

  it('knocks at each hop of the lamp until it rests', async () => {
    const bot = await startGuest(seatFriends);
    openPub();
    const knocks: number[] = [];
    const place = () => findShown('lamp')[0].x;
    stub(GMusic, { playSE: (name) => void (name === GD.SoundName.Slots && knocks.push(place())) });
    await bot.tap('btn_recruit');
    await bot.until(() => /\d/.test(bot.read('lb_status').join()));
    expect(knocks.length).toBeGreaterThanOrEqual(9);
    expect(knocks.at(-1)).toBe(place());
  });

  it('offers a retry when the upload fails, and keeps the same draw over a reload', async () => {
    const server = await startTestServer();
    const enter = async (stored?: ReadonlyMap<string, string>) => {
      const bot = new Bot(await bootGame({ server, stored }));
      await bot.wait(3);
      await bot.followLesson();
      VeskScript.setEventTag(LESSON, 1);
      return bot;
    };
    // The team picks up a coin now and then.
    const hundredsOfCoins = () => Math.floor(count(Coin) / 100);
    const state = () =>
      structuredClone([
        hundredsOfCoins(),
        count(Diamond),
        gameRecord.pubHero,
        gameRecord.heroExp.map(Number).filter(Boolean),
      ]);
    let bot = await enter();
    seatFriends();
    openPub();

    server.fail(UPLOAD, 'down', 2);
    await bot.tap('btn_recruit');
    const first = state();
    await bot.tap('ViewConfirm/btn_confirm');
    await bot.waitFor('ViewConfirm');
    expect(bot.read('lb_status')).toEqual(['The lamp is choosing…']);
    await bot.tap('ViewConfirm/btn_confirm');
    await watchRecruit(bot);
    expect([state(), hundredsOfCoins()]).toEqual([first, 9]);

    server.fail(UPLOAD, 'down', 1);
    await bot.tap('btn_recruit');
    await bot.waitFor('ViewConfirm');
    const second = state();
    bot = await enter(bot.run.platform.stored);
    openPub();
    await bot.waitFor('btn_give_up');
    expect([state(), count(Diamond)]).toEqual([second, 985]);
  });

  it.each(['btn_recruit', 'btn_give_up'])('releases the input when it is destroyed after %s', async (button) => {
    const { bot } = await startPlayer(seatFriends);
    openPub();
    await recruit(bot);
    await bot.tap(button);
    await bot.until(isBlocked);
    GViewTop.removeAllGameUI();
    await bot.wait(5);
    expect([isBlocked(), bot.screens]).toEqual([false, []]);
  });

  it('sells new offers for a ticket, then diamonds, or an ad; only the normal pool moves its script on', async () => {
    const { bot } = await startPlayer(() => {
      Object.assign(gameRecord, { pubAdCount: 1, pubWAdCount: 2 });
      give(RefreshTicket, 1);
      give(Diamond, 30);
    });
    const ads = holdAds();
    const refresh = async (button: string) => {
      await bot.tap('btn_refresh');
      await bot.tap(`ViewRefreshPub/${button}`);
      ads.pop()?.();
      await bot.wait(0.1);
      return [count(RefreshTicket), count(Diamond), GRecord.getPubTotalCount(false), bot.sees('ViewRefreshPub')];
    };
    openWeaponPub();
    expect(await refresh('btn_pay')).toEqual([0, 30, 0, false]);
    expect(await refresh('btn_ad')).toEqual([0, 30, 0, false]);
    await bot.closeAll();
    openPub();
    expect(await refresh('btn_pay')).toEqual([0, 10, 1, false]);
    expect(await refresh('btn_ad')).toEqual([0, 10, 2, false]);
    expect(
      GRecord.getPubHeroes(false)
        .map(([id]) => id)
        .sort(),
    ).toEqual([200, 240, 70]);
    expect(await refresh('btn_ad')).toEqual([0, 10, 2, true]);
    await bot.tap('btn_pay');
    expect([count(Diamond), GRecord.getPubWAdCount()]).toEqual([10, 1]);
  });

  it('lets the player choose a pool, without the featured one while there is none', async () => {
    const bot = await startGuest();
    for (const [pool, title] of [
      ['up', 'Star Guests'],
      ['weapon', 'Weapon Cellar'],
      ['normal', 'Taproom'],
    ]) {
      await walkToPool(bot, pool);
      expect([bot.screens.length, bot.read('lb_title')]).toEqual([1, [title]]);
      await bot.closeAll();
    }
    stub(PubUPManager, { getUPPoolData: () => null });
    await use(bot, ObjectId.Pub);
    await bot.waitFor('btn_normal');
    expect(bot.sees('btn_up')).toBe(false);
  });
});

describe('the pub shop', () => {
  it('sells up to the weekly limit, by quantity or by confirmation, and the pub shows the new score', async () => {
    const { bot } = await startPlayer(() => {
      seatFriends();
      give(PubScore, 20_000);
    });
    const { res, price, max } = DBManager.getDb('PubShopData')!.get(4)!;
    GRecord.addHeroExp(res.id, 1, { save: false, toast: false });
    GRecord.addPubBuy(4, max - 2);
    const pieces = GRecord.getHeroExp(res.id);
    const bought = () => [(20_000 - count(PubScore)) / price, (GRecord.getHeroExp(res.id) - pieces) / res.count];
    openPub();
    await bot.tap('btn_score');
    await bot.tap('goods4/buy');
    for (const button of ['btn_sub', 'btn_max', 'btn_add']) await bot.tap(button);
    expect(bot.read('lb_num')).toEqual(['2']);
    await bot.tap('btn_sub');
    await bot.tap('ViewForgeQuantity/btn_confirm');
    expect([bought(), bot.screens.at(-1)]).toEqual([[1, 1], 'ViewGetRes']);
    await bot.close();

    for (const answer of ['btn_cancel', 'btn_confirm']) {
      await bot.tap('goods4/buy');
      await bot.tap(`ViewConfirm/${answer}`);
    }
    await bot.close();
    await bot.tap('goods4/buy');
    expect([bought(), bot.sees('goods4/sold_out'), bot.screens.at(-1)]).toEqual([[2, 2], true, 'ViewPubShop']);
    expect(numberIn(bot, 'btn_score')).toBe(count(PubScore));
  });
});
