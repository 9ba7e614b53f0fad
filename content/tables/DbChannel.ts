import { CCD } from '../../src/base/define/CCD.ts';
import { CD } from '../../src/base/define/CD.ts';
import { WITHOUT_STORE } from './kit/builds.ts';
import { table } from './kit/table.ts';

const { ChannelId } = CCD;
const { PlatformType } = CD;
const [YUAN, DOLLARS] = [1, 2];

/** [Build, platform, currency]. */
const BUILDS = [
  [ChannelId.Null, PlatformType.Null, YUAN],
  [ChannelId.WeChat, PlatformType.WeChat, YUAN],
  [ChannelId.WeChatTest, PlatformType.WeChat, YUAN],
  [ChannelId.WeChatToken, PlatformType.WeChat, YUAN],
  [ChannelId.Byte, PlatformType.Byte, YUAN],
  [ChannelId.ByteTest, PlatformType.Byte, YUAN],
  [ChannelId.Tap, PlatformType.TapTap, YUAN],
  [ChannelId.TapTest, PlatformType.TapTap, YUAN],
  [ChannelId.LocalTest, PlatformType.Null, YUAN],
  [ChannelId.Google, PlatformType.Google, DOLLARS],
  [ChannelId.Hykb, PlatformType.Hykb, YUAN],
  [ChannelId.Qoo, PlatformType.Qoo, DOLLARS],
  [ChannelId.Bramor, PlatformType.Bramor, DOLLARS],
  [ChannelId.BramorTest, PlatformType.Bramor, DOLLARS],
  [ChannelId.Pelvar, PlatformType.Pelvar, YUAN],
  [ChannelId.PelvarTest, PlatformType.Pelvar, YUAN],
] as const;

const reward = ['reward-1', 'reward-2'];
/** At the right edge, between the last offers and the team magics. */
const button = { width: 88, height: 88, originX: 1, originY: 0, anchorX: 1, anchorY: 0, offsetX: -16, offsetY: 556 };
/** Lies over the club's button on the community screen, also where the safe area ends above the screen's edge. */
const clubPage = {
  width: 620,
  height: 312,
  originX: 0.5,
  originY: 0,
  anchorX: 0.5,
  anchorY: 0,
  offsetX: 0,
  offsetY: 57,
};

/** Made-up ids, with which the stand-ins of the platforms show their ads and buttons. */
const STAND_IN_IDS: Partial<Record<CD.PlatformType, object>> = {
  [PlatformType.WeChat]: { reward, inter: 'inter-1', gameClub: button, offerId: 'offer-1' },
  [PlatformType.Byte]: { reward, inter: 'inter-1', service: button, record: { title: 'Gloobs', topic: ['Gloobs'] } },
  [PlatformType.Pelvar]: { gameClub: clubPage },
  [PlatformType.Google]: { reward },
  [PlatformType.Qoo]: { reward },
};

/**
 * Whoever publishes a build puts in what its platform gave out: the ids of ads and accounts, and the addresses of the
 * server. Until then every build plays offline.
 */
export default table('DbChannel', (row) => {
  for (const [id, channel, priceId] of BUILDS) {
    const hasStore = !WITHOUT_STORE.includes(id);
    row({
      id,
      channel,
      version: '1.0.0',
      gameVer: 3000,
      getViewAdMode: hasStore ? 1 : 0,
      priceId,
      isIAPOn: hasStore ? 1 : 0,
      ...STAND_IN_IDS[channel],
    });
  }
});
