/*
 * Draws the pictures of a well: repeating pieces for its wall, rock and rope, and single objects
 * such as a bucket, a sign and a shell. Small functions return SVG strings, and abyssPictures
 * gathers them under one texture path. Pieces that repeat are given a fixed size by frame, and
 * their drawing has to match at opposite edges. Single objects go through part and are drawn
 * around an origin of their own.
 */
import { cord, emberEye, matte } from '../draw/materials.ts';
import { below, frame, icon, type Pictures, part } from '../draw/picture.ts';
import { at, line, oval, ovalPath, polygon, roundedBox, type Svg, scatter, shape } from '../draw/svg.ts';
import { clam, crystal } from '../ground/arenaProps.ts';
import { attributeIcons } from '../icons/attributes.ts';
import { DEEP, INK, JELLY, MATTER } from '../palette.ts';

const { wood, darkWood, iron, gold, pink, cloth, teal } = MATTER;

/** The masonry at the back of the well. It repeats both ways. */
function wall() {
  // Odd rows are shifted by half a brick, so one brick is cut by the tile's edge: column 1 shows
  // 56 of its 112 at the right, from x 184 to 240, and column -1 shows the other 56 at the left.
  // Math.abs gives both halves the same opacity, without which the seam would show. Four rows of
  // 60 fill the height of 240 and keep the shift in step from tile to tile.
  const bricks = [0, 1, 2, 3].flatMap((row) =>
    [-1, 0, 1].map((column) =>
      shape(roundedBox(120 * column + (row % 2) * 60 + 4, 60 * row + 4, 112, 52, 14), DEEP.brick, {
        opacity: 0.45 + 0.55 * scatter(row, Math.abs(column)),
      }),
    ),
  );
  return frame(240, 240, shape('M-4,-4H244V244H-4Z', DEEP.mortar) + bricks.join(''));
}

const toadstool = (x: number, y: number, size: number): Svg =>
  at(
    x,
    y,
    oval(0, -26, 40, 34, JELLY.teal[2], { opacity: 0.16 }) +
      cord('M0,0V-22', 7, cloth[0]) +
      matte('M-21,-20C-20,-46 20,-46 21,-20Q0,-14 -21,-20Z', teal, { depth: 0.5, ink: 4.5 }) +
      oval(-6, -30, 4, 3, '#fff'),
    0,
    size,
  );

/** The rock on the left side of the well, with what grows on it. It repeats downwards. */
function cliff() {
  // The edge stands at x 40 both at y 0 and at y 480, where the tile ends, and runs straight past
  // both. Any change has to keep these two ends equal, or the rock breaks at each repeat.
  const edge = 'M40,-20V20L62,54L48,130L96,150L100,184L44,236L30,320L66,352L58,420L40,452V500';
  // Crystals and toadstool come before the rock, so their roots are hidden behind it. The
  // toadstool's foot at y 144 lies just under the ledge, which is at about 142 there.
  return frame(
    160,
    480,
    crystal(54, 346, 48, 1, MATTER.crystal) +
      crystal(54, 372, 78, 0.7, MATTER.crystal) +
      crystal(50, 50, 52, 0.62, JELLY.sky) +
      toadstool(76, 144, 0.9) +
      shape(`${edge}H-4V-20Z`, DEEP.rock) +
      at(-9, 0, line(edge, 12, DEEP.ledge)) +
      line(edge, 5) +
      line('M10,180l26,8M8,396l18,-12M4,80l16,10', 4, DEEP.mortar),
  );
}

/**
 * The strokes run past the top and bottom so that no line end shows. The two twist marks are 12
 * apart, half the tile, so the rhythm carries on into the next one.
 */
const rope = () =>
  frame(24, 24, line('M12,-10V34', 17) + line('M12,-10V34', 9, wood[2]) + line('M9,8l6,-5M9,20l6,-5', 2.5, wood[1]));

/** The handle and the inside of the bucket, whose origin is the middle of its rim. */
const bucketBack = (): Svg =>
  cord('M-96,8C-104,-210 104,-210 96,8', 8, iron[2]) +
  matte(ovalPath(0, -156, 14, 16), wood, { depth: 0.4, ink: 4.5 }) +
  oval(0, 0, 98, 22, darkWood[1], { ink: 5 });

/**
 * The front has the same origin and the same rim, 98 to each side, as bucketBack. Placed at one
 * point the two halves fit, and something can be drawn between them to sit inside the bucket.
 */
const bucketFront = (): Svg =>
  matte('M-98,0C-70,26 70,26 98,0L80,92C50,112 -50,112 -80,92Z', wood, {
    depth: 1.5,
    inside:
      line('M-56,14L-48,110M-18,18L-16,112M20,18L18,112M58,14L50,110', 3.6, wood[1]) +
      cord('M-100,30C-60,54 60,54 100,30M-90,72C-50,94 50,94 90,72', 9, iron[0], 3),
  }) +
  cord('M96,6C122,-8 136,2 136,18', 5, iron[0]) +
  matte(roundedBox(118, 28, 36, 44, 12), JELLY.honey, { depth: 0.5, ink: 4.5, inside: oval(136, 52, 8, 11, '#fff') }) +
  matte('M116,32Q136,6 156,32Z', iron, { depth: 0.4, ink: 4.5 });

/** A board that hangs on two cords. */
const sign = (): Svg =>
  cord('M-56,-80L-84,-30M56,-80L84,-30', 4, wood[2]) +
  matte(roundedBox(-130, -36, 260, 72, 18), cloth, { depth: 0.9 }) +
  oval(-110, 0, 5, 5, iron[0]) +
  oval(110, 0, 5, 5, iron[0]);

/** The spiral shell in which the echoes live. */
const conch = (): Svg =>
  matte(polygon(-64, -62, -76, -112, -30, -88), cloth, { depth: 0.5 }) +
  matte(polygon(-12, -90, 8, -134, 32, -84), cloth, { depth: 0.5 }) +
  matte(polygon(-96, -14, -134, -48, -80, -56), cloth, { depth: 0.5 }) +
  matte('M-104,4C-104,-120 84,-128 92,-14C100,6 126,2 138,-4L132,92C60,112 -104,110 -104,4Z', teal, {
    depth: 1.7,
    inside: line('M92,-14C92,60 -52,82 -56,4C-58,-60 40,-66 42,-8C42,28 -12,32 -12,0C-12,-16 8,-18 12,-6', 7, teal[1]),
  }) +
  at(134, 44, matte(ovalPath(0, 0, 30, 56), pink, { depth: 0.7 }) + oval(3, 0, 15, 38, INK), 6) +
  line('M-76,-26C-70,-52 -50,-68 -28,-74', 7, teal[2]);

/** The well of the Deep, and the icons of its abilities. */
export function abyssPictures(): Pictures {
  const { attack, hp } = attributeIcons();
  return below('texture/ui/challenge/abyss', {
    a: icon(attack),
    b: icon(hp),
    wall: wall(),
    cliff: cliff(),
    rope: rope(),
    bucket_back: part(bucketBack()),
    bucket_front: part(bucketFront()),
    sign: part(sign()),
    clam: part(clam()),
    conch: part(conch()),
    eyes: part(emberEye(-15, 0, 1, 1) + emberEye(15, 0, 1, -1)),
    bubble: part(line(ovalPath(0, 0, 12, 12), 3, JELLY.teal[2]) + oval(-4, -4, 3, 3, '#fff')),
    pointer: part(matte(polygon(-18, -24, 20, 0, -18, 24), gold, { depth: 0.5 })),
  });
}
