import { engine } from '../core/Engine.ts';
import { reportError } from '../core/report.ts';
import { AudioClip } from './AudioClip.ts';

interface Playing {
  /** Again and again without a gap. */
  loop?: boolean;
  /** The second at which it begins; a loop then goes round as a whole. */
  from?: number;
  /** Its speed, and with it its pitch; 1 is as it was made. */
  rate?: number;
}

interface Wish extends Playing {
  sound: AudioBuffer;
  seconds: number;
  /** When it was asked for, in the device's milliseconds. */
  since: number;
}

interface Voice {
  source: AudioBufferSourceNode;
  gain: GainNode;
}

/** Clips of more seconds stay packed until they are wanted: a minute of music takes 20 MB. */
const LONG = 10;

/** Samples per second of what is unpacked. Most phones play at this rate, and a loop has no seam at it. */
const RATE = 48000;

/** Seconds in which a sound that is stopped fades, since one that is cut off clicks. */
const FADE = 0.03;

/** Milliseconds that an effect may be late. The player's first touch takes a moment to wake the device. */
const LATEST = 500;

/** Browsers let a page sound only from inside one of these. */
const GESTURES = ['mousedown', 'pointerup', 'touchend', 'keydown'] as const;

/**
 * Plays clips. Nothing can sound before the player's first touch, nor while the game is paused: a loop asked for in
 * such a moment begins as soon as it can, a single clip only if that is at once.
 */
export class AudioPlayer {
  /** Made in the first touch: some phones never let one sound again that was made before it and then interrupted. */
  private context: AudioContext | null = null;
  /** Unpacks files, also before the first touch. */
  private decoder: OfflineAudioContext | null = null;
  private last = 0;
  private paused = false;
  private readonly waiting = new Map<number, Wish>();
  private readonly voices = new Map<number, Voice>();
  /** Left by sounds that ended by themselves. One that was faded out would keep the next sound silent. */
  private readonly spareGains: GainNode[] = [];

  /** Makes a clip of a sound file. A device that cannot play it gets a silent one: nobody should wait for a sound. */
  async load(path: string, file: ArrayBuffer, seconds: number, openings?: readonly number[]): Promise<AudioClip> {
    const document = engine.platform.canvas?.ownerDocument;
    if (!document) return new AudioClip(path, seconds, null, openings);
    // They stay, because a phone call or a headset can silence the page again. Adding one twice changes nothing.
    for (const gesture of GESTURES) document.addEventListener(gesture, this.onGesture, { capture: true });
    const clip = new AudioClip(path, seconds, file, openings);
    return seconds > LONG ? clip : this.unpack(clip);
  }

  /** Makes a clip ready to be played. Only its caller keeps unpacked music. */
  async unpack(clip: AudioClip): Promise<AudioClip> {
    const { path, seconds, sound, openings } = clip;
    if (!(sound instanceof ArrayBuffer)) return clip;
    try {
      this.decoder ??= new OfflineAudioContext(2, 1, RATE);
      // Unpacking takes the file away, so it gets a copy.
      const samples = await this.decoder.decodeAudioData(sound.slice(0));
      return new AudioClip(path, seconds || samples.duration, samples, openings);
    } catch (cause) {
      reportError(new Error(`Sound "${path}" cannot be played here`, { cause }));
      return new AudioClip(path, seconds);
    }
  }

  /** Plays an unpacked clip; returns the number to stop it by. */
  play({ sound, seconds }: AudioClip, playing: Playing = {}): number {
    const id = ++this.last;
    if (!sound || sound instanceof ArrayBuffer) return id;
    this.waiting.set(id, { ...playing, sound, seconds, since: engine.platform.now() });
    this.startWaiting();
    return id;
  }

  /** Fades a sound out in so many seconds. */
  stop(id: number, fade = FADE): void {
    this.waiting.delete(id);
    const voice = this.voices.get(id);
    if (!voice || !this.context) return;
    this.voices.delete(id);
    const { currentTime } = this.context;
    voice.gain.gain.setTargetAtTime(0, currentTime, fade / 5);
    voice.source.stop(currentTime + fade);
  }

  stopAll(): void {
    for (const id of [...this.waiting.keys(), ...this.voices.keys()]) this.stop(id);
  }

  /** Holds every sound where it is. */
  pause(): void {
    this.paused = true;
    this.context?.suspend();
  }

  resume(): void {
    this.paused = false;
    this.wake();
  }

  private get isAudible(): boolean {
    return this.context?.state === 'running' && !this.paused;
  }

  private readonly onGesture = (): void => {
    this.context ??= this.openContext();
    this.wake();
  };

  private openContext(): AudioContext {
    const context = new AudioContext();
    context.addEventListener('statechange', () => this.startWaiting());
    return context;
  }

  // Also when it runs: it may be about to fall silent for a pause that has ended already.
  private wake(): void {
    if (!this.paused) this.context?.resume().catch(() => {});
  }

  private startWaiting(): void {
    const latest = engine.platform.now() - LATEST;
    for (const [id, wish] of this.waiting) {
      if (!wish.loop && wish.since < latest) this.waiting.delete(id);
      else if (this.context && this.isAudible) this.start(this.context, id, wish);
    }
  }

  private start(context: AudioContext, id: number, { sound, seconds, loop = false, from = 0, rate = 1 }: Wish): void {
    this.waiting.delete(id);
    const source = context.createBufferSource();
    const gain = this.spareGains.pop() ?? newGain(context);
    source.buffer = sound;
    source.playbackRate.value = rate;
    source.connect(gain);
    // Some browsers unpack more than the clip; its last seconds are then a whole round without a seam.
    const begin = loop ? Math.max(0, sound.duration - seconds) : 0;
    source.loop = loop;
    source.loopStart = begin;
    source.loopEnd = sound.duration;
    source.onended = () => {
      if (this.voices.delete(id)) this.spareGains.push(gain);
    };
    // Amid the music, where the notes before are still heard, it fades in just before the beat.
    const lead = Math.min(from, FADE);
    if (lead > 0) {
      gain.gain.setValueAtTime(0, context.currentTime);
      gain.gain.setTargetAtTime(1, context.currentTime, lead / 5);
    }
    source.start(0, begin + from - lead);
    this.voices.set(id, { source, gain });
  }
}

function newGain(context: AudioContext): GainNode {
  const gain = context.createGain();
  gain.connect(context.destination);
  return gain;
}

/** The game's one player. */
export const audio = new AudioPlayer();
