/*
 * Draws the glows, shock waves, blows and ribbons of the fight as SVG text, once at load, in a
 * table that the effect pictures merge with their own. Hardly any piece has an ink outline: white
 * drawings that need one get a faint lilac edge from `edgedLine` or `edgedShape`, and two-coloured
 * ones come from `light`. Long outlines and the colour order are constants above the table,
 * because they are used in pairs or more than once.
 */
import { around, at, line, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { EMBER, JELLY } from '../palette.ts';
import { light, star } from './shapes.ts';

const WHITE = '#fff';

/** A faint edge in the shade tone keeps a tinted picture readable on ground of its own colour. */
const EDGE = { colour: '#9A8FB4', width: 4, opacity: 0.55 };
/**
 * The edge is the same line drawn first and 4 units wider, so 2 units show on either side of the
 * white. For `shock`, 7 wide, the line below is 11.
 */
const edgedLine = (path: string, width: number): Svg =>
  line(path, width + EDGE.width, EDGE.colour, EDGE.opacity) + line(path, width, WHITE);
/**
 * The edge is centred on the outline and the fill then covers its inner half, which leaves the
 * same 2 units as `edgedLine`. Overlapping ovals have to be joined into one path, as in `puff`:
 * drawn one by one, the edge of each would cross the white of the one before.
 */
const edgedShape = (path: string): Svg => line(path, EDGE.width, EDGE.colour, EDGE.opacity) + shape(path, WHITE);

/**
 * The order runs from the outside in for `rainbow` and from top to bottom for `spectrum`; both
 * take only the first tone. Bands sit 8 units apart but are 8.6 and 8.4 wide, so they overlap a
 * little and no gap shows. The arcs have radii 56, 48, 40, 32 and 24, so more colours would soon
 * use up the middle.
 */
const RAINBOW = [JELLY.coral, JELLY.honey, JELLY.leaf, JELLY.sky, JELLY.violet];
/**
 * One crack pointing up, its open end at y = -16. `cracks` turns seven of them around the origin,
 * mirrors the odd ones, and shortens those whose index isn't a multiple of 3 to 0.78, so they
 * reach 100 or 78. The dark star drawn afterwards hides the open ends.
 */
const CRACK = 'M-10,-16L-15,-42L-2,-60L-7,-78L3,-100L1,-79L8,-63L23,-72L10,-55L-1,-41L11,-16Z';
/**
 * Ends at y = -60, well short of the crack's -100, so the tips stay dark.
 */
const CRACK_CORE = 'M-4,-14L-10,-42L3,-60L-5,-41L4,-14Z';
/**
 * The tip is at the origin, so the bolt strikes the very point it is placed at.
 */
const BOLT = 'M14,-250L-30,-140L-4,-146L-30,-58L-8,-64L0,0L26,-98L6,-92L38,-182L12,-176L48,-250Z';
/**
 * Stops 34 units above the tip, which stays white.
 */
const BOLT_CORE = 'M22,-244L-16,-151L8,-157L-18,-69L-1,-74L3,-34L16,-87L-6,-81L26,-172L0,-166L36,-244Z';

/**
 * Light, air and liquid. The white ones take any tint; a "core" lies on its white picture and carries the colour.
 * Those that cover an area have a radius of 100.
 */
export const LIGHTS = {
  // Areas
  shock: edgedLine(ovalPath(0, 0, 96, 96), 7),
  disc: oval(0, 0, 100, 100, WHITE),
  rays: around(12, (i) => edgedShape(i % 2 ? 'M-2,-44L-6,-80H6L2,-44Z' : 'M-3,-36L-9,-100H9L3,-36Z')),
  swirl: shape('M-100,0A100,100 0 0 1 94,-34Q92,-12 66,-14C48,-78 -60,-98 -100,0Z', WHITE),
  swirl_core: shape('M-70,-62C-20,-110 66,-94 87,-34Q84,-22 72,-22C52,-76 -16,-92 -70,-62Z', WHITE),
  splat:
    edgedShape(
      'M-70,-18C-104,-40 -70,-74 -44,-54C-34,-50 -28,-62 -26,-74C-18,-100 20,-96 20,-72C22,-54 40,-56 52,-62C82,-72 96,-38 72,-22C62,-14 72,-4 84,2C108,20 86,52 60,42C46,38 42,50 40,64C34,92 -4,92 -8,68C-12,54 -26,54 -38,62C-68,80 -92,48 -70,28C-60,16 -58,-8 -70,-18Z',
    ) +
    oval(-92, 6, 7, 6, WHITE) +
    oval(70, 70, 8, 7, WHITE) +
    oval(48, -86, 6, 6, WHITE),
  cracks:
    around(7, (i) =>
      at(0, 0, shape(CRACK, EMBER.hollow) + shape(CRACK_CORE, EMBER.glow), 0, [i % 2 ? -1 : 1, i % 3 ? 0.78 : 1]),
    ) +
    shape(star(7, 34, 24), EMBER.hollow) +
    shape(star(7, 22, 13), EMBER.glow),
  // Blows, heading right
  slash: light('M-26,-66C44,-56 66,20 4,70C32,20 26,-30 -26,-66Z', 'M0,-54C42,-36 52,12 24,46C38,10 30,-26 0,-54Z'),
  claws: [-26, 0, 26]
    .map((x) =>
      at(
        x,
        0,
        light(
          'M14,-54C16,-14 6,24 -16,54C-12,14 -4,-20 14,-54Z',
          'M10,-36C10,-10 3,16 -10,38C-6,10 0,-14 10,-36Z',
          JELLY.coral[1],
        ),
      ),
    )
    .join(''),
  sound: line('M-16,-14C-8,-7 -8,7 -16,14M-3,-24C11,-12 11,12 -3,24M11,-34C31,-16 31,16 11,34', 7, WHITE),
  gust: edgedLine('M-56,-8H26C50,-8 48,-36 30,-34M-36,10H44C64,10 62,34 46,32', 7),
  star: shape(star(8, 50, 22), WHITE),
  twinkle: shape('M0,-40L9,-9L40,0L9,9L0,40L-9,9L-40,0L-9,-9Z', WHITE),
  puff: edgedShape(ovalPath(-17, 6, 19, 17) + ovalPath(15, 5, 22, 20) + ovalPath(-2, -12, 21, 19)),
  // Standing on their origin
  column:
    shape(
      'M-46,0L-50,-120L-38,-92L-30,-190L-16,-140L0,-236L14,-150L30,-204L38,-104L50,-138L46,0C26,16 -26,16 -46,0Z',
      WHITE,
      { opacity: 0.42 },
    ) + shape('M-22,6L-18,-120L-8,-84L2,-176L12,-96L20,-128L22,6C10,12 -10,12 -22,6Z', WHITE, { opacity: 0.45 }),
  bolt: light(BOLT, BOLT_CORE),
  rainbow: RAINBOW.map(([colour], i) =>
    line(`M${-56 + 8 * i},0a${56 - 8 * i},${56 - 8 * i} 0 0 1 ${112 - 16 * i},0`, 8.6, colour),
  ).join(''),
  // Ribbons show a vertical slice of these.
  ribbon: shape(roundedBox(-8, -12, 16, 24, 1), WHITE, { opacity: 0.55 }) + shape(roundedBox(-8, -6, 16, 12, 0), WHITE),
  spectrum: RAINBOW.map(([colour], i) => shape(roundedBox(-8, -20 + 8 * i, 16, 8.4, 0), colour)).join(''),
} satisfies Record<string, Svg>;
