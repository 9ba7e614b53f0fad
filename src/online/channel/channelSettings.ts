import { CCD } from '../../base/define/CCD.ts';
import type { DbChannel } from '../../base/tables/index.ts';
import { addressOn } from '../../base/utils/webAddress.ts';
import { resetOnRestart } from '../../engine/index.ts';

type Environment = Readonly<Record<string, string | undefined>>;
type Addresses = Partial<Pick<DbChannel, 'serverAddress' | 'serverArea' | 'address'>>;

const environment: Environment = import.meta.env;

/** Relative addresses of area list and mode record lie on the game server; without one, beside the page. */
export const chosenAddresses = ({ VITE_SERVER, VITE_AREA_LIST, VITE_MODE_ADDRESS }: Environment): Addresses => ({
  ...(VITE_SERVER && { serverAddress: VITE_SERVER, serverArea: VITE_AREA_LIST || 'null', address: 'mode.json' }),
  ...(VITE_MODE_ADDRESS && { address: VITE_MODE_ADDRESS }),
});

/** What a build chooses through its environment; docs/architecture.md lists the variables. */
export const channelSettings = resetOnRestart({
  /** `tools/vite/settings.ts` refuses what is no channel. */
  channel: Number(environment.VITE_CHANNEL || CCD.ChannelId.Bramor) as CCD.ChannelId,
  /** They replace those of the channel's `DbChannel` row. */
  addresses: chosenAddresses(environment),
  /** The publisher's site, which has the user agreement and the privacy policy. */
  publisherSite: environment.VITE_PUBLISHER_SITE ?? '',
  /** Where the filing link on the loading screen leads; without it there is none. */
  filingSite: environment.VITE_FILING_SITE ?? '',
  /** The link and the server of the picture that an invitation is shared with. */
  storePage: environment.VITE_STORE_PAGE ?? '',
  fileServer: environment.VITE_FILE_SERVER ?? '',
  analyticsAppId: environment.VITE_ANALYTICS_APP_ID ?? '',
  analyticsAddress: environment.VITE_ANALYTICS_ADDRESS ?? '',
});

/** The address of the picture that the game is shared with. */
export const sharePicture = (): string => addressOn(channelSettings.fileServer, 'static/dovra_shareimg.jpg');
