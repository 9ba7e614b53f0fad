import type { Clip } from '../../../content/sound/kit/clip.ts';
import { dice, RATE } from '../../../content/sound/kit/tones.ts';
import { room } from './room.ts';

export type Stereo = [left: Float32Array, right: Float32Array];

/** Plays all notes of a clip into two channels, at whatever level comes out. */
export function mix(clip: Clip): Stereo {
  const random = dice(clip.strokes.length);
  const notes = clip.strokes.map((stroke) => ({ ...stroke, sound: stroke.voice({ ...stroke, random }) }));
  const end = Math.max(...notes.map(({ at, sound }) => at * RATE + sound.length)) + clip.echo * RATE;
  const length = Math.round(clip.round ? clip.round * RATE : end);
  const silence = (): Stereo => [new Float32Array(length), new Float32Array(length)];
  const all = silence();
  const sent = silence();
  for (const note of notes) {
    const start = Math.round(note.at * RATE);
    const angle = ((note.pan + 1) * Math.PI) / 4;
    [Math.cos(angle), Math.sin(angle)].forEach((side, ear) => {
      add(all[ear], note.sound, start, note.level * side);
      add(sent[ear], note.sound, start, note.level * side * note.room);
    });
  }
  room(sent, clip.echo, clip.round !== undefined).forEach((echo, ear) => {
    add(all[ear], echo, 0, 1);
  });
  return all;
}

/** Adds a sound to a channel; what does not fit before its end goes on at its start. */
function add(channel: Float32Array, sound: Float32Array, start: number, level: number): void {
  let to = start % channel.length;
  for (let i = 0; i < sound.length; i++) {
    channel[to] += level * sound[i];
    to = to + 1 === channel.length ? 0 : to + 1;
  }
}
