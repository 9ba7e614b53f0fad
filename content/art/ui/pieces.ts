/*
 * Draws the small fixed parts of the interface: buttons, marks, boxes, rings and stands. Helpers
 * return SVG strings, mostly drawn around the origin, and `centred`, `frame` or `part` makes
 * pictures of them. Two maps leave here: `piecePictures` with keys relative to its folder, and
 * `boxPictures` with full paths. Both go through the keys of `RARITY`, so a new rarity there gets
 * a stand and a box by itself. Pictures that replace each other, such as on and off, share their
 * size and outline so that nothing jumps when they change.
 */
import { jelly, matte } from '../draw/materials.ts';
import { centred, frame, type Pictures, part } from '../draw/picture.ts';
import { at, clipped, line, oval, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { emoji } from '../icons/emoji.ts';
import { INK, INTERFACE, JELLY, MATTER, RARITY, type Tones } from '../palette.ts';
import { inkBox, jellyBox } from './frames.ts';

/** A round button: jelly with one spot of gloss. */
function round(size: number, [base, shade, glow]: Tones, shine = 0.9): Svg {
  // The radius is 5 less than that of the ink disc, which leaves an ink ring. Inside it three
  // copies of the disc are laid over each other, each moved further up and left, so the glow and
  // then the shade stay visible at the lower right. The clip keeps the moved copies off the ring.
  // A `shine` of 0 leaves out the gloss altogether.
  const outline = ovalPath(0, 0, size / 2 - 5, size / 2 - 5);
  return (
    oval(0, 0, size / 2, size / 2, INK) +
    clipped(
      outline,
      shape(outline, glow) +
        shape(outline, shade, { move: 'translate(-3,-5)' }) +
        shape(outline, base, { move: 'translate(-7,-13)' }),
    ) +
    (shine
      ? oval(-size * 0.21, -size * 0.33, 9.5, 5, '#fff', {
          opacity: shine,
          move: `rotate(-32 ${-size * 0.21} ${-size * 0.33})`,
        })
      : '')
  );
}

/**
 * It points right, and `back` turns it by 180 degrees, so both buttons keep the same arrow.
 */
const CHEVRON = 'M-8,-16L9,0L-8,16';
const cross = line('M-13,-13L13,13M13,-13L-13,13', 11);

/** A diamond for each step of rarity above the first, on the upper edge of a box. */
function pips(count: number, colour: string): Svg {
  // The row is centred at whatever count: three pips stand at -17, 0 and 17, two at -8.5 and 8.5,
  // and a count of 0 gives an empty string. Turned by 45 degrees, a pip reaches beyond the box's
  // edge at -60, which is why `boxPictures` takes 140 for a box of 120.
  let svg = '';
  for (let i = 0; i < count; i++) {
    svg += at(
      (i - (count - 1) / 2) * 17,
      -57,
      matte(roundedBox(-8, -8, 16, 16, 3), [colour, colour, colour], { ink: 4 }),
      45,
    );
  }
  return svg;
}

/** The frame around an item, 120 wide with room for the pips on its upper edge. */
function rarityBox(rarity: number): Svg {
  const { frame: colour, inside } = RARITY[rarity];
  const rainbow = ['#FF5FB0', '#FFD24A', '#4AE0C0', '#7A8BFF'];
  // Rarity 10 gets slanting stripes in place of one colour. Each polygon fills all that lies to
  // the right of its slanted edge, and the next covers the rest of it. The edges follow x + y =
  // -120, -60, 0 and 60, so a box from -60 to 60 is cut into four bands of equal breadth. The
  // order of the colours is therefore the order from the upper left to the lower right.
  const edge = (outline: string) =>
    rarity === 10
      ? shape(outline, rainbow[0]) +
        rainbow
          .map((one, i) => shape(polygon(60 + i * 60, -180, 420, -180, 420, 180, -300 + i * 60, 180), one))
          .join('')
      : shape(outline, colour);
  // The window reaches to 47 of 60, so 13 of the edge stays visible around it, ink included.
  const window = roundedBox(-47, -47, 94, 94, 17);
  return (
    inkBox(120, 120, 28, 5, edge, [-60, -60]) +
    clipped(window, shape(window, inside) + oval(0, -40, 66, 36, '#fff', { opacity: 0.14 })) +
    pips(rarity === 10 ? 0 : rarity, colour)
  );
}

const STAR = 'M0,-17L5,-6L17,-5L8,3.5L11,15.5L0,9L-11,15.5L-8,3.5L-17,-5L-5,-6Z';
/**
 * On and off differ only in their tones, so a row of stars keeps its shape as it fills.
 */
const star = (tones: Tones): Svg => matte(STAR, tones, { depth: 0.45, ink: 4 });
const GREY: Tones = ['#6E6780', '#565067', '#8A839C'];

/**
 * The shackle is stroked twice, wide in ink and then narrow in steel, which leaves 4.25 of ink on
 * both sides. The body comes afterwards and hides the legs that end below its top at -6. In
 * `unlock` one leg ends at -14 instead, so it hangs free.
 */
const padlock = (shackle: string, tones: Tones): Svg =>
  line(shackle, 14) +
  line(shackle, 5.5, MATTER.steel[0]) +
  matte(roundedBox(-20, -6, 40, 32, 9), tones, { depth: 0.5 }) +
  oval(0, 6, 4, 4, INK) +
  line('M0,8V15', 4.5);

/**
 * Eight dots run clockwise from the top, growing from 4 to 9.25 and from an opacity of 0.25 to
 * 0.95. The strongest is next to the faintest, so the picture reads as a head with a tail when it
 * is turned clockwise.
 */
function spinner(): Svg {
  let svg = '';
  for (let i = 0; i < 8; i++) {
    const angle = (i * Math.PI) / 4;
    const size = 4 + i * 0.75;
    svg += oval(Math.sin(angle) * 30, -Math.cos(angle) * 30, size, size, '#fff', { opacity: 0.25 + i * 0.1 });
  }
  return svg;
}

/** The stand that a guest of the pub waits on. */
const pedestal = (rarity: number): Svg => {
  const { frame: colour, inside } = RARITY[rarity];
  // This is the side wall: both of its long edges bulge downwards, 60 apart. The oval painted next
  // has the same radii of 92 and 20 and the same middle height of -34, so it closes the hollow at
  // the top exactly. Change these numbers together.
  const light = `M-92,-34A92,20 0 0 0 92,-34V26A92,20 0 0 1 -92,26Z`;
  return (
    matte(light, [colour, inside, colour], { depth: 1.2 }) +
    matte(ovalPath(0, -34, 92, 20), ['#F2E6FF', colour, '#fff'], { depth: 0.6 })
  );
};

/** How far something may still fill up. */
const TRACK = '#5B4690';

/**
 * The unticked box gets an inner line where the ticked one gets its mark, so it still reads as a
 * field to press.
 */
const check = (on: boolean): Svg =>
  inkBox(56, 56, 16, 5, (outline) => shape(outline, on ? JELLY.teal[0] : INTERFACE.well), [-28, -28]) +
  (on ? line('M-12,1L-3,11L13,-10', 9) : line(roundedBox(-21, -21, 42, 42, 10), 3, INTERFACE.frame));

/** A hand that shows where to touch: a gloob's, of course. */
const finger: Svg = at(
  0,
  0,
  jelly(
    'M-9,2C-12,-2 -9,-9 -4,-9C1,-9 3,-5 6,2L16,24C24,22 34,26 38,34C46,50 42,66 30,74C16,82 -2,76 -8,64C-12,56 -20,50 -22,42C-23,35 -14,32 -8,38L2,44Z',
    JELLY.honey,
    {
      depth: 0.7,
      inside: line('M16,24L20,33', 3, JELLY.honey[1]),
    },
  ),
);

/** Round buttons, boxes and small things of a fixed size, below "texture/ui". */
export function piecePictures(): Pictures {
  // Some entries are made to lie on each other. In `level_ring` the track shows between the radii
  // 34 and 44, and `level_ring_fill` is a stroke of 10 on radius 39, which covers just that band.
  const pictures: Pictures = {
    close: centred(92, round(92, JELLY.coral) + cross),
    back: centred(92, round(92, JELLY.sky) + at(-2, -2, line(CHEVRON, 12), 180)),
    next: centred(92, round(92, JELLY.sky) + at(2, -2, line(CHEVRON, 12))),
    round_disabled: centred(100, round(100, [INTERFACE.disabled, INTERFACE.disabled, INTERFACE.disabled], 0)),
    pill_small_fill: frame(142, 30, shape(roundedBox(0, 0, 142, 30, 15), TRACK)),
    arrow: centred(40, line('M-6,-12L6,0L-6,12', 7, '#fff')),
    arrow_down: centred(40, jelly('M0,16L16,-2H7V-15H-7V-2H-16Z', JELLY.coral, { depth: 0.4, ink: 4 })),
    power: centred(100, emoji('flexed-biceps')),
    arrow_up: centred(40, jelly('M0,-16L16,2H7V15H-7V2H-16Z', JELLY.leaf, { depth: 0.4, ink: 4 })),
    dot: centred(34, oval(0, 0, 17, 17, INK) + oval(0, 0, 12, 12, '#FF4A5A') + oval(-4, -5, 4, 3, '#fff')),
    star_on: centred(40, star(MATTER.gold)),
    star_off: centred(40, star(GREY)),
    check_on: centred(56, check(true)),
    check_off: centred(56, check(false)),
    tick: centred(44, line('M-12,1L-3,11L13,-10', 15) + line('M-12,1L-3,11L13,-10', 7, '#7BE58B')),
    plus: centred(40, line('M-9,0H9M0,-9V9', 14) + line('M-9,0H9M0,-9V9', 6.5, '#fff')),
    minus: centred(40, line('M-9,0H9', 14) + line('M-9,0H9', 6.5, '#fff')),
    lock: centred(64, padlock('M-12,-4V-14C-12,-28 12,-28 12,-14V-4', MATTER.gold)),
    unlock: centred(64, padlock('M-12,-4V-17C-12,-31 12,-31 12,-17V-14', MATTER.stone)),
    spinner: centred(88, spinner()),
    finger: part(finger),
    joystick_base: centred(
      216,
      oval(0, 0, 104, 104, INTERFACE.well, { opacity: 0.38 }) + line(ovalPath(0, 0, 104, 104), 6, '#fff', 0.8),
    ),
    joystick_knob: centred(
      100,
      jelly(ovalPath(0, 0, 46, 46), JELLY.violet, {
        depth: 0.9,
        inside: oval(-20, -24, 11, 6, '#fff', { move: 'rotate(-32 -20 -24)' }),
      }),
    ),
    joystick_arrow: centred(72, at(0, 24, shape('M-25,0L0,-44L25,0L0,-13Z', JELLY.honey[0], { ink: 5 }))),
    level_ring: centred(96, oval(0, 0, 48, 48, INK) + oval(0, 0, 44, 44, TRACK) + oval(0, 0, 34, 34, INTERFACE.well)),
    level_ring_fill: centred(96, line(ovalPath(0, 0, 39, 39), 10, JELLY.honey[0])),
    tab_shelf: frame(
      48,
      16,
      clipped(
        'M0,0H48V16H0Z',
        inkBox(
          48,
          36,
          16,
          4,
          (outline) => shape(outline, JELLY.honey[1]) + shape('M0,0H48V28H0Z', JELLY.honey[0]),
          [0, -20],
        ) + line('M0,2H48', 4),
      ),
      [18, 4, 18, 10],
    ),
    edit_field: frame(
      72,
      72,
      inkBox(72, 72, 22, 4, (outline) => shape(outline, INTERFACE.well)) +
        line(roundedBox(5.5, 5.5, 61, 61, 17), 3, INTERFACE.frame),
      [26, 26, 26, 26],
    ),
    speech: frame(
      96,
      96,
      inkBox(
        96,
        96,
        34,
        5,
        (outline) => shape(outline, MATTER.cloth[1]) + shape(outline, MATTER.cloth[0], { move: 'translate(-4,-6)' }),
      ),
      [40, 40, 40, 40],
    ),
    speech_tail: part(shape('M-12,-3L-3,20L14,-3Z', INK) + shape('M-6,-6L-1.5,11L8,-6Z', MATTER.cloth[1])),
    select: frame(
      80,
      80,
      line(roundedBox(7, 7, 66, 66, 26), 14) + line(roundedBox(7, 7, 66, 66, 26), 6, JELLY.honey[0]),
      [34, 34, 34, 34],
    ),
    divider: frame(24, 4, shape(roundedBox(0, 0, 24, 4, 2), INTERFACE.frame), [4, 1, 4, 1]),
    mask_round: centred(128, oval(0, 0, 64, 64, '#fff')),
  };
  // `as const` keeps the names as literal types, so that they can index `JELLY`. A name added here
  // yields two pictures, one round and one square.
  for (const colour of ['honey', 'sky', 'coral', 'teal', 'violet'] as const) {
    pictures[`round_${colour}`] = centred(100, round(100, JELLY[colour]));
    pictures[`square_${colour}`] = frame(96, 92, jellyBox(96, 92, 32, JELLY[colour]));
  }
  pictures.square_off = frame(96, 92, jellyBox(96, 92, 32, INTERFACE.notChosen, 0.45));
  // Object keys are strings, so the rarity is turned into a number before it is passed on.
  // `rarityBox` compares with `===` and would never see a 10 otherwise.
  for (const rarity of Object.keys(RARITY)) pictures[`main/pub/wt${rarity}`] = centred(200, pedestal(Number(rarity)));
  return pictures;
}

/** Item boxes, where the code looks for them by rarity. */
export const boxPictures = (): Pictures =>
  Object.fromEntries(
    Object.keys(RARITY).map((rarity) => [
      `texture/ui/public/box/board-grade-${rarity}`,
      centred(140, rarityBox(Number(rarity))),
    ]),
  );
