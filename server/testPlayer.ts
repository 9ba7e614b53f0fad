import { createCipheriv } from 'node:crypto';
import {
  type LoginRequest,
  type Path,
  ReplyCode,
  type ReplyOf,
  type RequestOf,
  SESSION_HEADER,
  type ServerReply,
  type UploadBody,
} from '../src/online/server/protocol.ts';
import { recordDigest, uploadAuth, uploadKey, vectorBytes, vectorNumber } from '../src/online/server/signing.ts';
import { settings } from '../src/online/settings.ts';

/** A test server, or a real one with the global `fetch`. */
interface Reachable {
  address: string;
  fetch(address: string, init: RequestInit): Promise<Response>;
}

/** Posts any text to a path. */
export async function post<P extends Path>(server: Reachable, path: P, body: string, sessionId?: string) {
  const headers = sessionId ? { [SESSION_HEADER]: sessionId } : undefined;
  const response = await server.fetch(server.address + path, { method: 'POST', headers, body });
  const reply: ServerReply<ReplyOf<P>> = await response.json();
  return reply;
}

function dataOf<Data>(path: Path, { code, data }: ServerReply<Data>): Data {
  if (code !== ReplyCode.Ok) throw new Error(`"${path}" was refused with ${code}`);
  return data;
}

/** Logs in a player who speaks the protocol without a game, so that there can be many at once. */
export async function joinServer(server: Reachable, token: string, changes: Partial<LoginRequest> = {}) {
  const request: LoginRequest = { code: token, channel: 10, area: 1, saveid: 1, ...changes };
  const login = dataOf('login', await post(server, 'login', JSON.stringify(request)));
  const send = <P extends Path>(path: P, body: RequestOf<P>) =>
    post(server, path, JSON.stringify(body), login.sessionid);
  return {
    ...login,
    /** The code of the reply. */
    attempt: async <P extends Path>(path: P, body: RequestOf<P>) => (await send(path, body)).code,
    /** The data of a request that must succeed. */
    ask: async <P extends Path>(path: P, body: RequestOf<P>) => dataOf(path, await send(path, body)),

    /** The upload of a record's text. */
    seal(record: string, timestamp = 1, cheatFlag = 0): UploadBody {
      const cipher = createCipheriv('aes-128-cbc', settings.cipherKey, vectorBytes(vectorNumber(timestamp)));
      const savedata = Buffer.concat([cipher.update(record), cipher.final()]).toString('hex');
      const [auth, key] = [uploadAuth(login.uid, timestamp), uploadKey(login.uid, cheatFlag, recordDigest(record))];
      return { savedata: savedata.toUpperCase(), timestamp, auth, key, ver: 3000 };
    },
  };
}

export type TestPlayer = Awaited<ReturnType<typeof joinServer>>;
