import { AssetType } from '../assets/AssetType.ts';
import { assets } from '../assets/assets.ts';
import type { SpriteFrame } from '../assets/SpriteFrame.ts';
import { tracked } from '../core/tracked.ts';
import { Mesh } from '../render/Mesh.ts';
import { tellMissing } from '../render/missing.ts';
import type { Picture } from '../render/Picture.ts';
import { swapRedAndBlue } from '../render/Placement.ts';
import { RenderComponent } from '../render/RenderComponent.ts';

/** Characters as pictures, which all have to lie on one page. */
export interface GlyphSet {
  /** The picture of each character, or its path. */
  frames: Readonly<Record<string, SpriteFrame | string>>;
  /** The size of the type in the pictures. */
  size: number;
  /** How much wider a picture is on each side than its character. */
  margin: number;
}

/** Room for characters is made in steps, so that a longer number seldom needs more. */
const STEP = 4;

/** How wide a space is, in sizes of the type. */
const SPACE = 0.3;

/**
 * A short text set in pictures, for numbers that change many times a second; a new text costs next to nothing. The node
 * takes its size, so the node's anchor tells which side stays where it is.
 */
export class NumberLabel extends RenderComponent {
  declare text: string;
  declare glyphs: GlyphSet | null;
  declare size: number;
  declare color: number;

  static {
    tracked(NumberLabel, { text: '', glyphs: null, size: 30, color: 0xffffff });
  }

  private readonly mesh = new Mesh();

  constructor() {
    super();
    this.given.push('text');
  }

  override change(): void {
    if (this.node) this.measure();
    super.change();
  }

  /** @internal */
  override attached(): void {
    super.attached();
    this.measure();
  }

  /** @internal */
  override resized(): void {
    super.change();
  }

  protected override paint(picture: Picture): void {
    const { text, glyphs, mesh, node } = this;
    const scale = this.size / (glyphs?.size ?? 1);
    const { x: left, y: bottom, height } = node.rect;
    let page: SpriteFrame | null = null;
    let x = left;
    mesh.beginRectangles(Math.ceil(text.length / STEP) * STEP);
    for (const character of text) {
      const frame = this.frameOf(character);
      if (frame) {
        page ??= frame;
        const { ink } = frame;
        const { u0, v0, u1, v1 } = frame.region;
        const fromX = x + (ink.x - (glyphs?.margin ?? 0)) * scale;
        const fromY = bottom + (height - frame.height * scale) / 2 + ink.y * scale;
        const toX = fromX + ink.width * scale;
        const toY = fromY + ink.height * scale;
        mesh.add(fromX, fromY, u0, v1);
        mesh.add(toX, fromY, u1, v1);
        mesh.add(fromX, toY, u0, v0);
        mesh.add(toX, toY, u1, v0);
      }
      x += this.advance(frame);
    }
    if (!page) return;
    picture.color = swapRedAndBlue(this.color);
    picture.setMesh(page.texture, mesh);
  }

  private measure(): void {
    let width = 0;
    for (const character of this.text) width += this.advance(this.frameOf(character));
    this.node.setSize(width, this.size);
  }

  private advance(frame: SpriteFrame | null): number {
    const { size, glyphs } = this;
    return frame && glyphs ? ((frame.width - 2 * glyphs.margin) * size) / glyphs.size : size * SPACE;
  }

  private frameOf(character: string): SpriteFrame | null {
    const given = this.glyphs?.frames[character];
    const frame = typeof given === 'string' ? assets.get(given, AssetType.Frame) : given;
    if (!frame && this.glyphs && character !== ' ') tellMissing(given ? String(given) : `number/${character}`);
    return frame ?? null;
  }
}
