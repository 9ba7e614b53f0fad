// Where things lie on the two tracks, in units above the lower edge of the scrolled content.

/** The distance between two rows; each player level has one. */
const ROW_PITCH = 262;
export const ROW_LENGTH = 3;
export const COLUMN_PITCH = 141.5;

export const getLvHeight = (level: number): number => ROW_PITCH * level - ROW_PITCH / 2;

export const getTopTalHeight = (index: number): number =>
  index < 0 ? 0 : getLvHeight(Math.floor(index / ROW_LENGTH) + 1);

const FILLS = [
  [0, 0],
  [0, 0.5],
  [0, 1],
  [1, 0],
  [1, -0.5],
  [1, -1],
] as const;

/** How much of its row the path has lit on reaching a top talent. */
export const getModFill = (index: number): readonly [start: number, range: number] =>
  FILLS[Math.max(index, 0) % FILLS.length];

/** The slot of a top talent, counted row by row from the left. The path winds, so every second row runs backwards. */
export function slotOf(id: number): number {
  const position = id % (2 * ROW_LENGTH);
  return position < ROW_LENGTH ? id : id - position + (3 * ROW_LENGTH - 1 - position);
}
