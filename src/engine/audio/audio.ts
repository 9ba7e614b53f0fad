import { engine } from '../core/Engine.ts';
import { reportError } from '../core/report.ts';
import { AudioClip } from './AudioClip.ts';

interface Wish {
  clip: AudioClip;
  loop: boolean;
  volume: number;
}

interface Voice {
  source: AudioBufferSourceNode;
  gain: GainNode;
}

/** Clips of more seconds are unpacked each time they are played: a minute of music takes 20 MB. */
const LONG = 10;

/** Seconds in which a sound that is stopped fades, since one that is cut off clicks. */
const FADE = 0.03;

/** Browsers let a page sound only from inside one of these. */
const GESTURES = ['pointerdown', 'pointerup', 'touchend', 'keydown'] as const;

/**
 * Plays clips. Nothing can sound before the player's first touch, nor while the game is paused: a loop asked for in
 * such a moment begins as soon as it can, a single clip is left out.
 */
export class AudioPlayer {
  private context: AudioContext | null = null;
  private last = 0;
  private paused = false;
  private readonly waiting = new Map<number, Wish>();
  private readonly voices = new Map<number, Voice>();
  /** Left by sounds that ended by themselves. One that was faded out would keep the next sound silent. */
  private readonly spareGains: GainNode[] = [];

  /** Makes a clip of a sound file. A device that cannot play it gets a silent one: nobody should wait for a sound. */
  async load(path: string, file: ArrayBuffer, seconds: number): Promise<AudioClip> {
    const document = engine.platform.canvas?.ownerDocument;
    if (!document) return new AudioClip(path, seconds);
    try {
      this.context ??= this.open(document);
      if (seconds > LONG) return new AudioClip(path, seconds, file);
      const samples = await this.context.decodeAudioData(file);
      return new AudioClip(path, seconds || samples.duration, samples);
    } catch (error) {
      tellUnplayable(path, error);
      return new AudioClip(path, seconds);
    }
  }

  /** Plays a clip once, or again and again without a gap; gives the number to stop it by. */
  play(clip: AudioClip, loop = false, volume = 1): number {
    const id = ++this.last;
    const wish = { clip, loop, volume };
    if (!clip.sound) return id;
    if (this.isAudible) this.start(id, wish);
    else if (loop) this.waiting.set(id, wish);
    return id;
  }

  stop(id: number): void {
    this.waiting.delete(id);
    const voice = this.voices.get(id);
    if (!voice || !this.context) return;
    this.voices.delete(id);
    const { currentTime } = this.context;
    voice.gain.gain.setTargetAtTime(0, currentTime, FADE / 3);
    voice.source.stop(currentTime + FADE);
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

  private open(document: Document): AudioContext {
    const context = new AudioContext();
    context.addEventListener('statechange', () => {
      if (this.isAudible) for (const [id, wish] of [...this.waiting]) this.start(id, wish);
    });
    // They stay, because a phone call or a headset can silence the page again.
    for (const gesture of GESTURES) document.addEventListener(gesture, () => this.wake(), { capture: true });
    return context;
  }

  // Also when it runs: it may be about to fall silent for a pause that has ended already.
  private wake(): void {
    if (!this.paused) this.context?.resume().catch(() => {});
  }

  private start(id: number, wish: Wish): void {
    const { context, waiting } = this;
    const { path, sound } = wish.clip;
    if (!context || !sound) return;
    if (!(sound instanceof ArrayBuffer)) {
      waiting.delete(id);
      this.sing(context, id, wish, sound);
      return;
    }
    waiting.set(id, wish);
    // Unpacking takes the file away, so it gets a copy.
    context.decodeAudioData(sound.slice(0)).then(
      (samples) => {
        if (this.isAudible && waiting.delete(id)) this.sing(context, id, wish, samples);
      },
      (error) => {
        waiting.delete(id);
        tellUnplayable(path, error);
      },
    );
  }

  private sing(context: AudioContext, id: number, { clip, loop, volume }: Wish, samples: AudioBuffer): void {
    const source = context.createBufferSource();
    const gain = this.spareGains.pop() ?? newGain(context);
    source.buffer = samples;
    gain.gain.value = volume;
    source.connect(gain);
    // Some browsers unpack more than the clip; its last seconds are then a whole round without a seam.
    const begin = loop ? Math.max(0, samples.duration - clip.seconds) : 0;
    source.loop = loop;
    source.loopStart = begin;
    source.loopEnd = samples.duration;
    source.onended = () => {
      if (this.voices.delete(id)) this.spareGains.push(gain);
    };
    source.start(0, begin);
    this.voices.set(id, { source, gain });
  }
}

function newGain(context: AudioContext): GainNode {
  const gain = context.createGain();
  gain.connect(context.destination);
  return gain;
}

function tellUnplayable(path: string, cause: unknown): void {
  reportError(new Error(`Sound "${path}" cannot be played here`, { cause }));
}

/** The game's one player. */
export const audio = new AudioPlayer();
