import { createMp3Encoder } from 'wasm-media-encoders';
import { RATE } from '../../../content/sound/kit/tones.ts';
import type { Stereo } from './mix.ts';

/** From 0, best, to 9, smallest. */
const QUALITY = 6;
const FRAME = 1152;
/** Samples the encoder puts before the first one, and what a decoder still needs after the last one. */
const LEAD = 576;
const TAIL = 529;
/** Kilobits per second by the number in a frame's header. */
const BITRATES = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];

const frameBytes = (header: ArrayLike<number>, at: number) =>
  Math.floor((144000 * BITRATES[header[at + 2] >> 4]) / RATE) + ((header[at + 2] >> 1) & 1);

/**
 * Packs a clip so that players get exactly its samples back: the first frame tells how many to skip at both ends.
 * A tune is continued before its start and after its end, so that even a player that skips nothing finds a whole round
 * without a seam in the last seconds of what it unpacks.
 */
export async function mp3([left, right]: Stereo, round: boolean): Promise<Uint8Array> {
  const length = left.length;
  const before = round ? FRAME : 0;
  const frames = Math.ceil((LEAD + before + length + TAIL) / FRAME);
  const fed = [left, right].map((channel) => {
    const longer = new Float32Array((frames + 3) * FRAME);
    for (let i = 0; i < longer.length; i++) {
      longer[i] = round ? channel[(i - before + length) % length] : (channel[i] ?? 0);
    }
    return longer;
  });

  const packer = await createMp3Encoder();
  packer.configure({ channels: 2, sampleRate: RATE, outputSampleRate: RATE, vbrQuality: QUALITY });
  const packed = Buffer.concat([Buffer.from(packer.encode(fed)), Buffer.from(packer.finalize())]);
  const starts: number[] = [];
  let end = 0;
  for (; starts.length < frames; end += frameBytes(packed, end)) starts.push(end);
  const music = packed.subarray(0, end);
  const skipped = LEAD + before;
  return Buffer.concat([tag(music, starts, skipped, frames * FRAME - skipped - length), music]);
}

/** A silent frame that players read as a table: how long the music is, where its parts begin and what to cut off. */
function tag(music: Uint8Array, starts: number[], skipBefore: number, skipAfter: number): Uint8Array {
  const header = [0xff, 0xfb, (5 << 4) | (2 << 2), music[3]];
  const table = Buffer.alloc(frameBytes(header, 0));
  const bytes = table.length + music.length;
  table.set(header);
  table.write('Xing', 36);
  table.writeUInt32BE(0b1111, 40);
  table.writeUInt32BE(starts.length, 44);
  table.writeUInt32BE(bytes, 48);
  for (let percent = 0; percent < 100; percent++) {
    const start = starts[Math.floor((percent * starts.length) / 100)];
    table[52 + percent] = Math.floor((256 * (table.length + start)) / bytes);
  }
  table.writeUInt32BE(50, 152);
  table.write('LAME3.100', 156);
  table[165] = 4;
  table.writeUIntBE((skipBefore << 12) | skipAfter, 177, 3);
  table.writeUInt32BE(bytes, 184);
  table.writeUInt16BE(checksum(music), 188);
  table.writeUInt16BE(checksum(table.subarray(0, 190)), 190);
  return table;
}

function checksum(bytes: Uint8Array): number {
  let sum = 0;
  for (const byte of bytes) {
    sum ^= byte;
    for (let bit = 0; bit < 8; bit++) sum = sum & 1 ? (sum >>> 1) ^ 0xa001 : sum >>> 1;
  }
  return sum;
}
