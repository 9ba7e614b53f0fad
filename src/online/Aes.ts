import { cbc } from '@noble/ciphers/aes.js';
import { bytesToHex, bytesToUtf8, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { LCGRandom } from '../base/utils/LCGRandom.ts';
import { resetOnRestart } from '../engine/index.ts';
import { vectorBytes } from './server/signing.ts';
import { settings } from './settings.ts';

/**
 * Enciphers what goes to the server (AES in CBC mode). Vector and generator are shared, so a caller sets them and
 * enciphers in one synchronous step.
 */
export class Aes {
  private static key = utf8ToBytes(settings.cipherKey);
  private static vector = utf8ToBytes(settings.cipherVector);
  private static random: LCGRandom | null = null;

  /** The text enciphered, in upper-case hexadecimal digits. */
  static encrypt(text: string): string {
    return bytesToHex(cbc(Aes.key, Aes.vector).encrypt(utf8ToBytes(text))).toUpperCase();
  }

  static decrypt(hex: string): string {
    return bytesToUtf8(cbc(Aes.key, Aes.vector).decrypt(hexToBytes(hex)));
  }

  /** Replaces the key by the characters of a text: 16, 24 or 32 of them. */
  static setKey(text: string): void {
    Aes.key = utf8ToBytes(text);
  }

  /** Makes a whole number below 2^64 the initialisation vector: its hexadecimal digits as characters, then zero bytes. */
  static setIV(value: number): void {
    Aes.vector = vectorBytes(value);
  }

  static setSeed(seed: number): void {
    Aes.source.seed = seed;
  }

  /** The next number of the seed, from `min` to `max`, both included. */
  static genRnd(min: number, max: number): number {
    return Aes.source.getRandomInt(min, max);
  }

  private static get source(): LCGRandom {
    Aes.random ??= new LCGRandom();
    return Aes.random;
  }

  static {
    resetOnRestart(this);
  }
}
