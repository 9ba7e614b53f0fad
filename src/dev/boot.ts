import type { CCD } from '../base/define/CCD.ts';
import { isBattleRunning } from '../battle/running.ts';
import { ViewChangeMap } from '../battle/transition/ViewChangeMap.ts';
import { engine } from '../engine/index.ts';
import { channelSettings, chosenAddresses } from '../online/channel/channelSettings.ts';
import { createStandInHost } from '../online/platform/createStandInHost.ts';
import { defaultSettingRecord, SETTING_KEY } from '../record/device/settings.ts';
import { GAME_KEY } from '../record/saving/save.ts';
import { launch } from '../start/launch/launch.ts';
import type { Game } from './startGame.ts';

export interface BootOptions {
  /** A test server; game time stands still while it works. Without one the game plays offline. */
  server?: { address: string; fetch: typeof fetch; idle(): Promise<void> };
  /** Where the list of server areas is, relative to the server. */
  areaList?: string;
  /** The shipped one unless given. */
  channel?: CCD.ChannelId;
  /** What the device has stored, such as `platform.stored` of an earlier game. */
  stored?: ReadonlyMap<string, string>;
  /** The player's record on the device; it is played offline. */
  record?: object;
  /** The language that the player has chosen. */
  language?: string;
}

/** Seconds of game time in which a start has to end. */
const LONGEST_START = 30;

/** Begins the real start, in the browser's stand-in host: launch scene, login, loading. Playing carries it on. */
export async function beginBoot({ platform, track }: Game, options: BootOptions = {}): Promise<void> {
  const { server, areaList, channel, stored = [], record, language } = options;
  for (const [key, value] of stored) platform.storage.set(key, value);
  if (record) platform.storage.set(GAME_KEY, JSON.stringify(record));
  if (language) platform.storage.set(SETTING_KEY, JSON.stringify({ ...defaultSettingRecord(), lang: language }));
  if (server) {
    platform.fetch = (...request) => {
      const reply = server.fetch(...request);
      void track(server.idle)();
      return reply;
    };
  }
  channelSettings.addresses = chosenAddresses({ VITE_SERVER: server?.address, VITE_AREA_LIST: areaList });
  channelSettings.channel = channel ?? channelSettings.channel;
  platform.host ??= await createStandInHost(platform, channelSettings.channel);
  await launch();
}

/** Whether a map runs and nothing covers it. */
export const isPlayable = (): boolean => isBattleRunning() && !engine.scene.getComponentInChildren(ViewChangeMap);

/** Starts the game as a player does, and plays until the first map is playable. */
export async function boot(game: Game, options?: BootOptions): Promise<void> {
  await beginBoot(game, options);
  for (let seconds = 0; !isPlayable(); seconds += 0.1) {
    if (seconds > LONGEST_START) throw new Error(`The start did not get past the scene "${engine.scene.name}"`);
    await game.play(0.1);
  }
}
