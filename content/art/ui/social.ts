/*
 * Draws a letter in its closed and its opened state, and adds a heart from the emoji set. Both
 * letters are stacks of flat shapes in which the order alone creates the depth.
 */
import { matte } from '../draw/materials.ts';
import { below, icon, type Pictures, part } from '../draw/picture.ts';
import { at, line, oval, polygon, roundedBox, type Svg } from '../draw/svg.ts';
import { emoji } from '../icons/emoji.ts';
import { MATTER } from '../palette.ts';

const { cloth, red, stone } = MATTER;

const ENVELOPE = roundedBox(-42, -28, 84, 58, 9);

/**
 * The fold lines meet at (0, 8), and the seal is drawn last at (0, 7) to cover that point.
 */
const sealedLetter: Svg =
  matte(ENVELOPE, cloth, { depth: 0.6 }) +
  line('M-37,-22L0,8L37,-22', 4, cloth[1]) +
  oval(0, 7, 11, 11, red[0], { ink: 4 });

/**
 * The raised flap lies at the back, the sheet in front of it, and the notched front covers the
 * sheet's lower part. The drawing spans -54 to 30, so moving it down by 12 centres it at -42 to
 * 42.
 */
const openLetter: Svg = at(
  0,
  12,
  matte(polygon(-42, -20, 0, -54, 42, -20, 0, 10), stone, { depth: 0.5 }) +
    matte(roundedBox(-29, -42, 58, 60, 5), cloth, { depth: 0.4, ink: 4 }) +
    line('M-16,-28H16M-16,-16H8', 4, cloth[1]) +
    matte(polygon(-42, -20, 0, 6, 42, -20, 42, 30, -42, 30), stone, { depth: 0.5 }),
);

/** Letters, and the icons of rankings and recordings. */
export const socialPictures = (): Pictures =>
  below('texture/ui/social', {
    letter: part(sealedLetter),
    letter_open: part(openLetter),
    heart: icon(emoji('red-heart')),
  });
