import { ImageSource, Texture } from '../render/pixi.ts';

/** Pictures of texts that nobody shows any more are kept up to this number: screens come back. */
const MOST_IDLE = 120;

/** The pictures of all texts on the screen; equal texts share one. */
class Texts {
  private readonly shown = new Map<string, { texture: Texture; users: number }>();
  /** The longest unused ones stand first. */
  private readonly idle = new Map<string, Texture>();

  /** Gives the picture of a text, drawn now if it is a new one. `drop` has to follow. */
  take(key: string, width: number, height: number, draw: (pen: CanvasRenderingContext2D) => void): Texture {
    let entry = this.shown.get(key);
    if (!entry) {
      entry = { texture: this.idle.get(key) ?? paper(width, height, draw), users: 0 };
      this.idle.delete(key);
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
    if (this.idle.size <= MOST_IDLE) return;
    const [[oldest, texture]] = this.idle;
    this.idle.delete(oldest);
    texture.destroy(true);
  }
}

export const texts = new Texts();

function paper(width: number, height: number, draw: (pen: CanvasRenderingContext2D) => void): Texture {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const pen = canvas.getContext('2d');
  if (pen) draw(pen);
  return new Texture({ source: new ImageSource({ resource: canvas, alphaMode: 'premultiply-alpha-on-upload' }) });
}
