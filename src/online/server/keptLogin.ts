import { addressOn } from '../../base/utils/webAddress.ts';
import type { Platform } from '../../engine/index.ts';
import { channelSettings } from '../channel/channelSettings.ts';
import type { KeptLogin, Path, ServerReply } from './protocol.ts';

/** Milliseconds. */
const TIME_OUT = 10_000;

/**
 * The logins that the server has this browser keep. Ask for them before a new one is made, because a browser may clear
 * what the game has stored. Rejects if the server does not answer, since a new login would then replace the kept one.
 */
export async function askKeptLogin(platform: Platform): Promise<KeptLogin> {
  const { serverAddress } = channelSettings.addresses;
  if (!serverAddress) return {};
  const path: Path = 'login/kept';
  const address = addressOn(serverAddress, path);
  const deadline = new AbortController();
  const timer = platform.setTimer(() => deadline.abort(), TIME_OUT);
  try {
    const reply = await platform.fetch(address, { method: 'POST', body: '{}', signal: deadline.signal });
    // Another server may not know the path.
    if (reply.status === 404) return {};
    const { data }: ServerReply<KeptLogin | null> = await reply.json();
    return data ?? {};
  } finally {
    platform.clearTimer(timer);
  }
}
