import { AssetType } from '../assets/AssetType.ts';
import { assets } from '../assets/assets.ts';
import type { Font } from '../assets/Font.ts';
import type { Point, Size } from '../core/geometry.ts';
import { tracked } from '../core/tracked.ts';
import type { Picture } from '../render/Picture.ts';
import { swapRedAndBlue } from '../render/Placement.ts';
import { RenderComponent } from '../render/RenderComponent.ts';
import { screen } from '../render/Screen.ts';
import type { Drawing } from '../render/Texture.ts';
import { layOutText, type TextLine, type TextPiece, type TextRun } from './layOutText.ts';
import { texts } from './texts.ts';
import { cssFont, textWidth } from './textWidth.ts';

/** What happens when text and node differ in size. */
export const Overflow = {
  /** The node takes the size of the text. */
  None: 'none',
  /** What does not fit is not seen. */
  Clamp: 'clamp',
  /** The type becomes smaller until all of it fits. */
  Shrink: 'shrink',
  /** The text is set in lines as wide as the node, and the node becomes as high as they are. */
  ResizeHeight: 'resize-height',
} as const;
export type Overflow = (typeof Overflow)[keyof typeof Overflow];

/** Lines as high as this many times the size of the type, unless told. */
const SPACING = 1.25;

/** Type that has to fit becomes no smaller than this share of its size. */
const SMALLEST = 0.3;

/** How far letters may reach out of their line, in sizes of the type. */
const REACH = 0.25;

/** How far below the middle of a line letters stand, in sizes of the type. */
const BASELINE = 0.36;

/** No device refuses a picture that is no longer than this; a longer text is drawn coarser. */
const MOST_PIXELS = 4096;

const EMOJI = /\p{Extended_Pictographic}/u;
const isPlain = ({ text, color }: TextRun): boolean => !color && !EMOJI.test(text);

const SHARES = { left: 0, center: 0.5, right: 1, bottom: 0, middle: 0.5, top: 1 } as const;

const cssColor = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;

/** A text in lines, with the size that its type has come to. */
interface Block extends Size {
  lines: TextLine[];
  size: number;
  lineHeight: number;
}

/**
 * Text on a node. It is laid out whenever it changes, so that the size of its node can be read right after; it is drawn
 * only when it is seen.
 */
export abstract class TextComponent extends RenderComponent {
  declare text: string;
  declare size: number;
  /** From one line to the next; 0 follows the size. */
  declare lineHeight: number;
  declare color: number;
  declare align: 'left' | 'center' | 'right';
  declare verticalAlign: 'top' | 'middle' | 'bottom';
  declare overflow: Overflow;
  /** The widest that a text may make its node; 0 for no limit. A longer one is set in smaller type. */
  declare maxWidth: number;
  /** Type becomes no smaller to stay below `maxWidth`; the text goes on in the next line instead. */
  declare minSize: number;
  /** Whether lines end at the edge of the node; with `ResizeHeight` they always do. */
  declare wrap: boolean;
  /** Width of the line around the letters; half of it lies outside them. */
  declare outline: number;
  declare outlineColor: number;
  /** How far a copy in the colour of the outline is moved behind the letters; null for none. */
  declare shadow: Point | null;

  static {
    tracked(TextComponent, {
      text: '',
      size: 30,
      lineHeight: 0,
      color: 0xffffff,
      align: 'center',
      verticalAlign: 'middle',
      overflow: Overflow.None,
      maxWidth: 0,
      minSize: 0,
      wrap: false,
      outline: 0,
      outlineColor: 0x2b1d40,
      shadow: null,
    });
  }

  private typeface: Font | null = null;
  private block: Block = { lines: [], width: 0, height: 0, size: 0, lineHeight: 0 };
  private placed = false;
  private sizing = false;
  private shownAs = '';

  constructor() {
    super();
    this.given.push('text'); // copies read like what they are copied from
  }

  /** The typeface, or the path of a loaded one; null is the device's own. */
  get font(): Font | null {
    return this.typeface;
  }

  set font(value: Font | string | null) {
    const next = typeof value === 'string' ? assets.get(value, AssetType.Font) : value;
    if (next === this.typeface) return;
    this.typeface = next;
    this.change();
  }

  /** The text in runs of one colour. */
  protected abstract runs(): TextRun[];

  override change(): void {
    // Fields that a prefab gives come one after the other.
    if (this.placed) this.layOut();
    super.change();
  }

  /** @internal */
  override attached(): void {
    super.attached();
    this.placed = true;
    this.layOut();
  }

  /** @internal */
  override resized(): void {
    if (!this.sizing) this.change();
    this.sizing = false;
  }

  /** @internal */
  override finish(): void {
    super.finish();
    this.release();
  }

  /** The part of the text at a point of the node's space. */
  protected pieceAt(x: number, y: number): TextPiece | null {
    const { block } = this;
    const { left, bottom } = this.blockPlace();
    const line = block.lines[Math.floor((bottom + block.height - y) / block.lineHeight)];
    if (!line) return null;
    const from = x - left - (block.width - line.width) * SHARES[this.align];
    return line.pieces.find((piece) => from >= piece.x && from <= piece.x + piece.width) ?? null;
  }

  protected override paint(picture: Picture): void {
    this.release();
    const { block, node, overflow, outline, shadow, color } = this;
    if (block.width === 0) return;
    const place = this.blockPlace();
    const margin = block.size * REACH + outline / 2 + Math.hypot(shadow?.x ?? 0, shadow?.y ?? 0);
    const paper =
      overflow === Overflow.Clamp
        ? node.rect
        : {
            x: place.left - margin,
            y: place.bottom - margin,
            width: block.width + 2 * margin,
            height: block.height + 2 * margin,
          };
    const density = Math.min(screen?.density ?? 1, MOST_PIXELS / Math.max(paper.width, paper.height));
    const snap = (value: number) => Math.round(value * density) / density; // whole pixels keep letters sharp
    const left = snap(paper.x);
    const top = snap(paper.y + paper.height);
    const width = Math.ceil(paper.width * density);
    const height = Math.ceil(paper.height * density);
    const x = place.left - paper.x;
    const y = paper.y + paper.height - place.bottom - block.height;

    // Text in one colour is drawn white and coloured later, so that another colour needs no new picture.
    const plain = !outline && !shadow && block.lines.every(({ pieces }) => pieces.every(isPlain));
    const ink = plain ? 0xffffff : color;
    const colors = plain ? '' : `${ink},${outline},${this.outlineColor},${shadow?.x},${shadow?.y}`;
    const words = block.lines.map(({ pieces }) =>
      pieces.map((piece) => `${piece.color ?? ''}|${piece.text}`).join('|'),
    );
    const font = cssFont(this.typeface, block.size);
    this.shownAs = [width, height, density, x, y, font, block.lineHeight, this.align, colors, ...words].join('\n');
    const write = this.drawing(font, cssColor(ink));
    const texture = texts.take(this.shownAs, width, height, (pen) => {
      pen.scale(density, density);
      pen.translate(x, y);
      write(pen);
    });
    picture.color = plain ? swapRedAndBlue(color) : 0xffffff;
    picture.setRectangle(texture.whole, left, top - height / density, left + width / density, top);
  }

  /** Where the lines stand in the node's space. */
  private blockPlace(): { left: number; bottom: number } {
    const { block } = this;
    const { x, y, width, height } = this.node.rect;
    // A text that is cut shows its beginning.
    const room = this.overflow === Overflow.Clamp ? Math.max(0, width - block.width) : width - block.width;
    return {
      left: x + room * SHARES[this.align],
      bottom: y + (height - block.height) * SHARES[this.verticalAlign],
    };
  }

  /** Draws the text as it is now, also after this component has changed or gone. */
  private drawing(font: string, color: string): Drawing {
    const { block, align, outline, outlineColor, shadow } = this;
    const each = (draw: (text: string, x: number, y: number, color?: string) => void) => {
      for (const [i, line] of block.lines.entries()) {
        const start = (block.width - line.width) * SHARES[align];
        const baseline = (i + 0.5) * block.lineHeight + BASELINE * block.size;
        for (const piece of line.pieces) draw(piece.text, start + piece.x, baseline, piece.color);
      }
    };
    return (pen) => {
      pen.font = font;
      pen.lineJoin = 'round';
      pen.lineWidth = outline;
      pen.fillStyle = pen.strokeStyle = cssColor(outlineColor);
      if (shadow) {
        each((text, x, y) => {
          if (outline) pen.strokeText(text, x + shadow.x, y - shadow.y);
          pen.fillText(text, x + shadow.x, y - shadow.y);
        });
      }
      // The lines around all letters come first, else each would cover its neighbour.
      if (outline) each((text, x, y) => pen.strokeText(text, x, y));
      each((text, x, y, own) => {
        pen.fillStyle = color;
        if (own) pen.fillStyle = own; // what is no colour changes nothing
        pen.fillText(text, x, y);
      });
    };
  }

  private layOut(): void {
    const { node, overflow, size, maxWidth, minSize } = this;
    const { width, height } = node;
    const wraps = overflow === Overflow.ResizeHeight || (this.wrap && overflow !== Overflow.None);
    const line = wraps && width > 0 ? width : Number.POSITIVE_INFINITY;
    const fits = (block: Block) => (!width || block.width <= width) && (!height || block.height <= height);
    const runs = this.runs();
    let block = this.set(runs, size, line);
    if (overflow === Overflow.Shrink && !fits(block)) {
      let [small, large] = [size * SMALLEST, size];
      block = this.set(runs, small, line);
      for (let round = 0; round < 7; round++) {
        const middle = (small + large) / 2;
        const next = this.set(runs, middle, line);
        if (fits(next)) [small, block] = [middle, next];
        else large = middle;
      }
    }
    if (overflow === Overflow.None && maxWidth > 0 && block.width > maxWidth) {
      block = this.set(runs, Math.max(minSize, Math.floor((size * maxWidth) / block.width)), maxWidth);
    }
    this.block = block;
    this.sizing = true; // for `resized` alone: a listener to the new size may change the text again
    if (overflow === Overflow.None) node.setSize(block.width, block.height);
    else if (overflow === Overflow.ResizeHeight) node.setSize(width, block.height);
    this.sizing = false;
  }

  private set(runs: readonly TextRun[], size: number, width: number): Block {
    const lineHeight = ((this.lineHeight || this.size * SPACING) * size) / this.size;
    const lines = layOutText(runs, width, (text) => textWidth(text, this.typeface, size));
    const widest = lines.reduce((max, line) => Math.max(max, line.width), 0);
    return { lines, size, lineHeight, width: Math.ceil(widest), height: lines.length * lineHeight };
  }

  private release(): void {
    if (this.shownAs) texts.drop(this.shownAs);
    this.shownAs = '';
  }
}
