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

/** Deciphers what the game enciphered at this time of its clock. */
export function decipher(hex: string, timestamp: number): string {
  const cipher = createDecipheriv('aes-128-cbc', settings.cipherKey, vectorBytes(vectorNumber(timestamp)));
  try {
    return Buffer.concat([cipher.update(Buffer.from(hex, 'hex')), cipher.final()]).toString();
  } catch {
    throw new Refusal(ReplyCode.BadDigest);
  }
}
