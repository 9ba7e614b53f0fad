import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { startEngine } from '../core/Engine.ts';
import { setErrorSink } from '../core/report.ts';
import { createTestPlatform, type TestPlatform } from '../platform/testPlatform.ts';
import type { AudioClip } from './AudioClip.ts';
import { AudioPlayer } from './audio.ts';

/** Tells what can be heard. */
class Speaker extends EventTarget {
  static current: Speaker;
  static count = 0;
  state: 'suspended' | 'running' = 'suspended';
  currentTime = 0;
  sounding: string[] = [];
  /** Every sound that was made, with the gain node that it plays through. */
  sources: { output: unknown; onended(): void }[] = [];
  constructor() {
    super();
    Speaker.current = this;
    Speaker.count++;
  }
  createGain = () => ({
    gain: { setValueAtTime: () => {}, setTargetAtTime: () => {} },
    connect: (next: unknown) => next,
  });
  createBufferSource() {
    const { sounding } = this;
    let name = '';
    const source = {
      output: null as unknown,
      onended() {},
      buffer: { duration: 0 },
      playbackRate: { value: 1 },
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

/** Unpacks files, which a browser allows before the first touch, too. */
class Decoder {
  async decodeAudioData(data: ArrayBuffer) {
    if (data.byteLength === 0) throw new Error('no sound in it');
    return { duration: data.byteLength };
  }
}

const touch = () => page.dispatchEvent(new Event('pointerup'));
let page: EventTarget;
let platform: TestPlatform;
let audio: AudioPlayer;
let tune: AudioClip;
let effect: AudioClip;

beforeEach(async () => {
  vi.stubGlobal('AudioContext', Speaker);
  vi.stubGlobal('OfflineAudioContext', Decoder);
  Speaker.count = 0;
  page = new EventTarget();
  platform = createTestPlatform({ canvas: { ownerDocument: page } as unknown as HTMLCanvasElement });
  startEngine(platform);
  audio = new AudioPlayer();
  tune = await audio.load('bgm_0', new ArrayBuffer(10), 8);
  effect = await audio.load('se_click', new ArrayBuffer(1), 1);
});

afterEach(() => {
  vi.unstubAllGlobals();
  setErrorSink(null);
});

it('starts the music and the sound of the touch with the first touch, but no effects of before', () => {
  audio.play(effect);
  audio.stop(audio.play(tune, { loop: true }));
  const id = audio.play(tune, { loop: true, from: 3 });
  // One that is made without a touch may stay silent for good.
  expect(Speaker.count).toBe(0);
  platform.advance(1000);
  const click = audio.play(effect);
  touch();
  expect(Speaker.current.sounding).toEqual(['2-10 from 4.97', 'once 1']);
  audio.stop(click);
  audio.stop(id);
  expect(Speaker.current.sounding).toEqual([]);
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
  audio.play(tune, { loop: true });
  platform.advance(1000);
  expect(Speaker.current.state).toBe('suspended');
  expect(Speaker.current.sounding).toEqual([]);
  audio.resume();
  expect(Speaker.current.sounding).toEqual(['2-10 from 2']);
});

it('keeps long music packed', async () => {
  touch();
  const packed = await audio.load('bgm_1', new ArrayBuffer(60), 60, [20]);
  audio.play(packed);
  expect(Speaker.current.sounding).toEqual([]);
  const clip = await audio.unpack(packed);
  expect(clip.openings).toEqual([20]);
  audio.play(clip, { loop: true });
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
