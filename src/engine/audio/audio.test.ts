import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { startEngine } from '../core/Engine.ts';
import { setErrorSink } from '../core/report.ts';
import { createTestPlatform } from '../platform/testPlatform.ts';
import type { AudioClip } from './AudioClip.ts';
import { AudioPlayer } from './audio.ts';

/** Tells what can be heard. */
class Speaker extends EventTarget {
  static current: Speaker;
  state: 'suspended' | 'running' = 'suspended';
  currentTime = 0;
  sounding: string[] = [];
  /** Every sound that was made, with the gain node that it plays through. */
  sources: { output: unknown; onended(): void }[] = [];
  constructor() {
    super();
    Speaker.current = this;
  }
  async decodeAudioData(data: ArrayBuffer) {
    if (data.byteLength === 0) throw new Error('no sound in it');
    return { duration: data.byteLength };
  }
  createGain = () => ({ gain: { value: 1, setTargetAtTime: () => {} }, connect: (next: unknown) => next });
  createBufferSource() {
    const { sounding } = this;
    let name = '';
    const source = {
      output: null as unknown,
      onended() {},
      buffer: { duration: 0 },
      loop: false,
      loopStart: 0,
      loopEnd: 0,
      connect(next: unknown) {
        this.output = next;
      },
      start(_when: number, from: number) {
        name = this.loop ? `${this.loopStart}-${this.loopEnd} from ${from}` : `once ${this.buffer.duration}`;
        sounding.push(name);
      },
      stop: () => void sounding.splice(sounding.indexOf(name), 1),
    };
    this.sources.push(source);
    return source;
  }
  async resume() {
    this.state = 'running';
    this.dispatchEvent(new Event('statechange'));
  }
  async suspend() {
    this.state = 'suspended';
  }
}

const page = new EventTarget();
const touch = () => page.dispatchEvent(new Event('pointerup'));
let audio: AudioPlayer;
let tune: AudioClip;
let effect: AudioClip;

beforeEach(async () => {
  vi.stubGlobal('AudioContext', Speaker);
  startEngine(createTestPlatform({ canvas: { ownerDocument: page } as unknown as HTMLCanvasElement }));
  audio = new AudioPlayer();
  tune = await audio.load('bgm_0', new ArrayBuffer(10), 8);
  effect = await audio.load('se_click', new ArrayBuffer(1), 1);
});

afterEach(() => {
  vi.unstubAllGlobals();
  setErrorSink(null);
});

it('starts the music with the first touch, but no effects of before', () => {
  audio.play(effect);
  audio.play(tune, true);
  audio.stopAll();
  const id = audio.play(tune, true);
  expect(Speaker.current.sounding).toEqual([]);
  touch();
  expect(Speaker.current.sounding).toEqual(['2-10 from 2']);
  audio.play(effect);
  audio.stop(id);
  expect(Speaker.current.sounding).toEqual(['once 1']);
});

it('plays through the gain of a sound that has ended, but not of one that plays or was faded out', () => {
  touch();
  const { sources } = Speaker.current;
  audio.stop(audio.play(effect));
  sources[0].onended();
  audio.play(effect);
  audio.play(effect);
  sources[1].onended();
  audio.play(effect);
  const outputs = sources.map(({ output }) => output);
  expect(outputs.map((output) => outputs.indexOf(output))).toEqual([0, 1, 2, 1]);
});

it('is silent while it is paused, whatever the player touches', () => {
  touch();
  audio.pause();
  touch();
  audio.play(effect);
  audio.play(tune, true);
  expect(Speaker.current.state).toBe('suspended');
  expect(Speaker.current.sounding).toEqual([]);
  audio.resume();
  expect(Speaker.current.sounding).toEqual(['2-10 from 2']);
});

it('unpacks long music when it is wanted, and not for somebody who has stopped it', async () => {
  touch();
  const long = await audio.load('bgm_1', new ArrayBuffer(60), 60);
  for (const _ of [1, 2]) {
    const id = audio.play(long, true);
    audio.stop(id);
  }
  audio.play(long, true);
  expect(Speaker.current.sounding).toEqual([]);
  await new Promise((resolve) => setTimeout(resolve));
  expect(Speaker.current.sounding).toEqual(['0-60 from 0']);
});

it('takes a sound that the device cannot play for a silent one', async () => {
  const errors: string[] = [];
  setErrorSink((error) => errors.push(String(error)));
  const clip = await audio.load('se_bad', new ArrayBuffer(0), 2);
  expect(clip).toMatchObject({ name: 'se_bad', seconds: 2, sound: null });
  expect(errors).toEqual(['Error: Sound "se_bad" cannot be played here']);
  touch();
  audio.stop(audio.play(clip));
  expect(Speaker.current.sounding).toEqual([]);
});
