import { ImageSource, Rectangle, Texture, type TextureSource } from '../render/pixi.ts';
import type { FrameEntry } from './manifest.ts';

/** A picture as the game sees it: where it lies on a page, how large it is and how it stretches. */
export class SpriteFrame {
  constructor(
    /** Its path in the bundle, or the web address it came from. */
    readonly path: string,
    readonly texture: Texture,
    /** Size in units, with the transparent edges that the page leaves out. */
    readonly width: number,
    readonly height: number,
    /** Left, top, right and bottom parts that keep their size when it is drawn sliced. */
    readonly border: readonly [number, number, number, number] = [0, 0, 0, 0],
    /** The point it is placed by, from the left and from the bottom. */
    readonly anchor: readonly [number, number] = [0.5, 0.5],
  ) {}
}

/** Makes the frame that the content build has put on a page. */
export function cutFrame(path: string, entry: FrameEntry, page: TextureSource): SpriteFrame {
  const { rect, size, offset = [0, 0], border, anchor } = entry;
  const [x, y, width, height] = rect.map((pixels) => pixels / page.resolution);
  const texture = new Texture({
    source: page,
    label: path,
    frame: new Rectangle(x, y, width, height),
    orig: new Rectangle(0, 0, ...size),
    trim: new Rectangle(...offset, width, height),
  });
  return new SpriteFrame(path, texture, ...size, border, anchor);
}

/** Makes a frame of a whole picture that lies on no page, at one unit per pixel. */
export function frameOfImage(path: string, image: ImageBitmap | null): SpriteFrame {
  const texture = image ? new Texture({ source: new ImageSource({ resource: image }) }) : Texture.EMPTY;
  return new SpriteFrame(path, texture, texture.width, texture.height);
}
