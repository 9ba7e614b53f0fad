import { engine, resetOnRestart } from '../../engine/index.ts';
import { Aes } from '../../online/Aes.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import type { UploadBody } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { recordDigest, uploadAuth, uploadKey, vectorNumber } from '../../online/server/signing.ts';
import { run } from '../live.ts';
import { getRecordString } from './save.ts';

const lastUpload = resetOnRestart({ timestamp: 0 });

/** The body of "savedata/check_cheat". The server derives the cipher's vector and both digests from its contents. */
export function createUploadBody(): UploadBody {
  const { uid } = ServerTool;
  // The server orders uploads by this time, so it keeps rising even when the device's clock is set back.
  const timestamp = Math.max(engine.platform.now(), lastUpload.timestamp + 1);
  lastUpload.timestamp = timestamp;
  const text = getRecordString();
  Aes.setIV(vectorNumber(timestamp));
  return {
    savedata: Aes.encrypt(text),
    timestamp,
    auth: uploadAuth(uid, timestamp),
    key: uploadKey(uid, run.cheatFlag, recordDigest(text)),
    ver: ChannelConfig.gameVer,
  };
}
