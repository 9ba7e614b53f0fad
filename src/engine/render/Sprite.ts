import { AssetType } from '../assets/AssetType.ts';
import { assets } from '../assets/assets.ts';
import type { SpriteFrame } from '../assets/SpriteFrame.ts';
import type { Size } from '../core/geometry.ts';
import { Mesh } from './Mesh.ts';
import { paintMissing, tellMissing } from './missing.ts';
import type { Picture } from './Picture.ts';
import { RenderComponent } from './RenderComponent.ts';
import { fill, fillSector, slice, stretch, tile } from './stretch.ts';

/** How a sprite's frame takes up the size of its node. */
export const SpriteType = {
  /** All of it is stretched. */
  Simple: 'simple',
  /** Its border keeps its size. */
  Sliced: 'sliced',
  /** It is repeated. */
  Tiled: 'tiled',
  /** A part of it is shown, told by `fillType`, `fillStart` and `fillRange`. */
  Filled: 'filled',
} as const;
export type SpriteType = (typeof SpriteType)[keyof typeof SpriteType];

/** Which way a filled sprite fills: along its width, along its height, or around its middle. */
export const FillType = { Horizontal: 'horizontal', Vertical: 'vertical', Radial: 'radial' } as const;
export type FillType = (typeof FillType)[keyof typeof FillType];

/** Who decides about the size of a sprite's node. */
export const SizeMode = {
  /** Whoever sets it; the frame with its transparent edges fits into it. */
  Custom: 'custom',
  /** Each new frame, without its transparent edges. */
  Trimmed: 'trimmed',
  /** Each new frame, transparent edges included. */
  Raw: 'raw',
} as const;
export type SizeMode = (typeof SizeMode)[keyof typeof SizeMode];

const MIDDLE: SpriteFrame['anchor'] = [0.5, 0.5];

/**
 * Shows a picture. The node takes size and anchor from it until somebody gives it another size; a picture of a size
 * mode other than `Custom` is never stretched.
 */
export class Sprite extends RenderComponent {
  private shown: SpriteFrame | null = null;
  private missing = false;
  private mode: SizeMode = SizeMode.Raw;
  private form: SpriteType = SpriteType.Simple;
  private way: FillType = FillType.Horizontal;
  private from = 0;
  private share = 1;
  private readonly mesh = new Mesh();

  constructor() {
    super();
    this.given.push('sizeMode', 'frame'); // copies look like what they are copied from
  }

  /** The picture; null shows nothing. A path such as "texture/ui/panel" gives a picture that is loaded. */
  get frame(): SpriteFrame | null {
    return this.shown;
  }

  set frame(value: SpriteFrame | string | null) {
    const next = typeof value === 'string' ? assets.get(value, AssetType.Frame) : value;
    const missing = typeof value === 'string' && !next;
    if (missing) tellMissing(value);
    if (next === this.shown && missing === this.missing) return;
    const before = this.shown;
    this.shown = next;
    this.missing = missing;
    this.fit(before);
    this.change();
  }

  get sizeMode(): SizeMode {
    return this.mode;
  }

  set sizeMode(value: SizeMode) {
    this.mode = value;
    this.fit(this.shown);
    this.change();
  }

  get type(): SpriteType {
    return this.form;
  }

  set type(value: SpriteType) {
    if (value === this.form) return;
    this.form = value;
    this.change();
  }

  get fillType(): FillType {
    return this.way;
  }

  set fillType(value: FillType) {
    if (value === this.way) return;
    this.way = value;
    this.change();
  }

  /** Where the shown part begins: 0 at the left or lower edge, 1 at the other; in turns from the right if radial. */
  get fillStart(): number {
    return this.from;
  }

  set fillStart(value: number) {
    this.from = value;
    this.change();
  }

  /** How much is shown from there on, -1 to 1: to the right, upward or counter-clockwise, or else the other way. */
  get fillRange(): number {
    return this.share;
  }

  set fillRange(value: number) {
    this.share = Math.min(1, Math.max(-1, value));
    this.change();
  }

  /** @internal */
  override attached(): void {
    super.attached();
    if (this.node.width > 0 || this.node.height > 0) this.resized();
    else this.fit(null);
  }

  /** @internal */
  override resized(): void {
    const size = this.ownSize();
    if (size?.width !== this.node.width || size.height !== this.node.height) this.mode = SizeMode.Custom;
    super.resized();
  }

  protected override paint(picture: Picture): void {
    const { shown, mesh, node, form } = this;
    const { rect } = node;
    if (this.missing) {
      paintMissing(picture, rect);
      return;
    }
    if (!shown || rect.width <= 0 || rect.height <= 0) return;
    if (form === SpriteType.Simple) {
      const { x, y, width, height } = rect;
      if (this.mode === SizeMode.Trimmed) picture.setRectangle(shown.region, x, y, x + width, y + height);
      else stretch(picture, shown, rect);
      return;
    }
    if (form === SpriteType.Sliced) slice(mesh, shown, rect);
    else if (form === SpriteType.Tiled) tile(mesh, shown, rect);
    else if (this.way === FillType.Radial) fillSector(mesh, shown, rect, this.from, this.share);
    else fill(mesh, shown, rect, this.way === FillType.Vertical, this.from, this.share);
    picture.setMesh(shown.texture, mesh);
  }

  private ownSize(): Size | null {
    const { shown } = this;
    return shown && this.mode === SizeMode.Trimmed ? shown.ink : shown;
  }

  /** Gives the node the size of its picture, and its anchor unless the node has one of its own. */
  private fit(before: SpriteFrame | null): void {
    const { node, shown } = this;
    if (!node || !shown || this.mode === SizeMode.Custom) return;
    const { mode } = this;
    const [x, y] = before?.anchor ?? MIDDLE;
    if (node.anchorX === x && node.anchorY === y) node.setAnchor(...shown.anchor);
    const { width, height } = this.ownSize() as Size;
    node.setSize(width, height);
    this.mode = mode;
  }
}
