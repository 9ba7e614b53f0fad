import sharp from 'sharp';
import type { Box, Picture } from '../../../content/art/draw/picture.ts';

/** A drawn picture without its empty edges. */
export interface Rendered {
  /** Red, green, blue and alpha, row by row. */
  pixels: Buffer;
  width: number;
  height: number;
  /** What the manifest says about it, in units. */
  size: [number, number];
  offset: [number, number];
  anchor: [number, number];
  /** Whether it fills its box to the edges, so that neighbours on a page must not shine in. */
  full: boolean;
}

type Edges = [left: number, top: number, right: number, bottom: number];

interface Pixels {
  data: Buffer;
  width: number;
  height: number;
  /** The smallest rectangle that holds everything visible; null when nothing is. */
  edges: Edges | null;
}

/** Where drawings without a box of their own are drawn first; it grows when they reach its edges. */
const CANVAS: Box = [-128, -160, 256, 224];
const LARGEST = 2048;

export const svgFile = (svg: string, [left, top, width, height]: Box, scale: number) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width * scale}" height="${height * scale}" viewBox="${left} ${top} ${width} ${height}">${svg}</svg>`,
  );

async function draw(svg: string, box: Box, scale: number): Promise<Pixels> {
  const { data, info } = await sharp(svgFile(svg, box, scale))
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  const { width, height } = info;
  return { data, width, height, edges: visible(data, width, height) };
}

function visible(pixels: Buffer, width: number, height: number): Edges | null {
  const isRowEmpty = (y: number) => {
    for (let i = y * width * 4 + 3, end = i + width * 4; i < end; i += 4) if (pixels[i]) return false;
    return true;
  };
  let top = 0;
  let bottom = height;
  while (top < height && isRowEmpty(top)) top++;
  if (top === height) return null;
  while (isRowEmpty(bottom - 1)) bottom--;
  const isColumnEmpty = (x: number) => {
    for (let y = top; y < bottom; y++) if (pixels[(y * width + x) * 4 + 3]) return false;
    return true;
  };
  let left = 0;
  let right = width;
  while (isColumnEmpty(left)) left++;
  while (isColumnEmpty(right - 1)) right--;
  return [left, top, right, bottom];
}

const touches = ({ edges, width, height }: Pixels) =>
  !edges || edges[0] === 0 || edges[1] === 0 || edges[2] === width || edges[3] === height;

/** Draws something whose size nobody knows, on a canvas that holds all of it. */
async function drawWhole(svg: string, scale: number): Promise<Pixels & { box: Box }> {
  for (let box = CANVAS; ; box = [box[0] * 2, box[1] * 2, box[2] * 2, box[3] * 2]) {
    const pixels = await draw(svg, box, scale);
    if (!touches(pixels) || box[2] >= LARGEST) return { ...pixels, box };
  }
}

/** One empty pixel on each side keeps edges soft when the picture is turned. */
const withMargin = ([left, top, right, bottom]: Edges, width: number, height: number): Edges => [
  Math.max(left - 1, 0),
  Math.max(top - 1, 0),
  Math.min(right + 1, width),
  Math.min(bottom + 1, height),
];

function cut({ data, width }: Pixels, [left, top, right, bottom]: Edges) {
  const row = (right - left) * 4;
  const pixels = Buffer.alloc(row * (bottom - top));
  for (let y = top; y < bottom; y++) {
    data.copy(pixels, (y - top) * row, (y * width + left) * 4, (y * width + right) * 4);
  }
  return { pixels, width: right - left, height: bottom - top };
}

/** The smallest square around a drawing. */
async function squareAround(svg: string): Promise<Box | null> {
  const { edges, box } = await drawWhole(svg, 1);
  if (!edges) return null;
  const [left, top, right, bottom] = edges;
  const side = Math.max(right - left, bottom - top) + 2;
  return [box[0] + (left + right - side) / 2, box[1] + (top + bottom - side) / 2, side, side];
}

/** Draws a picture with so many pixels per unit. */
export async function render(name: string, picture: Picture, scale: number): Promise<Rendered> {
  const { svg, fit } = picture;
  const empty = () => new Error(`Picture "${name}" is empty`);
  if (fit) {
    const square = await squareAround(svg);
    if (!square) throw empty();
    const pixels = await draw(svg, square, (fit / square[2]) * scale);
    if (!pixels.edges) throw empty();
    const edges = withMargin(pixels.edges, pixels.width, pixels.height);
    const offset: [number, number] = [edges[0] / scale, edges[1] / scale];
    return { ...cut(pixels, edges), size: [fit, fit], offset, anchor: [0.5, 0.5], full: false };
  }
  if (picture.box) {
    const [left, top, width, height] = picture.box;
    if (!Number.isInteger(width * scale) || !Number.isInteger(height * scale)) {
      throw new Error(`Picture "${name}", ${width} x ${height}, does not end on a pixel`);
    }
    const pixels = await draw(svg, picture.box, scale);
    if (!pixels.edges) throw empty();
    const full = picture.border !== undefined || touches(pixels);
    const edges: Edges = full
      ? [0, 0, pixels.width, pixels.height]
      : withMargin(pixels.edges, pixels.width, pixels.height);
    return {
      ...cut(pixels, edges),
      size: [width, height],
      offset: [edges[0] / scale, edges[1] / scale],
      anchor: picture.anchor === 'middle' ? [0.5, 0.5] : [-left / width, 1 + top / height],
      full,
    };
  }
  const pixels = await drawWhole(svg, scale);
  if (!pixels.edges) throw empty();
  const edges = withMargin(pixels.edges, pixels.width, pixels.height);
  const whole = cut(pixels, edges);
  const [width, height] = [whole.width / scale, whole.height / scale];
  const left = pixels.box[0] + edges[0] / scale;
  const top = pixels.box[1] + edges[1] / scale;
  return { ...whole, size: [width, height], offset: [0, 0], anchor: [-left / width, 1 + top / height], full: false };
}
