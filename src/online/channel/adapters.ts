import { DBManager } from '../../base/data/DBManager.ts';
import { CD } from '../../base/define/CD.ts';
import { Channel } from './Channel.ts';
import { ChannelConfig } from './ChannelConfig.ts';
import { ChannelTopOnBramor } from './ChannelTopOnBramor.ts';

/**
 * The adapter of each platform; one without an entry gets the base class. The shipped channel's comes with the game.
 * Use `import()` for all others, so that they are only downloaded by builds that need them.
 */
const ADAPTERS: Partial<Record<CD.PlatformType, () => Promise<new () => Channel>>> = {
  [CD.PlatformType.Bramor]: async () => ChannelTopOnBramor,
  [CD.PlatformType.TapTap]: async () => (await import('./stores/ChannelTopOnTap.ts')).ChannelTopOnTap,
  [CD.PlatformType.Hykb]: async () => (await import('./stores/ChannelTopOnTap.ts')).ChannelTopOnTap,
  [CD.PlatformType.Google]: async () => (await import('./stores/ChannelTopOnGoogle.ts')).ChannelTopOnGoogle,
  [CD.PlatformType.Qoo]: async () => (await import('./stores/ChannelTopOnQoo.ts')).ChannelTopOnQoo,
  [CD.PlatformType.WeChat]: async () => (await import('./miniGame/ChannelWeChat.ts')).ChannelWeChat,
  [CD.PlatformType.Byte]: async () => (await import('./miniGame/ChannelByte.ts')).ChannelByte,
  [CD.PlatformType.Pelvar]: async () => (await import('./miniGame/ChannelPelvar.ts')).ChannelPelvar,
};

/** Gets the code of the build's adapter. It runs after the design tables have loaded and before `initChannelConfig`. */
export async function loadChannelAdapter(): Promise<void> {
  const platform = DBManager.getDbChannel(ChannelConfig.channel)?.channel ?? CD.PlatformType.Null;
  ChannelConfig.adapterClass = (await ADAPTERS[platform]?.()) ?? Channel;
}
