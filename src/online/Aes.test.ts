import { createDecipheriv } from 'node:crypto';
import { expect, test } from 'vitest';
import { startEngine } from '../engine/index.ts';
import { createTestPlatform } from '../engine/platform/testPlatform.ts';
import { Aes } from './Aes.ts';
import { settings } from './settings.ts';

/** What a server reads that knows the key and the vector. */
function read(hex: string, vector: Buffer): string {
  const decipher = createDecipheriv('aes-128-cbc', Buffer.from(settings.cipherKey), vector);
  return decipher.update(hex, 'hex', 'utf8') + decipher.final('utf8');
}

test.each([
  ['', 1],
  ['fifteen letters', 1],
  ['sixteen letters!', 2],
  ['{"name":"璃月","coin":12}', 2],
])('the server reads "%s"', (text, blocks) => {
  Aes.setIV(255);
  const sent = Aes.encrypt(text);
  expect(sent).toMatch(/^[\dA-F]+$/);
  expect(sent).toHaveLength(blocks * 32);
  expect(read(sent, Buffer.concat([Buffer.from('ff'), Buffer.alloc(14)]))).toBe(text);
  expect(Aes.decrypt(sent)).toBe(text);
});

test('each vector makes another text, the longest included', () => {
  const largest = 2 ** 64 - 2048;
  Aes.setIV(largest);
  const sent = Aes.encrypt('a');
  expect(read(sent, Buffer.from(largest.toString(16)))).toBe('a');
  Aes.setIV(1);
  expect(Aes.encrypt('a')).not.toBe(sent);
});

test('a seed repeats its draws', () => {
  startEngine(createTestPlatform());
  const draws = () => [Aes.genRnd(0, 9), Aes.genRnd(0, 9), Aes.genRnd(1, 1000)];
  Aes.setSeed(12345.6);
  expect(draws()).toEqual([4, 0, 353]);
  Aes.setSeed(12345);
  expect(draws()).toEqual([4, 0, 353]);
});
