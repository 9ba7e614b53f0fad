import { INK as INK_TEXT, INTERFACE, JELLY } from '../../../content/art/palette.ts';
import { GD } from '../../base/define/GD.ts';

/** Converts "#rrggbb" to a number. */
export const colour = (text: string): number => Number.parseInt(text.slice(1), 16);

/** Lines, and text on bright colours: cloth, and everything that can be pressed. */
export const INK = colour(INK_TEXT);
/** Text on wells, cards and panels, and on the map with an ink line around it. */
export const WHITE = 0xffffff;
/** Secondary text on wells, cards and panels. */
export const QUIET = colour(INTERFACE.quiet);
/** Covers the game behind a screen. */
export const WELL = colour(INTERFACE.well);
/** The edge of panels, and of what floats over the game. */
export const FRAME = colour(INTERFACE.frame);
/** Highlights in text: rising values, names of offers. */
export const GOOD = GD.Color.GreenChar;
export const BRIGHT = colour(JELLY.honey[2]);
/** What is ready or chosen. */
export const HONEY = colour(JELLY.honey[0]);

/** Distances between things that belong together, between neighbours, and between groups. */
export const GAP = { near: 8, usual: 16, far: 24 } as const;

/** How far from the edges of the screen something may be read or touched. */
export const MARGIN = { side: 16, top: 44, bottom: 28 } as const;

/** Widths of a panel and of what stands in it. */
export const PANEL_WIDTH = 688;
export const CONTENT_WIDTH = 620;

/** The minimum size of a touch target. */
export const TOUCH = 88;

/** Text styles: size, font and outline width. */
export const TYPE = {
  title: { size: 42, font: GD.Font.Title, outline: 0 },
  button: { size: 36, font: GD.Font.Title, outline: 0 },
  heading: { size: 30, font: GD.Font.Title, outline: 0 },
  text: { size: 26, font: GD.Font.Normal, outline: 0 },
  small: { size: 22, font: GD.Font.Normal, outline: 0 },
  map: { size: 24, font: GD.Font.Title, outline: 7 },
} as const;
export type TextLook = keyof typeof TYPE;
