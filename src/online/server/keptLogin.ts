import { addressOn } from '../../base/utils/webAddress.ts';
import type { Platform } from '../../engine/index.ts';
import { channelSettings } from '../channel/channelSettings.ts';
import { type KeptLogin, type Path, ReplyCode, type ServerReply } from './protocol.ts';

/** Milliseconds. */
const TIME_OUT = 10_000;

/**
 * The logins that the server has this browser keep. Ask for them before a new one is made, because a browser may clear
 * what the game has stored. Rejects if the server does not answer, since a new login would then replace the kept one.
 */
export async function askKeptLogin(platform: Platform): Promise<KeptLogin> {
  const { serverAddress } = channelSettings.addresses;
  if (!serverAddress) return {};
  const deadline = new AbortController();
  const timer = platform.setTimer(() => deadline.abort(), TIME_OUT);
  const ask = (path: Path, question?: RequestInit) =>
    platform.fetch(addressOn(serverAddress, path), { ...question, signal: deadline.signal });
  const askKept = () => ask('login/kept', { method: 'POST', body: '{}' });
  try {
    let reply = await askKept();
    if (reply.status === 404) {
      // Either this server does not know the path, or a proxy answers while the server behind it restarts. Every server
      // knows `syncTime`, so this throws if a proxy answers. If none does, the server may just be back, so ask again.
      await dataOf(await ask('syncTime'));
      reply = await askKept();
      if (reply.status === 404) return {};
    }
    return await dataOf(reply);
  } finally {
    platform.clearTimer(timer);
  }
}

/** The data of a reply. Throws if it is not the game server's. */
async function dataOf(reply: Response): Promise<KeptLogin> {
  const { code, data }: ServerReply<KeptLogin | null> = await reply.json();
  if (code !== ReplyCode.Ok) throw new Error(`Status ${reply.status} is no answer of the game server`);
  return data ?? {};
}
