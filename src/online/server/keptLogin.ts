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
  try {
    const kept = await ask('login/kept', { method: 'POST', body: '{}' });
    // Another server may not know the path. But many a proxy answers the same while the server behind it restarts. So
    // this asks for something that every server knows, and that has no data.
    const reply = kept.status === 404 ? await ask('syncTime') : kept;
    const { code, data }: ServerReply<KeptLogin | null> = await reply.json();
    if (code !== ReplyCode.Ok) throw new Error(`Status ${reply.status} is no answer of the game server`);
    return data ?? {};
  } finally {
    platform.clearTimer(timer);
  }
}
