import type { Point, Size } from '../../engine/index.ts';

/** Distances from the top and the bottom of the safe area that the other parts of the display take. */
const TAKEN = { leftTop: 394, leftBottom: 124, rightTop: 222, rightBottom: 456 };
/** A round button with its caption. */
const CELL = { width: 112, height: 124 };
const SMALL = 0.86;

/**
 * Where so many offer buttons stand, from the top left corner of the safe area. They run down the left edge. If that is
 * too short they shrink, and go on down the right edge. The last ones stand beside the main task, where they may cover
 * the price of a house. The middle stays free.
 */
export function offerPlaces(count: number, area: Size): { scale: number; places: Point[] } {
  const leftHeight = area.height - TAKEN.leftTop - TAKEN.leftBottom;
  const scale = count * CELL.height <= leftHeight ? 1 : SMALL;
  const [width, height] = [CELL.width * scale, CELL.height * scale];
  const leftLength = Math.floor(leftHeight / height);
  const rightLength = Math.floor((area.height - TAKEN.rightTop - TAKEN.rightBottom) / height);

  const placeOf = (index: number): Point => {
    if (index < leftLength) return { x: width / 2, y: -TAKEN.leftTop - index * height - width / 2 };
    const onRight = index - leftLength;
    const [column, row] = onRight < rightLength ? [0, onRight] : [onRight - rightLength + 1, 0];
    return { x: area.width - (column + 0.5) * width, y: -TAKEN.rightTop - row * height - width / 2 };
  };
  return { scale, places: Array.from({ length: count }, (_, index) => placeOf(index)) };
}
