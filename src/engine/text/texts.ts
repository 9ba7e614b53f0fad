import { type Drawing, Texture } from '../render/Texture.ts';

/** Pictures of texts that nobody shows any more are kept up to this many pixels in all: screens come back. */
const MOST_IDLE = 1_500_000;

const pixelsOf = ({ width, height }: Texture): number => width * height;

/** The pictures of all texts on the screen; equal texts share one. */
class Texts {
  private readonly shown = new Map<string, { texture: Texture; users: number }>();
  /** The longest unused ones stand first. */
  private readonly idle = new Map<string, Texture>();
  private idlePixels = 0;

  /** Gives the picture of a text. `drop` has to follow. */
  take(key: string, width: number, height: number, drawing: Drawing): Texture {
    let entry = this.shown.get(key);
    if (!entry) {
      entry = { texture: this.wake(key) ?? new Texture(width, height, drawing), users: 0 };
      this.shown.set(key, entry);
    }
    entry.users++;
    return entry.texture;
  }

  drop(key: string): void {
    const entry = this.shown.get(key);
    if (!entry || --entry.users > 0) return;
    this.shown.delete(key);
    this.idle.set(key, entry.texture);
    this.idlePixels += pixelsOf(entry.texture);
    for (const oldest of this.idle.keys()) {
      if (this.idlePixels <= MOST_IDLE) break;
      this.wake(oldest)?.unload();
    }
  }

  private wake(key: string): Texture | undefined {
    const texture = this.idle.get(key);
    if (!texture) return;
    this.idle.delete(key);
    this.idlePixels -= pixelsOf(texture);
    return texture;
  }
}

/** The pictures that all text components share. */
export const texts = new Texts();
