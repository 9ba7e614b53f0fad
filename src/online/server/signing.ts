// The digests and initialisation vectors that the game and its server both derive from their shared key.

import { hmac } from '@noble/hashes/hmac.js';
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { settings } from '../settings.ts';
import type { BossScore } from './protocol.ts';

const VECTOR_LENGTH = 16;

/** So many hexadecimal digits always make an exact number. */
const SAFE_DIGITS = 13;

const sign = (...parts: readonly (string | number)[]): string =>
  bytesToHex(hmac(md5, utf8ToBytes(settings.cipherKey), utf8ToBytes(parts.join('\n'))));

/** The number that becomes the initialisation vector of what is sent at this time. */
export const vectorNumber = (timestamp: number): number =>
  Number.parseInt(sign('vector', timestamp).slice(0, SAFE_DIGITS), 16);

/** A number as an initialisation vector: its hexadecimal digits as characters, then zero bytes. */
export function vectorBytes(value: number): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(VECTOR_LENGTH);
  bytes.set(utf8ToBytes(value.toString(16)));
  return bytes;
}

/** The `auth` of an upload. */
export const uploadAuth = (uid: number, timestamp: number): string => sign(uid, timestamp);

/** The MD5 digest of a record's text. */
export const recordDigest = (text: string): string => bytesToHex(md5(utf8ToBytes(text)));

/** The `key` of an upload; `cheatFlag` is 1 for a record that was tampered with. */
export const uploadKey = (uid: number, cheatFlag: number, digest: string): string => sign(uid, cheatFlag, digest);

/** Names a player's record on a device without telling the login. */
export const playerMark = (login: string | number, area: number, slot: number): string =>
  sign('player', login, area, slot).slice(0, 16);

/** Ties a record on a device to its player. */
export const recordSeal = (mark: string, text: string): string => sign(mark, recordDigest(text));

/** The `auth` of a boss score. */
export const bossScoreAuth = (uid: number, { score, attack, time, ts, info }: Omit<BossScore, 'auth'>): string =>
  sign(uid, score, attack, time, ts, info);
