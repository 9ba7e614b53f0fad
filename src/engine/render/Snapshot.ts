import { SpriteFrame } from '../assets/SpriteFrame.ts';
import { combine, invert } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { cameras } from './Camera.ts';
import { RenderTexture, Texture } from './pixi.ts';
import { screen } from './Screen.ts';

/** What a node looked like, as a frame of the node's size. Whoever takes one releases it when it is shown no more. */
export class Snapshot extends SpriteFrame {
  private constructor(
    private readonly node: Node,
    texture: Texture,
  ) {
    super(node.name, texture, node.width, node.height);
  }

  /** Draws a node with everything below it, as the cameras show it. */
  static take(node: Node): Snapshot {
    const { width, height } = node;
    const texture = screen
      ? RenderTexture.create({ width, height, resolution: screen.density, autoGarbageCollect: false })
      : Texture.EMPTY;
    const snapshot = new Snapshot(node, texture);
    snapshot.draw();
    screen?.snapshots.add(snapshot);
    return snapshot;
  }

  release(): void {
    screen?.snapshots.delete(this);
    if (this.texture !== Texture.EMPTY) this.texture.destroy(true);
  }

  /** @internal Draws it, again when the graphics device has lost it. */
  draw(): void {
    const { node, texture } = this;
    if (!screen || !node.isValid) return;
    cameras().arrange();
    const { x, y, height } = node.rect;
    const toTexture = { a: 1, b: 0, c: 0, d: -1, tx: -x, ty: y + height };
    screen.drawOn(texture, node, combine(toTexture, invert(node.localMatrix())));
  }
}
