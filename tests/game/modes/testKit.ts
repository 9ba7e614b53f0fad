import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { startFight } from '../../../tools/fight.ts';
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

/** Makes rewarded ads wait for the test. Returns one function for each ad shown, which reports it as watched. */
export function holdAds(): (() => void)[] {
  const ads: (() => void)[] = [];
  stub(ChannelConfig, { showRewardAd: (_placement, watched) => void ads.push(() => watched?.()) });
  return ads;
}
