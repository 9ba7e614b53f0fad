import type { Texture } from '../render/pixi.ts';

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
