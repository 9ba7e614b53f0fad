/*
 * Draws the pictures for a ranking list: medals with a hand-drawn digit, and row backgrounds that
 * can be edged in the same metal. One place number ties everything together, as the same index
 * picks the metal, the digit and the row colour.
 */
import { matte } from '../draw/materials.ts';
import { below, frame, type Picture, type Pictures, part } from '../draw/picture.ts';
import { at, line, oval, ovalPath, polygon, roundedBox, shape } from '../draw/svg.ts';
import { INK, INTERFACE, MATTER, type Tones } from '../palette.ts';

const DIGITS = [
  'M-6,-7L2,-13V13',
  'M-8,-7C-7,-17 9,-16 8,-5C7,2 -4,6 -8,12H9',
  'M-8,-10C0,-18 16,-6 -1,-1C17,0 6,20 -8,10',
];
/**
 * Runs from first place to third. DIGITS and ROW_COLOURS are read with the same index, so the
 * three lists must keep the same length and order.
 */
const METALS = [MATTER.gold, MATTER.steel, MATTER.copper];
const ROW_COLOURS = ['#7A5540', '#535887', '#6E4459'];

const medal = (metal: Tones, digit: string): Picture =>
  part(
    matte(polygon(-20, -20, -25, -46, -11, -37, 0, -51, 11, -37, 25, -46, 20, -20), metal, { depth: 0.4, ink: 4 }) +
      matte(ovalPath(0, 0, 30, 30), metal, { depth: 0.6, ink: 4.5 }) +
      oval(0, 0, 22, 22, metal[2]) +
      at(0, 0, line(digit, 6, INK), 0, 0.95),
  );

function row(colour: string, edge: string): Picture {
  // The box lies 2 inside the 80 square, so half of the 4 wide edge reaches exactly to the border
  // and is not cut. Its corners end at 2 + 24 = 26, within the 30s given to frame.
  const outline = roundedBox(2, 2, 76, 76, 24);
  return frame(80, 80, shape(outline, colour) + line(outline, 4, edge), [30, 30, 30, 30]);
}

/** The medals of the first three places and the rows of rankings; row 0 has no medal. */
export const rankingPictures = (): Pictures =>
  below('texture/ui/ranking', {
    row0: row(INTERFACE.card, INTERFACE.card),
    ...Object.fromEntries(
      METALS.flatMap((metal, index) => [
        [`medal${index + 1}`, medal(metal, DIGITS[index])],
        [`row${index + 1}`, row(ROW_COLOURS[index], metal[0])],
      ]),
    ),
  });
