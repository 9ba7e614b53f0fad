import { TOWN_NEWS_TAGS } from '../../../content/scripts/teach/unlocks.ts';
import type { TestServer } from '../../../server/testServer.ts';
import { CD } from '../../../src/base/define/CD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { VeskJsb } from '../../../src/base/host/VeskJsb.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { seeded } from '../../../src/engine/platform/testPlatform.ts';
import { Channel } from '../../../src/online/channel/Channel.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { VeskScript } from '../../../src/scripts/VeskScript.ts';
import { startFight } from '../../../tools/fight.ts';
import { bootGame } from '../../../tools/game.ts';
import { Bot } from '../bot/Bot.ts';

/** A strong team after the tutorial, in the town unless another map is given. */
export async function startPlayer(prepare: () => void = () => {}, map = 1000) {
  const fight = await startFight({
    map,
    heroes: [10, 20],
    level: 60,
    prepare: () => {
      for (const func of [GD.FuncId.Map, GD.FuncId.Camp]) GRecord.unlockFunc(func, false, false);
      prepare();
    },
  });
  return { fight, bot: new Bot(fight.run) };
}

/** What the host reports of an ad. */
export const AdResult = { Watched: 0, Closed: 1 } as const;

/**
 * Makes rewarded ads wait for the test, on a platform that blocks the input only for a second. Returns one function for
 * each ad shown, which reports how it ended: watched unless told otherwise.
 */
export function holdAds(): ((result?: number) => void)[] {
  const ads: ((result?: number) => void)[] = [];
  const showRewardedAd: typeof VeskJsb.showRewardedAd = (done) =>
    void ads.push((result = AdResult.Watched) => done(result));
  stub(VeskJsb, { showRewardedAd });
  const { instance } = Channel;
  Reflect.set(instance, 'm_oAdConfig', { ...instance.adConfig, channel: CD.PlatformType.TapTap });
  return ads;
}

/** With this main task the game starts in the town. */
export const TASK_IN_TOWN = 30;

const AFTER_TUTORIAL = [0, 1, 2, 3, 4, 5, ...TOWN_NEWS_TAGS];

/** Starts the game as a player does; a new account is taken past the tutorial. */
export async function signIn(server: TestServer, device: number | ReadonlyMap<string, string>): Promise<Bot> {
  const isNew = typeof device === 'number';
  const random = isNew ? { random: seeded(device) } : {};
  const bot = new Bot(await bootGame({ server, stored: isNew ? undefined : device }, random));
  await bot.wait(3);
  await bot.followLesson();
  for (const tag of AFTER_TUTORIAL) VeskScript.setEventTag(tag, 1);
  GRecord.unlockFunc(GD.FuncId.Map, false, false);
  GRecord.setUserLv(35, false);
  return bot;
}
