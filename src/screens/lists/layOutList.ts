import { GD } from '../../base/define/GD.ts';
import type { Rect, Size } from '../../engine/index.ts';

/** How the elements of a long list lie in its content; lengths in the content's units. */
export interface VirtualLayoutConfig {
  /** Where the list grows to: up, down or left; anything else means to the right. */
  dir: GD.Dir;
  /** The size of one element. */
  width: number;
  height: number;
  /** Elements side by side, across the direction in which the list grows; 1 by default. */
  fixedRow?: number;
  spacingX?: number;
  spacingY?: number;
  paddingTop?: number;
  paddingRight?: number;
  paddingLeft?: number;
  paddingBottom?: number;
}

/**
 * The size of the content and the place of each of its `count` elements. The content's origin has to lie in the middle
 * of the edge from which the list grows; every line is centred on it.
 */
export function layOutList(count: number, config: VirtualLayoutConfig): { size: Size; rects: Rect[] } {
  const { dir, width, height, spacingX = 0, spacingY = 0 } = config;
  const { paddingTop = 0, paddingRight = 0, paddingLeft = 0, paddingBottom = 0 } = config;
  const across = config.fixedRow || 1;
  const lines = Math.ceil(count / across);
  const isUpright = dir === GD.Dir.Up || dir === GD.Dir.Down;
  const [columns, rows] = isUpright ? [across, lines] : [lines, across];

  const left = (place: number) => place * width + (place + 0.5) * spacingX + (paddingLeft - paddingRight) / 2;
  const bottom = (place: number) => place * height + (place + 0.5) * spacingY + (paddingBottom - paddingTop) / 2;
  const corner = (line: number, place: number) => {
    switch (dir) {
      case GD.Dir.Up:
        return { x: left(place), y: line * (height + spacingY) + paddingBottom };
      case GD.Dir.Down:
        return { x: left(place), y: -(line + 1) * height - line * spacingY - paddingTop };
      case GD.Dir.Left:
        return { x: -(line + 1) * width - line * spacingX - paddingRight, y: bottom(place) };
      default:
        return { x: line * (width + spacingX) + paddingLeft, y: bottom(place) };
    }
  };

  return {
    size: {
      width: width * columns + spacingX * (columns - 1) + paddingLeft + paddingRight,
      height: height * rows + spacingY * (rows - 1) + paddingTop + paddingBottom,
    },
    rects: Array.from({ length: count }, (_, index) => {
      const place = (index % across) - across / 2;
      return { ...corner(Math.floor(index / across), place), width, height };
    }),
  };
}
