import { CCD } from '../../../src/base/define/CCD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { Channel } from '../../../src/online/channel/Channel.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import type { Bot } from '../bot/Bot.ts';
import { startPlayer } from '../town/testKit.ts';

const TOWN = 1000;

interface Customer {
  level?: number;
  map?: number;
  channel?: CCD.ChannelId;
  items?: Readonly<Record<number, number>>;
  prepare?: () => void;
}

/** A player, in town unless another map is given, who has the offers unlocked, and whose payments all succeed. */
export const startCustomer = ({
  level = 9,
  map = TOWN,
  channel = CCD.ChannelId.Bramor,
  items,
  prepare,
}: Customer = {}): Promise<Bot> =>
  startPlayer({
    level,
    map,
    items,
    prepare: () => {
      ChannelConfig.channel = channel;
      stub(Channel.instance, { canSell: true, pay: (_product, _subId, _price, _sandbox, paid) => paid?.() });
      for (const func of [GD.FuncId.LimitPack, GD.FuncId.DiscountGift]) GRecord.unlockFunc(func, false, false);
      prepare?.();
    },
  });

export const hasDot = (bot: Bot, button: string): boolean => bot.sees(`${button}/red`);
