import { hmac } from '@noble/hashes/hmac.js';
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { engine } from '../../engine/index.ts';
import { Aes } from '../../online/Aes.ts';
import { settings } from '../../online/settings.ts';
import { run } from '../live.ts';
import { ports, type UploadBody } from '../ports.ts';
import { getRecordString } from './save.ts';

/** Only who knows the key can make it, or check it. */
const sign = (...parts: readonly (string | number)[]): string =>
  bytesToHex(hmac(md5, utf8ToBytes(settings.cipherKey), utf8ToBytes(parts.join('\n'))));

/** Factors of the initialisation vector; with a time in milliseconds the product is still exact. */
const FACTORS = 4096;

/** The record as it is now, for "savedata/check_cheat". The server finds vector and digests again from its contents. */
export function createUploadBody(): UploadBody {
  const { uid } = ports.ServerTool;
  const timestamp = engine.platform.now();
  const text = getRecordString();
  Aes.setSeed(timestamp);
  Aes.setIV(timestamp * Aes.genRnd(1, FACTORS));
  return {
    savedata: Aes.encrypt(text),
    timestamp,
    auth: sign(uid, timestamp),
    key: sign(uid, run.cheatFlag, text),
    ver: ports.ChannelConfig.gameVer,
  };
}
