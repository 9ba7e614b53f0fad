// How texts, rewards and ciphers are written in requests and replies.

import { createDecipheriv } from 'node:crypto';
import type { Translated } from '../content/server.ts';
import type { Reward } from '../src/base/tables/columns.ts';
import { ReplyCode } from '../src/online/server/protocol.ts';
import { vectorBytes, vectorNumber } from '../src/online/server/signing.ts';
import { settings } from '../src/online/settings.ts';
import { Refusal } from './Refusal.ts';

export const writeRewards = (rewards: readonly Reward[]): string =>
  JSON.stringify(rewards.map(({ type, id, count }) => [type, id, count]));

export const writeText = ([english, simplified, traditional]: Translated): string =>
  JSON.stringify([simplified, traditional, english]);

/** Hexadecimal digits are decoded in slices of this length, because large strings are slow to make. */
const SLICE = 32_768;

/** Deciphers the hexadecimal digits that the game enciphered at this time of its clock. */
export function decipher(digits: Buffer, timestamp: number): Buffer {
  const cipher = createDecipheriv('aes-128-cbc', settings.cipherKey, vectorBytes(vectorNumber(timestamp)));
  const parts: Buffer[] = [];
  try {
    for (let start = 0; start < digits.length; start += SLICE) {
      parts.push(cipher.update(digits.toString('latin1', start, start + SLICE), 'hex'));
    }
    return Buffer.concat([...parts, cipher.final()]);
  } catch {
    throw new Refusal(ReplyCode.BadDigest);
  }
}
