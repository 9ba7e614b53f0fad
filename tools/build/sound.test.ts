import { describe, expect, test } from 'vitest';
import { clips } from '../../content/sound/clips.ts';
import { RATE } from '../../content/sound/kit/tones.ts';
import { BgmName } from '../../src/base/define/game/sounds.ts';
import { loudness, onPhone } from './sound/loudness.ts';
import { master } from './sound/master.ts';
import type { Stereo } from './sound/mix.ts';
import { mp3 } from './sound/mp3.ts';

const peak = (sound: Stereo) =>
  Math.max(...sound.map((channel) => channel.reduce((a, b) => Math.max(a, Math.abs(b)), 0)));

const tunes = Object.values(BgmName);
const effects = (Object.keys(clips) as (keyof typeof clips)[]).filter((name) => !tunes.includes(name as BgmName));

test.each(effects)('%s starts at once, is heard, does not crack and ends in silence', (name) => {
  const sound = master(clips[name]);
  const { loudest } = loudness(sound);
  expect(loudest).toBeCloseTo(clips[name].loudness, 0);
  expect(loudest - loudness(onPhone(sound)).loudest).toBeLessThan(4);
  expect(peak(sound)).toBeLessThan(0.7);
  expect(peak([sound[0].slice(0, 0.1 * RATE), sound[1].slice(0, 0.1 * RATE)])).toBeGreaterThan(0.01);
  expect(sound[0].length / RATE).toBeLessThan(4);
  expect(Math.abs(sound[0].at(-1) ?? 1)).toBeLessThan(0.0001);
});

test.each(tunes)('%s goes round without a jump or a gap', (name) => {
  const sound = master(clips[name]);
  expect(peak(sound)).toBeLessThan(0.7);
  expect(loudness(sound).whole).toBeCloseTo(clips[name].loudness, 0);
  // Whole at the usual rates of players too, or the seam would fall between two samples.
  const seconds = sound[0].length / RATE;
  expect(seconds).toBeGreaterThanOrEqual(60);
  expect((seconds * 100) % 1).toBe(0);
  for (const channel of sound) {
    const around = [...channel.slice(-RATE), ...channel.slice(0, RATE)];
    const steps = around.map((value, i) => Math.abs(value - (around[i - 1] ?? value)));
    expect(steps[RATE]).toBeLessThan(Math.max(...steps.slice(0, RATE - 200)));
    // Half a second of silence is a pause that nobody composed.
    for (let start = 0; start < channel.length; start += RATE / 2) {
      expect(peak([channel.slice(start, start + RATE / 2), new Float32Array(1)])).toBeGreaterThan(0.003);
    }
  }
});

test.each(tunes)('%s begins each visit as loud as it goes on', (name) => {
  const [left, right] = onPhone(master(clips[name]));
  const { whole } = loudness([left, right]);
  for (const opening of clips[name].openings ?? []) {
    const [start, end] = [opening * RATE, (opening + 10) * RATE];
    expect(loudness([left.slice(start, end), right.slice(start, end)]).whole).toBeGreaterThan(whole - 2);
  }
});

describe('packing', () => {
  /** What a player learns from the file: its frames, and the samples that are left after cutting both ends. */
  const read = (file: Uint8Array) => {
    const table = Buffer.from(file);
    const cut = table.readUIntBE(177, 3);
    return { bytes: table.readUInt32BE(48), samples: table.readUInt32BE(44) * 1152 - (cut >> 12) - (cut & 0xfff) };
  };

  test.each([
    ['an effect', 7001, false],
    ['a tune', 64000, true],
  ])('%s comes out as long as it went in', async (_, length, round) => {
    const channel = Float32Array.from({ length }, (_, i) => 0.3 * Math.sin(i / 10));
    const file = await mp3([channel, channel], round);
    expect(read(file)).toEqual({ bytes: file.length, samples: length });
  });

  test('a clip with noise in it is the same in each build', async () => {
    const [first, second] = [await mp3(master(clips.se_tree), false), await mp3(master(clips.se_tree), false)];
    expect(Buffer.compare(first, second)).toBe(0);
  });
});
