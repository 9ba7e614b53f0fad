import { AssetType } from '../assets/AssetType.ts';
import { assets } from '../assets/assets.ts';
import type { SpriteFrame } from '../assets/SpriteFrame.ts';
import { Component } from '../core/Component.ts';
import { NodeEvent, type NodeMask } from '../core/Transform.ts';
import { tracked } from '../core/tracked.ts';
import { Mesh } from './Mesh.ts';
import { tellMissing } from './missing.ts';
import { ellipse, fillRings, roundedRectangle } from './outline.ts';
import { Effect, Picture } from './Picture.ts';
import { stretch } from './stretch.ts';
import { Texture } from './Texture.ts';

/** The form that a mask lets through; `Image` is that of its `frame`. */
export const MaskType = { Rectangle: 'rectangle', Ellipse: 'ellipse', Image: 'image' } as const;
export type MaskType = (typeof MaskType)[keyof typeof MaskType];

/** Shows of its node, and of everything below it, only what lies inside a form as large as the node. */
export class Mask extends Component implements NodeMask {
  declare type: MaskType;
  /** How round the corners of a rectangle are. */
  declare radius: number;
  /** Shows what lies outside instead. No other mask may lie below such a one. */
  inverted = false;

  static {
    tracked(Mask, { type: MaskType.Rectangle, radius: 0 });
  }

  readonly picture = new Picture((picture) => this.paint(picture));
  private image: SpriteFrame | null = null;
  private readonly mesh = new Mesh();

  /** The picture whose solid parts are the form, for the type `Image`. */
  get frame(): SpriteFrame | null {
    return this.image;
  }

  set frame(value: SpriteFrame | string | null) {
    this.image = typeof value === 'string' ? assets.get(value, AssetType.Frame) : value;
    if (typeof value === 'string' && !this.image) tellMissing(value);
    this.change();
  }

  /** @internal */
  change(): void {
    this.picture.change();
  }

  protected override onEnable(): void {
    const { node } = this;
    node.mask = this;
    node.on(NodeEvent.Resized, this.change, this);
    node.on(NodeEvent.AnchorMoved, this.change, this);
    this.change();
  }

  protected override onDisable(): void {
    const { node } = this;
    node.off(NodeEvent.Resized, this.change, this);
    node.off(NodeEvent.AnchorMoved, this.change, this);
    node.mask = null;
  }

  private paint(picture: Picture): void {
    const { node, type, image, radius } = this;
    const { rect } = node;
    picture.effects = type === MaskType.Image ? Effect.CutOut : 0;
    if (rect.width <= 0 || rect.height <= 0) return;
    if (type === MaskType.Image) {
      if (image) stretch(picture, image, rect);
      return;
    }
    const points = type === MaskType.Ellipse ? ellipse(rect) : roundedRectangle(rect, radius);
    fillRings(this.mesh, points, [{ distance: 0, color: 0xffffffff }]);
    picture.setMesh(Texture.WHITE, this.mesh);
  }
}
