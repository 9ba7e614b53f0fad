import { AssetType, type AudioClip, audio, type Bundle, engine, resetOnRestart } from '../../engine/index.ts';
import { GD } from '../define/GD.ts';
import { error, log } from '../utils/log.ts';

/** Milliseconds in which a protected effect is not played again. */
const PROTECTION = 200;

/** Seconds in which music fades under the one that follows it. */
const FADE = 0.5;

/** Milliseconds until music that did not arrive is fetched again. */
const RETRY = 10_000;

const { Click, Close, Portal } = GD.SoundName;
/** A button whose handler plays one of these makes no other sound. */
const BUTTON_SOUNDS: readonly string[] = [Click, Close, Portal];

/** One piece of background music at a time, and sound effects, each with its own switch. */
export class GMusic {
  private static readonly clips = new Map<string, AudioClip>();
  private static bundle: Bundle | null = null;
  private static current = '';
  /** The music that sounds, which may be the one before; none if it ends by itself. */
  private static playing = '';
  /** Counts what was asked for. Music that arrives after something else was asked for is not played. */
  private static wishes = 0;
  /** The number by which the music that sounds is stopped. */
  private static track = -1;
  /** How often each piece of music was started. */
  private static readonly visits = new Map<string, number>();
  private static musicOn = false;
  private static effectsOn = true;
  private static readonly protectedNames = new Set<string>();
  private static instance = -1;
  private static buttonSoundFrame = -1;

  /** Loads the effects of a folder; they are played by their names. Music is large, and is loaded when it is played. */
  static async initMusic(bundle: Bundle, folder: string): Promise<void> {
    GMusic.bundle = bundle;
    try {
      const effects = await bundle.loadDir(folder, AssetType.Audio, Object.values(GD.BgmName));
      for (const clip of effects) GMusic.clips.set(clip.name, clip);
    } catch (failure) {
      error('initMusic error!', failure);
      throw failure;
    }
  }

  static get soundSwitch(): boolean {
    return GMusic.musicOn;
  }

  static set soundSwitch(on: boolean) {
    if (on === GMusic.musicOn) return;
    GMusic.musicOn = on;
    if (on) GMusic.resumeBGM();
    else GMusic.pauseBGM();
  }

  static get seSwitch(): boolean {
    return GMusic.effectsOn;
  }

  static set seSwitch(on: boolean) {
    GMusic.effectsOn = on;
  }

  /** Changes the music; the piece that is playing goes on unless it is forced to begin again. */
  static playBGM(name: string, force = false, loop = true): void {
    if (!force && name === GMusic.current) return;
    GMusic.current = name;
    GMusic.wishes++;
    // Whoever turns back before other music has arrived still hears this one.
    if (GMusic.musicOn && (force || name !== GMusic.playing)) void GMusic.changeTrack(name, loop);
  }

  /** Lets the old music play until the new one can be heard, and leaves effects alone. */
  private static async changeTrack(name: string, loop: boolean): Promise<void> {
    const wish = GMusic.wishes;
    const packed = await GMusic.bundle?.load(name, AssetType.Audio).catch(() => null);
    const clip = packed && (await audio.unpack(packed));
    if (wish !== GMusic.wishes) return;
    if (!clip) {
      error('play bgm error : ', name);
      const tryAgain = () => wish === GMusic.wishes && GMusic.changeTrack(name, loop);
      if (GMusic.bundle?.typeOf(name)) engine.platform.setTimer(tryAgain, RETRY);
      return;
    }
    audio.stop(GMusic.track, FADE);
    GMusic.playing = loop ? name : '';
    GMusic.track = audio.play(clip, { loop, from: GMusic.nextOpening(clip) });
  }

  /** Visits are short, so each begins with another section; else nobody would hear the later ones. */
  private static nextOpening({ name, openings }: AudioClip): number {
    const visit = GMusic.visits.get(name) ?? 0;
    GMusic.visits.set(name, visit + 1);
    return openings[visit % openings.length] ?? 0;
  }

  /** Starts the current music anew, and ends all other sounds. */
  static resumeBGM(): void {
    log('resumeBGM : ', GMusic.current);
    GMusic.silence();
    if (GMusic.current) GMusic.playBGM(GMusic.current, true);
  }

  /** Ends all sounds; `resumeBGM` knows which music it was. */
  static pauseBGM(): void {
    log('pauseBGM : ', GMusic.current);
    GMusic.silence();
  }

  static stopBGM(): void {
    GMusic.silence();
    GMusic.current = '';
  }

  private static silence(): void {
    GMusic.wishes++;
    GMusic.playing = '';
    audio.stopAll();
  }

  /** The default sound of a button, unless its handler has just played one of `BUTTON_SOUNDS`. */
  static playClick(): void {
    if (GMusic.buttonSoundFrame !== engine.frames && GMusic.clips.has(Click)) GMusic.playSE(Click);
  }

  /** Plays an effect once; `rate` is its speed, and with it its pitch. */
  static playSE(name: string, rate = 1): void {
    if (BUTTON_SOUNDS.includes(name)) GMusic.buttonSoundFrame = engine.frames;
    const clip = GMusic.effect(name);
    if (clip) audio.play(clip, { rate });
  }

  /** Plays an effect that many things may ask for in the same moment: once in 200 ms. */
  static playSeWithProtect(name: string, rate = 1): void {
    if (!GMusic.effectsOn || GMusic.protectedNames.has(name)) return;
    GMusic.protectedNames.add(name);
    engine.platform.setTimer(() => GMusic.protectedNames.delete(name), PROTECTION);
    GMusic.playSE(name, rate);
  }

  /** Plays an effect that cuts off the one played this way before. */
  static playInstanceSE(name: string): void {
    const clip = GMusic.effect(name);
    if (!clip) return;
    audio.stop(GMusic.instance);
    GMusic.instance = audio.play(clip);
  }

  /** The clip to play; none while effects are off. */
  private static effect(name: string): AudioClip | undefined {
    if (!GMusic.effectsOn) return undefined;
    const clip = GMusic.clips.get(name);
    if (!clip) error('play se error : ', name);
    return clip;
  }

  static {
    resetOnRestart(this);
  }
}
