import { clipped, line, roundedBox, type Svg, shape } from './svg.ts';

export type Box = readonly [left: number, top: number, width: number, height: number];

/** One picture of the game. Lengths are in units; as in SVG, y grows downwards. */
export interface Picture {
  svg: Svg;
  /** What belongs to the picture, empty edges included. Without it, it is as large as what is drawn. */
  box?: Box;
  /** Left, top, right and bottom parts that do not stretch. */
  border?: readonly [number, number, number, number];
  /** Makes a square of this size instead, which shows all of the drawing as large as it can. */
  fit?: number;
  /** The point it is placed by: the middle of the picture, or the origin of the drawing. */
  anchor: 'middle' | 'origin';
}

/** Pictures by their path in the bundle. */
export type Pictures = Record<string, Picture>;

/** A part of something larger, placed and turned by the origin of its drawing. */
export const part = (svg: Svg): Picture => ({ svg, anchor: 'origin' });

/** A picture of a fixed size whose drawing starts at its top left corner. */
export const frame = (width: number, height: number, svg: Svg, border?: Picture['border']): Picture => ({
  svg,
  box: [0, 0, width, height],
  border,
  anchor: 'middle',
});

/** A scene on a background colour, inside an ink frame with round corners. */
export function framedScene(width: number, height: number, background: string, svg: Svg): Picture {
  const outline = roundedBox(3, 3, width - 6, height - 6, 26);
  return frame(width, height, clipped(outline, shape(outline, background) + svg) + line(outline, 5));
}

/** A square picture of a fixed size whose drawing is centred on the origin. */
export const centred = (size: number, svg: Svg): Picture => ({
  svg,
  box: [-size / 2, -size / 2, size, size],
  anchor: 'middle',
});

/** Size of icons, in boxes and beside amounts. */
const ICON_SIZE = 80;
export const icon = (svg: Svg): Picture => ({ svg, fit: ICON_SIZE, anchor: 'middle' });

/** Puts a common beginning before the paths of pictures. */
export const below = (folder: string, pictures: Pictures): Pictures =>
  Object.fromEntries(Object.entries(pictures).map(([name, picture]) => [`${folder}/${name}`, picture]));
