import type { Plugin } from 'vite';
import { ChannelId } from '../../src/base/define/channel/build.ts';

const CHANNELS = Object.values(ChannelId).filter((id) => id !== ChannelId.Unknown);
const CIPHER_TEXT = [/^[ -~]{16}$/, '16 characters: letters without accents, digits or signs'] as const;
const WEB_ADDRESS = [/^https?:\/\//i, 'a full address, which begins with "https://"'] as const;
/** "game.test/api/" would be a folder beside the page. */
const SITE = [
  /^(https?:\/\/|\.|[^/.:]*(\/|$))/i,
  'a full address, which begins with "https://", or a path such as "api/"',
] as const;

/** An app installs nothing that comes without encryption. It would go on asking, and never start the game. */
const UPDATE_HOST = [/^(https:\/\/|http:\/\/localhost\b|\.|[^/.:]*(\/|$))/i, SITE[1]] as const;

/** The values without which the game would not start, or would quietly do something else. */
const RULES: Readonly<Record<string, readonly [RegExp, string]>> = {
  VITE_CHANNEL: [new RegExp(`^(${CHANNELS.join('|')})$`), `one of ${CHANNELS.join(', ')}`],
  VITE_SERVER: SITE,
  VITE_CIPHER_KEY: CIPHER_TEXT,
  VITE_CIPHER_VECTOR: CIPHER_TEXT,
  VITE_PUBLISHER_SITE: WEB_ADDRESS,
  VITE_FILING_SITE: WEB_ADDRESS,
  VITE_FILE_SERVER: SITE,
  VITE_UPDATE_HOST: UPDATE_HOST,
  VITE_BUILD_NUMBER: [/^[1-9]\d*$/, 'a whole number above 0'],
};

/** Refuses wrong settings, for every build and tool and for the local server. An empty one counts as not set. */
export const settings = (): Plugin => ({
  name: 'settings',
  configResolved({ env }) {
    for (const [name, [pattern, meaning]] of Object.entries(RULES)) {
      if (env[name] && !pattern.test(env[name])) throw new Error(`The setting ${name} must be ${meaning}.`);
    }
  },
});
