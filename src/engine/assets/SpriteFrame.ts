import type { Rect } from '../core/geometry.ts';
import { Texture, type TextureRegion } from '../render/Texture.ts';
import type { FrameEntry } from './manifest.ts';

/** A picture as the game sees it: where it lies on a page, how large it is and how it stretches. */
export class SpriteFrame {
  constructor(
    /** Its path in the bundle, or the web address it came from. */
    readonly path: string,
    readonly region: TextureRegion,
    /** Size in units, with the transparent edges that the page leaves out. */
    readonly width: number,
    readonly height: number,
    /** The part that `region` shows, from the lower left corner of the whole frame, in units. */
    readonly ink: Readonly<Rect> = { x: 0, y: 0, width, height },
    /** Left, top, right and bottom parts that keep their size when it is drawn sliced. */
    readonly border: readonly [number, number, number, number] = [0, 0, 0, 0],
    /** The point it is placed by, from the left and from the bottom. */
    readonly anchor: readonly [number, number] = [0.5, 0.5],
  ) {}

  get texture(): Texture {
    return this.region.texture;
  }
}

/** Makes the frame that the content build has put on a page with `scale` pixels for each unit. */
export function cutFrame(path: string, entry: FrameEntry, page: Texture, scale = 1): SpriteFrame {
  const { rect, size, offset = [0, 0], border, anchor } = entry;
  const width = rect[2] / scale;
  const height = rect[3] / scale;
  const ink = { x: offset[0], y: size[1] - offset[1] - height, width, height };
  return new SpriteFrame(path, page.region(...rect), ...size, ink, border, anchor);
}

/** Makes a frame of a whole picture that lies on no page, at one unit per pixel. */
export function frameOfImage(path: string, image: ImageBitmap | null): SpriteFrame {
  const { width, height } = image ?? { width: 1, height: 1 };
  return new SpriteFrame(path, new Texture(width, height, image).whole, width, height);
}
