import { type AssetSource, type Engine, type Platform, setErrorSink, startEngine } from '../engine/index.ts';
import { createTestPlatform, type TestPlatform } from '../engine/platform/testPlatform.ts';

export const FRAME = 1 / 60;

/** A game that runs alike each time: chance is seeded, and time stands still while something loads. */
export interface Game {
  engine: Engine;
  platform: TestPlatform;
  /**
   * Lets so many seconds pass, in the game and on the device's clock, in frames of so many seconds. Rejects with the
   * first error of game code.
   */
  play(seconds: number, frame?: number): Promise<void>;
  /** Makes time stand still while a call of `load` is under way. */
  track<A extends unknown[], T>(load: (...given: A) => Promise<T>): (...given: A) => Promise<T>;
}

// One for all: a channel for each frame would leave so many that collecting them takes half a second.
let channel: MessageChannel | undefined;
const waiting: (() => void)[] = [];

/** The rest of what waits to run has its turn before the promise resolves. */
const others = (): Promise<void> =>
  new Promise((resolve) => {
    if (typeof setImmediate === 'function') return void setImmediate(resolve);
    // A browser holds timers back for 4 ms, but not messages.
    channel ??= new MessageChannel();
    channel.port1.onmessage = () => waiting.shift()?.();
    waiting.push(resolve);
    channel.port2.postMessage(null);
  });

/** Starts a game on these assets; it neither sees nor changes what a player has stored. */
export function startGame(source: AssetSource, changes: Partial<Platform> = {}): Game {
  let loading = 0;
  const track =
    <A extends unknown[], T>(load: (...given: A) => Promise<T>) =>
    async (...given: A): Promise<T> => {
      loading++;
      try {
        return await load(...given);
      } finally {
        loading--;
      }
    };
  const assets: AssetSource = {
    manifest: track(source.manifest),
    text: track(source.text),
    data: track(source.data),
    image: track(async (file: string) => {
      const image = await source.image(file);
      return image && { ...image, decode: track(image.decode) };
    }),
    prefabs: Object.fromEntries(Object.entries(source.prefabs).map(([place, load]) => [place, track(load)])),
  };
  const platform = createTestPlatform({ assets, ...changes });
  const engine = startEngine(platform);
  engine.isWatched = Boolean(platform.canvas);
  const errors: unknown[] = [];
  setErrorSink((error) => errors.push(error));
  return {
    engine,
    platform,
    track,
    async play(seconds, frame = FRAME) {
      for (let frames = Math.round(seconds / frame); frames > 0; frames--) {
        platform.advance(frame * 1000);
        engine.step(frame);
        do await others();
        while (loading > 0);
        if (errors.length > 0) throw errors[0];
      }
    },
  };
}
