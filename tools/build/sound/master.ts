import type { Clip } from '../../../content/sound/kit/clip.ts';
import { RATE } from '../../../content/sound/kit/tones.ts';
import { loudness } from './loudness.ts';
import { mix, type Stereo } from './mix.ts';

/** Quieter than this is silence at the end of an effect. */
const SILENCE = 0.0005;

/** The finished clip: at its loudness, and with ends that can meet silence or each other. */
export function master(clip: Clip): Stereo {
  const sound = mix(clip);
  const { loudest, whole } = loudness(sound);
  const gain = 10 ** ((clip.loudness - (clip.round ? whole : loudest)) / 20);
  for (const channel of sound) {
    for (let i = 0; i < channel.length; i++) channel[i] *= gain;
  }
  if (!clip.round) return trim(sound);
  // Players that change the rate mix a little silence into both ends. They find some there, right before the first beat.
  for (const channel of sound) {
    fade(channel, 0.005);
    fade(channel.reverse(), 0.002);
    channel.reverse();
  }
  return sound;
}

function trim([left, right]: Stereo): Stereo {
  let end = left.length;
  while (end > 0 && Math.abs(left[end - 1]) < SILENCE && Math.abs(right[end - 1]) < SILENCE) end--;
  return [fade(left.slice(0, end), 0.03), fade(right.slice(0, end), 0.03)];
}

function fade(channel: Float32Array, seconds: number): Float32Array {
  const steps = Math.min(channel.length, Math.round(seconds * RATE));
  for (let i = 0; i < steps; i++) channel[channel.length - 1 - i] *= 0.5 - 0.5 * Math.cos((Math.PI * i) / steps);
  return channel;
}
