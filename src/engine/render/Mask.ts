import { AssetType } from '../assets/AssetType.ts';
import { assets } from '../assets/assets.ts';
import type { SpriteFrame } from '../assets/SpriteFrame.ts';
import { Component } from '../core/Component.ts';
import { NodeEvent } from '../core/Transform.ts';
import { tracked } from '../core/tracked.ts';
import { Mesh } from './Mesh.ts';
import { tellMissing } from './missing.ts';
import { ellipse, fillRings, roundedRectangle } from './outline.ts';
import { Effect, Picture } from './Picture.ts';
import { Texture } from './pixi.ts';
import { stretch } from './stretch.ts';
import { View } from './View.ts';

/** The form that a mask lets through; `Image` is that of its `frame`. */
export const MaskType = { Rectangle: 'rectangle', Ellipse: 'ellipse', Image: 'image' } as const;
export type MaskType = (typeof MaskType)[keyof typeof MaskType];

/** Shows of its node, and of everything below it, only what lies inside a form as large as the node. */
export class Mask extends Component {
  declare type: MaskType;
  /** How round the corners of a rectangle are. */
  declare radius: number;
  /** Shows what lies outside instead. */
  declare inverted: boolean;

  static {
    tracked(Mask, { type: MaskType.Rectangle, radius: 0, inverted: false });
  }

  private image: SpriteFrame | null = null;
  private readonly view = new View();
  private readonly picture = new Picture((picture) => this.paint(picture));
  private mesh = new Mesh();

  constructor() {
    super();
    this.view.picture = this.picture;
  }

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
    if (this.isRunning) this.node.view.setMask({ mask: this.view, inverse: this.inverted });
  }

  protected override onEnable(): void {
    const { node, view } = this;
    node.view.addChildAt(view, 0);
    node.on(NodeEvent.Resized, this.change, this);
    node.on(NodeEvent.AnchorMoved, this.change, this);
    this.change();
  }

  protected override onDisable(): void {
    const { node, view } = this;
    node.off(NodeEvent.Resized, this.change, this);
    node.off(NodeEvent.AnchorMoved, this.change, this);
    node.view.mask = null;
    view.removeFromParent();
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
    if (this.mesh.colors.length !== points.length) this.mesh = new Mesh();
    fillRings(this.mesh, points, [{ distance: 0, color: 0xffffffff }]);
    picture.setMesh(Texture.WHITE, this.mesh);
  }
}
