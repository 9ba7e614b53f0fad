import { SpriteFrame } from '../assets/SpriteFrame.ts';
import { combine, invert } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { cameras } from './Camera.ts';
import { screen } from './Screen.ts';
import { Texture } from './Texture.ts';

/** What a node looked like, as a frame of the node's size. Whoever takes one releases it when it is shown no more. */
export class Snapshot extends SpriteFrame {
  private constructor(
    private readonly node: Node,
    texture: Texture,
  ) {
    super(node.name, texture.whole, node.width, node.height);
  }

  /** Draws a node with everything below it, as the cameras show it. */
  static take(node: Node): Snapshot {
    const pixels = (units: number) => Math.max(1, Math.round(units * (screen?.density ?? 1)));
    const texture = new Texture(pixels(node.width), pixels(node.height));
    const snapshot = new Snapshot(node, texture);
    snapshot.draw();
    screen?.snapshots.add(snapshot);
    return snapshot;
  }

  release(): void {
    screen?.snapshots.delete(this);
    this.texture.unload();
  }

  /** @internal Draws it, again when the graphics device has lost it. */
  draw(): void {
    const { node, texture } = this;
    if (!screen || !node.isValid) return;
    cameras().arrange();
    const { x, y, height } = node.rect;
    const a = texture.width / this.width;
    const d = -texture.height / this.height;
    const toTexture = { a, b: 0, c: 0, d, tx: -x * a, ty: -(y + height) * d };
    screen.drawOn(texture, node, combine(toTexture, invert(node.localMatrix())));
  }
}
