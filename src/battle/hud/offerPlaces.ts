import type { Point, Size } from '../../engine/index.ts';

/** Distances from the top and the bottom of the safe area that the other parts of the display take. */
const TAKEN = { leftTop: 394, leftBottom: 124, rowTop: 222, rightTop: 408 };
/** A round button with its caption. */
const CELL = { width: 112, height: 124 };
const SMALL = 0.86;
/** So many fit beside the main task, below the function buttons. */
const ROW_LENGTH = 4;

/**
 * Where so many offer buttons stand, from the top left corner of the safe area. They run down the left edge. If that is
 * too short they shrink, and go on below the function buttons and then down the right edge. The middle stays free.
 */
export function offerPlaces(count: number, area: Size): { scale: number; places: Point[] } {
  const leftHeight = area.height - TAKEN.leftTop - TAKEN.leftBottom;
  const scale = count * CELL.height <= leftHeight ? 1 : SMALL;
  const [width, height] = [CELL.width * scale, CELL.height * scale];
  const leftLength = Math.floor(leftHeight / height);

  const placeOf = (index: number): Point => {
    if (index < leftLength) return { x: width / 2, y: -TAKEN.leftTop - index * height - width / 2 };
    const inRow = index - leftLength;
    if (inRow < ROW_LENGTH) return { x: area.width - (inRow + 0.5) * width, y: -TAKEN.rowTop - width / 2 };
    return { x: area.width - width / 2, y: -TAKEN.rightTop - (inRow - ROW_LENGTH) * height - width / 2 };
  };
  return { scale, places: Array.from({ length: count }, (_, index) => placeOf(index)) };
}
